// Rows of things that can be carried.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_ITEM_TEMPLATE {
    Int id;
    Text name;
    Int type; // the kind of item
    Text description;
    Int show;    // what it looks like when worn
    Int insured; // its insurance value
    Int icon;
    Int capacity; // of stored experience
    Int weight;
    Int merges; // above 1: stacks can be joined
    Any unread1;
    Int price; // for which it sells
    Int suit;
    Int job, level, sex; // who may use it; job 0 and sex 2: everybody
    Int useTime;         // seconds
    Any unread2[2];
    Int circle;
    Int upgrade, strong, identify;
    Any unread3;
    Int gemsAlwaysActive;
    Int noWarehouse, noTrade, noSell, noDrop, noSplit, noQuickSale;
    Int batch;
    Int notForHeroes;
    Int suitSubstitute; // it counts for lower suits too
    Int forgeLayout;
    Int input, decompose;
    Int canCircle;
    Int bag; // 1 equipment, 2 consumables, 3 materials, 4 others
    Int usable;
    Int canCircleToo, canStrongToo;
    Int preview, previewKind;
};

// The pictures of an item.
struct _DBC_EQUIP_RESOURSE {
    Int id;
    Text barPicture; // on the skill bar
    Real width, height, x, y;
    Text groundPicture;
    Any unread1[4];
    Text icon;
    Any unread2[4];
    Int single; // 1: on the ground it is a picture of its own, not one of the sheet of icons
};

struct _DBC_ITEM_COND {
    Int id; // template × 10,000 + n
    Any unread[2];
    Int condition, value;
};

// How to come by a material that is missing.
struct _DBC_MATERIALSNOTICE {
    Int id;   // its template
    Int good; // in the shop, 0: it isn't sold
    Text name;
    Any unread;
    Text ways;
    Int fastFinish;
};

// What a piece of equipment gives: by itself, by its circle and by its strength.
struct _DBC_ITEM_ATTR {
    Int id; // template × 10,000 + n
    Any unread[2];
    Int attribute;
    Real value;
};
struct _DBC_CIRCLE_ATTR {
    Int id; // template × 10,000 + circle × 100 + n
    Any unread[3];
    Int attribute, value;
};
struct _DBC_STRONG_ATTR {
    Int id; // template × 100,000 + strength × 1000 + attribute
    Any unread[3];
    Int attribute;
    Real value;
};

// The name of an attribute, see "Game/Object/ItemText.cpp".
struct _DBC_BUFFDES {
    Int id; // attribute × 100 + which of its names
    Text name;
    Int shown; // 1: it is
};

// Pieces that give more when they are worn together.
struct _DBC_SUIT_ATTRIB {
    Int id;
    Text name;
    struct {
        Int attribute;
        Real value;
        Int pieces; // that are needed for it
    } gives[12];
    Int parts[11]; // templates, 0: none
    Int stage;
};

// How much an attribute counts for a job.
struct _DBC_POWER {
    Int id;
    Int job; // 0 warrior, 1 mage, 2 taoist
    Int attribute;
    Real weight;
    Int factor; // of all scores, in row 1
};
