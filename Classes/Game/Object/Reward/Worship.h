// Worship of the best players, or scorn for them.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Game/Object/RoleData.h"

struct WorshipData {
    int times = 0, mostTimes = 20; // today
    int timesForSale = 0;
    int freeTimes = 0, mostFreeTimes = 0;
    int timePrice = 3, refreshPrice = 3; // in ingots
    int exp = 0, rate = 1;               // he gets so much, so many times
    int doubled = 0;                     // 0 or less: a word stands beside it
    int surprise = 0;                    // above 0: there is one more award
    int surpriseKind = 0, surpriseID = 0;
};

// One may follow the other by itself.
struct RateRefresh {
    static constexpr bool kGoesWithLine = true; // a lost line ends it
    Waiting answer;                             // if he has closed the window, it doesn't open it
};
