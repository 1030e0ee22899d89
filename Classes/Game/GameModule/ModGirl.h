// Companion heroes.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModGirl : public CBaseModule {
public:
    void Init() override;
    int Request_ApplySetHeroState(int hero, int state); // summons or dismisses him
};
CModGirl* ModGirl();
