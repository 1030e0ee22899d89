// Awards for the activity points of a day.
#pragma once

struct DayAward {
    int points; // from which on he gets it
    int taken;  // a bit of his social mask
};
constexpr DayAward kDayAwards[] = {{20, 8}, {40, 22}, {70, 23}, {100, 24}};
