#include "EvaluateState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

constexpr Numbered kAwards{"Award", 1, 6}; // in a row
enum { WentThere = 1, ClosedIt };

} // namespace

void CEvaluateState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEvaluateState::ShowAwards},
        {CMD_FiveStarAwardList, &CEvaluateState::ShowAwards},
        {"AwardItem_Static", UI_CLICK, &CEvaluateState::OnItem},
        {"AwardItem_Dynamic", UI_CLICK, &CEvaluateState::OnItem},
        {"Button_GoTo", UI_CLICK, &CEvaluateState::OnGoTo},
    });
}

// A few lie in the middle; more than fit in a row scroll.
void CEvaluateState::ShowAwards()
{
    constexpr float apart = 75;
    const auto& awards = RoleData<Evaluation>().awards;
    const CtrlRef few = Ctrl("AwardItem_Static"), many = Ctrl("AwardItem_Dynamic");
    const float left = (few.Get<ATTR_CX>() - apart * float(awards.size())) / 2;
    Unmark();
    few.Visible(left >= 0);
    many.Visible(left < 0);
    for (auto [cell, award] : few.Fill(awards, kAwards)) {
        const CtrlRef button = cell["Item_Button"];
        ShowItem(button ? button : cell, LookOf(award.item, award.count));
        cell.Set<ATTR_X>(left + apart * float(cell.index));
    }
    for (auto [cell, award] : many.Fill(awards, {"Row"}, kAwards)) ShowItem(cell, LookOf(award.item, award.count));
    many.ToTop();
}

void CEvaluateState::OnGoTo()
{
    ModActive()->Request_FiveStarAwardList(WentThere);
    CPlatformHelper::sharedHelper()->RequstAppstoreComment();
    HideForm();
}

void CEvaluateState::OnClose()
{
    ModActive()->Request_FiveStarAwardList(ClosedIt);
    HideForm();
}
