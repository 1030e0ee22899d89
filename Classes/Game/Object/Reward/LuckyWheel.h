// The wheel of fortune.
#pragma once
#include "Game/Object/RoleData.h"

struct LuckyWheel {
    struct Prize {
        int id = 0;
        int kind = 0; // 1: an item
        int unread = 0;
    };
    std::array<Prize, 24> prizes;
    int target = -1; // the prize on which it is to stop; -1: it needn't turn
};
