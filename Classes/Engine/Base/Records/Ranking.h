// Rows of rankings.
#pragma once
#include "Engine/Base/Table.h"

// Where each ranking stands in their window.
struct _DBC_RANKINGS_MENU {
    Int id, tab;
    Int panel; // 1 who he is, 2 his ride, 3 his magic weapon; else nothing
    Int list;  // which one of the tab; 0: it has no other
    Any unread;
    Text heads[4];
};

// What the places in the ranking of an activity bring.
struct _DBC_TINY_RANKING_AWARD {
    Int id; // activity × 100 + step
    Int item;
};
