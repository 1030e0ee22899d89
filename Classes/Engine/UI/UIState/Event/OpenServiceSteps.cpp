#include "OpenServiceSteps.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Event.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/MoreAwardState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/PlayerMySelf.h"

struct CStepsPage::Own {
    const char *panel, *row, *title;
    EventSteps (*event)(int kind);
    void (*take)(int kind, int step);
    const char* amount = ""; // where it stands how far he is
    std::string (*text)(int amount) = nullptr;
};

namespace {

auto AwardsOf(const EventSteps& event, int step)
{
    return event.awards | std::views::filter([step](const RechargeAward& award) { return award.step == step; });
}

EventSteps CompetitionOf(int kind)
{
    const Competition& all = RoleData<EventHub>().competition;
    EventSteps event;
    const auto state = std::ranges::find(all.states, kind, &Competition::State::kind);
    if (state != all.states.end()) event = {.reached = state->reached, .taken = state->taken, .steps = state->steps};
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

EventSteps DaysOf(int)
{
    EventSteps event = RoleData<RechargeEvents>().totalDays;
    for (int day = 1; day <= event.steps; ++day) event.titles.push_back("第" + tostring(day) + "天");
    return event;
}

EventSteps Extraction(int) // there any mark is a shine
{
    EventSteps event = RoleData<RechargeEvents>().extraction;
    for (auto& award : event.awards) award.shines = award.shines != 0;
    return event;
}

template <auto Event> EventSteps Of(int) { return RoleData<EventHub>().*Event; }
template <auto Event> EventSteps PaidOf(int) { return RoleData<RechargeEvents>().*Event; }
template <auto Request> void Ask(int, int step) { (ModActive()->*Request)(step); }

void TakeDay(int, int step)
{
    if (GetRestOfTheBag() < 1) return Notice(NOTICE_BagIsFull);
    ModActive()->Request_GetDrawYbDayAward(step);
}

std::string Spent(int amount) { return "您今日已消费元宝：" + tostring(amount); }
std::string Withdrawn(int amount) { return "您今日已提取元宝：" + tostring(amount); }
std::string Recharged(int amount) { return "{007您今日已充值}{002" + tostring(amount) + "}{007元宝!}"; }
std::string Description(int id, int amount) { return FormatClientString(GetDescriptionString(id), {amount}); }
std::string Hunted(int amount)
{
    constexpr int times = 43;
    return Description(times, amount);
}

// Of an expert's step: the last one leads to what has no room.
constexpr Numbered kExpertCells{"Button_Award", 1, 4};
constexpr const char* kMore = "ArtRes/UI/skin/more@2x.png";
int CellsOfStep()
{
    constexpr Client_GlobalParamID cells{17};
    return std::clamp(GetParamByType(cells), 0, kExpertCells.last - 1);
}

struct OwnValue {
    const char *title, *text;
    std::string value;
};

OwnValue OwnOf(int competition)
{
    const CObject_PlayerMySelf* hero = GetHero();
    switch (competition) {
    case COMPETITION_Level:
        return {"角色等级", "您的角色等级:", LevelText(MySelf().circle, MySelf().level)};
    case COMPETITION_Ride: {
        const int level = hero ? hero->m_Attrib.nRideLevel : 0;
        return {"坐骑阶星", "您的坐骑阶星:", tostring(GetRideStep(level)) + "阶" + tostring(GetRideStar(level)) + "星"};
    }
    case COMPETITION_Hero: {
        constexpr int rebirth = 70; // counts as many levels
        const auto& heroes = GetHeroSystem()->heroes;
        const auto best = std::ranges::max_element(
            heroes, {}, [](const Hero_Obj& hero) { return hero.level + rebirth * hero.circle; });
        const bool has = best != heroes.end();
        return {"英雄等级", "您的英雄等级:", LevelText(has ? best->circle : 0, has ? best->level : 0)};
    }
    case COMPETITION_Stone:
        return {"魂石评分", "您的魂石评分:", tostring(hero ? hero->m_Attrib.nDiamondCombatValue : 0)};
    default:
        return {"", "", ""};
    }
}

} // namespace

const CStepsPage::Own& CStepsPage::Find(std::string_view panel)
{
    static constexpr Own all[] = {
        {"Static_Competitive", "Button_Competitive", "Text_Name", CompetitionOf,
         [](int kind, int step) { ModActive()->Request_GetNewActivityAward(kind, step); }},
        {"Static_DayRecharge", "Button_DayRecharge", "Text_Name", PaidOf<&RechargeEvents::day>,
         Ask<&CModActive::Request_DayRecharge>, "Static_NeedNum", Recharged},
        {"Static_Cost", "Button_Cost", "Text_Title", PaidOf<&RechargeEvents::cost>,
         Ask<&CModActive::Request_GetIngotCostAward>, "Static_IngotNum", Spent},
        {"Static_Extraction", "Button_Extraction", "Text_Title", Extraction,
         Ask<&CModActive::Request_GetIngotExtractionAward>, "Static_IngotNum", Withdrawn},
        {"Static_TotalDay", "Button_Total", "Text_Day", DaysOf, TakeDay},
        {"Static_RideUp", "Button_RideUp", "Text_Top", Of<&EventHub::rideUp>, Ask<&CModActive::Request_SystemLead>},
        {"Static_SelectItem", "Button_SelectItem", "Text_Top", Of<&EventHub::exchange>,
         Ask<&CModActive::Request_ExchangeFetchAward>},
        {"Static_TreasureHunt", "", "Text_Title", Of<&EventHub::treasureHunt>, Ask<&CModActive::Request_XunbaoYouli>,
         "Static_Times", Hunted},
    };
    return *std::ranges::find(all, panel, &Own::panel);
}

CStepsPage::CStepsPage(CUIState& hub, const char* panel)
    : CEventListPage(hub, panel, Find(panel).row),
      m_Own(Find(panel))
{}

void CStepsPage::registerAllCallFunc()
{
    CEventListPage::registerAllCallFunc();
    Bind({{Every(1000), &CStepsPage::DrawTime}});
}

STEP CStepsPage::StateOf(int step) const { return StepState(m_Event.reached, m_Event.taken, step); }
void CStepsPage::Take(int step) const { m_Own.take(m_nKind, step); }

void CStepsPage::DrawAll()
{
    m_Event = m_Own.event(m_nKind);
    CEventListPage::DrawAll();
    if (m_Own.text) Ctrl(m_Own.amount).Text(m_Own.text(std::max(m_Event.amount, 0)));
    DrawTime();
}

void CStepsPage::DrawRow(const CtrlRef& row, int step) const
{
    constexpr int room = 22; // two lines
    const std::string *title = At(m_Event.titles, step - 1), *places = At(m_Event.places, step - 1);
    const std::string name = title ? ShortText(PlainText(*title), room) : "";
    const CtrlRef below = row["Text_Num"]; // or they are the title's last line
    below.Caption(places ? *places : "");
    if (places && !below)
        row[m_Own.title].Lines(std::array{name, *places});
    else
        row[m_Own.title].Caption(name);
    ShowEventAwards(row, AwardsOf(m_Event, step));
}

void CStepsPage::DrawTime() { Ctrl("Static_Time").Caption("活动时间：剩余" + LeftText(m_Event.left.Left())); }

void CRankingPage::registerAllCallFunc()
{
    CStepsPage::registerAllCallFunc();
    Bind({{"Button_LookGet", UI_CLICK, &CRankingPage::OnClickLookGet}});
}

void CRankingPage::Draw()
{
    ModActive()->Request_GetNewActivityData(m_nKind);
    CStepsPage::Draw();
}

void CRankingPage::DrawAll()
{
    CStepsPage::DrawAll();
    const OwnValue own = OwnOf(m_nKind);
    Ctrl("Static_Right", "Static_Type").Caption(own.title);
    Ctrl("Static_Value").Caption(own.text + own.value);
}

// What else there is to say of it.
void CRankingPage::OnClickLookGet()
{
    constexpr BOX explanation{20111};
    for (const auto& row : Rows<_DBC_COMPETITIVESHOW>())
        if (row.kind == m_nKind) ::Ask(explanation, {std::string(row.text)});
}

std::string CRankingPage::GetActiveName(int competition, int step)
{
    constexpr const char* awards[] = {"冲级福利", "坐骑福利", "英雄福利", "魂石福利"};
    const EventSteps event = CompetitionOf(competition);
    const auto* award = At(awards, competition - 1);
    if (!award || step < 1 || step > event.steps) return "";
    const auto* name = At(event.titles, step - 1);
    return "恭喜您获得了开服{007【" + (name ? PlainText(*name) : "") + "】}{002" + *award + "}\\n点击【确定】领取奖励";
}

const RechargeExpert& CExpertPage::Event() const
{
    const RechargeEvents& events = RoleData<RechargeEvents>();
    return m_nKind == EXPERT_Cost ? events.costExpert : events.rechargeExpert;
}

void CExpertPage::SetKind(int expert)
{
    if (std::exchange(m_nKind, expert) != expert) m_nQuestion = 0; // it was about the others
}

void CExpertPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateAwardEffect, &CExpertPage::DrawAll},
        {"Award_List", UI_CLICK, &CExpertPage::OnAward},
        {"Pic_Rankings&Button_LookUp", UI_CLICK, &CExpertPage::OnLookUp},
        {CMD_LastChargeExpertList, &CExpertPage::OnRanking},
    });
}

