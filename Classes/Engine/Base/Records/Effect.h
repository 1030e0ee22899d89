// Rows of effects in the world.
#pragma once
#include "Engine/Base/Records/Animation.h"
#include "Engine/Base/Table.h"

// Effects that are there while something lasts: selection ring, shadow, tap.
struct _DBC_TOUSLE_EFFECT {
    Int id;
    Int plays; // also the time that its batch is kept
    AnimationCells animation;
    Int x, y;
};

struct _DBC_EFFECT {
    Int id;
    Int directions; // 2 rotated, 3 sixteen, 4 eight
    Int surface;    // how it moves
    Int keep;
    Text sheet, frame;
    Int frames, time;
    Real anchorX, anchorY; // percent
    Real unused1, unused2;
    Int sound, layer, own;
};

struct _DBC_SPECIAL_EFFECT {
    Int id, keep;
    Text sheet, frame;
    Int frames, time;
    Real anchorX, anchorY; // percent
};

struct _DBC_PARTICLE {
    Int id;
    Text file;
    Any unread[2];
    Int linked[3]; // effects that play with it
};
