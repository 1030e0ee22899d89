// The buttons that say what can be done with something: below each other in a tooltip, in rows in a menu.
#pragma once
#include "Engine/UI/UIPiece.h"
#include "ItemCell.h"

class CTipButtons : public CUIPiece {
public:
    // The list's rows hold "Button_1" and so on, as many as there are columns, each with its words as "Pic".
    CTipButtons(CUIState& window, const CtrlPath& list, int most, int columns = 1);
    void Set(std::vector<TipButton> buttons); // once the window is shown
    int Count() const { return int(m_Buttons.size()); }

private:
    void registerAllCallFunc() override;
    void OnButton(const Tap& tap);

    const CtrlPath m_List;
    const int m_nMost, m_nColumns;
    std::vector<TipButton> m_Buttons;
};
