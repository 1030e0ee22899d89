// The server's events, page by page, as their windows show them.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

int StepCount(int told); // of steps or days; no event has more than a list can show

struct RechargeAward {
    int step = 0, item = 0, count = 0;
    int shines = 0; // 1: its cell does
};

// An event's steps. Each has awards that can be taken once it is reached.
struct EventSteps {
    int reached = 0, taken = 0; // a bit for each step
    int steps = 0;
    std::vector<RechargeAward> awards;
    std::vector<std::string> titles;
    std::vector<std::string> places; // for so many players, where not all of them have one
    int amount = 0;                  // by which steps are reached: ingots of today, or how often he has done it
    Countdown left;                  // of those that end

    void Set(int count, const std::vector<RechargeAward>& given, const std::vector<std::string>& names)
    {
        steps = StepCount(count);
        awards = given;
        titles = names;
    }
};

struct RechargeShowAward {
    int step = -1; // a day or a VIP level; of festivals 1: for recharging, 2: for coming
    int item = -1, count = -1;
    int job = -1, sex = -1; // whom it is for; -1: everybody
    int circle = -1;        // the rebirth of a piece
    int shines = -1;
};
struct EventDays {
    int days = 0; // or levels
    std::vector<RechargeShowAward> awards;
};

struct OpenServerCondition {
    int activity = 0; // a row of "MoreActive.txt"
    int isOpen = 0;
    std::string description, rule;
};

// Who was best on a day.
struct OpenServerAwardName {
    struct Winner {
        std::string name;
        int job = 0;
    };
    int day = 0;
    std::vector<Winner> winners;
};
struct OrdealRanking {
    int ordeal = 0; // 2: who recharged most, 3: the highest level, 4: the strongest
    std::vector<std::string> names;
};

enum COMPETITION { COMPETITION_Level = 1, COMPETITION_Ride, COMPETITION_Hero, COMPETITION_Stone };

// Steps for which there may be fewer places than players.
struct Competition {
    struct State {
        int kind = 0, steps = 0;
        int reached = 0, taken = 0;
    };
    struct Step {
        int kind = 0;
        int taken = 0, places = 0; // by all players; no places: as many as want
        int unread = 0;
        std::string name;
    };
    struct Award {
        int kind = -1, unread = -1;
        int item = -1, count = -1, shines = -1, job = -1, sex = -1;
        int step = -1;
    };
    std::vector<State> states;
    std::vector<Step> steps;
    std::vector<Award> awards;
};

struct FestivalDay {
    int isOffered = -1, isTaken = -1; // 1: it is; -1: not told yet
};
struct FestivalGift {
    int isReached = -1, isTaken = -1;
    int recharged = 0, missing = 0; // ingots
    int taken = 0;                  // so many gifts
};

struct EventHub {
    std::vector<OpenServerCondition> conditions;
    Competition competition;
    EventDays login, invest, vip;
    EventSteps levels, rideUp, exchange, treasureHunt; // of treasure hunts the amount is how many he has finished
    std::vector<OpenServerAwardName> winners;
    std::vector<OrdealRanking> ordeals;
    FestivalDay christmas, newYear;
    FestivalGift christmasGift, newYearGift;
    std::vector<RechargeShowAward> festivalAwards;
};
