// What the player earns by being online, and by signing in each day.
#pragma once
#include "Game/Object/RoleData.h"

struct Salary {
    struct Week {
        int ingots = 0, honour = 0;
    };
    int minutes = 0;                     // online, this week
    int due = 0;                         // from last week, until he takes it
    int signedDays = 0, signedTimes = 0; // this month; a bit for each day
    int takenAwards = 0;                 // for signing in often: a bit for each
    Week thisWeek, lastWeek;
};
