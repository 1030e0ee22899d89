// The login window: server, update, connection.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_Login : public CGameProcedure {
public:
    enum STATUS { None, CheckUpdate, SubPackage, EnterGame };

    void Init() override;
    void Release() override;
    void SetStatus(STATUS status);

    std::string m_strVersionList; // the packages of the client's version, as the server lists them
};
