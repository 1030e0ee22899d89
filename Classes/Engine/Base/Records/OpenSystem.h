// Rows of what opens when, and of the game's limits.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_OpenSystem {
    Int id;
    Text picture;
    Int width, height;
    Text pressed;
    Any unread[3];
    Int lastDay;     // of the server's days; negative: none
    Int condition;   // 10000 + level, 20000 + achievement; negative: none
    Int listed;      // negative: it never opens
    Int description; // its number
    Int circle;
    Int crossServer; // 0: not there
};

// An entry of the menus of activities and awards.
struct _DBC_OPEN_ACTIVITY {
    Int id;
    Any unread[8];
    Int circle, level; // that it needs
};

struct _DBC_GLOBAL_PARAM {
    Int id, value;
};

// A function of the award strip.
struct _DBC_MAIN_UI_BUTTON {
    Int function;
    Text picture;
    Int width, height;
    Text pressed;
    Any unread[3];
    Int listed; // 1: it is in the strip
};
