#include "SalaryState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/Salary.h"

namespace {

constexpr Numbered kTiers{"Button_Times", 1, 5}, kCells{"Button_Award", 1, 8}, kDays{"Button_Day", 1, 42};

} // namespace

bool CSalaryState::IsShowMainEffect() { return RoleData<Salary>().HasAward(); }

void CSalaryState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSalaryState::OnShow},
        {CMD_SalaryInfo, &CSalaryState::UpdateSalaryInfo},
        {CMD_SysServerTime, &CSalaryState::UpdateOtherInfo},
        {kCells, UI_CLICK, &CSalaryState::OnItem},
        {kTiers, UI_CLICK, &CSalaryState::OnSignInTimes},
        {"Button_GetAward", UI_CLICK, &CSalaryState::OnGetAward},
        {"Button_GetTimesAward", UI_CLICK, &CSalaryState::OnGetTimesAward},
    });
}

void CSalaryState::OnShow()
{
    Draw();
    UpdateOtherInfo();
    OnSignInTimes(m_nTier);
    ModActive()->Response_GetSalaryInfo();
}

// It turns to the last award that he has reached, unless he reads on.
void CSalaryState::UpdateSalaryInfo()
{
    const auto& salary = RoleData<Salary>();
    if (!IsToldAnew() && salary.signedTimes <= tTimeSystem::GetMonthDayCount())
        m_nTier = std::max(std::popcount(uint32_t(salary.ReachedAwards())), 1);
    Draw();
    UpdateCalendar();
    OnSignInTimes(m_nTier);
}

void CSalaryState::Draw()
{
    const auto& salary = RoleData<Salary>();
    Ctrl("Text_WeekTime")
        .Text(TimeText(int64_t(salary.minutes) * 60,
                       "{002您本周累计在线已达}[{007d}{002天}][{007h}{002小时}]{007m}{002分钟}"));
    const auto show = [this](const char* ingots, const char* honour, const Salary::Week& week) {
        Ctrl(ingots).Caption("绑定元宝：" + tostring(week.ingots));
        Ctrl(honour).Caption("荣誉：" + tostring(week.honour));
    };
    show("Text_WeekCoin", "Text_WeekHonor", salary.thisWeek);
    show("Text_LastWeekCoin", "Text_LastWeekHonor", salary.lastWeek);
    Ctrl("Button_GetAward").Enabled(salary.due > 0);
    Ctrl("Text_TotalCount").Caption(salary.signedTimes);
}

void CSalaryState::UpdateCalendar()
{
    constexpr int ofThisMonth = 3, ofAnother = 5; // colours
    const CServerTime now = ServerNow();
    const auto calendar = CalendarOf(now.year, now.month);
    for (int n = kDays.first; n <= kDays.last; ++n) {
        const CCalendar& day = calendar[size_t(n - kDays.first)];
        const CtrlRef cell = Ctrl(kDays[n]);
        cell["Text_Num"].Text(day.day > 0 ? Coloured(day.inMonth ? ofThisMonth : ofAnother, tostring(day.day)) : "");
        cell["Pic_Finish"].Visible(day.inMonth && (RoleData<Salary>().signedDays >> (day.day - 1) & 1) != 0);
        cell.Enabled(day.inMonth);
    }
}

void CSalaryState::UpdateOtherInfo()
{
    constexpr int rules = 89, grades = 90; // and for those who have played longer
    const CServerTime now = ServerNow();
    const int day = now.CurOpenServerDay;
    Ctrl("Text_AwardDesc").Text(GetDescriptionString(rules));
    Ctrl("Text_MyAwardDesc").Text(GetDescriptionString(grades + (day > 21) + (day > 42)));
    Ctrl("Text_OpenDay").Text("{002本服务器已开启}" + Coloured(7, tostring(day)) + "{002天}");
    if (now.year > 0)
        Ctrl("Text_Month").Caption(tostring(now.year) + "年" + tostring(now.month) + "月" + tostring(now.day) + "日");
    UpdateCalendar();
}

void CSalaryState::OnSignInTimes(int tier)
{
    m_nTier = tier;
    Unmark();
    Choose(tier, kTiers);
    if (const auto* row = Row<_DBC_SALARY>(tier)) {
        for (int n = kCells.first; n <= kCells.last; ++n) {
            const auto& award = row->items[n - kCells.first];
            const CtrlRef cell = Ctrl(kCells[n]);
            ShowItem(cell, LookOf(award.id), {"Pic_Grid", "Text_Num"});
            cell["Text_Num"].Caption(award.id > 0 ? tostring(int(award.count)) : "");
        }
    }
    const auto& salary = RoleData<Salary>();
    const STEP step = StepState(salary.ReachedAwards(), salary.takenAwards, tier);
    Ctrl("Button_GetTimesAward").Enabled(step == STEP_Ready);
    Ctrl("Pic_AlreadyGetAward").Visible(step == STEP_Taken);
}

void CSalaryState::OnGetAward()
{
    auto& salary = RoleData<Salary>();
    if (salary.due <= 0) return;
    ModActive()->Response_GetSalary();
    ModActive()->Response_GetSalaryInfo();
    salary.due = 0;
    Draw();
}

void CSalaryState::OnGetTimesAward()
{
    ModActive()->Response_GetSignItems(m_nTier);
    ModActive()->Response_GetSalaryInfo();
}
