#include "PataState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Tower/TowerRules.h"

namespace {

constexpr Numbered kFloors{"item", 1, kFloorsOfChapter}, kDrops{"Bag_Grid_", 1, 11}, kAwards{"Bag_Grid_", 1, 4},
    kRanks{"item", 0, 4};
constexpr CellNames kCell{"Pic", "num"};
constexpr int kItem = 0, kExperience = 2, kHonour = 21;
constexpr int kFirstPrize = 871; // of the ranking, an item
constexpr const char* kNobody = "-";

int LeftTimes()
{
    const auto& tower = RoleData<CPataData>();
    return tower.allTimes - tower.usedTimes;
}

bool IsSwept(const _DBC_PATA& floor)
{
    const auto& sweep = RoleData<CSaoDangData>();
    return sweep.state == CSaoDangData::Sweeping && sweep.floor == floor.floor;
}

template <class Award> ItemLook LookOfPrize(const Award& award)
{
    return LookOfAward(award.kind, award.item, award.kind == kItem ? int(award.count) : 0);
}

void ExplainPrize(const Tap& tap, int kind, int item, int count)
{
    if (kind == kItem && item > 0) ShowItemTip(tap.at, StoryOf(item));
    if (kind == kExperience) ShowTips(tap.at, "经验 X " + std::to_string(count));
    if (kind == kHonour) ShowTips(tap.at, "荣誉 X " + std::to_string(count));
}

void Glint(const CtrlRef& group, const Numbered& cells, int chosen)
{
    for (int n = cells.first; n <= cells.last; ++n) group[cells[n]]["Ani"].Play(n == chosen);
}

} // namespace

CPataState::CPataState() : CUIState("Dialog_Pata")
{
    OnEvent({{UIEvent::PlayerEnterGame, &CPataState::OnEnterScene}}); // it comes back when he leaves a floor
}

void CPataState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPataState::OnShow},
        {CMD_PataInitData, &CPataState::DrawTold},
        {Record<strPataInitData>, &CPataState::DrawTold},
        {CMD_PaTaOptToClient, &CPataState::DrawTold},
        {Record<strPaTaOptToClient>, &CPataState::DrawTold},
        {CMD_SendImmediatelyAward, &CPataState::DrawTold},
        {Record<strSendImmediatelyAward>, &CPataState::DrawTold},
        {Every(1000), &CPataState::DrawBuys}, // an answer may never have come
        {"Button_AddTimes", UI_CLICK, &CPataState::OnAddSaoDangTimes},
        {"Button_Raids", UI_CLICK, &CPataState::OnSaoDang},
        {"Button_Warehouse", UI_CLICK, WND_TreasureHouseState},
        {{"FuBen&item", 1, kFloorsOfChapter, "attack"}, UI_CLICK, &CPataState::OnEnterFuBen},
        {{"FuBen&item", 1, kFloorsOfChapter}, UI_CLICK, &CPataState::ShowFuBenDetail},
        {"FuBen&left", UI_CLICK, &CPataState::OnTurn, -1},
        {"FuBen&right", UI_CLICK, &CPataState::OnTurn, 1},
        {{"BossDropBg&Scroll_BossDrop&Bag_Grid_", 1, 11, "Button"}, UI_CLICK, &CPataState::OnClickDrop},
        {{"LouZhu&Bag_Grid_", 1, 4, "Button"}, UI_CLICK, &CPataState::OnClickLouZhuProp},
        {"LouZhu&Button_Challenge", UI_CLICK, &CPataState::OnChallenge},
        {{"ZhuMo&item", 0, 4, "ButtonAward"}, UI_CLICK, &CPataState::OnClickZhuMoProp},
    });
}

void CPataState::OnEnterScene(int scene, int before)
{
    m_Enters.End();
    if (scene == before || !First<_DBC_PATA>(&_DBC_PATA::scene, before)) return;
    ModActive()->Request_OpenPataSystem();
    Open(WND_PataState);
}

