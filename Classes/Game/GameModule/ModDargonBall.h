// The dragon balls.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModDargonBall : public CBaseModule {
public:
    void Init() override;
};
CModDargonBall* ModDargonBall();
