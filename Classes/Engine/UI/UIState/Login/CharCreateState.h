// The player makes a character. Each time he comes, chance proposes one.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Login/RoleShow.h"
#include "Engine/UI/UIState/Settings/SoundSwitch.h"

class CCharCreateState : public CUIState {
public:
    CCharCreateState() : CUIState("Dialog_CharSel") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void DrawWaiting() const; // until the server has refused him; else he is on his way into the game
    void OnJob(int job);
    void OnSex(int sex);
    void OnChangeName();
    void OnNameInputChange();
    void OnCreateRole();
    void OnReturn();

    CSoundSwitch m_Sound{*this};
    CRoleShow m_Show{*this, &CCharCreateState::OnCreateRole};
    int m_nJob = 1, m_nSex = 0;
    bool m_bOtherFace = false; // of the name's die
};
