// Lines of quest awards, and the quests that the player has done.
#pragma once
#include "Game/Object/RoleData.h"

struct SAwardLine {
    std::string icon, text; // both empty for an unknown award
};

struct CObject_Quest {
    // Type 0 is so many of an item; of the others the id is the amount.
    static SAwardLine GetAwardInfo(int type, int64_t id, int count);

    static constexpr bool kOnlyGrows = true;
    std::set<int> m_CommitQuest;
    static void AddCommitQuest(int quest) { RoleData<CObject_Quest>().m_CommitQuest.insert(quest); }
};
