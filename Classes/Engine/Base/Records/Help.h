// Pages of the help.
#pragma once
#include "Engine/Base/Table.h"

// A page of the help.
struct _DBC_HELP {
    Int id, group;
    Text title, name; // "NULL": the menu doesn't show it
    Text pictures[6];
};
