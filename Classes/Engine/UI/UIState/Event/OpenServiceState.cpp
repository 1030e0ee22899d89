#include "OpenServiceState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Event.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

using Hub = COpenServiceState;

enum GROUP { GROUP_All, GROUP_Activities, GROUP_NewServer, GROUP_DayGifts, GROUP_Merged };
constexpr struct {
    const char *ofTwo, *ofThree; // that stand side by side
} kGroups[] = {
    {"Button_Activites", "Button_Activites1"},
    {"Button_OpenServer", "Button_OpenServer1"},
    {"Button_DayGift", "Button_DayGift1"},
    {"Button_MergeServer", "Button_MergeServer1"},
};

// Pages that other windows open without knowing their event, by what opens them.
constexpr struct {
    Hub::PAGE page;
    std::string_view opens;
} kAskedFor[] = {
    {Hub::PAGE_Ranking, "OnOpenServerCompetitive"},   {Hub::PAGE_LoginAward, "OnOpenServerLoginAward"},
    {Hub::PAGE_VipAward, "OnOpenServerInforAward"},   {Hub::PAGE_DayRecharge, "OnOpenServerDayRecharge"},
    {Hub::PAGE_Extraction, "OnOpenServerExtraction"}, {Hub::PAGE_DayReturn, "OnOpenServerDayReturn"},
};

bool Says(const CCallBack* function) { return function && (*function)(0, 0, 0, 0).Bool(); }
bool Waits(const _DBC_MORE_ACTIVE& event) { return Says(G_UICallBackFunc(event.waits)); }
bool IsShown(const _DBC_MORE_ACTIVE& event)
{
    return Hub::IsShowActiveButton(event.id) && G_UICallBackFunc(event.opens);
}

auto ShownOf(int group)
{
    return Rows<_DBC_MORE_ACTIVE>() | std::views::filter([group](const _DBC_MORE_ACTIVE& event) {
               return (group == GROUP_All || event.group == group) && IsShown(event);
           });
}
bool HasEvents(int group) { return !ShownOf(group).empty(); }

const _DBC_MORE_ACTIVE* EventOf(int page, int kind)
{
    const auto* asked = std::ranges::find(kAskedFor, page, [](const auto& known) { return int(known.page); });
    if (asked == std::end(kAskedFor)) return nullptr;
    for (const auto& event : Rows<_DBC_MORE_ACTIVE>())
        if (event.opens == asked->opens && (page != Hub::PAGE_Ranking || event.value == kind) && IsShown(event))
            return &event;
    return nullptr;
}

const OpenServerCondition* ConditionOf(int activity)
{
    const auto& conditions = RoleData<EventHub>().conditions;
    const auto found = std::ranges::find(conditions, activity, &OpenServerCondition::activity);
    return found == conditions.end() ? nullptr : &*found;
}

// Its opener opens this window again, with its page.
void OpenEvent(const _DBC_MORE_ACTIVE& event)
{
    if (const CCallBack* opens = G_UICallBackFunc(event.opens)) (*opens)(int(event.id), int(event.value), 0, 0);
}

// One whose award waits; else the first of the first group that has any.
void OpenFirst(int waitingIn, std::initializer_list<int> groups)
{
    for (const auto& event : ShownOf(waitingIn))
        if (Waits(event)) return OpenEvent(event);
    for (const int group : groups)
        for (const auto& event : ShownOf(group)) return OpenEvent(event);
}

void TellOfDeadTabs()
{
    for (const auto& event : Rows<_DBC_MORE_ACTIVE>())
        if (Hub::IsShowActiveButton(event.id) && !G_UICallBackFunc(event.opens))
            stage::Log::line("MoreActive.txt, row %d: nothing is called %s", int(event.id),
                             std::string(event.opens).c_str());
}

