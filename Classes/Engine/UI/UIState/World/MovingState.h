// On a long way the player may fly instead.
#pragma once
#include "Engine/UI/UIState.h"

class CMovingState : public CUIState {
public:
    CMovingState() : CUIState("Dialog_Moving") {}
    void registerAllCallFunc() override;
    static bool IsShowFly();

private:
    void OnShow();
    void Draw();
    void OnHide();
    void OnFlyTo();
};
