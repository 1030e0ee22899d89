// The lock of the warehouse: opened for now, set, changed or taken off. Only the server knows the password.
#pragma once
#include "Engine/UI/UIState.h"

class CWareHouseSetPass : public CUIState {
public:
    CWareHouseSetPass() : CUIState("Dialog_WH_SetPass") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow();
    void OnTab(int tab);
    void OnSend(int tab);
    void OnAnswer();
    int m_nSent = 0; // the tab whose answer is still to come
};
