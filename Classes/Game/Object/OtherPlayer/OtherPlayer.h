// RoleData<OtherPlayer>(): the one whom the own player looks at. His things are
// RoleData<KnownItems>().targetPlayerItems.
#pragma once

// As the server tells it; of those in a ranking only what comes before the ride.
struct OtherPlayerDetails {
    int job = 0, circle = 0, level = 0, sex = 0;
    std::string guild;
    int power = 0, secondPower = 0;
    int look = 0;   // his body, in the upper half its glow; 0: as his job looks, see GetLook
    int weapon = 0; // the same
    int ride = 0;

    int unread1 = 0;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    int minPhyAttack = 0, maxPhyAttack = 0, minMagicAttack = 0, maxMagicAttack = 0, minDoxiAttack = 0,
        maxDoxiAttack = 0;
    int minPhyDefense = 0, maxPhyDefense = 0, minMagicDefense = 0, maxMagicDefense = 0;
    int hit = 0, dodge = 0, luck = 0, curse = 0;
    std::array<int, 5> unread2{};

    int rideLevel = 0, ridePower = 0, rideExp = 0;
    std::array<int, 3> unread3{};
    double magicHitRate = 0, magicDodgeRate = 0, toxicDodgeRate = 0, hpRenew = 0, mpRenew = 0, toxicRenew = 0;
    int stonePower = 0, heroStonePower = 0; // of the soul stones
    int rideFlyExp = 0, rideFlyMaxExp = 0;
    std::array<int, 3> combat{}; // critical hits, their damage (shown divided by 100), holy damage

    int GetLook() const;
};

struct OtherPlayer : OtherPlayerDetails {
    std::string name;
    bool isRanked = false; // a ranking was asked: of him only his looks and things are known
    int64_t robot = 0;     // the server's own, who is asked for by his number
};
struct AskedRanked {
    int player = 0; // his number there
};
