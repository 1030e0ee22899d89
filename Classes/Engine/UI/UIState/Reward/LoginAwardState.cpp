#include "LoginAwardState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Reward/LoginAwards.h"

namespace {

constexpr Numbered kDays{"Button_Day", 1, 7}, kCells{"Button_Award", 1, 9};

int Days() { return RoleData<EventHub>().login.days; } // for which there are awards

// The first whose award waits, while the event is shown; or 0.
int FirstReady()
{
    const bool shown = COpenServiceState::GetActiveID("OnOpenServerIsLoginAward") >= 0;
    return shown ? RoleData<LoginAwards>().FirstReady(Days()) : 0;
}

} // namespace

bool CLoginAwardState::IsShowMainEffect() { return FirstReady() > 0; }

void CLoginAwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CLoginAwardState::OnShow},
        {CMD_GetLoginAwards, &CLoginAwardState::OnAwardTaken},
        {CMD_LoginAwardsData, &CLoginAwardState::Draw},
        {CMD_LoginAwardList, &CLoginAwardState::OnList},
        {"Button_GetAward", UI_CLICK, &CLoginAwardState::OnGetAward},
        {"Button_Show", UI_CLICK, &CLoginAwardState::OnItem},
        {kCells, UI_CLICK, &CLoginAwardState::OnItem},
        {kDays, UI_CLICK, &CLoginAwardState::OnSelectDay},
        {"Button_Prev", UI_CLICK, &CLoginAwardState::OnTurn, -1},
        {"Button_Next", UI_CLICK, &CLoginAwardState::OnTurn, 1},
        {Swipe("dirslider"), &CLoginAwardState::OnTurn},
    });
}

void CLoginAwardState::OnShow()
{
    m_bTurned = false;
    OnList();
}

void CLoginAwardState::OnList()
{
    if (!m_bTurned) m_nDay = std::max(FirstReady(), 1);
    Draw();
    ShowAwardByDay();
}

void CLoginAwardState::Draw()
{
    const auto& awards = RoleData<LoginAwards>();
    const int days = Days(), before = (m_nDay - 1) / kDays.Count() * kDays.Count(); // on earlier pages
    for (int n = kDays.first; n <= kDays.last; ++n) {
        const int day = before + n;
        const CtrlRef slot = Ctrl(kDays[n]), progress = Ctrl("Pic_progress");
        slot.Enabled(day <= days);
        slot["Pic_Seclected"].Visible(day == m_nDay && day <= days);
        progress[Numbered{"Pic_Day"}[n]].Visible(LoginAwards::Has(awards.loggedIn, day));
        progress[Numbered{"TextAtlas_Day"}[n]].Caption(day <= days ? tostring(day) : "");
    }
    const int last = awards.LastDay(days);
    const bool came = LoginAwards::Has(awards.loggedIn, m_nDay);
    const STEP step = !came ? STEP_Closed : LoginAwards::Has(awards.taken, m_nDay) ? STEP_Taken : STEP_Ready;
    Ctrl("TextAtlas_ShowDay").Caption(m_nDay);
    Ctrl("Button_Prev").Enabled(m_nDay > 1);
    Ctrl("Button_Next").Enabled(m_nDay < days);
    Ctrl("Pic_AlreadyGetAward").Visible(step == STEP_Taken);
    Ctrl("Pic_Finish").Visible(step == STEP_Ready);
    Ctrl("Pic_Pass").Visible(step == STEP_Closed && m_nDay < last);
    Ctrl("Pic_Tomorrow").Visible(last > 0 && m_nDay == awards.Today() + 1);
    Ctrl("Button_GetAward").Enabled(step == STEP_Ready);
    Ctrl("Button_GetAward", "Ani_Go").Play(step == STEP_Ready);
}

void CLoginAwardState::ShowAwardByDay()
{
    constexpr int none = 5;
    std::vector<const _DBC_LoginItem*> awards;
    for (const auto& award : Rows<_DBC_LoginItem>())
        if (award.day == m_nDay && m_nDay <= Days() && ForHero(award.job, award.sex)) awards.push_back(&award);
    for (int n = kCells.first; n <= kCells.last; ++n) {
        const auto* award = At(awards, n - kCells.first);
        ShowItem(Ctrl(kCells[n]), award ? LookOf((*award)->item, (*award)->count) : ItemLook(),
                 {"Pic_Grid", "Text_Num"});
    }
    const auto best = std::ranges::find_if(awards, [](const auto* award) { return award->kind > 0; });
    const bool isShown = best != awards.end() && (*best)->kind != none;
    Ctrl("Button_Show").Visible(isShown);
    ShowItem(Ctrl("Button_Show"), isShown ? LookOf((*best)->item) : ItemLook(), {"Pic_Grid", "Text_Num"});
    awards.empty() ? Unmark() : Mark(Ctrl(kCells[kCells.first]));
}

void CLoginAwardState::OnSelectDay(int slot) { OnTurn(slot - (m_nDay - 1) % kDays.Count() - 1); }

void CLoginAwardState::OnTurn(int by)
{
    if (m_nDay + by < 1 || m_nDay + by > Days()) return;
    m_nDay += by;
    m_bTurned = true;
    Draw();
    ShowAwardByDay();
}

void CLoginAwardState::OnGetAward()
{
    m_nAsked = m_nDay;
    ModPlayer()->Request_GetLoginAwardsItem(m_nDay);
}

void CLoginAwardState::OnAwardTaken()
{
    const auto& awards = RoleData<LoginAwards>();
    if (!awards.gotOne) return;
    if (awards.IsOver(Days())) return OnClose();
    if (m_nDay == m_nAsked) OnTurn(1); // else he looks at another one already
}
