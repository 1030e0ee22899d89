// The player has left one character and waits for the list of all. When it doesn't come, he goes to the login.
#pragma once
#include "Engine/UI/UIState.h"

class CChangeRoleWaitState : public CUIState {
public:
    CChangeRoleWaitState() : CUIState("Dialog_ChangeRoleWait") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow();
    void OnSecond();
    int m_nDots = 1, m_nLeft = 0; // seconds
};
