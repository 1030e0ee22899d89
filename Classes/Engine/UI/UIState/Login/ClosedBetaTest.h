// Awards for those who played before the game was open, one for each step that they reached.
#pragma once
#include "Engine/UI/UIState.h"

class CClosedBetaTest : public CUIState {
public:
    CClosedBetaTest() : CUIState("Dialog_ClosedBetaTest") {}
    void registerAllCallFunc() override;
    static bool HasGetAward(); // one waits

private:
    void Draw();
    void OnSelectItem(const Tap& tap);
};
