// Frames of picture sheets, as many tables name them.
#pragma once
#include "Engine/Base/Table.h"

// The frames of one picture sheet, each shown so many milliseconds.
struct ActionCells {
    Text sheet;
    Int frames, time;
};

struct AnimationCells {
    Text folder, sheet;
    Int frames, time;
};
