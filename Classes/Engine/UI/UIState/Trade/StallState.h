// The own stall, and those of others.
#pragma once
#include "Engine/UI/UIStates.h"

class CStallState {
public:
    void ShowBagOrLog(bool log); // which of the two stands beside it
    void OnMoveItem(int64_t id); // asks for which price it is offered
};
