// Many of a stack that are used one after the other. Until all are sent, nothing else is used.
#pragma once
#include "Game/Object/RoleData.h"

struct ItemBatch {
    int64_t item = 0;
    int left = 0;  // above 0: it is running
    int stays = 0; // of the stack
};
