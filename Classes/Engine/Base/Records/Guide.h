// Rows about how new players are guided.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_NOOB_GUIDE_COND {
    Int scene; // in which he begins
    Int quest; // the one that he has to do there
};

// A guide: what sets it off, and what it shows step by step.
struct _DBC_NOOBGUIDESYS {
    Int id; // 1 to 63, a bit of those that the player has seen
    Int rectTouch, billboard;
    Text name;
    Int trigger, a, b, c; // a GUIDE_TRIGGER and its values; -1 where there are none, as c always is
    Int after;            // the one that he must have seen; 0: none
    Text conditions[4];   // "HasQuest:12", or "NULL"
    struct Step {
        Int event;   // a row of those below; after one below 0 come no more
        Int stencil; // the shape of the light on the control
        Text words;
        Int kind;
        Text keeps; // windows that may be there meanwhile: "10,84,", or "NULL"
        Int finish; // the touch that ends it
    } steps[15];
};

// The control at which a step points.
struct _DBC_NOOB_GUIDE_EVENT {
    Int id, window;
    Text value;
    Text path[8]; // from the control outwards; after "NULL" come no more
    Text who;     // for "%s" in the step's words
};

struct _DBC_NOOB_GUIDE_STENCIL {
    Int id;
    Text picture;
};

struct _DBC_LEAVE_SCENE_COPY_WAIT_TIME {
    Int scene; // a dungeon
    Int seconds;
};
