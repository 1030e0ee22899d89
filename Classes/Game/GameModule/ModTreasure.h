// The treasure house.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModTreasure : public CBaseModule {
public:
    void Init() override;
};
CModTreasure* ModTreasure();
