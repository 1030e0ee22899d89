// The player makes a character.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_CharCreate : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
};
