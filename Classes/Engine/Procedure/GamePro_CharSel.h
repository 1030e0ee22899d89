// The player chooses a character.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_CharSel : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
};
