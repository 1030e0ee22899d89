// The last search for a better escort, by whichever window. A result comes and she herself, in either order.
#pragma once
#include "ClientNet/Source/Unheard.h"

struct EscortRefresh {
    static constexpr bool kGoesWithLine = true; // a lost line takes the answer along
    enum { GoesOn = 1, Done = 2, Refused = 3 };
    int result = 0; // 0: not told yet
    Waiting isOnHerWay;

    void OnResult(int told);
};
