// What the first purchase of ingots brings.
#pragma once
#include "Engine/UI/UIStates.h"

class CRechargeFirstState {
public:
    static void PlayAniHand(bool play); // it points at the way to buy some
};
