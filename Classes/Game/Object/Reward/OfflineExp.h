// Experience for the time that the player was away.
#pragma once
#include "Game/Object/RoleData.h"

struct OfflineExp {
    double perMinute = 0; // at the plain rate
    int minutes = 0;
};
