// A box out of which the player takes one thing: Open(WND_TreasureBoxState, box).
#pragma once
#include "Engine/UI/UIState.h"

class CTreasureBoxState : public CUIState {
public:
    CTreasureBoxState() : CUIState("Dialog_TreasureBox") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int64_t box);
    void SetTreasureBoxItem();
    void Draw();
    void OnClickTreasureItem(const Tap& tap);
    void OnSelectItem();

    int64_t m_nBox = 0;
    int m_nChosen = 0; // a template
};
