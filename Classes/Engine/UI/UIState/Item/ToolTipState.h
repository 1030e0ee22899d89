// What a touched item is, with what can be done with it here. The worn piece may stand beside it.
#pragma once
#include "TipButtons.h"
#include "TipPanel.h"

class CToolTipState : public CTipPanel {
public:
    CToolTipState() : CTipPanel("Dialog_Tip") {}
    void registerAllCallFunc() override;
    void OnClose() override { CloseTips(); }
    stage::Size Show(const ItemStory& story, std::vector<TipButton> buttons, bool alone);

private:
    static constexpr Numbered kButtons{"Tooltip_Function_", 1, 11};
    void OnElse();
    void OnUpdateItem();
    int64_t m_nOwn = 0; // the piece that it is about
    CTipButtons m_Buttons{*this, "Function", kButtons};
};
