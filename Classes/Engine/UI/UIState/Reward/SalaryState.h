// The wages of the week, and the days on which he has signed in.
#pragma once
#include "Engine/UI/UIStates.h"

class CSalaryState {
public:
    static bool IsShowMainEffect(); // something can be taken
};
