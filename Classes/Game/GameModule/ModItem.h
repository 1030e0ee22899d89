// Items: bag, equipment, warehouse, shops, trade, stalls and forging.
#pragma once

class CModItem {
public:
    int OnWarehouseMoneyOp(int way, int money, int amount); // way 1: into it, 2: out of it
};
CModItem* ModItem();
