// Rows of what a player gains by all that he wears, and by his rebirths.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_STRONGADD {
    Int id;
    Int tier; // the least strength of what he wears - 3
    Int attribute;
    Text value;
};

struct _DBC_CHANGEAGG {
    Int id;
    Int job, circle;
    Int attribute;
    Text value;
};

// So many soul stones of this level or above.
struct _DBC_DIAMOND_CONFIG {
    Int id;
    Int stones, level;
};
struct _DBC_DIAMOND_CONFIG_ATTRIB {
    Int id; // the bonus × 10,000 + n
    Int attribute;
    Real value;
};
