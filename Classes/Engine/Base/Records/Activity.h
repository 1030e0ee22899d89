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

// Dungeons, and the NPCs whose dungeons take no experience card.
struct _DBC_FU_BEN_CLIENT {
    Int id;
    Text description;
    Any unread1;
    Int scene;
    Text name;
    Any unread2;
    Text award;
    Int level;
    Any unread3[2];
    Int flashSale; // -1: none
    Int listed;
    Any unread4[3];
    Int circle;
};

struct _DBC_FB_NOT_USE_EXP_CARD {
    Int npc;
};
