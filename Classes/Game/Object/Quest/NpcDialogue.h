// What an NPC says to the own player, and what he sells.
#pragma once
#include "Game/Object/Quest/NpcTalk.h"
#include "Game/Object/RoleData.h"

class CObject_PlayerNPC;

struct NpcDialogue {
    int npc = -1;   // whose page it is; he may have gone
    int asked = -1; // who speaks next
    std::string name;
    NpcTalk talk;
    bool takesEscortAgain = false; // from the NPC to whom the player is being taken
};

CObject_PlayerNPC* GetTalkNpc(); // null: he has gone
bool NeedsArrow();               // a newcomer is shown where to answer

struct NpcStore {
    struct Page {
        std::string name;
        std::string goods; // templates of items, with a comma between them
    };
    std::vector<Page> pages;
    bool takesPlace = false; // he has asked while he laid out goods on his stall: these go
};
