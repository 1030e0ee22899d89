// Rows of what makes one item better than another.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_BEAD {
    Int id;
    Text color, description;
};

struct _DBC_CIRCLE {
    Int id;
    Text picture, color;
};

struct _DBC_EQUIP_LEVEL {
    Int id;
    Text description, picture;
};

// The marks of a strengthened piece.
struct _DBC_STRONGSTAR {
    Int id; // its strength
    Text star;
    Any unread[2];
    Int bonus;
};
