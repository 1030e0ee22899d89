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
