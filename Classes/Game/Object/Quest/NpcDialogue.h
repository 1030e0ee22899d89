// What an NPC says to the own player, and what he sells.
#pragma once
#include "Game/Object/Quest/NpcTalk.h"
#include "Game/Object/RoleData.h"

class CObject_PlayerNPC;

struct NpcDialogue {
    void OnLost();                     // of the line, which has taken words along that he only wanted to hear
    const CObject_PlayerNPC* OnBack(); // the scene is there: whose they were; null: he has turned to something else

    int64_t npc = -1;   // whose page it is; he may have gone
    int64_t asked = -1; // who speaks next
    int64_t lost = -1;  // whose words
    int turns = 0;      // see CObject_PlayerMySelf::Turns
    std::string name;
    NpcTalk talk;
    bool takesEscortAgain = false; // from the NPC to whom the player is being taken
};

// What the player has asked, in order. Many questions bring no words: the server's answer to the check of the line that
// went out behind one says that none come any more.
struct NpcQuestions {
    static constexpr bool kGoesWithLine = true; // nobody answers those before a lost line
    struct SQuestion {
        int64_t npc = -1;
        std::string answer;  // of his, to which the next words belong
        int64_t at = 0;      // as GetMSTime counts
        int turns = 0;       // see CObject_PlayerMySelf::Turns
        bool isBusy = false; // he fights by himself or trades, and has asked all the same
        bool isOver = false; // he has had the answer to the same one
    };
    std::deque<SQuestion> waiting;

    void Ask(int64_t npc, const std::string& answer);
    bool TakeAnswer(); // to the oldest; false when he has turned to something else since
    void OnChecked(int64_t sent);
};

CObject_PlayerNPC* GetTalkNpc(); // null: he has gone
bool FightsOrDeals();            // he has no eye for what others want of him
bool NeedsArrow();               // a newcomer is shown where to answer

struct NpcStore {
    struct Page {
        std::string name;
        std::string goods; // templates of items, with a comma between them
    };
    std::vector<Page> pages;
    bool takesPlace = false; // he has asked while he laid out goods on his stall: these go
};