void AskForAll()
{
    CModActive& events = *ModActive();
    ModTown()->Request_SysServerTime();
    EventManager()->SetGameEvent(REQUEST_GetOpenServiceAward);
    events.Request_OpenServerConditon();
    events.Requset_NewActiviyData();
    events.Requset_FestivalActiveAwardList();
    events.Request_GetIngotCostAward(0);
    events.Request_GetDrawYbDayAward(0);
    events.Request_GetIngotExtractionAward(0);
    events.Request_GetAppstoreChargeExpert(0);
    events.Request_GetAppstoreConsumeExpert(0);
    events.Request_DayRecharge(0);
    events.Request_ChargeReturn();
    events.Request_CostReturnAward();
    events.Request_GetChrageRanking();
    events.Request_DrawYbRebate(0);
    events.Request_LuckyGift(0);
    events.Request_CircleCharge(0);
    events.Request_CircleChargeAwardinfo();
    events.Request_CombineGift(0);
    events.Request_SendTransferInfo();
    events.Request_ExchangeAwardList();
    events.Request_ExchangeStata();
    events.Request_GetCombineDaysAwardName();
    events.Request_CombineFirstSbkData();
    events.Request_CombineDefendSbkData();
    events.Request_SystemLead(0);
    events.Request_DiscountItem(0);
    EventManager()->SetGameEvent(REQUEST_CombineMysticItem);
    events.Request_XunbaoYouli(0);
    events.Requset_LoginAwardList();
    events.Requset_InvestAwardList();
    events.Requset_VIPAwardList();
}

} // namespace

void COpenServiceState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COpenServiceState::OnShow},
        {CMD_OpenServerConditon, &COpenServiceState::OnConditions},
        {UIEvent::UpdateAwardEffect, &COpenServiceState::DrawTabs},
        {"Static_Table", UI_CLICK, &COpenServiceState::OnClickTableList},
        {"Static_RechargeExpert&Static_Rule", UI_CLICK, &COpenServiceState::OnShowRule},
    });
    for (int group = 1; const auto& [ofTwo, ofThree] : kGroups) {
        Bind({{ofTwo, UI_CLICK, &COpenServiceState::OnGroup, group},
              {ofThree, UI_CLICK, &COpenServiceState::OnGroup, group}});
        ++group;
    }
}

// A draw, other wares and an investment cost ingots at once. From all other pages he may hurry on.
bool COpenServiceState::MustBeRead() const
{
    const CUIPage* const costly[] = {&m_Invest, &m_Discount, &m_MysteryShop, &m_LuckWheel};
    return std::ranges::find(costly, Page()) != std::end(costly);
}

// A tab opens the window again, too. Only one that was hidden begins anew.
void COpenServiceState::OnShow(int page, int activity, int kind)
{
    const bool wasHidden = !Page();
    if (wasHidden) Begin();
    const auto* event = activity > 0 ? Row<_DBC_MORE_ACTIVE>(activity) : EventOf(page, kind);
    if (event && page != PAGE_First) {
        if (activity <= 0) m_bSeeksTab = true; // he hasn't touched it
        return Turn(PAGE(page), *event, kind);
    }
    if (!wasHidden) return;
    m_Asked = {PAGE(page), kind};
    OpenFirst(GROUP_All, {GROUP_Activities, GROUP_All});
}

void COpenServiceState::Begin()
{
    OpenPage(m_First);
    m_bChose = false;
    m_nActivity = 0;
    AskForAll();
    TellOfDeadTabs();
    DrawGroups();
    ShowTableButton(GROUP_Activities);
}

void COpenServiceState::Turn(PAGE page, const _DBC_MORE_ACTIVE& event, int kind)
{
    if (event.group != m_nGroup) ShowTableButton(event.group);
    m_nActivity = event.id;
    if (page == PAGE_Ranking) m_Ranking.SetKind(kind);
    if (page == PAGE_Expert) m_Expert.SetKind(kind);
    OpenPage(int(page));
    DrawTabs();
    if (std::exchange(m_bSeeksTab, false)) {
        const auto tab = std::ranges::find(m_Tabs, m_nActivity);
        Ctrl("Static_Table").ToTop();
        Ctrl("Static_Table").Set<ATTR_SCROLL_BY>({0, float(tab - m_Tabs.begin())});
    }
    DrawAbout();
}

void COpenServiceState::ShowTableButton(int group)
{
    m_nGroup = group;
    m_Tabs.clear();
    for (const auto& event : ShownOf(group)) m_Tabs.push_back(event.id);
    for (int n = 1; const auto& [ofTwo, ofThree] : kGroups) {
        for (const char* button : {ofTwo, ofThree}) Ctrl(button).Selected(n == group);
        ++n;
    }
    DrawTabs();
    m_bSeeksTab = true;
}

