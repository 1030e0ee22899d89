// How long the server takes to answer.
#pragma once
#include "Game/Object/RoleData.h"

struct NetDelay {
    int64_t sent = 0, answered = 0; // as GetMSTime counts
    int64_t delay = -1;             // milliseconds; -1: it has not answered yet

    int Level() const
    {
        return delay < 0 ? 0 : delay <= 300 ? 1 : delay <= 1'000 ? 2 : 3;
    } // 1 is good, 0: not known yet
    void Answered(int64_t now)
    {
        answered = now;
        delay = now - sent;
    }
};
