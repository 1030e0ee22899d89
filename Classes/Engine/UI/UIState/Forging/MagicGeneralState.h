// Turns equipment into experience, and brings back what was given away.
#pragma once
#include "Engine/UI/UIStates.h"

class CMagicGeneralState {
public:
    static int GetQuestGoodsUIPos(int tid); // the cell of its bag that has such an item, from 1; -1: none
};
