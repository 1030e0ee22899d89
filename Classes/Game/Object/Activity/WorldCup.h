// The teams of the world cup. Nothing shows them yet.
#pragma once
#include "Game/Object/RoleData.h"

struct WorldCup {
    static constexpr size_t kTeams = 32;
    WorldCup()
    {
        own.fill(-1);
        unread.fill(-1);
    }
    struct Team {
        int place = 0, value = 0;
    };
    std::array<int, kTeams> own, unread; // those on which he has bet; -1: none
    std::array<Team, kTeams> teams;
};
