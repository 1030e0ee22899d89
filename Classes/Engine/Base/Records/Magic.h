// Rows of magic weapons and their beads.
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
