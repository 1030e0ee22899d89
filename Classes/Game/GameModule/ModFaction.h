// Guilds and the castle they fight for.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModFaction : public CBaseModule {
public:
    void Init() override;
};
CModFaction* ModFaction();
