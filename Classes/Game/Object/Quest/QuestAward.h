// Lines of quest awards, and the quests that the player has done.
#pragma once
#include "Game/Object/RoleData.h"

// What awards of all sorts are, as far as the code knows them by itself: rows of "QuestAward.txt".
enum AWARD_KIND : int {
    AWARD_Item, // has no row
    AWARD_Exp = 2,
    AWARD_Contribution = 3, // to the guild
    AWARD_Money = 5,
    AWARD_MoneyToo = 6,
    AWARD_ExpToo = 20,
    AWARD_Honour = 21,
    AWARD_GuildMoney = 27,
};

struct SAwardLine {
    std::string icon, text; // both empty for an unknown award
};

struct CObject_Quest {
    // So many of an item; of all else the id is the amount.
    static SAwardLine GetAwardInfo(int type, int64_t id, int count);

    static constexpr bool kGoesWithLine = true;
    std::set<int> m_CommitQuest;
    static void AddCommitQuest(int quest) { RoleData<CObject_Quest>().m_CommitQuest.insert(quest); }
};
