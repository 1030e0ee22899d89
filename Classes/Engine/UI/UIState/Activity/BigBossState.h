// The great bosses of the day.
#pragma once
#include "Engine/UI/UIStates.h"

class CBigBossState {
public:
    static bool CurrentBossNum(int boss); // it is there now
};
