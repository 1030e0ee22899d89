#include "ToolTipOtherState.h"

#include "Engine/UI/UIObjectManager.h"
#include "InterServiceState.h"
#include "ItemCell.h"
#include "OverLordState.h"

void CToolTipOtherState::registerAllCallFunc()
{
    Bind({{Outside("ScrollBar"), UI_DOWN, &CToolTipOtherState::OnTouch}});
}

// Some windows show beside it how one looks in what it explains.
void CToolTipOtherState::OnClose()
{
    CloseTips();
    if (UIManager()->IsFormShow(WND_OverLordState))
        OverLordState()->HideShowEquip();
    else if (UIManager()->IsFormShow(WND_InterServiceState))
        InterServiceState()->HideShowEquip();
}

// Any touch ends it, but for one that scrolls a long text. A pair stays.
void CToolTipOtherState::OnTouch()
{
    if (!UIManager()->IsFormShow(WND_ToolTipState)) OnClose();
}
