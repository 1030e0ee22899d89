// The server's events, a page for each.
#pragma once
#include "Engine/UI/UIStates.h"

class COpenServiceState {
public:
    enum PAGE { PAGE_First, PAGE_DayRecharge, PAGE_LoginAward };
    static bool HasGetAward(); // one waits in a page
};
