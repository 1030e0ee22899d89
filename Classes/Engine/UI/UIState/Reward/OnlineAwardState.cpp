#include "OnlineAwardState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

constexpr NOTICE kBagIsFull{80};

static STEP StateOf(int step)
{
    const auto& online = RoleData<COnlineAward>();
    if (step < online.Step()) return STEP_Taken;
    return step == online.Step() && online.IsReady() ? STEP_Ready : STEP_Closed;
}

void COnlineAwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COnlineAwardState::OnShow},
        {"Award_list", UI_CLICK, &COnlineAwardState::OnList},
        {"Button_GetAward", UI_CLICK, &COnlineAwardState::OnGetAward},
        {CMD_SetOnLineRewardData, &COnlineAwardState::OnStep},
        {CMD_NextOnLineIndex, &COnlineAwardState::OnClose},
        {Every(1000), &COnlineAwardState::Draw},
    });
}

void COnlineAwardState::OnShow()
{
    Draw();
    const int step = RoleData<COnlineAward>().Step();
    Ctrl("Award_list").ToTop();
    if (step > 1) Ctrl("Award_list").Set<ATTR_SCROLL_BY>({0, float(step - 1)});
}

void COnlineAwardState::OnStep()
{
    if (RoleData<COnlineAward>().Step() > COnlineAward::kSteps) OnClose();
}

void COnlineAwardState::Draw()
{
    const auto& online = RoleData<COnlineAward>();
    constexpr Numbered rows{"OnlineButton", 0, COnlineAward::kSteps - 1};
    for (auto [row, award] : Ctrl("Award_list").Fill(Rows<_DBC_ONLINE_AWARD>(), rows)) {
        const CtrlRef cells = row["Button_Item"];
        for (int n = 0; n < 4; ++n) {
            const CtrlRef cell = cells["Button_Award" + tostring(n + 1)];
            cell.Visible(award.items[n].id > 0);
            ShowItem(cell, LookOf(award.items[n].id, award.items[n].count), {"Pic_Grid", "Text_Num"});
        }
        ShowStep(cells, StateOf(row.index + 1));
    }
    const int64_t left = online.IsRunning() ? online.Left() : 0;
    Ctrl("Text_Time")
        .Text(left > 0           ? "{002距离下次领取还有：}" + Coloured(7, TimeText(left, "[mm分]ss秒"))
              : online.IsReady() ? "{002可以领取了}"
                                 : "");
    Ctrl("Button_GetAward").Enabled(online.IsReady());
}

void COnlineAwardState::OnList(const Tap& tap)
{
    if (tap.part == "Button_GetAward")
        OnGetAward();
    else
        OnItem(tap);
}

void COnlineAwardState::OnGetAward()
{
    constexpr int kMostItems = 4;
    const int cells = GetRestOfTheBag();
    if (cells < 0) return stage::Log::line("Check bag error !!! ");
    if (cells < kMostItems) return Notice(kBagIsFull);
    stage::Log::line("Request Online Award ");
    ModPlayer()->Request_GetOnLineRewards();
    RoleData<COnlineAward>().Asked();
    Draw();
}
