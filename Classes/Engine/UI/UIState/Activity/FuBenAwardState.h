// What a dungeon gives at its end: once, or twice for ingots. Whoever doesn't choose gets it once.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"

class CFuBenAwardState : public CUIState {
public:
    CFuBenAwardState() : CUIState("Dialog_FubenAward") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // twice costs ingots

private:
    void OnShow();
    void OnHidden();
    void OnSecond();
    void OnChoose(int times);
    void OnClickAward(const Tap& tap, int n);

    Countdown m_Left;
    Waiting m_Asked; // for what he has chosen
};