void COpenServiceState::OnGroup(int group)
{
    m_bChose = true;
    m_Asked = {};
    ShowTableButton(group);
    if (m_Tabs.empty()) OpenPage(m_First);
    OpenFirst(group, {group});
}

void COpenServiceState::OnClickTableList(const Tap& tap)
{
    const int* activity = At(m_Tabs, tap.index);
    if (const auto* event = activity ? Row<_DBC_MORE_ACTIVE>(*activity) : nullptr) OpenEvent(*event);
}

// Tabs that stand don't change while he looks at them.
void COpenServiceState::OnConditions()
{
    if (Page() != &m_First) return DrawAbout();
    DrawGroups();
    ShowTableButton(m_nGroup);
    const auto [page, kind] = m_Asked;
    if (const auto* event = EventOf(page, kind)) return Turn(page, *event, kind);
    m_bChose ? OpenFirst(m_nGroup, {m_nGroup}) : OpenFirst(GROUP_All, {GROUP_Activities, GROUP_All});
}

void COpenServiceState::OnShowRule(const Tap& tap)
{
    const auto* condition = ConditionOf(m_nActivity);
    if (condition && !condition->rule.empty()) ShowTips(tap.at, condition->rule);
}

// Two or three fit; those for two are wider apart.
void COpenServiceState::DrawGroups()
{
    const bool isNew = HasEvents(GROUP_NewServer), gives = HasEvents(GROUP_DayGifts);
    const bool isMerged = !isNew && HasEvents(GROUP_Merged);
    const bool shown[] = {isNew || gives || isMerged, isNew, gives, isMerged};
    const bool three = std::ranges::count(shown, true) == 3;
    for (int n = 0; const auto& [ofTwo, ofThree] : kGroups) {
        Ctrl(ofTwo).Visible(shown[n] && !three);
        Ctrl(ofThree).Visible(shown[n] && three);
        ++n;
    }
    Ctrl("Pic_Title").Visible(!shown[0]);
}

void COpenServiceState::DrawTabs()
{
    for (auto [tab, activity] : Ctrl("Static_Table").Fill(m_Tabs, {"TableButton"})) {
        const auto* event = Row<_DBC_MORE_ACTIVE>(activity);
        const CtrlRef button = tab["Table_Button"]["Button_Chose"];
        button["Pic_Fornt"].Pic(event ? std::string_view(event->picture) : "");
        button["Ani_Go"].Play(event && Waits(*event));
        button.Selected(activity == m_nActivity);
    }
}

void COpenServiceState::DrawAbout()
{
    const auto* event = Row<_DBC_MORE_ACTIVE>(m_nActivity);
    const auto* condition = ConditionOf(m_nActivity);
    std::vector<std::string_view> lines;
    if (condition && !condition->description.empty()) lines.push_back(condition->description);
    if (condition && !condition->rule.empty() && event && event->tellsRule) lines.push_back(condition->rule);
    const CtrlRef box = Page()->Ctrl("Pic_Read");
    box["Static_Des"].Lines(lines);
    box.ToTop();
}

bool COpenServiceState::IsShowActiveButton(int activity)
{
    const auto* row = Row<_DBC_MORE_ACTIVE>(activity);
    if (!GetHero() || !row) return false;
    const auto isIt = [activity](const OpenServerCondition& condition) { return condition.activity == activity; };
    auto conditions = RoleData<EventHub>().conditions | std::views::filter(isIt);
    if (conditions.empty() || !std::ranges::all_of(conditions, &OpenServerCondition::isOpen)) return false;
    const CCallBack* shows = G_UICallBackFunc(row->shows);
    return !shows || Says(shows);
}

int COpenServiceState::GetActiveID(std::string_view waits)
{
    for (const auto& row : Rows<_DBC_MORE_ACTIVE>())
        if (row.waits == waits && IsShowActiveButton(row.id)) return row.id;
    return -1;
}

bool COpenServiceState::HasGetAward()
{
    return std::ranges::any_of(Rows<_DBC_MORE_ACTIVE>(),
                               [](const _DBC_MORE_ACTIVE& event) { return Waits(event) && IsShown(event); });
}
