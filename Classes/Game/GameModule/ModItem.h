// Items: bag, equipment, warehouse, shops, trade, stalls and forging.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModItem : public CBaseModule {
public:
    void Init() override;
};
CModItem* ModItem();
