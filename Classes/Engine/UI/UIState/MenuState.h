// What can be done with somebody: up to twelve buttons, four in a row.
#pragma once
#include "Engine/UI/UIState.h"
#include "TipButtons.h"

class CMenuState : public CUIState {
public:
    CMenuState() : CUIState("Dialog_Menu") {}
    void registerAllCallFunc() override;
    void Show(stage::Vec at, std::vector<TipButton> buttons, bool atTop);

private:
    static constexpr Numbered kItems{"Button_Item", 1, 12};
    CTipButtons m_Buttons{*this, {}, kItems, "Pic_Icon"};
};

// Opens there, or under the frames at the top of the screen. It closes before the chosen button acts.
void ShowMenu(stage::Vec at, std::vector<TipButton> buttons, bool atTop = false);
