// Rows of what a player gains by all that he wears, and by his rebirths.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_STRONGADD {
    using Unkeyed = void;
    static constexpr size_t Sought = 1;
    Int tier; // the least strength of what he wears - 3
    Int attribute;
    Text value;
};

struct _DBC_CHANGEAGG {
    using Unkeyed = void;
    static constexpr size_t Sought = 2;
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
    static constexpr size_t Sought = 1;
    Int id; // the bonus × 10,000 + n
    Int attribute;
    Real value;
};
