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
    Any unread3[4];
    Int renewal; // its price, of those that are lent
    struct {
        Real attribute, value;
    } gives[6];
};

struct _DBC_RIDE_STEP {
    Int step, ride;
};

struct _DBC_RIDE_STEP_INFO {
    Int id; // step × 1,000 + star
    Any unread1[2];
    Int exp; // to the next star
    Any unread2;
    struct {
        Int attribute;
        Real value;
        Any unread;
    } gives[8];
    Int power;
};

// What one gives that flies, from one experience in flight up to another.
struct _DBC_RIDE_FLYATTR {
    using Unkeyed = void;
    Any unread[2];
    Int least, most;
    struct {
        Real attribute, value;
    } gives[2];
};
