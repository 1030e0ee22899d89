// Escorts: whom the player may take to somebody today, and with whom he is under way. The guild has its own.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestObj.h"

struct EscortAward {
    int type = -1, unread = -1, amount = -1;
};
struct EscortOffer {
    int unread1 = 1, unread2 = 0, unread3 = 1;
    std::string belle;
    int freeRefreshes = 0, mostRefreshes = 0; // another one may come instead
    int mostEscorts = 0, escorts = 0;         // today
    std::vector<EscortAward> awards;
    int scene = 0;
    std::string npc; // to whom she wants to go
    int unread4 = 0;
};
struct Escort {
    bool guild = false;
    std::string title, belle;
    int quality = 0;
    CQuestObj::SWay way;
    std::vector<EscortAward> awards;
    Countdown time;
};
struct EscortData {
    enum REFRESHED { Another = 1, AsWished, Refused }; // who asks until the right one comes, goes on after the first
    EscortOffer offer, guildOffer;
    int refreshed = 0, guildRefreshed = 0;
    std::optional<Escort> running;
};
