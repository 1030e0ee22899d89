// The own character: what he wears and can do, his ride, his companions, and the soul stones in what they wear.
// Open(WND_RoleState, ROLE_Companions) shows the companions.
#pragma once
#include "Engine/UI/UIState/Companion/HeroPage.h"
#include "Engine/UI/UIState/Magic/StonePage.h"
#include "Engine/UI/UIState/Ride/RidePage.h"
#include "RolePage.h"

class CRoleState : public CUIState {
public:
    CRoleState() : CUIState("Dialog_Role") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int page);
    void OnHelp();

    CRolePage m_Role{*this};
    CRidePage m_Ride{*this};
    CHeroPage m_Heroes{*this};
    CStonePage m_Stones{*this};
};
