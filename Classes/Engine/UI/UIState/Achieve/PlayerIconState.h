// The portraits that the player has collected, those that are still missing, and what collecting gives.
#pragma once
#include "Engine/UI/UIState.h"

class CPlayerIconState : public CUIState {
public:
    CPlayerIconState() : CUIState("Dialog_Icon") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnPortrait(const Tap& tap);
    void OnPutOn();
    void Draw();
    void DrawBonus();

    std::vector<int> m_Portraits; // the collected ones first
    int m_nChosen = 0, m_nNew = 0;
};
