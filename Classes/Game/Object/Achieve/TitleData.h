// What distinguishes players: titles, peerage, and their places in the rankings.
#pragma once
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

// Who holds the three seats.
struct PeerageSeats {
    static constexpr size_t kSeats = 3;
    struct Holder {
        int role = 0;
        std::string name;
        int unread1 = -1, unread2 = -1;
    };
    struct Worn {
        int body = 0, weapon = 0; // rows of the tables of figures, in the upper halves those of their glow
    };
    std::vector<Holder> holders;
    std::array<Worn, kSeats> looks;

    void Dress(const std::string& name, const Worn& worn)
    {
        for (size_t n = 0; n < holders.size(); ++n)
            if (holders[n].name == name) looks[n] = worn;
    }
};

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
