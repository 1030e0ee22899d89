// Rows of bodies in the world and what they wear.
#pragma once
#include "Engine/Base/Records/Animation.h"
#include "Engine/Base/Table.h"

// Bodies in the world. The placeholder is the row that stands in until the picture is there; an emptied batch of
// sprites is kept for so many seconds, -1 for ever.
struct _DBC_HUMAN_ACTORS {
    Int id;
    Int dress; // 1: it hides the weapon
    Int placeholder, keep;
    Int isNew; // women have animations of their own for weapons
    Text folder;
    ActionCells idle, run, attack, magic, dead, beAttacked, walk;
};

struct _DBC_NPC_ACTORS {
    Int id, placeholder, keep;
    Text folder;
    Int direction; // -1: free
    ActionCells idle, run, attack, magic, dead;
    Real rate;
    Int layer;
};

struct _DBC_WEAPON_ACTORS {
    Int id, placeholder, keep;
    Any unread;
    Text folder;
    struct Set {
        ActionCells idle, run, attack, magic, dead, beAttacked, walk;
    } sets[2]; // the second for women on new bodies
};

struct _DBC_SWING_ACTOR {
    Int id, placeholder, keep;
    Text folder;
    ActionCells idle, run, attack, magic, dead, beAttacked, walk;
};

struct _DBC_RIDE_ACTOR {
    Int id, placeholder, keep, rider; // the rider's row
    Text folder;
    ActionCells idle, run, attack, magic;
};
struct _DBC_RIDE_EFFECT_ACTOR : _DBC_RIDE_ACTOR {};

struct _DBC_RIDER {
    Int id, man, woman; // bodies
    Int hidesWings;     // from 1 on
};

// How everybody looks in the castle.
struct _DBC_CASTLE_LOOK {
    Int id; // job × 1000 + sex
    Any unread[2];
    Int actor, weapon, swing;
};

struct _DBC_ACTOR_BODY {
    Int id, keep;
    AnimationCells animation;
};

struct _DBC_MAGIC_WEAPON_SHOW {
    Int id;
    AnimationCells animation;
    Real rate;
};

struct _DBC_DEFAULT_MODEL {
    Int id;
    Text picture;
};

struct _DBC_DEFAULT_ACTOR {
    Int id; // sex + job × 1000
    Any unread[2];
    Int actor;
};
