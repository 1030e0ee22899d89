// What can be done each day.
#pragma once
#include "Engine/UI/UIStates.h"

class CDailyState {
public:
    enum PAGE { PAGE_Activities, PAGE_HangUp };
    static bool IsShowActiveEffect(); // something is open that he hasn't finished
};
