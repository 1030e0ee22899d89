// The gate in front of the game servers.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModGateServer : public CBaseModule {
public:
    void Init() override;
};
CModGateServer* ModGateServer();
