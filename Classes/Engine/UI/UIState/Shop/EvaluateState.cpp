#include "EvaluateState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/UI/UIState/Event/EventPage.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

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

void CEvaluateState::ShowAwards()
{
    const auto& awards = RoleData<Evaluation>().awards;
    Unmark();
    ShowGifts(LineFor(Ctrl(), awards.size()), awards, [](const auto& award) { return LookOf(award.item, award.count); },
              "Item_Button", {});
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
