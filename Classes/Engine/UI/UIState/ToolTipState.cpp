#include "ToolTipState.h"

#include "Engine/UI/UIObjectManager.h"

void CToolTipState::registerAllCallFunc() { Bind({{Outside("Dialog_Tip"), UI_DOWN, &CToolTipState::OnElse}}); }

stage::Size CToolTipState::Show(const ItemStory& story, std::vector<TipButton> buttons, bool alone)
{
    ShowForm();
    Ctrl("Button_Close").Visible(alone);
    m_Buttons.Set(std::move(buttons));
    const CtrlRef column = Ctrl("Function");
    const stage::Size size = Tell(story, float(m_Buttons.Count()) * kButton);
    column.Set<ATTR_CY>(Ctrl("ScrollBar").Get<ATTR_CY>());
    column.ToTop();
    return size;
}

// A pair stays, so that both can be read and scrolled.
void CToolTipState::OnElse()
{
    if (!UIManager()->IsFormShow(WND_ToolTipOtherState)) OnClose();
}
