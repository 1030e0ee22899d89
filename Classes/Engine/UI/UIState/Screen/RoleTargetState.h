// The own player at the top of the main screen: his face, his life, his strength. A simple screen has balls instead.
#pragma once
#include "RoleTargetButtons.h"

class CRoleTargetState : public CUIState {
public:
    CRoleTargetState() : CUIState("Dialog_RoleTarget") {}
    void registerAllCallFunc() override;

private:
    void Draw();
    void DrawMode();
    void OnLifeChange(int now, int most, int64_t who);
    void DrawLife();
    void DrawAnger();
    void DrawExperience();
    void DrawAttributes();
    void DrawPkMode();
    void DrawVip();
    void DrawBuff();
    void DrawKills();
    void OnSecond();
    CRoleTargetButtons m_Buttons{*this};
};
