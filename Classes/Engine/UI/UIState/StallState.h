// The own stall, and those of others.
#pragma once
#include "Engine/UI/UIStates.h"

class CStallState {
public:
    void ShowBagOrLog(bool log); // which of the two stands beside it
};
