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

// What the window of forging offers.
struct _DBC_EQUIP_FORGING_TABLE {
    Int id; // a MAKE
    Text name;
    Int tab; // 400, 500, 600
    Text picture;
    Int rule; // a description
    Int open; // 1: it is offered
};

// What one may choose there.
struct _DBC_EQUIP_FORGING_TARGET {
    Int id;
    Int make;
    Int group; // skill books: the page; stones: 0 a level, 1 a kind; exchanged stones: the kind that is given
    Int target;
    Text name;
    Any unread;
    Int open;
};
