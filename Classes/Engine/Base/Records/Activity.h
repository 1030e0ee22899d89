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

// Who lets him in.
struct _DBC_FU_BEN_CLIENT_NPC {
    Int id; // the dungeon
    Text name;
    Int scene, npc; // -1: none
};

struct _DBC_FU_BEN_CLIENT_AWARDS {
    Int id, dungeon;
    Any unread1;
    Int award; // that is no item; 0: none
    Int item;
    Any unread2[4];
    Int job, sex;
    Int equipLevel; // any piece of it; below 1: this very item
};

struct _DBC_FB_NOT_USE_EXP_CARD {
    Int npc;
};

// What it costs to be done with an activity at once.
struct _DBC_ACTIVE_INGOT_CONSUME {
    Int id; // its kind × 1000 + how often
    Any unread[4];
    Int ingots;
};

struct _DBC_BOSS_INFO {
    Int id, kind;
    Int monster; // its template
    Any unread1[2];
    Int scene, x, y;
    Any unread2;
    Int fastFinish;
    Text description, tip;
    Int start, end; // hours × 100 + minutes, between which one may fly there
};

struct _DBC_BOSS_AWARD {
    Int id, boss;
    Any unread;
    Int award; // that is no item; 0: none
    Int item, job, sex;
};

// How a creature looks in a window.
struct _DBC_STATICMODEL {
    Int id; // its actor
    Text picture;
};

// What an activity gives.
struct _DBC_ACTIVE_AWARD {
    Int id, activity;
    Any unread1;
    Int award; // that is no item; 0: none
    Int item;
    Any unread2[6];
    Int equipLevel; // any piece of it; below 1: this very item
};

// Dungeons in which he fights by himself, from 1 on.
struct _DBC_GUAJI_FUBEN {
    Int id;
    Text name;
    Int dungeon;
    Text level, description;
};

struct _DBC_ACTIVE_ICON {
    Int id;
    Text picture;
};
