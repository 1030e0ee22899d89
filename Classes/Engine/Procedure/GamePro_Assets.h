// Fetches what the client lacks, then hands over to the login.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Assets : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
    bool m_bFirstEnter = false;
};
