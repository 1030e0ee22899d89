// Rows of what is for sale.
#pragma once
#include "Engine/Base/Table.h"

// A good of the game store.
struct _DBC_ECSHOP {
    Int id;
    Int category; // 2: soul stones
    Int item;
    Any unread2;
    Int limit; // 0: none
    Any unread3[2];
    Int secondPrice;
    Int price;
    Int money;
    Int takesBound; // 1: bound ingots, too
};

// A good of the shop that one opens from the bag.
struct _DBC_BAGSHOP {
    Int id, item;
};

// Under which tabs of the game store its goods lie.
struct _DBC_ECSHOP2 {
    using Unkeyed = void;
    Int good, tab;
};

// An amount that can be recharged.
struct _DBC_INFOR_INGOT {
    Int id;
    Int shop; // 1: for everybody, 2: for those who have the game from its publisher's shop
    Int yuan;
};

// An entry of the flash sale.
struct _DBC_SEC_KILL {
    Int id;
    Any unread[2];
    Text name, picture;
};

// What a code may bring.
struct _DBC_AWARDITEM {
    Int id;
    Int list, item, count;
};
