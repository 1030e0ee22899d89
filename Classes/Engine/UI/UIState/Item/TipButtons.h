// The buttons that say what can be done with something, in a tooltip or a menu. They lie in the layout by number.
#pragma once
#include "ItemCell.h"

class CTipButtons : public CUIPiece {
public:
    CTipButtons(CUIState& window, const CtrlPath& below, const Numbered& slots, std::string_view words = "Pic");
    void Set(std::vector<TipButton> buttons); // once the window is shown
    int Count() const { return int(m_Buttons.size()); }

private:
    void registerAllCallFunc() override;
    void OnButton(int n);

    const Numbered m_Slots;
    const std::string_view m_Words; // the picture in each
    std::vector<TipButton> m_Buttons;
};
