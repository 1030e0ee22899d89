// Rows of what figures in windows wear.
#pragma once
#include "Engine/Base/Records/Animation.h"
#include "Engine/Base/Table.h"

struct _DBC_SHOW_CLOTHES {
    Int id;
    Any unread1;
    Int isNew;
    AnimationCells animation;
    Any unread2;
    Int noWeapon;
};

struct _DBC_SHOW_WEAPON {
    Int id;
    Any unread;
    Int isNew;
    AnimationCells animation;
    Text womensSheet;
};

// Parts of a figure in a window: wings, headgear, effects, rides.
struct _DBC_SHOW_PART {
    Int id;
    Any unread;
    AnimationCells animation;
};
struct _DBC_SHOW_HEAD : _DBC_SHOW_PART {};
struct _DBC_SHOW_SWING : _DBC_SHOW_PART {};
struct _DBC_SHOW_BODY_EFFECT : _DBC_SHOW_PART {};
struct _DBC_SHOW_HAND : _DBC_SHOW_PART {};
struct _DBC_SHOW_RIDE : _DBC_SHOW_PART {};
struct _DBC_SHOW_RIDE_EFFECT : _DBC_SHOW_PART {};
struct _DBC_MAGIC_EFFECT : _DBC_SHOW_PART {};
struct _DBC_MAGIC_WEAPON : _DBC_SHOW_PART { // its template × 100 + its stars
    Int number;                             // by which the server makes it
};
