// Rows of what the secretary recommends.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SECRETARY_INFOR {
    Int id;
    Int category, band; // its page, and for which levels it is
    Any unread;
    Text filter, award, button;
    Any unread2[2];
    Int list, stars; // 1: the first list
    Any unread3[2];
    Text name;
    Int shown, window;
};

// Where he goes for an entry.
struct _DBC_SECRETARY_POS {
    Int id;
    Any unread[4];
    Int scene, x, y;
    Text name; // of whom he finds there
};

struct _DBC_TARGET_AWARD {
    Int id, achievement, count, item;
};
