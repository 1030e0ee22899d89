// Awards for those who played before the game was open, one for each step that they reached.
#pragma once
#include "ClosedBetaAwards.h"
#include "Engine/UI/UIState.h"

class CClosedBetaTest : public CUIState {
public:
    CClosedBetaTest() : CUIState("Dialog_ClosedBetaTest") {}
    void registerAllCallFunc() override;

private:
    void OnShow() { m_Awards.Draw(); }
    CClosedBetaAwards m_Awards{*this};
};
