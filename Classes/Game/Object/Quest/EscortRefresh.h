// How the last search for a better escort has ended.
#pragma once

struct EscortRefresh {
    enum { GoesOn = 1, Done = 2, Refused = 3 };
    int result = 0;
};
