// What the own player's frame leads to.
#pragma once
#include "Engine/UI/UIState.h"

class CRoleTargetButtons : public CUIPiece {
public:
    explicit CRoleTargetButtons(CUIState& window) : CUIPiece(window, {}) {}
    void registerAllCallFunc() override;
    void Draw(); // those that aren't always there

private:
    void OnBuff(const Tap& tap);
};
