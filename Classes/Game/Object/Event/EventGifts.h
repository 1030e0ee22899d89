// Presents by lot, wares at a discount, and the wheel of the events.
#pragma once
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

struct LuckGift {
    int ready = 0; // so many can be taken
    std::vector<int> items;
};

struct DiscountItem {
    int money = 0, item = -1;
    int timesLeft = 0; // -1: as often as he likes
    int oldPrice = 0, price = 0, badge = 0;
};
struct DiscountShop {
    Countdown left, fresh; // until it closes, and until it has other wares
    std::vector<DiscountItem> items;
};

struct MergeServerAwardItem {
    int unread1 = -1;
    int item = -1, count = -1;
    std::array<int, 3> unread2{};
};
struct MergeGift {
    int state = -1; // 0: not yet, 1: it can be taken, 2: it was
    std::vector<MergeServerAwardItem> items;
};

struct EventWheel {
    struct Prize {
        int unread1 = 0;
        int item = -1, count = -1;
        std::array<int, 3> unread2{};
    };
    int mode = 1; // 2: the price changes with the prizes
    int price = 0, draws = 0;
    Countdown fresh; // until it has other prizes
    std::vector<Prize> prizes;
    std::vector<Prize> won; // and not told yet
};
