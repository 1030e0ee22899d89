// Rows of what can be made of equipment.
#pragma once
#include "Engine/Base/Table.h"

// What the game store sells for an operation.
struct _DBC_EQUIP_STUFF {
    Int id; // the use × 100 + n
    Int good;
};

struct _DBC_MAX_SMITH_ATTR {
    Int attribute;
    Text range; // in which it is found
};

// How much sharpness leads to the next level.
struct _DBC_STRONGSHARP {
    Int level;
    Any unread1;
    Int wings, phantom;
};
