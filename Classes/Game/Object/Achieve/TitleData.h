// What distinguishes players: titles and peerage.
#pragma once
#include "Game/Object/Role/Seats.h"
#include "Game/Object/RoleData.h"

struct TitleData {
    static constexpr bool kGoesWithLine = true;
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
