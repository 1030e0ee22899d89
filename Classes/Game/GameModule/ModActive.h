// Activities, events and their rewards.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModActive : public CBaseModule {
public:
    void Init() override;
};
CModActive* ModActive();
