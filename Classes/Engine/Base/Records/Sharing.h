// Where the game is to be had, and where its players meet.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_GAMESHARING {
    using Unkeyed = void; // of one type the last row counts
    Int type;             // says what shows it
    Text value;
};
