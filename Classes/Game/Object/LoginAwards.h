// Awards for each day on which the player has come.
#pragma once
#include "Game/Object/RoleData.h"

struct LoginAwards {
    int64_t created = 0;             // the character, in seconds since 1970
    int64_t loggedIn = 0, taken = 0; // a bit for each day since then
    bool gotOne = false;             // the last award that he asked for
};
