// The arena of combat power.
#pragma once

struct CombatRank {
    int rank = 0;
    std::string name;
    int job = 0, power = 0, unread = 0;
};
struct CombatRanking {
    std::vector<CombatRank> players;
};