void CExpertPage::Draw()
{
    if (m_nKind == EXPERT_Cost)
        ModActive()->Request_GetAppstoreConsumeExpert(0);
    else
        ModActive()->Request_GetAppstoreChargeExpert(0);
    DrawAll();
}

void CExpertPage::DrawAll()
{
    constexpr int recharged = 69, spent = 79, hasRank = 85, hasNone = 86;
    const RechargeExpert& event = Event();
    const std::string rank = event.rank > 0 ? Description(hasRank, event.rank) : GetDescriptionString(hasNone);
    Ctrl("Static_MyInfo")
        .Text(Description(m_nKind == EXPERT_Cost ? spent : recharged, std::max(event.amount, 0)) + rank);

    const size_t most = size_t(CellsOfStep());
    for (auto [row, step] : Ctrl("Award_List").Fill(std::views::iota(1, event.steps + 1))) {
        const auto* text = At(event.titles, step - 1);
        row["Static_Desc"].Text(text ? *text : "");
        auto awards = AwardsOf(event, step);
        const bool hasMore = size_t(std::ranges::distance(awards)) > most;
        for (auto [cell, award] : row.Fill(awards | std::views::take(most + hasMore), kExpertCells)) {
            const bool leads = size_t(cell.index) == most; // to all of them
            ShowEventAward(cell, award.item, award.count, award.shines == 1 && !leads);
            if (leads) ShowItem(cell, {.icon = kMore}, {"Pic_Grid", "Text_Num"});
        }
    }
    for (auto [row, one] : Ctrl("Pic_Rankings", "List_Rank").Fill(event.ranking)) {
        row["Text_Rank"].Caption(one.rank);
        row["Text_Name"].Caption(one.name.empty() ? "--" : one.name);
        row["Text_Award"].Caption(one.award.empty() ? "--" : one.award);
    }
}

// The last cell stands for all that have no room.
void CExpertPage::OnAward(const Tap& tap)
{
    if (!tap.part.starts_with(kExpertCells.name)) return;
    if (!kExpertCells.Is(tap.part, CellsOfStep() + 1)) return OnItem(tap);
    m_Window.Mark(tap);
    std::vector<MoreAward> all;
    for (const RechargeAward& award : AwardsOf(Event(), tap.index + 1)) all.push_back({award.item, award.count});
    ShowMoreAward(std::move(all));
}

void CExpertPage::OnLookUp()
{
    ModActive()->Request_LastChargeExpertList(m_nKind == EXPERT_Cost ? 2 : 1);
    m_nQuestion = Questions::Add({CMD_LastChargeExpertList});
}

void CExpertPage::OnRanking(int)
{
    if (m_nQuestion == 0 || Questions::Answered() != m_nQuestion) return;
    m_nQuestion = 0;
    Open(WND_RechargeRankState);
}
