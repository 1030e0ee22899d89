// What an item is, and where the own player wears it. ItemRules.h tells what follows from it.
#pragma once

// As its template has it, for those kinds that somebody tells from the others.
enum ITEM : int {
    ITEM_Weapon = 1,
    ITEM_Clothes = 2,
    ITEM_Headgear = 3,
    ITEM_Necklace = 4,
    ITEM_Medal = 5,
    ITEM_Bracelet = 6, // two of these and of the next are worn
    ITEM_Ring = 7,
    ITEM_Belt = 8,
    ITEM_Boots = 9,
    ITEM_Gem = 10,
    ITEM_Poison = 11,
    ITEM_Fashion = 12,
    ITEM_Wings = 13,
    ITEM_Phantom = 14,
    ITEM_Footprint = 15,
    ITEM_Silver = 114,
    ITEM_MagicWeapon = 115,
    ITEM_Bead = 116,
};

// Cells of the equipment.
enum WORN : int {
    WORN_First = 201,
    WORN_Weapon = WORN_First,
    WORN_Clothes = 202,
    WORN_Poison = 213,
    WORN_Fashion = 214,
    WORN_Wings = 215,
    WORN_Phantom = 216,
};
