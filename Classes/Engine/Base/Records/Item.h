// Rows of things that can be carried.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_ITEM_TEMPLATE {
    Int id;
    Text name;
    Int type; // the kind of item
    Text description;
    Int show;    // what it looks like when worn
    Int insured; // its insurance value
    Int icon;
    Int capacity; // of stored experience
    Int weight;
    Int merges; // above 1: stacks can be joined
    Any unread1;
    Int price; // for which it sells
    Int suit;
    Int job, level, sex; // who may use it; job 0 and sex 2: everybody
    Int useTime;         // seconds
    Any unread2[2];
    Int circle;
    Any unread3;
    Int strong, identify;
    Any unread4[2];
    Int noWarehouse, noTrade, noSell, noDrop, noSplit;
    Any unread5;
    Int batch;
    Any unread6;
    Int suitSubstitute;
    Any unread7[3];
    Int canCircle;
    Int bag; // 1 equipment, 2 consumables, 3 materials, 4 others
    Int usable;
    Int canCircleToo, canStrongToo;
    Int preview;
};
