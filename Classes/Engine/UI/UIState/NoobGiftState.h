// The newcomer's gifts that lie in his bag.
#pragma once
#include "Engine/UI/UIStates.h"

class CNoobGiftState {
public:
    void NewManGift(); // offers the next one that his level allows
};
