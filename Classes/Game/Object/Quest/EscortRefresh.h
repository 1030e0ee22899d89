// How the last search for a better escort has ended.
#pragma once
#include "Engine/Base/TimeSystem.h"

struct EscortRefresh {
    enum { GoesOn = 1, Done = 2, Refused = 3 };
    int result = 0;
};

// Another one has been sent for, by whichever window. The answer is a result, an offer, or both in either order.
struct EscortSentFor {
    static constexpr bool kOnlyGrows = true; // a lost line takes the answer along
    int64_t at = 0;                          // 0: she has been offered
    bool isAnswered = true;

    bool IsOnHerWay() const // however slow the line is
    {
        constexpr int64_t longest = 60'000;
        return !isAnswered && GetMSTime() - at < longest;
    }
};
