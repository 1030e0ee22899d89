// Rows of what goes on in the game by day and hour.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_ACTIVE {
    Int id;
    Text name, award, time, description;
    Int level, tip, icon;
    Int kind;
    Int flashSale; // -1: none
    Any unread1;
    Text npc; // "NULL": none
    Int walksToNpc, scene, x, y;
    Int days[7];        // from Sunday on
    Int start, end;     // hours × 100 + minutes
    Int onlyDay, canGo; // days count from the server's opening
    Any unread2;
    Int fastFinish;
    Int firstDay, endDay, except;
};
