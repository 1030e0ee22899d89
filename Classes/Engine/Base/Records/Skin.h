// Rows of what controls are drawn with.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_FONT_COLOR {
    Int id, red, green, blue;
};

struct _DBC_UI_EFFECT {
    Int id;
    struct Animation {
        std::string_view sheet, frame;
        int frames = 0, time = 0; // milliseconds each
    };
    Animation animation() const; // wherever in the row it stands: its sheet tells
};

struct _DBC_WIDE_SCREEN {
    Int id; // the window's number × 1000 and one of its own
    Text control;
    Real x;
};
