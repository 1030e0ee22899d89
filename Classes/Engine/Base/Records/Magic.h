// Rows of magic weapons and their beads, of famous pieces and of the acupoints.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_MAGICLEVEL {
    Int id; // a weapon's level
    Int exp;
};

struct _DBC_MAGIC_ITEM {
    Int id; // a bead's template × 100 + its quality
    Text name, description;
    Int effect;
    Int icon;
    Int quality;
    Int exp; // for the bead that devours it
};

// What is told of hunting and devouring.
struct _DBC_MAGICDES {
    Int id;
    Text text;
};

struct _DBC_DARGON_BALL {
    Int id; // 0 is about all of them
    Text name, description;
};

struct _DBC_MAGICBREADEXP {
    Int id; // (a bead's quality + 1) × 100 + its level
    Any unread[2];
    Int exp;
};

// A famous piece, and how one comes by it.
struct _DBC_ARES_SHOW {
    Int id; // its group × 1000 + n
    Any unread[2];
    Int job, sex; // for whom it is; 0: everybody. 1 man, 2 woman
    Int item;
    Text name, ways;
};

// A step on the way to become immortal.
struct _DBC_ACUPOINT {
    Int id;
    Text name;
    Any unread1;
    Int level, sword, award;
    Any unread2;
    Int mostChance; // percent
};
