// Contests between servers, and the way there and back.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModCrossServer : public CBaseModule {
public:
    void Init() override;
};
CModCrossServer* ModCrossServer();
