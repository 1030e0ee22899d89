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
    Any unread3[6];
    struct {
        Any unread;
        Int monster, count;
    } bosses[4];
    struct {
        Int kind, item, count;
    } drops[11];
    struct {
        Any unread;
        Int count, item;
        Any unread2[2];
        Int kind;
    } masterAwards[4]; // for who holds the floor
};

// A layer of the second tower.
struct _DBC_PATA2 {
    Int id;
    Int section; // 1 to 3
    Text name;
    Int level;
    struct {
        Int defenders; // of the layer, a row of _DBC_DEPLOY; only the first one counts
        Int kind, item, count;
    } drops[11];
};

struct _DBC_DEPLOY {
    Int id;
    Int monsters[9]; // three rows of three, rows of _DBC_PATA2MONSTER
};

struct _DBC_PATA2MONSTER {
    Int id;
    Text name;
    Any unread[2];
    Int power;
};

// Who fights beside the player when he is called.
struct _DBC_PARTNER {
    Int id;
    Int partner; // as the server knows him
    Text name;
    Any unread[2];
    Int ingots;
    Text picture;
    Int power;
    Int calledBy; // an item
    Int hp, mp;
    struct {
        Int least, most;
    } attacks[3], defences[2]; // physical, magic, taoist
    Int accuracy, agility;
};
