// Who rules the castle.
#pragma once
#include "Engine/UI/UIStates.h"

class COverLordState {
public:
    void HideShowEquip(); // how one would look in the prize
};
