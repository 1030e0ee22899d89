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

// What is given for a day's activity, from so many points on.
struct _DBC_ACTVITY_AWARD {
    Int id, tier;
    Int award; // that is no item; 0: none
    Int item, count;
};

// What one can do for it.
struct _DBC_DAYTARGE {
    Int id, achievement;
    Any unread1[4];
    Text name;
    Any unread2;
    Int listed;
    Any unread3;
    Text npc; // "-": none
    Any unread4;
    Int window; // where it is done; 0: none
};

// What is given for a day on which he came.
struct _DBC_LoginItem {
    Int id, day, item, count, sex, job;
    Int kind; // of the one that is shown by itself: the first above 0, but 5 is none
    Any unread;
};

// What is given for signing in often.
struct _DBC_SALARY {
    Int id;
    Any unread;
    struct {
        Int id, count;
    } items[8];
};
