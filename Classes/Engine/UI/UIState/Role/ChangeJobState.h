// Another job for the player, who stays man or woman.
#pragma once
#include "Engine/UI/UIState.h"

class CChangeJobState : public CUIState {
public:
    CChangeJobState() : CUIState("Dialog_ChangeJob") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnSelect(int job);
    void OnChange();
    int m_nSelectJob = 0;
};
