// How long the server takes to answer.
#pragma once
#include "Game/Object/RoleData.h"

struct NetDelay {
    int64_t delay = -1; // of its last answer, in milliseconds; -1: there was none yet

    int Level(int64_t waits = 0) const // 1 is good, 3 poor, 0 not known yet; waits: for the next one
    {
        const int64_t longest = std::max(delay, waits);
        return delay < 0 ? 0 : longest <= 300 ? 1 : longest <= 1'000 ? 2 : 3;
    }
};
