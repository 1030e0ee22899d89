// Rows of games of luck.
#pragma once
#include "Engine/Base/Table.h"

// What may be in a golden egg.
struct _DBC_GOLD_EGG {
    Int id, item;
    Int shines; // above 0: it is rare
};

// A step of the board game, on each of its ways.
struct _DBC_MAMMON_PATH {
    Int step;
    struct {
        Int row, column, event; // a row below 0 ends it
    } ways[3];
};

struct _DBC_MAMMON_EVENT {
    Int id;
};
