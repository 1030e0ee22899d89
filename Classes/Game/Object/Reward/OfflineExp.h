// Experience for the time that the player was away.
#pragma once
#include "Game/Object/RoleData.h"

struct OfflineExp {
    double perMinute = 0; // at the plain rate
    int minutes = 0;
    bool refused = false; // what he asked for last

    int Hours() const { return minutes / 60; } // more than the plain rate is for whole ones only
    int64_t Plain() const { return int64_t(perMinute * minutes); }
    int64_t Multiplied(int times, int hours) const // so many of its hours
    {
        return int64_t(perMinute * 60 * (double(hours) * times + (Hours() - hours)));
    }
};
