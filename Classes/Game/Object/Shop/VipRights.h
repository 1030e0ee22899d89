// What the player's VIP level lets him do.
#pragma once
#include "Game/Object/RoleData.h"

struct VipRights {
    enum RIGHT {
        BuyInBag = 6,
        Incense = 8,
        Warehouse = 9,
        SellAtOnce = 15,
        NoArenaRest = 17,
        BagPages = 25,
        Flight = 26
    };
    struct Right {
        int number = 0, amount = 0;
        int held = 0; // above 0: he has it
    };

    std::array<Right, 32> rights;

    bool Has(RIGHT right) const { return rights[right].held > 0; }
};
void RefuseWithoutVip(const std::string& refusal); // and offers to tell him more
