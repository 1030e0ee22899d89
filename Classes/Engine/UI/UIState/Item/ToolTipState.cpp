#include "ToolTipState.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Item/KnownItems.h"

constexpr float kHeight = 74; // of a button

void CToolTipState::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CToolTipState::OnUpdateItem},
        {Outside("Dialog_Tip"), UI_DOWN, &CToolTipState::OnElse},
    });
}

stage::Size CToolTipState::Show(const ItemStory& story, std::vector<TipButton> buttons, bool alone)
{
    ShowForm();
    m_nOwn = FindItem(story.piece) ? story.piece : 0;
    for (const char* close : {"Button_Close", "BTN_Close"}) Ctrl(close).Visible(alone);
    m_Buttons.Set(std::move(buttons));
    const CtrlRef column = Ctrl("Function"), text = Ctrl("ScrollBar");
    const int count = m_Buttons.Count();
    const stage::Size size = Tell(story, float(count) * kHeight);
    for (int n = kButtons.first; n <= kButtons.last; ++n) // what isn't shown gives the column no length
        column[kButtons[n]].Set<ATTR_Y>(n <= count ? float(n) * -kHeight : 0);
    column.Set<ATTR_Y>(text.Get<ATTR_Y>());
    column.Set<ATTR_CY>(text.Get<ATTR_CY>());
    column.ToTop();
    return size;
}

// What he has used up or given away can't be used again.
void CToolTipState::OnUpdateItem()
{
    if (m_nOwn > 0 && !FindItem(m_nOwn)) CloseTips();
}

// A pair stays, so that both can be read and scrolled.
void CToolTipState::OnElse()
{
    if (!IsShowing(WND_ToolTipOtherState)) OnClose();
}
