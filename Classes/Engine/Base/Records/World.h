// Rows of scenes, creatures and what they wear.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SCENE_CITY {
    Int id;
    Text name, map, picture;
    Any unread1[3];
    Int columns, rows; // in tiles
    Int width, height; // in pixels
    Any unread2[3];
    Int top, bottom, left, right; // margins of the view
    Int callPartner, copy, showTime;
    Any unread3;
    Int reviveHere, mayFly, deathPill, enterNotice;
};

struct _DBC_CROSS_MAP_WALK {
    Int scene;
    Int next[13]; // 0 or less: none
};

struct _DBC_MAP_NPC {
    Int id; // scene × 1000 + n
    Text name;
    Int npc, kinds;
    Any unread[2];
    Int x, y;
};

// Companions, NPCs and monsters begin alike.
struct _DBC_GIRL {
    Int id;
    Int actor;
    Int person; // it looks like a player
    Text name;
};

struct _DBC_NPC_TEMPLATE {
    Int id, actor, person;
    Text name;
    Int icon, kind, display, level;
    Any unread;
    Int hp;
};
struct _DBC_MONSTER_TEMPLATE : _DBC_NPC_TEMPLATE {};

struct _DBC_SHOW_CLOTHES {
    Int id;
    Any unread1;
    Int isNew;
    Text folder, frame;
    Int frames, time;
    Any unread2;
    Int noWeapon;
};
