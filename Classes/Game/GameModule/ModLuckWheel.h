// The lucky wheel.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModLuckWheel : public CBaseModule {
public:
    void Init() override;
};
CModLuckWheel* ModLuckyWheel();
