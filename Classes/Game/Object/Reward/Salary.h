// What the player earns by being online, and by signing in each day.
#pragma once
#include "Game/Object/RoleData.h"

struct Salary {
    static constexpr int kTimes[] = {2, 5, 10, 17, 26}; // of signing in, for its awards
    struct Week {
        int ingots = 0, honour = 0;
    };
    int minutes = 0;                     // online, this week
    int due = 0;                         // from last week, until he takes it
    int signedDays = 0, signedTimes = 0; // this month; a bit for each day
    int takenAwards = 0;                 // for signing in often: a bit for each
    Week thisWeek, lastWeek;

    int ReachedAwards() const; // likewise
    bool HasAward() const { return due > 0 || (ReachedAwards() & ~takenAwards) != 0; }
};

// A day in the calendar of a month: six weeks, from Sunday on.
struct CCalendar {
    int day = 0;
    bool inMonth = false;
};
std::array<CCalendar, 42> CalendarOf(int year, int month);
