// Offers what has come into the bag and is better than what the player wears.
#pragma once
#include "Engine/UI/UIStates.h"

class CNewItemBox {
public:
    void IsUseItem(); // looks through the whole bag
};
