// Rows of the towers.
#pragma once
#include "Engine/Base/Table.h"

// A floor of the first tower.
struct _DBC_PATA {
    Int id, scene;
    Text chapter; // only at its first floor
    Any unread1[3];
    Int passed; // the achievement that says so
    Text description;
    Any unread2;
    Int floor;
    Text name;
    Int picture;
    Int open; // the achievement that opens it
};
