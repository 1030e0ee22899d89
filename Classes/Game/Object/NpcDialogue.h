// What an NPC says to the own player, and what he sells.
#pragma once
#include "Game/Object/Quest/NpcTalk.h"
#include "Game/Object/RoleData.h"

struct NpcDialogue {
    int npc = -1; // its client id
    NpcTalk talk;
    bool takesEscortAgain = false; // from the NPC to whom the player is being taken
};

struct NpcStore {
    struct Page {
        std::string name;
        std::string goods; // templates of items, with a comma between them
    };
    std::vector<Page> pages;
};
