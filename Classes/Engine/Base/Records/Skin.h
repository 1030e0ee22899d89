// Rows of what controls are drawn with.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_FONT_COLOR {
    Int id, red, green, blue;
};

struct _DBC_UI_EFFECT {
    static constexpr size_t Sought = 1;
    Int id;
    Text sheet, frame;
    Int frames, time; // milliseconds each
};

struct _DBC_WIDE_SCREEN {
    Int id; // the window's number × 1000 and one of its own
    Text control;
    Real x;
};
