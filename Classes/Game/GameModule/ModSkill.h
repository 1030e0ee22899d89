// Skills, buffs and the damage they do.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModSkill : public CBaseModule {
public:
    void Init() override;
};
CModSkill* ModSkill();
