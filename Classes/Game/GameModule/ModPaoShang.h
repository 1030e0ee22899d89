// Trade runs.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModPaoShang : public CBaseModule {
public:
    void Init() override;
};
CModPaoShang* ModPaoShang();
