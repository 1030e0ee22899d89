// Loads the scene that the player enters.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Enter : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
};
