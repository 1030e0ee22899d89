// A text beside the place that was touched: rules, previews, explanations.
#pragma once
#include "Engine/UI/UIState.h"

class CSampleTooltipState : public CUIState {
public:
    CSampleTooltipState() : CUIState("Dialog_Tip") {}
    enum SHIFT { SHIFT_None, SHIFT_Far, SHIFT_Near }; // how much lower than usual
    void ShowTips(stage::Vec at, std::string_view text, SHIFT shift = SHIFT_None);
    void Tick() override; // it goes with the window that it explains

private:
    int m_nExplained = 0; // its form
};
