// Escorts: whom the player may take to somebody today, and with whom he is under way.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestObj.h"

struct EscortAward {
    int type = -1, unread = -1, amount = -1;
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
struct Escort {
    std::string title, belle;
    int quality = 0;
    CQuestObj::SWay way;
    std::vector<EscortAward> awards;
    Countdown time;
};
struct EscortData {
    static constexpr bool kOnlyGrows = true; // it may end while the line is cut
    EscortOffer offer;
    std::optional<Escort> running;
};
