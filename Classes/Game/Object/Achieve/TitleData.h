// What distinguishes players: titles, peerage, and their places in the rankings.
#pragma once
#include "Game/Object/Role/Seats.h"
#include "Game/Object/RoleData.h"

struct TitleData {
    static constexpr bool kOnlyGrows = true;
    int worn = -1;
    std::vector<int> owned;

    void Add(int title)
    {
        if (title > 0 && std::ranges::find(owned, title) == owned.end()) owned.push_back(title);
    }
};

// Rows of "titles.txt", above 2000 of "supertitles.txt".
inline bool IsSuperTitle(int title) { return title > 2000; }
std::string_view TitleName(int title); // empty without a row

using PeerageSeats = Seats<3>;

// The list that was asked for last. What its columns are, "RankText.h" says.
struct RankData {
    static constexpr size_t kMost = 30;
    int type = 0;
    std::vector<std::array<std::string, 6>> rows; // each begins with the player's id

    const std::array<std::string, 6>* FindPlayerByID(int id) const // null when he isn't among them
    {
        const auto row = std::ranges::find(rows, std::to_string(id), [](const auto& cells) { return cells[0]; });
        return row == rows.end() ? nullptr : &*row;
    }
};
