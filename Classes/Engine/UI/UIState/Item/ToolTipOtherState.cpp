#include "ToolTipOtherState.h"

#include "Engine/UI/UIState/Castle/InterServiceState.h"
#include "Engine/UI/UIState/Castle/OverLordState.h"
#include "Engine/UI/UIStates.h"
#include "ItemCell.h"

void CToolTipOtherState::registerAllCallFunc() { Bind({{Outside(), UI_DOWN, &CToolTipOtherState::OnTouch}}); }

// Some windows show beside it how one looks in what it explains.
void CToolTipOtherState::OnClose()
{
    CloseTips();
    if (IsShowing(WND_OverLordState))
        OverLordState()->HideShowEquip();
    else if (IsShowing(WND_InterServiceState))
        InterServiceState()->HideShowEquip();
}

// Any touch ends it, but for one that scrolls a long text. A pair stays.
void CToolTipOtherState::OnTouch(const Tap& tap)
{
    const CtrlRef view = Ctrl("ScrollBar");
    const bool scrolls = view["TXT_Type"].Get<ATTR_CY>() > view.Get<ATTR_CY>();
    if (scrolls && view.Get<ATTR_WORLD_RECT>().has(tap.at)) return;
    if (!IsShowing(WND_ToolTipState)) OnClose();
}
