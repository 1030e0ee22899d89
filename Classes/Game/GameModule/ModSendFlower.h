// Flowers for other players.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModSendFlower : public CBaseModule {
public:
    void Init() override;
};
CModSendFlower* ModSendFlower();
