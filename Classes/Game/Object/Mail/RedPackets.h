// Red packets: ingots that a player gives away, and others are quick to take.
#pragma once
#include "Game/Object/RoleData.h"

struct CRedPakcet {
    std::string giver;
    int id = -1;
    std::string text;
    int unread1 = -1;
    int scope = -1; // 1: his guild, else everybody
    int ingots = -1, shares = -1;
    int unread2 = -1;
};

struct RedPackets {
    struct Share {
        std::string name;
        int amount = -1;
    };
    static constexpr bool kGoesWithLine = true;

    std::vector<CRedPakcet> all;
    int looked = -1; // the one whose shares are known
    std::vector<Share> shares;
    bool isGiven = false;                  // the last one that he has asked for
    std::deque<std::vector<int>> deleting; // as he has asked for it, and not answered yet
};

struct MarkedRedPackets : std::set<int> {}; // to be deleted

// That he may take from. The server tells of each once, or again after a lost line.
struct RedPacketOffers {
    std::vector<int> open; // the oldest first
    std::set<int> told;
};
