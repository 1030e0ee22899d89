// Before the player leaves the world: what he would miss, and the ways out.
#pragma once
#include "Engine/UI/UIState.h"

class CExitBox : public CUIState {
public:
    CExitBox() : CUIState("Dialog_ExitBox") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow();
    void Draw();
    void OnExit();
    void OnLoginBack();
    void OnChange();
};
