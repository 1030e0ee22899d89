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
    Text picture;
    Any unread1[2];
    Text pressed;
    Any unread2[2];
    Text name;
    Any unread3;
    Int circle, level; // that it needs
    Int listed;
    Int start, end; // hours × 100 + minutes
    Int activity;
    Int inStore; // 0: not where a shop for programs still looks at this version
    Int merit, crossServer;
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
