#include "OpenServiceDays.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Event.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "InvestState.h"

namespace {

constexpr int kSoon = 10'000; // after midnight it is another day

int Today() { return ServerNow().CurOpenServerDay; }

std::array<std::string, 3> WinnersOf(int day)
{
    if (day > Today()) return {"", "尚未开始", ""};
    std::array<std::string, 3> names;
    names.fill("未有获奖者");
    for (const auto& listed : RoleData<EventHub>().winners) {
        if (listed.day != day) continue;
        for (size_t place = 0; place < std::min(names.size(), listed.winners.size()); ++place) {
            const auto& [name, job] = listed.winners[place];
            names[place] = (job >= 1 && job <= 3 ? GetStringJob(job) + ":" : "") + name;
        }
    }
    return names;
}

// Days that the list has, as far as something is known of them.
std::vector<const _DBC_OPEN_SERVER*> ListedDays()
{
    constexpr Client_GlobalParamID last{6};
    std::vector<const _DBC_OPEN_SERVER*> days;
    for (const auto& day : Rows<_DBC_OPEN_SERVER>())
        if (day.id >= 1 && day.id <= GetParamByType(last)) days.push_back(&day);
    return days;
}

int ItemOf(const _DBC_OPEN_SERVER& day)
{
    constexpr int firstOfWomen = 575;
    return day.id == 1 && GetHero() && GetHero()->GetSex() != 0 ? firstOfWomen : int(day.item);
}

auto AwardsOf(const EventDays& days, int day)
{
    return days.awards | std::views::filter([day](const RechargeShowAward& award) {
               return award.step == day && ForHero(award.job, award.sex);
           });
}

// What a day's ingots bring.
constexpr int kIngotAchieves[] = {256, 268, 257};
int GetAchieveID(int position) // from 1
{
    const int* achieve = At(kIngotAchieves, position - 1);
    return achieve ? *achieve : -1;
}

STEP StateOfAchieve(int achieve)
{
    const CAchieveSystem& achieved = *GetAchieveSystem();
    return !achieved.IsAchieveFinished(achieve)    ? STEP_Closed
           : achieved.IsAchieveGiveAwards(achieve) ? STEP_Taken
                                                   : STEP_Ready;
}

constexpr int kPlan = 1;
int64_t PriceOfPlan()
{
    constexpr Client_GlobalParamID price{71};
    return GetParamByType(price);
}

} // namespace

void CActivitiesPage::registerAllCallFunc()
{
    Bind({
        {CMD_SysServerTime, &CActivitiesPage::DrawDays},
        {Every(kSoon), &CActivitiesPage::DrawDays},
        {CMD_GetTenDaysAwardName, &CActivitiesPage::DrawDays},
        {CMD_AchieveAwards, &CActivitiesPage::DrawIngots},
        {"OpenService_List", UI_CLICK, &CActivitiesPage::OnDay},
        {"Static_DailyYB&Award_List", UI_CLICK, &CActivitiesPage::OnIngots},
        {"Button_OpenServices", UI_CLICK, &CActivitiesPage::ShowList, 0},
        {"Button_LevelYB", UI_CLICK, &CActivitiesPage::ShowList, 1},
        {"Button_DailyYB", UI_CLICK, &CActivitiesPage::ShowList, 2},
    });
}

void CActivitiesPage::ShowList(int n)
{
    Choose(n, {{"Button_OpenServices", "OpenService_List"},
               {"Button_LevelYB", "Static_LevelYB"},
               {"Button_DailyYB", "Static_DailyYB"}});
    Ctrl("Button_DailyYB").Visible(false); // no server gives them now
    Ctrl("Text_CurrentTime").Caption(n > 0 ? "封测期间" : "");
    if (n == 1) {
        ModActive()->Request_ClosedBetaTest(-1);
        RemoveNotice(PENDING_OpeningEvents);
    }
    DrawDays();
    m_Levels.Draw();
    DrawIngots();
}

void CActivitiesPage::DrawDays()
{
    for (auto [item, day] : Ctrl("OpenService_List").Fill(ListedDays())) DrawDay(item["Item_Skill_Button"], *day);
}

void CActivitiesPage::DrawDay(const CtrlRef& row, const _DBC_OPEN_SERVER& day) const
{
    constexpr Numbered winners{"Static_Name", 1, 3};
    row["Static_title"].Caption(day.title);
    row["Static_Dec"].Caption(day.description);
    row["Static_Pic"].Pic(day.picture);
    row["Ani_Grid"].Visible(day.id == Today());
    row["Ani_Grid"].Play(day.id == Today());
    ShowItem(row, LookOf(ItemOf(day)), {"Static_Grid"});
    ShowItem(row, LookOf(day.prize, day.count), {"Static_AllGrid"});
    for (int place = winners.first; const std::string& name : WinnersOf(day.id)) row[winners[place++]].Caption(name);
}

