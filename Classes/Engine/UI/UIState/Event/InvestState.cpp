#include "InvestState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Event.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kMostSteps = 15;
constexpr struct Plan {
    const char* name;
    int price;
    int64_t CObj_HeroAttrib::* day; // of the server, on which he invested; 0: he hasn't
} kPlans[] = {
    {"元宝", 999, &CObj_HeroAttrib::nIngotInvestTime},
    {"坐骑", 1688, &CObj_HeroAttrib::nRideInvestTime},
    {"魂石", 999, &CObj_HeroAttrib::nStoneInvestTime},
    {"翅膀", 1688, &CObj_HeroAttrib::nSwingInvestTime},
};
constexpr Numbered kTabs{"InvestButton", 1, 4};

int64_t DayOf(int plan)
{
    const Plan* known = At(kPlans, plan - 1);
    return known && GetHero() ? GetHero()->m_Attrib.*known->day : 0;
}

} // namespace

bool CInvestState::IsFinishInvest(int plan) { return DayOf(plan) > 0; }

STEP CInvestState::StateOf(int plan, int step)
{
    if (!IsFinishInvest(plan)) return STEP_Closed;
    const CObj_HeroAttrib& own = GetHero()->m_Attrib;
    return own.IsGetInvestAward(plan, step)                              ? STEP_Taken
           : step <= own.InvestSteps(plan, ServerNow().CurOpenServerDay) ? STEP_Ready
                                                                         : STEP_Closed;
}

void CInvestState::Invest(int plan, int64_t price)
{
    if (const int64_t missing = price - Balance(MONEY_Ingot); missing > 0) Ask(BOX_TooFewIngots, {missing});
    ModActive()->Request_Invest(plan);
}

void CInvestState::registerAllCallFunc()
{
    constexpr int soon = 10'000; // after midnight the next step is due
    Bind({
        {UI_SHOWN, &CInvestState::OnShow},
        {CMD_SysServerTime, &CInvestState::Draw},
        {CMD_Invest, &CInvestState::Draw},
        {CMD_GetInvestAward, &CInvestState::Draw},
        {Every(soon), &CInvestState::Draw},
        {"Button_All", UI_CLICK, &CInvestState::ShowInvest, 0},
        {kTabs, UI_CLICK, &CInvestState::ShowInvest},
        {{"All_Invest&InvestButton", 1, 4, "Button_Get"}, UI_CLICK, &CInvestState::ShowInvest},
        {{"All_Invest&InvestButton", 1, 4, "Button_Invest"}, UI_CLICK, &CInvestState::ShowInvest},
        {"Invest_List", UI_CLICK, &CInvestState::OnClickInvestAward},
        {"StartInvest", UI_CLICK, &CInvestState::OnClickInvest},
    });
}

void CInvestState::OnShow()
{
    EventManager()->SetGameEvent(REQUEST_GetWorldLevel);
    ModTown()->Request_SysServerTime();
    ShowInvest(1);
}

void CInvestState::ShowInvest(int plan)
{
    Unmark();
    m_nPlan = plan;
    Draw();
    int ready = 1; // the first award that waits comes into view
    while (ready < kMostSteps && StateOf(plan, ready) != STEP_Ready) ++ready;
    const bool waits = StateOf(plan, ready) == STEP_Ready;
    Ctrl("Invest_List").ToTop();
    if (waits) Ctrl("Invest_List").Set<ATTR_SCROLL_BY>({0, float((ready - 1) / 2)});
}

void CInvestState::Draw()
{
    constexpr int hasInvested = 30002; // a picture
    const bool all = m_nPlan == 0;
    Ctrl("All_Invest").Visible(all);
    for (const char* part : {"Child_Invest", "Invest_List", "StartInvest"}) Ctrl(part).Visible(!all);
    Ctrl("Button_All").Selected(all);
    Choose(m_nPlan, kTabs);
    for (int plan = kTabs.first; plan <= kTabs.last; ++plan) {
        const bool has = IsFinishInvest(plan);
        const CtrlRef card = Ctrl("All_Invest", kTabs[plan]);
        for (const CtrlRef& place : {Ctrl(kTabs[plan]), card}) place["Finish_Invest"].Pic(has ? hasInvested : 0);
        card["Button_Get"].Visible(has);
        card["Button_Invest"].Visible(!has);
    }
    ShowTime();
    if (!all) DrawPlan();
}

void CInvestState::ShowTime()
{
    const Plan* plan = At(kPlans, m_nPlan - 1);
    const std::string day = tostring(DayOf(m_nPlan));
    Ctrl("Now_Time").Caption("当前时间：开服第" + tostring(ServerNow().CurOpenServerDay) + "天");
    Ctrl("Invest_Time")
        .Caption(!plan                      ? ""
                 : !IsFinishInvest(m_nPlan) ? "您还没有投资！"
                                            : "【" + std::string(plan->name) + "项目】投资时间：开服第" + day + "天");
}

void CInvestState::DrawPlan()
{
    constexpr int isTaken = 30001; // a picture
    const Plan* plan = At(kPlans, m_nPlan - 1);
    Ctrl("StartInvest").Enabled(!IsFinishInvest(m_nPlan));
    Ctrl("StartInvest").Caption(tostring(plan ? plan->price : 0) + "元宝投资");
    for (auto [cell, step] :
         Ctrl("Invest_List").Fill(std::views::iota(1, kMostSteps + 1), {"InvestButton"}, {"InvestChildButton", 0, 1})) {
        const STEP state = StateOf(m_nPlan, step);
        cell["Text_Day"].Caption("第" + tostring(step) + "天");
        for (auto [award, row] :
             cell.Fill(Series<_DBC_INVESTAWARD>(m_nPlan * 100 + step, 1000), {"Button_Award", 1, 2}))
            ShowItem(award, LookOf(row->item, row->count), {"Pic_Item", "Num"});
        cell["Finish_Invest"].Pic(state == STEP_Taken ? isTaken : 0);
        cell["Button_Get"].Visible(state != STEP_Taken);
        cell["Button_Get"].Enabled(state == STEP_Ready);
    }
}

void CInvestState::OnClickInvest()
{
    if (const Plan* plan = At(kPlans, m_nPlan - 1)) Invest(m_nPlan, plan->price);
}

void CInvestState::OnClickInvestAward(const Tap& tap)
{
    const int step = tap.index + 1;
    if (tap.part == "Button_Get" && step >= 1 && step <= kMostSteps)
        ModActive()->Request_GetInvestAward(m_nPlan, step);
    else if (tap.part.starts_with("Button_Award"))
        OnItem(tap);
}
