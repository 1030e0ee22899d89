#include "OpenServiceSteps.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "NotYet.h"

struct StepsKind {
    const char *panel, *button; // the latter holds all that a row shows
    EventSteps (*steps)(int kind);
    void (*take)(int kind, int step);
    const char* amount = ""; // where it stands how far he is
    std::string (*text)(int amount) = nullptr;
};

namespace {

constexpr Numbered kAwards{"Button_Award", 0, 5};

EventSteps CompetitionOf(int kind)
{
    const Competition& all = RoleData<EventHub>().competition;
    EventSteps event;
    const auto state = std::ranges::find(all.states, kind, &Competition::State::kind);
    if (state != all.states.end()) {
        event.reached = state->reached;
        event.taken = state->taken;
        event.steps = state->steps;
    }
    for (const auto& step : all.steps) {
        if (step.kind != kind || step.name.empty()) continue;
        const std::string places = tostring(std::min(step.taken, step.places)) + "/" + tostring(step.places);
        event.titles.push_back(step.name);
        event.places.push_back(step.places > 0 ? places : "不限名额");
    }
    for (const auto& award : all.awards)
        if (award.kind == kind && ForHero(award.job, award.sex))
            event.awards.push_back({award.step, award.item, award.count, award.shines});
    return event;
}

template <auto Event> EventSteps Of(int) { return RoleData<EventHub>().*Event; }
template <auto Event> EventSteps PaidOf(int) { return RoleData<RechargeEvents>().*Event; }
template <auto Request> void Take(int, int step) { (ModActive()->*Request)(step); }

void TakeDay(int, int step)
{
    constexpr NOTICE bagIsFull{99};
    if (GetRestOfTheBag() < 1) return Notice(bagIsFull);
    ModActive()->Request_GetDrawYbDayAward(step);
}

std::string Spent(int amount) { return "您今日已消费元宝：" + tostring(amount); }
std::string Withdrawn(int amount) { return "您今日已提取元宝：" + tostring(amount); }
std::string Recharged(int amount) { return "{007您今日已充值}{002" + tostring(amount) + "}{007元宝!}"; }
std::string Hunted(int amount)
{
    constexpr int times = 43;
    return FormatClientString(GetDescriptionString(times), {amount});
}

const StepsKind kKinds[] = {
    {"Static_Competitive", "Button_Competitive", CompetitionOf,
     [](int kind, int step) { ModActive()->Request_GetNewActivityAward(kind, step); }},
    {"Static_DayRecharge", "Button_DayRecharge", PaidOf<&RechargeEvents::day>, Take<&CModActive::Request_DayRecharge>,
     "Static_NeedNum", Recharged},
    {"Static_Cost", "Button_Cost", PaidOf<&RechargeEvents::cost>, Take<&CModActive::Request_GetIngotCostAward>,
     "Static_IngotNum", Spent},
    {"Static_Extraction", "Button_Extraction", PaidOf<&RechargeEvents::extraction>,
     Take<&CModActive::Request_GetIngotExtractionAward>, "Static_IngotNum", Withdrawn},
    {"Static_TotalDay", "Button_Total", PaidOf<&RechargeEvents::totalDays>, TakeDay},
    {"Static_RideUp", "Button_RideUp", Of<&EventHub::rideUp>, Take<&CModActive::Request_SystemLead>},
    {"Static_SelectItem", "Button_SelectItem", Of<&EventHub::exchange>, Take<&CModActive::Request_ExchangeFetchAward>},
    {"Static_TreasureHunt", "Button_TreasureHunt", Of<&EventHub::treasureHunt>, Take<&CModActive::Request_XunbaoYouli>,
     "Static_Times", Hunted},
};

auto AwardsOf(const EventSteps& event, int step)
{
    return event.awards | std::views::filter([step](const RechargeAward& award) { return award.step == step; });
}

} // namespace

CStepsPage::CStepsPage(CUIState& hub, const char* panel)
    : CEventPage(hub, panel),
      m_Own(*std::ranges::find(kKinds, std::string_view(panel), &StepsKind::panel))
{}

// Every reply about steps tells that awards have changed.
void CStepsPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateAwardEffect, &CStepsPage::DrawSteps},
        {Every(1000), &CStepsPage::DrawTime},
        {"Award_List", UI_CLICK, &CStepsPage::OnStep},
    });
}

void CStepsPage::Draw()
{
    DrawSteps();
    const EventSteps event = m_Own.steps(m_nKind);
    int first = 1;
    while (first < event.steps && StepState(event.reached, event.taken, first) != STEP_Ready) ++first;
    ComeIntoView(Ctrl("Award_List"), first < event.steps ? first - 1 : 0);
}

void CStepsPage::DrawSteps()
{
    const EventSteps event = m_Own.steps(m_nKind);
    for (auto [item, step] : Ctrl("Award_List").Fill(std::views::iota(1, event.steps + 1))) {
        constexpr int room = 22;
        const CtrlRef row = item[m_Own.button];
        std::vector<std::string> lines;
        if (const auto* title = At(event.titles, step - 1)) lines.push_back(ShortText(PlainText(*title), room));
        if (const auto* places = At(event.places, step - 1)) lines.push_back(*places);
        row["Text_Title"].Lines(lines);
        for (auto [cell, award] : row.Fill(AwardsOf(event, step), kAwards)) {
            ShowItem(cell, LookOf(award.item, award.count), {"Pic_Grid", "Text_Num"});
            cell["Ani_GridWell"].Play(award.shines == 1);
        }
        ShowStep(row, StepState(event.reached, event.taken, step));
    }
    if (m_Own.text) Ctrl(m_Own.amount).Text(m_Own.text(std::max(event.amount, 0)));
    DrawTime();
}

void CStepsPage::DrawTime()
{
    Ctrl("Static_Time").Caption("活动时间：剩余" + LeftText(m_Own.steps(m_nKind).left.Left()));
}

void CStepsPage::OnStep(const Tap& tap)
{
    if (tap.part == "Button_GetAward")
        m_Own.take(m_nKind, tap.index + 1);
    else if (kAwards.Count() > 0 && tap.part.starts_with(kAwards.name))
        m_Window.OnItem(tap);
}

void CRankingPage::Draw()
{
    ModActive()->Request_GetNewActivityData(m_nKind);
    CStepsPage::Draw();
}

void CRankingPage::DrawSteps() { CStepsPage::DrawSteps(); }

void CExpertPage::Draw() NOT_YET(CExpertPage::Draw)
void CExpertPage::registerAllCallFunc() {}
