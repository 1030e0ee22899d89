// Awards for the days on which he has come.
#pragma once
#include "Engine/UI/UIStates.h"

class CLoginAwardState {
public:
    static bool IsShowMainEffect(); // one can be taken
};
