// Companion heroes.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModGirl : public CBaseModule {
public:
    void Init() override;
};
CModGirl* ModGirl();