void CActivitiesPage::OnDay(const Tap& tap)
{
    const auto days = ListedDays();
    if (!At(days, tap.index)) return;
    const _DBC_OPEN_SERVER& day = *days[size_t(tap.index)];
    if (tap.part == "Button_Look") return ShowTips(tap.at, day.explanation);
    const int item = tap.part == "Button_Grid" ? ItemOf(day) : tap.part == "Button_AllGrid" ? int(day.prize) : 0;
    if (item <= 0) return;
    m_Window.Mark(tap);
    ShowItemTip(tap.at, StoryOf(item));
}

void CActivitiesPage::DrawIngots()
{
    for (auto [item, achieve] : Ctrl("Static_DailyYB", "Award_List").Fill(kIngotAchieves)) {
        const CtrlRef row = item["Button_Daily"];
        row["Text_Title"].Text("第" + tostring(item.index + 1) + "份");
        row["Pic_Pass"].Visible(false);
        for (auto [cell, gift] : row.Fill(GiftsOf(achieve), kEventCells))
            ShowEventAward(cell, gift->item, gift->count, false);
        ShowStep(row, StateOfAchieve(achieve));
    }
}

void CActivitiesPage::OnIngots(const Tap& tap)
{
    if (tap.part == "Button_GetAward")
        ModPlayer()->Request_AchieveAwards(GetAchieveID(tap.index + 1));
    else if (tap.part.starts_with(kEventCells.name))
        OnItem(tap);
}

int CDaysPage::Count() const { return Days().days; }

void CDaysPage::DrawRow(const CtrlRef& row, int day) const
{
    row["Pic_Name"].Pic(m_nPictures + day);
    ShowEventAwards(row, AwardsOf(Days(), day));
}

const EventDays& CLoginAwardPage::Days() const { return RoleData<EventHub>().login; }

STEP CLoginAwardPage::StateOf(int day) const
{
    const auto& awards = RoleData<LoginAwards>();
    return !awards.Has(awards.loggedIn, day) ? STEP_Closed : awards.Has(awards.taken, day) ? STEP_Taken : STEP_Ready;
}

void CLoginAwardPage::DrawRow(const CtrlRef& row, int day) const
{
    CDaysPage::DrawRow(row, day);
    const bool isMissed = StateOf(day) == STEP_Closed && day < RoleData<LoginAwards>().LastDay(Count());
    row["Pic_Pass"].Visible(isMissed);
    if (isMissed) row["Pic_Finish"].Pic("");
}

void CLoginAwardPage::Take(int day) const { ModPlayer()->Request_GetLoginAwardsItem(day); }

void CVipAwardPage::registerAllCallFunc()
{
    CDaysPage::registerAllCallFunc();
    Bind({
        {CMD_SendVipLevel, &CVipAwardPage::DrawAll},
        {"Button_GoToVoucherCenter", UI_CLICK, &CVipAwardPage::ClickLookVip},
    });
}

void CVipAwardPage::DrawAll()
{
    CDaysPage::DrawAll();
    Ctrl("Static_VipLevel").Caption("您当前VIP等级：" + tostring(GetHero() ? GetHero()->GetVipLevel() : 0));
}

const EventDays& CVipAwardPage::Days() const { return RoleData<EventHub>().vip; }
STEP CVipAwardPage::StateOf(int level) const { return StateOfAchieve(AchieveOfVip(level)); }
void CVipAwardPage::Take(int level) const { ModPlayer()->Request_AchieveAwards(AchieveOfVip(level)); }

// A piece may be given as one of a higher rebirth.
void CVipAwardPage::OnAward(const Tap& tap, int level)
{
    m_Window.Mark(tap);
    int cell = kEventCells.first;
    for (const auto& award : AwardsOf(Days(), level))
        if (kEventCells.Is(tap.part, cell++))
            ShowItemTip(tap.at, StoryOf(award.item, {.circle = std::max(award.circle, 0)}));
}

void CVipAwardPage::ClickLookVip()
{
    m_Window.HideForm();
    Open(WND_VIPState);
}

void CInvestPage::registerAllCallFunc()
{
    CDaysPage::registerAllCallFunc();
    Bind({
        {CMD_SysServerTime, &CInvestPage::DrawAll},
        {Every(kSoon), &CInvestPage::DrawAll},
        {"Button_OpenInvenst", UI_CLICK, &CInvestPage::OpenInvenst},
    });
}

void CInvestPage::DrawAll()
{
    CDaysPage::DrawAll();
    const bool hasInvested = CInvestState::IsFinishInvest(kPlan);
    Ctrl("Finish_Invest").Visible(hasInvested);
    Ctrl("Button_OpenInvenst").Visible(!hasInvested);
    Ctrl("Button_OpenInvenst").Caption(tostring(PriceOfPlan()) + "元宝投资");
}

const EventDays& CInvestPage::Days() const { return RoleData<EventHub>().invest; }

STEP CInvestPage::StateOf(int day) const { return CInvestState::StateOf(kPlan, day); }
void CInvestPage::Take(int day) const { ModActive()->Request_GetInvestAward(kPlan, day); }

void CInvestPage::OpenInvenst() { CInvestState::Invest(kPlan, PriceOfPlan()); }
