// Rows of the flowers that players give each other.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_PRESENT { // words to write to them; numbered from 0 on
    Int id;
    Text text;
};

struct _DBC_PRESENT_PRICE {
    Int id, kind, count, ingots;
};
