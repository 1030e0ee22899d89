// Rows of quests.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_QUEST_TYPE {
    Int id;
    Text name, target; // its name in the log, and in texts of targets
};

struct _DBC_QUEST_TARGET {
    Int id;
    Text log, tracker;
};

struct _DBC_QUEST_AWARD {
    Int id;
    Text picture, name, text;
};

// A quest that is done in a window.
struct _DBC_QUEST_OP_UI {
    Int quest;
    Text opens; // the function that opens it
};

struct _DBC_QUEST_QUALITY {
    Int id, rate, price;
    Text name, icon, ground;
};