void CPataState::OnShow()
{
    constexpr int kPrice = 1;
    Ctrl("Text_Spend").Text(GetExpense(kPrice));
    int line = 0, reached = 0, swept = 0;
    for (const auto& floor : Rows<_DBC_PATA>()) {
        if (IsSwept(floor)) swept = line / kFloorsOfChapter + 1;
        reached += floor.open == floor.passed || IsPassed(floor);
        ++line;
    }
    m_nChapters = OpenChapters(reached, line);
    ShowPage(swept > 0 ? swept : m_nChapters);
    DrawTold();
}

const _DBC_PATA* CPataState::FloorAt(int n) const
{
    return n > 0 ? Line<_DBC_PATA>((m_nChapter - 1) * kFloorsOfChapter + n - 1) : nullptr;
}

void CPataState::ShowPage(int page)
{
    constexpr int kPictures = 45'000;
    m_nChapter = page >= 1 && page <= m_nChapters ? page : 1;
    int current = 0;
    for (int n = kFloors.first; n <= kFloors.last; ++n) {
        const auto* floor = FloorAt(n);
        const CtrlRef cell = Ctrl("FuBen", kFloors[n]);
        cell.Visible(floor);
        if (!floor) continue;
        const bool passed = IsPassed(*floor), mayEnter = passed || MayEnter(*floor);
        cell.Set<ATTR_GRAY>(!mayEnter);
        cell["attack"].Enabled(mayEnter);
        cell["pass"].Visible(passed);
        cell["FbName"].Caption(floor->name.c_str());
        cell["bg"].Pic(kPictures + floor->picture);
        if (mayEnter && !passed) current = n;
    }
    const auto* first = FloorAt(1);
    Ctrl("FuBen", "section").Caption(first ? first->chapter.c_str() : "");
    Ctrl("FuBen", "left").Enabled(m_nChapter > 1);
    Ctrl("FuBen", "right").Enabled(m_nChapter < m_nChapters);
    Select(current);
    DrawSweep();
}

void CPataState::DrawSweep()
{
    for (int n = kFloors.first; n <= kFloors.last; ++n) {
        const auto* floor = FloorAt(n);
        Ctrl("FuBen", kFloors[n], "SaoDangAni").Play(floor && IsSwept(*floor));
    }
}

void CPataState::DrawTold()
{
    m_Enters.End();
    const auto& tower = RoleData<CPataData>();
    DrawBuys();
    Ctrl("sdtimes").Caption(LeftTimes());
    Ctrl("ZhuMo", "myrank").Caption(std::max(tower.rank, 0));
    Ctrl("ZhuMo", "mypoint").Caption(std::max(tower.points, 0));
    for (int n = kRanks.first; n <= kRanks.last; ++n) {
        const auto& [rank, id, name, points] = tower.ranking[size_t(n)];
        const CtrlRef row = Ctrl("ZhuMo", kRanks[n]);
        row["rank"].Caption(n + 1);
        row["name"].Caption(name.empty() ? kNobody : name);
        row["point"].Caption(name.empty() ? kNobody : std::to_string(points));
        ShowItem(row["ButtonAward"], LookOf(kFirstPrize + n), kCell);
    }
    DrawMaster();
    DrawSweep();
}

void CPataState::DrawMaster()
{
    const auto* floor = FloorAt(m_nFloor);
    const auto& masters = RoleData<CPataData>().masters;
    const auto master = masters.find(floor ? int(floor->floor) : 0);
    const std::string name = master == masters.end() || master->second.empty() ? kNobody : master->second;
    Ctrl("LouZhu", "name").Caption(name);
    Ctrl("LouZhu", "Button_Challenge").Enabled(floor && name != kNobody && IsPassed(*floor) && name != MySelf().name);
}

