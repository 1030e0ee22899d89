// The beads of the magic weapon: the hunt for them, and which of them feed another one. The things themselves lie in
// RoleData<KnownItems>().magicWeapon (the weapon, then its beads) and magicBread.
#pragma once
#include "ClientNet/Source/Unheard.h"

struct MagicBeads {
    static constexpr int kMostLevel = 20;

    std::vector<int> huntLevels; // those that the last successful hunt has opened, 1 to 5
    bool huntFailed = false;     // the last one has: only the server knows what is open now
    std::vector<int64_t> chosen; // to be devoured
    int battlePower = 0;         // of the weapon
    Waiting grows;               // it does, by a level or a star: the next one has another price
    int64_t target = 0;          // the bead that grows by it
    std::array<Waiting, 5> come; // one to each slot: the next one goes elsewhere
};

class CObject_Item;
const CObject_Item* WornMagicWeapon();    // null: none
const CObject_Item* BeadInSlot(int slot); // from 0; null: it is free
