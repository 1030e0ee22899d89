// What the six texts of a row say in each of the 24 rankings, and where each of these is found.
#pragma once

using RankCells = std::array<std::string, 6>; // key, place, name and three values

enum RANKING : int { RANKING_None = -1, RANKING_Rides = 11, RANKING_MagicWeapons = 19, RANKING_Last = 24 };

struct RankedOne {
    std::string id;                   // the key: a player's number, or "companion&player"
    int player = 0, hero = -1;        // without a player nobody can look at him
    std::array<std::string, 5> texts; // place, name and values, as they are shown
};
RankedOne ReadRanked(int ranking, const RankCells& cells);
std::optional<int> PowerIn(int ranking, const RankCells& cells); // only some say it

int RankingAt(int tab, int list); // list 0: whichever comes first
