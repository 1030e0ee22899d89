// Escorts: whom the player may take to somebody today. The one who is under way is the LimitedActivity.
#pragma once
#include "Game/Object/Quest/QuestObj.h"

struct EscortAward {
    int kind = -1, unread = -1, amount = -1;
};
struct EscortOffer {
    static constexpr size_t kAwards = 2; // more are never told
    int unread1 = 0, unread2 = 0;
    int quality = 1;
    std::string belle;
    int freeRefreshes = 0, mostRefreshes = 0; // another one may come instead
    int mostEscorts = 0, escorts = 0;         // today
    std::vector<EscortAward> awards;
    int scene = 0;
    std::string npc; // to whom she wants to go
    int unread3 = 0;
};

std::string EscortAwardText(const EscortAward& award); // empty for what isn't told

// He sets out with her at once. After a lost line he hears of her again, and goes on with what he did.
void StartEscort(const std::string& title, const std::string& belle, const std::vector<EscortAward>& awards,
                 int seconds, const CQuestObj::SWay& way);
