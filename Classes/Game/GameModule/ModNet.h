// The JSON channel, whose records go on to the modules that handle them, and the server's ticks.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModNet : public CBaseModule {
public:
    void Init() override;
    void Handle_NetMsg(FLASH_MSG*);
    void Handle_NetTick();
};
CModNet* ModNet();
