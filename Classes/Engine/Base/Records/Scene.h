// Rows of scenes, and who and what is there.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SCENE_CITY {
    Int id;
    Text name, map, picture;
    Any unread1;
    Int music;
    Any unread4;
    Int columns, rows; // in tiles
    Int width, height; // in pixels
    Any unread2[2];
    Int level;                    // from which one may fly there
    Int top, bottom, left, right; // margins of the view
    Int callPartner, copy, showTime;
    Int noCoarseGround; // it shows coarsely first, unless 1
    Int reviveHere, mayFly, deathPill, enterNotice;
};

struct _DBC_SCENE_GATE {
    Int id;
    Int target; // a town, or the stage of an instance
    Int isStage;
};

struct _DBC_SCENE_COPY {
    Int id;
    Any unread[6];
    Int town; // to which one leaves it
};

struct _DBC_CROSS_MAP_WALK {
    Int scene;
    Int next[13]; // 0 or less: none
};

// The rows of what is on maps are numbered through: scene × kMapRows + n.
constexpr int kMapRows = 1'000;

struct _DBC_MAP_NPC {
    Int id;
    Text name;
    Int npc, kinds;
    Any unread[2];
    Int x, y;
};

struct _DBC_MAP_TELEPORT {
    Int id;
    Text name;
    Int x, y;
};

struct _DBC_MAP_FONT {
    Int id;
    Any unread;
    Text picture;
    Int x, y;
};

struct _DBC_AREA {
    Int id;
    Text name;
    Int safe; // 1
};

struct _DBC_MAP_MONSTER {
    Int id;
    Int monster;
    Text name;
    Any unread;
    Int x, y; // its tile
    Int kind, patrol;
};

struct _DBC_CAMERA_SHAKE {
    Int id;
    Int off;
    Int axis; // 0 up and down, 1 sideways
    Real frequency, amplitude, duration;
};
