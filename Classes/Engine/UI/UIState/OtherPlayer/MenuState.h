// What can be done with somebody: up to twelve buttons, four in a row.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Item/TipButtons.h"

class CMenuState : public CUIState {
public:
    CMenuState() : CUIState("Dialog_Menu") {}
    void registerAllCallFunc() override;
    void Show(stage::Vec at, std::vector<TipButton> buttons, int target);

private:
    void OnTarget(int now);

    static constexpr Numbered kItems{"Button_Item", 1, 12};
    CTipButtons m_Buttons{*this, {}, kItems, "Pic_Icon"};
    int m_nTarget = -1;
};

// It closes before the chosen button acts. The one of the own player's target opens under the frames at the top of the
// screen and goes with him.
void ShowMenu(stage::Vec at, std::vector<TipButton> buttons, int target = -1);
