// Offers the player's pieces that fit a purpose, the best first, for one to be chosen.
#pragma once
#include "Game/Object/ItemRules.h"

// What somebody receives and what another piece gives for it are two purposes.
enum PICK {
    PICK_Wear, // by him or a companion
    PICK_Upgrade,
    PICK_Strengthen,
    PICK_Identify,
    PICK_Circle,
    PICK_MagicWeapon,
    PICK_FashionTo,
    PICK_FashionFrom,
    PICK_FootprintTo,
    PICK_FootprintFrom,
    PICK_SpecialTo,
    PICK_SpecialFrom,
    PICK_StrengthTo,
    PICK_StrengthFrom,
    PICK_Phantom, // a weapon that only looks like one
    PICK_SoulStone,
    PICK_SpecialToClear,
};

struct ItemChoice {
    PICK purpose;     // a row of the list: rule, order, title
    int kind = 0;     // of what is worn; PICK_Wear alone reads it, and the next
    Wearer who = {};  // it must fit him
    int64_t than = 0; // the piece it is compared with
};
void PickItem(const ItemChoice& choice, std::function<void(int64_t id)> chosen); // a notice when there is nothing
