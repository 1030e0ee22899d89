#include "MergeActivityState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIState/Event/EventPage.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/RechargeEvents.h"

static void Show(const CtrlRef& cell, const MergeActivity::Award& award)
{
    const ItemLook look = LookOf(award.item, award.count);
    ShowItem(cell, look, {"Pic_Grid", "Text_Num"});
    if (look.count == 1) cell["Text_Num"].Caption(look.count); // here it is said, too
}

void CMergeActivityState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMergeActivityState::OnShow},
        {CMD_CombineFirstRechargeFlag, &CMergeActivityState::SetAwardDetail},
        {CMD_CombineFirstRechargeAwardList, &CMergeActivityState::ShowAwardItem},
        {Every(1000), &CMergeActivityState::DrawTime},
        {"Button_GetAward", UI_CLICK, [] { ModActive()->Request_CombineFirstRechargeFetchAward(); }},
        {"Button_GoToVoucherCenter", UI_CLICK, WND_INFOState},
        {"Button_ItemImportant", UI_CLICK, &CMergeActivityState::OnItem},
        {"AwardItem", UI_CLICK, &CMergeActivityState::OnItem},
    });
}

void CMergeActivityState::OnShow()
{
    ModActive()->Request_CombineFirstRechargeAwardList();
    ModActive()->Request_CombineFirstRechargeFlag();
    SetAwardDetail();
    ShowAwardItem();
}

void CMergeActivityState::SetAwardDetail()
{
    const auto& event = RoleData<MergeActivity>();
    Ctrl("Text_HaveYB").Caption(event.recharged);
    Ctrl("Text_NeedYB").Caption(event.needed);
    Ctrl("Button_GetAward").Visible(event.isReached);
    Ctrl("Button_GetAward").Enabled(!event.isTaken);
    Ctrl("Button_GetAward", "Ani_Go").Play(event.isReached && !event.isTaken);
    Ctrl("Button_GoToVoucherCenter").Visible(!event.isReached);
    DrawTime();
}

// The first is the great one.
void CMergeActivityState::ShowAwardItem()
{
    const auto& awards = RoleData<MergeActivity>().awards;
    Unmark();
    Show(Ctrl("Button_ItemImportant"), awards.empty() ? MergeActivity::Award() : awards.front());
    for (auto [row, award] : Ctrl("AwardItem").Fill(awards | std::views::drop(1), {"AwardButton", 1})) {
        Show(row["Button_Item"], award);
        row["Text_Name"].Caption(CObject_Item::GetItemName(award.item));
    }
}

void CMergeActivityState::DrawTime()
{
    constexpr int64_t day = 86'400;
    const int64_t left = RoleData<MergeActivity>().left.Left(), today = left % day;
    Ctrl("Text_SurplusTime")
        .Caption("剩余时间：" + (left >= day ? TimeText(left - today, "d天") : "") + LeftText(today));
}
