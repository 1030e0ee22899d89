// Rows of what is for sale.
#pragma once
#include "Engine/Base/Table.h"

// A good of the game store.
struct _DBC_ECSHOP {
    Int id;
    Any unread1;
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
