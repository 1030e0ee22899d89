// Events for those who recharge, spend or withdraw ingots.
#pragma once
#include "Game/Object/Event/EventHub.h"

struct CRechargeList {
    int rank = 0;
    std::string name, award;
};
struct RechargeExpert : EventSteps { // the amount is the own player's
    std::vector<CRechargeList> ranking;
    int rank = 0; // his own; 0 or less: none
};

struct DayReturn {
    std::array<int, 3> ingots{}; // the first is what he can draw now
    std::string time;            // from when to when, as a text
    std::vector<int> rebates;    // for each amount that one can recharge
};

struct LoopRecharge {
    struct Award {
        int item = 0, count = 0, unread = -1;
    };
    int base = 1, own = 0; // ingots: for each award, and what he has recharged
    int ready = 0;         // so many awards
    int mayTake = 0;
    std::vector<Award> awards;
};

struct CRechargeRank {
    std::string rank, name;
    int amount = 0;
};

struct RechargeEvents {
    EventSteps day, cost, extraction, totalDays;
    RechargeExpert rechargeExpert, costExpert;
    DayReturn dayReturn;
    LoopRecharge loop;
    std::vector<std::string> returnNames; // the best first
    std::vector<CRechargeRank> ranking;
};

// The first recharge after servers were merged.
struct MergeActivity {
    struct Award {
        int item = -1, count = -1, unread = 1;
    };
    int recharged = 0, needed = 0; // ingots
    bool isReached = false, isTaken = false, isOpen = false;
    Countdown left;
    std::vector<Award> awards; // the first is the great one
};

// What a player gets for rating the game in its shop.
struct EvaluateAward {
    int item = -1, count = -1;
    std::array<int, 4> unread{};
};
struct Evaluation {
    std::vector<EvaluateAward> awards;
};
