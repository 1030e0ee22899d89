// Items: bag, equipment, warehouse, shops, trade, stalls and forging.
#pragma once

class CModItem {
public:
    // ModItemAuction.cpp

    // ModItemBag.cpp

    // ModItemForge.cpp

    // ModItemLook.cpp

    // ModItemShop.cpp

    // ModItemStall.cpp

    // ModItemTrade.cpp

    // ModItemWarehouse.cpp
    int OnWarehouseMoneyOp(int way, int money, int amount); // way 1: into it, 2: out of it
};
CModItem* ModItem();
