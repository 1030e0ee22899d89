// Rows of achievements and of titles.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_ACHIEVE_DATA {
    Int id;
    Any unread;
    Text description; // "ZERO": it isn't listed
    Int type;         // the page that lists it
    Int icon;
    Text name;
    Any unread2;
    Int list; // 3: the targets that lead a new player
};

// Up to three for an achievement.
struct _DBC_ACHIEVE_AWARD {
    Int id, achievement, count, value, kind;
};

// Things that an achievement brings as well.
struct _DBC_ACHIEVE_GIFT {
    Int id, achievement;
    Any unread[3];
    Int count, item;
    Any unread2;
    Int job, sex; // for whom; -1: anybody
    Int tip;      // what its tooltip is told
};

struct _DBC_ACHIEVE_CONDITION {
    Int id; // of the achievement
    Any unread;
    Int count, event;
};

struct _DBC_ACHIEVE_TITLES {
    Int id;
    Text description;
    Any unread[2];
    Text name;
};

struct _DBC_TITLES {
    Int id;
    Text name, picture; // "-1": it is written
};

// Those from 2001 on.
struct _DBC_SUPERTITLES {
    Int id;
    Text name;
};

// Of the rankings; the row is the title's bit.
struct _DBC_TOP_TITLE {
    Int id;
    Text name, text; // what it does
};

// Those for a place in the rankings, as pictures.
struct _DBC_RANKTITLE {
    Int id;
    Text picture;
    Any unread;
    Text source; // how one gets it
};

struct _DBC_HONOUR_CONFIG {
    Int id; // the honour level
    Any unread[4];
    Int cost;          // of the bonus, in honour
    Int level, honour; // what he must have to reach it
};

// What honour levels give, a row for each line.
struct _DBC_HONOUR_PROP {
    Int id, level;
    Any unread;
    Int attribute;
    Text value;
};
