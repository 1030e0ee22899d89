// What works on the own player for a time, for better or worse.
#pragma once
#include "Game/Object/RoleData.h"

struct CBuffInfo {
    int type = 0, level = 0; // the level may also say what it comes from
    std::string name;
    double amount = 0;                    // how much it helps
    int hpPerSecond = 0, mpPerSecond = 0; // of one that heals
    int uses = 0;                         // that are left; 0: they aren't counted
    int64_t end = 0;                      // as GetMSTime counts

    int64_t ID() const { return type + 10'000 * int64_t(level); }
};

// By their ids. One that is over stays until the server takes it away.
struct Buffs : std::map<int64_t, CBuffInfo> {
    static constexpr bool kGoesWithLine = true;
    static constexpr int kAllLevels = -1;
    static constexpr int kCloak = 63;   // the type of one that hides him until he mounts
    static constexpr int kHonour = 142; // that of the bonus that honour opens

    void AddBuffInfo(const CBuffInfo& buff) { insert_or_assign(buff.ID(), buff); }
    void RemoveBuff(int type, int level);
    const CBuffInfo* GetBuffByType(int type) const; // the first, or null
    double GetMaxExpBuffer() const;                 // how much more experience he gets; 0: none
};
