// What the server tells of bosses and dungeons.
#pragma once

struct BossState {
    int id = 0; // the monster's template
    std::string unread1;
    int state = 0;
    std::string unread2;
    int unread3 = 0, unread4 = 0;
    std::string killer, unread5;
    int levels = 0; // above its own, by what it has lived through
    int exp = 0, maxExp = 0;
};

struct DungeonTimes {
    int id = 0;
    int first = 0, second = 0; // as the calendar shows them
};

// At the end of a dungeon
struct DungeonAward {
    int unread = 0;
    int item = 0, count = 0;
    uint8_t bound = 0, strong = 0, circle = 0;
};
struct DungeonCost { // of taking them twice
    int type = 0, unread = 0, amount = 0;
};

struct DungeonData {
    std::map<int, BossState> bosses;
    std::map<int, DungeonTimes> times;
    std::vector<DungeonAward> awards;
    std::vector<DungeonCost> costs;
    bool offersAwards = false; // he hasn't got them yet
};

void ClaimDungeonAwards(); // those that he hasn't chosen to double
