// Offers what has come into the bag and is better than what the player wears.
#pragma once

class CNewItemBox {
public:
    void IsUseItem(); // looks through the whole bag
};
CNewItemBox* NewItemBoxState();
