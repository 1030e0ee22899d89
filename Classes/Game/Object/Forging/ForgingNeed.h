// What an operation takes of the player's things, and what ingots stand in for.
#pragma once
#include "ForgingData.h"

class CObject_Item;

struct ForgingNeed {
    int64_t count = 0, owned = 0;
    int64_t price = 0; // of each that is missing, in ingots
    bool IsMet() const { return owned >= count; }
};
// What is worked on may lie in the bag beside its material, but is none itself.
ForgingNeed NeedOf(const ForgingData::Material& material, const CObject_Item* worked = nullptr);
int64_t IngotsFor(std::span<const ForgingNeed> needs); // for all that is missing
