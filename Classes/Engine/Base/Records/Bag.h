// Rows of what happens to things in the bag.
#pragma once
#include "Engine/Base/Table.h"

// An item of which many can be used at once.
struct _DBC_BATCHUSE {
    Int id, item;
    Any unread;
    Int oneKey; // 1: also with the button that uses all such things
};

// When the next cell opens by itself.
struct _DBC_TIME_OPEN_BAG_GRID {
    Int id; // counted from the first one that isn't open from the beginning
    Int seconds;
};
