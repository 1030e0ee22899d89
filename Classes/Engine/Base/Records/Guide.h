// Rows about how new players are guided.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_NOOB_GUIDE_COND {
    Int scene; // in which he begins
    Int quest; // the one that he has to do there
};
