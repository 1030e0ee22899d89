// A member brings a princess to an NPC, for the guild.
#pragma once
#include "Game/Object/Quest/Escort.h"

using FactionDartAward = EscortAward;

// What is offered, and then the one who has set out.
struct FactionEscortBelle {
    static constexpr size_t kAwards = 2;
    int unread1 = 1, unread2 = 0, unread3 = 1;
    std::string princess;
    int refreshed = 0, refreshMax = 0;
    int escortMax = 0, escorted = 0; // today
    std::vector<FactionDartAward> awards;
    int scene = 0;
    std::string npc;
    int unread4 = 0, unread5 = 0, unread6 = 0;
};

struct GuildEscort {
    FactionEscortBelle belle;
    std::string activity; // empty before he sets out
    tagPOINT tile{};      // of the NPC
};
