// What the six texts of a row say in each of the 24 rankings, and where each of these is found.
#pragma once

using RankCells = std::array<std::string, 6>; // key, place, name and three values

// The list that was asked for last.
struct RankData {
    static constexpr size_t kMost = 30;
    int type = 0; // which ranking it is
    std::vector<RankCells> rows;

    const RankCells* FindPlayerByID(int id) const // null when he isn't among them
    {
        const auto row = std::ranges::find(rows, std::to_string(id), [](const RankCells& cells) { return cells[0]; });
        return row == rows.end() ? nullptr : &*row;
    }
};

// Rows of "RankingsMenu.txt", which says what each is about.
enum RANKING : int { RANKING_None = -1, RANKING_Rides = 11, RANKING_MagicWeapons = 19, RANKING_Last = 24 };

struct RankedOne {
    std::string id;                   // the key: a player's number, or "companion&player"
    int player = 0, hero = -1;        // without a player nobody can look at him
    std::array<std::string, 5> texts; // place, name and values, as they are shown
    std::optional<int> power;         // only some rankings say it
    int rideLevel = -1;               // of a ride that can be shown

    const std::string& Name() const { return texts[1]; }
};
RankedOne ReadRanked(int ranking, const RankCells& cells);

int RankingAt(int tab, int list); // list 0: whichever comes first
