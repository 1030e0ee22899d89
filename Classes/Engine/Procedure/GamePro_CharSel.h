// The player chooses a character, or makes the first one.
#pragma once
#include "Engine/Procedure/GameProcedure.h"

class CGamePro_CharSel : public CGameProcedure {
public:
    enum LOGIN_STATE { HasRoles = 0, HasNone = 2 }; // as the login reply says it

    void Init() override;
    void Release() override;
    void ChangeToAccountInput(); // nobody calls these two yet: the windows change by themselves
    void ChangeToCreateRole();

    static inline LOGIN_STATE m_nLoginState = HasRoles;
    std::string m_strUserName;
};
