// A trade with another player, and the auction.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

constexpr BOX kAsksToTrade{20032}; // another player does

struct TradeData {
    static constexpr bool kGoesWithLine = true;
    struct Side {
        std::vector<int64_t> items;
        int coins = 0, ingots = 0;
        bool locked = false;
    };
    int64_t partner = 0; // 0: there is no trade
    std::string name;
    int level = 0; // the partner's
    Side mine, theirs;
};

struct AuctionData {
    struct Good {
        int id = 0; // in the shop
        int count = 0, unread = 0;
    };
    int state = 0;
    bool IsOver() const { return state == 0; }
    bool Runs() const { return state == 1; }
    std::string bidder;
    int price = 0;
    int item = 0, count = 0; // what is for sale
    Countdown countdown;     // until it goes to the last bidder

    std::vector<Good> goods; // that change by the day
    Countdown dayEnds;
};
