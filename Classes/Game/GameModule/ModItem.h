// Items: bag, equipment, warehouse, shops, trade, stalls and forging.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModItem : public CBaseModule {
public:
    void Init() override;

    int OnWarehouseMoneyOp(int way, int money, int amount); // way 1: into it, 2: out of it

    void Handle_WarehouseMoneyOp();
    void Handle_LeaveMsg(const std::string& from, const std::string& text);
    void Handle_GetStallBuyLog(const std::string& text, int money, int amount);
};
CModItem* ModItem();
