// Rows of notices that wait for the player.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_NOTICE {
    Int id;       // a PENDING
    Int place;    // 1: behind the notice button; any other: on the head bar
    Int stays;    // 1: however long he waits
    Int joins;    // 1: the next one of its type only adds to the count
    Int seconds;  // that it waits
    Int priority; // on the head bar
    Int replaces; // 1: those of its type behind the button
    Text icon;
};
