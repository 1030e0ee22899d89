// Achievements: which there are, how far the player is, what they bring, and the titles that come of them.
#pragma once
#include "Engine/Base/Records/Achieve.h"
#include "Game/Object/Achieve/AchieveBits.h"

struct AchieveEntry {
    const _DBC_ACHIEVE_DATA* data = nullptr;
    std::vector<const _DBC_ACHIEVE_AWARD*> awards;

    int GetPoints() const;
    std::string GetAwardText() const; // as rich text
};

// Of one page, by their numbers.
struct AchieveGroup {
    std::vector<int> waiting; // their awards can be taken
    std::vector<int> open, taken;
};

struct TitleEntry {
    const _DBC_ACHIEVE_TITLES* row = nullptr;
    bool owned = false;
};

class CAchieveSystem {
public:
    static constexpr int kFirstType = 1, kLastType = 4;

    void InitAllDataAndAward(); // once the tables are there

    bool IsAchieveFinished(int id) const { return RoleData<AchieveBits>().Has(id, AchieveBits::Finished); }
    bool IsAchieveGiveAwards(int id) const { return RoleData<AchieveBits>().Has(id, AchieveBits::AwardTaken); }
    bool CanGetAward(int id) const { return IsAchieveFinished(id) && !IsAchieveGiveAwards(id); }

    const AchieveEntry* GetAchieve(int id) const; // null for one that isn't listed
    AchieveGroup GetGroup(int type) const;
    std::vector<const _DBC_ACHIEVE_DATA*> GetTargets() const; // in this order, too
    int GetAchieveCount() const { return int(m_Achieves.size()); }
    int GetFinishedCount() const;
    int GetCanGetAwardCount() const;
    int GetPoints() const;                   // that he has taken
    int GetAchieveFinishCount(int id) const; // how often he has done what it asks for
    void OneKeyGetAward() const;             // asks for all that can be taken

    const _DBC_ACHIEVE_TITLES* GetAchieveTitle(int id) const;
    std::vector<TitleEntry> GetTitles() const; // to show: the first ones, and what he has

    // Awards for recharging
    int GetRechargeNeedMoney(int id) const;
    bool IsGetRechargeBag() const; // one can be taken
    bool IsShowINFOEffect() const; // the same with those of the day
    bool IsFinishFirstRecharge() const;
    bool IsFinishEachDayRecharge() const;

private:
    std::map<int, AchieveEntry> m_Achieves;
};
CAchieveSystem* GetAchieveSystem();
int AchieveOfVip(int level);                                    // for which this level has its award; -1: it has none
std::vector<const _DBC_ACHIEVE_GIFT*> GiftsOf(int achievement); // for his job and sex, in the table's order
