// The first recharge after servers were merged: how much is missing, how long it is offered, and what it brings.
#pragma once
#include "Engine/UI/UIState.h"

class CMergeActivityState : public CUIState {
public:
    CMergeActivityState() : CUIState("Dialog_MergeActivity") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void SetAwardDetail();
    void ShowAwardItem();
    void DrawTime();
};
