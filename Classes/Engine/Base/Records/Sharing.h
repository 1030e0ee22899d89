// Where the game is to be had, and where its players meet.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_GAMESHARING {
    Int type; // says what shows it
    Text value;
};
