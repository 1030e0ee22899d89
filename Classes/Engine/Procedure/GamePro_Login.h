// The login window: server, update, connection.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Login : public CGameProcedure {
public:
    void Init() override;
    void Release() override;
};
