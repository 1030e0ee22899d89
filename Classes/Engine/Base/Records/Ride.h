// Rows of rides.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_RIDE {
    Int id;
    Text name;
    Int show, effect; // in windows
    Any unread1[3];
    Text icon;
    Any unread2[2];
    Text description;
    Any unread3[5];
    struct {
        Real attribute, value;
    } gives[6];
};

struct _DBC_RIDE_STEP {
    Int step, ride;
};
