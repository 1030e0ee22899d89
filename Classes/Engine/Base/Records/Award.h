// Rows of what the player is given.
#pragma once
#include "Engine/Base/Table.h"

// A step of the awards for staying online.
struct _DBC_ONLINE_AWARD {
    Int id, seconds;
    struct {
        Int id, count;
    } items[4];
};

// What the player gets for having all resources.
struct _DBC_PACKAGE_REWARD {
    Int id;
    Int items[8], counts[8];
};

struct _DBC_NEW_MAN_GIFT {
    Int id, item;
    Any unread;
    Int job, sex; // for whom
    Int shines;
};

// A package that a newcomer may open.
struct _DBC_NOOB_GIFT {
    Int id, item;
    Int level; // from which on
};

// What those get who played before the game was open.
struct _DBC_CLOSED_BETA_TEST {
    Int id, level; // the step; that he had to reach
    Int item, count;
};

// What he gets for playing over Wi-Fi. The first row names a ride, too.
struct _DBC_WIFI {
    Int id, item, ride, count;
};

// What may be chosen before a play of the aeroplane game: how many times more it brings.
struct _DBC_AIR_PLANE_AWARD {
    Int id;
    Any unread;
    Int factor;
};
