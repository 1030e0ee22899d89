// What is for sale, but for the shops of the towns: their goods stand in tables.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/RoleData.h"

// What the player has sold, to be bought back. The items themselves are known, without a cell.
struct SoldItems {
    static constexpr bool kGoesWithLine = true;
    std::vector<int64_t> ids;
    int64_t last = 0;                 // that has left the list; its short form may still come
    std::map<int64_t, Waiting> asked; // whether the shop takes them: it may never say
};

// For a voucher that the player has used
struct VoucherShop {
    int64_t voucher = 0;    // the item
    int count = 0;          // of them
    std::vector<int> goods; // rows of the shop's table
};

// After servers were merged
struct MysticShop {
    struct Good {
        int item = -1, money = -1;
        int price = 0, listPrice = 0;
        int state = -1; // 1: it can't be bought
    };
    Countdown countdown; // until there are others
    int ingots = 0;
    std::vector<Good> goods;
};

// For those of rank
struct PeerageShop {
    struct Good {
        int item = 0, unread1 = 0, unread2 = 0, money = 0;
        int limit = 0; // a day
        int price = 0;
        int peerage = 0; // at least
    };
    std::vector<Good> goods;
};
