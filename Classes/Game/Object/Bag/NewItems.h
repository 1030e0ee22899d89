// What lies in the bag and is worth using at once: stronger equipment, the book of a skill that he lacks, the gift of
// his level. It offers itself when its turn comes in the guide's line.
#pragma once
#include "Game/Object/RoleData.h"

class CObject_Item;

struct NewItems {
    std::vector<int64_t> ids;
    bool cameNow = true; // false: he has grown, and they fit him
    int64_t gift = -1;   // a package for newcomers
};

void OfferNewItem(const CObject_Item& item); // it has just come into the bag
void OfferWhatFits();                        // he has grown

std::vector<CObject_Item*> NewItemsLeft(); // those that still lie there and help him; the others are forgotten
int GetUpPower(const CObject_Item& item);  // by how much it beats what he wears; -1: he can't wear it