void CPataState::Select(int n)
{
    m_nFloor = n;
    Glint(Ctrl("FuBen"), kFloors, n);
    const auto* floor = FloorAt(n);
    const CtrlRef awards = Ctrl("LouZhu"), drops = Ctrl("BossDropBg", "Scroll_BossDrop");
    for (int i = kAwards.first; i <= kAwards.last; ++i)
        ShowItem(awards[kAwards[i]], floor ? LookOfPrize(floor->masterAwards[i - 1]) : ItemLook(), kCell);
    for (int i = kDrops.first; i <= kDrops.last; ++i) {
        const bool known = floor && (floor->drops[i - 1].kind == kItem || floor->drops[i - 1].kind == kExperience);
        ShowItem(drops[kDrops[i]], known ? LookOfPrize(floor->drops[i - 1]) : ItemLook(), kCell);
    }
    Glint(awards, kAwards, 0);
    Glint(drops, kDrops, 0);
    DrawMaster();
}

void CPataState::ShowFuBenDetail(const Tap& tap, int n)
{
    const auto* floor = FloorAt(n);
    if (!floor || tap.part == "attack") return; // he enters it
    if (IsSwept(*floor)) return ToSweep();
    ShowItemTip(tap.at, {.title = Coloured(2, floor->name), .text = floor->description});
    if (n != m_nFloor) Select(n);
}

void CPataState::OnEnterFuBen(int n)
{
    constexpr NOTICE kNoTimes{255};
    if (LeftTimes() <= 0) return Notice(kNoTimes);
    const auto* floor = FloorAt(n);
    if (!floor) return;
    Select(n);
    if (MayEnter(*floor)) GoTo(PATA_Enter, floor->floor);
}

// Each time that he enters counts: he is on his way already.
void CPataState::GoTo(PATA what, int floor)
{
    if (m_Enters) return Notice(NOTICE_TooSoon);
    ModActive()->Request_Pata(what, floor);
    m_Enters.Begin();
}

void CPataState::OnChallenge()
{
    if (const auto* floor = FloorAt(m_nFloor)) GoTo(PATA_Challenge, floor->floor);
}

void CPataState::OnAddSaoDangTimes()
{
    ModActive()->Request_Pata(PATA_BuyTimes, 1);
    DrawBuys();
}

void CPataState::DrawBuys() { Ctrl("Button_AddTimes").Enabled(!RoleData<CPataData>().buys); }

void CPataState::ToSweep()
{
    HideForm();
    Open(WND_SaoDangState);
}

void CPataState::OnSaoDang()
{
    constexpr BOX kChooseFloor{20049}, kNoTimes{20050}, kNotPassed{20051};
    auto& sweep = RoleData<CSaoDangData>();
    if (sweep.state == CSaoDangData::Sweeping) return ToSweep();
    if (LeftTimes() <= 0) return Ask(kNoTimes);
    const auto* floor = FloorAt(m_nFloor);
    if (!floor) return Ask(kChooseFloor);
    if (!IsPassed(*floor)) return Ask(kNotPassed);
    sweep.Init(floor->floor, RoleData<CPataData>());
    Open(WND_SaoDangState);
}

void CPataState::OnClickDrop(const Tap& tap, int n)
{
    Glint(Ctrl("BossDropBg", "Scroll_BossDrop"), kDrops, n);
    const auto* floor = FloorAt(m_nFloor);
    if (!floor) return;
    const auto& drop = floor->drops[n - 1];
    if (drop.kind != kHonour) ExplainPrize(tap, drop.kind, drop.item, drop.count);
}

void CPataState::OnClickLouZhuProp(const Tap& tap, int n)
{
    Glint(Ctrl("LouZhu"), kAwards, n);
    const auto* floor = FloorAt(m_nFloor);
    if (!floor) return;
    const auto& award = floor->masterAwards[n - 1];
    if (award.kind != kExperience) ExplainPrize(tap, award.kind, award.item, award.count);
}

void CPataState::OnClickZhuMoProp(const Tap& tap, int n)
{
    for (int i = kRanks.first; i <= kRanks.last; ++i) Ctrl("ZhuMo", kRanks[i], "ButtonAward", "Ani").Play(i == n);
    ShowItemTip(tap.at, StoryOf(kFirstPrize + n));
}
