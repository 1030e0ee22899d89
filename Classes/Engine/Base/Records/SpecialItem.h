// Rows of items that have a use of their own.
#pragma once
#include "Engine/Base/Table.h"

// What using an item leads to, where it isn't simply used up.
struct _DBC_ITEM_SPECIAL {
    Int id;   // its template
    Int on;   // above 0: the row counts
    Text use; // one of the callbacks, and its first value
    Int value;
};

// With what the hero or a companion drinks or flees by himself. Each rule has a list: its number, from 1, × 100, and
// the place in it.
struct _DBC_SYSTEM_SET_ITEM {
    Int id;
    Text name;
    Int item;
};

// A soul stone.
struct _DBC_HUNSHI {
    Int id; // its template
    Text name, family;
    Int kind;
    Any unread;
    Int price; // in coins, of an exchange
    Int level;
};
