// The game world.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Main : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
};
