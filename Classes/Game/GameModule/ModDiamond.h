// Gems: their store and their sockets.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModDiamond : public CBaseModule {
public:
    void Init() override;
};
CModDiamond* ModDiamond();
