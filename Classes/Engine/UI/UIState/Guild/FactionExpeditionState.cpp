#include "FactionExpeditionState.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "GuildControls.h"
#include "Stage/Log.h"

constexpr Numbered kCells{"Button_Grid", 1, 10};

void CFactionExpeditionState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionExpeditionState::OnShow},
        {CMD_ActorEnterTown, &CFactionExpeditionState::AskAll}, // a prize may have been on its way
        {CMD_MoonBoxExplorerResult, &CFactionExpeditionState::OnResult},
        {CMD_MoonBoxItemData, &CFactionExpeditionState::Draw},
        {CMD_MoonBoxLeftTimes, &CFactionExpeditionState::Draw},
        {CMD_ExplorerItemID, &CFactionExpeditionState::Draw},
        {CMD_GuildTotalGX, &CFactionExpeditionState::Draw},
        {UIEvent::GuildContribution, &CFactionExpeditionState::Draw},
        {"Button_Expedition", UI_CLICK, &CFactionExpeditionState::OnStartExpedition},
        {"Button_GetAward", UI_CLICK, &CFactionExpeditionState::OnGetAward},
        {"Button_Award", UI_CLICK, &CFactionExpeditionState::OnAward},
        {kCells, UI_CLICK, &CFactionExpeditionState::OnSelectItem},
    });
}

void CFactionExpeditionState::OnShow()
{
    AskAll();
    m_Asked.End();
    Lay();
    DrawLog();
}

void CFactionExpeditionState::AskAll()
{
    if (GetGuildSystem()->totalContribution < 0) ModFaction()->Request_GuildTotalGX();
    ModFaction()->Request_MoonBoxItemData();
}

// The treasures anew, each somewhere else.
void CFactionExpeditionState::Lay()
{
    m_Phase = Rests;
    m_Light.cell = 0;
    Unmark();
    std::iota(m_Items.begin(), m_Items.end(), 0);
    for (int n = kGrids - 1; n > 0; --n) std::swap(m_Items[size_t(n)], m_Items[size_t(RandInt(0, n))]);
    for (auto [cell, item] : Ctrl().Fill(m_Items, kCells)) {
        const auto* row = Row<_DBC_MOONITEM>(item);
        ShowItem(cell, LookOf(row ? int(row->item) : 0), {"Pic_Grid"});
    }
    Draw();
}

// What he has won is seen as soon as the light rests.
void CFactionExpeditionState::Draw()
{
    const auto& expedition = RoleData<GuildExpedition>();
    const int prize = m_Phase == Rests ? expedition.prize : 0;
    ShowItem(Ctrl("Button_Award"), LookOf(prize), {"Pic_Grid"});
    Ctrl("Button_Expedition").Visible(prize <= 0);
    Ctrl("Button_Expedition").Enabled(m_Phase == Rests && !m_Asked);
    Ctrl("Button_GetAward").Enabled(prize > 0);
    Ctrl("Text_SurplusTimes").Caption(tostring(expedition.timesLeft) + "/" + tostring(expedition.timesTotal));
    Ctrl("Text_CurrentContribution").Caption(GetGuildSystem()->Contribution());
    Ctrl("Text_ConsumeContribution").Caption(expedition.cost);
    DrawLight();
}

void CFactionExpeditionState::DrawLight()
{
    for (int n = kCells.first; n <= kCells.last; ++n) Ctrl(kCells[n], "Button_Grid").Visible(n == m_Light.cell);
}

void CFactionExpeditionState::DrawLog()
{
    Ctrl("View_Event", "Text_Event").Lines(RoleData<GuildExpedition>().won, [](int tid) {
        return "恭喜你，获得了" + Coloured(7, CObject_Item::GetItemName(tid));
    });
    Ctrl("View_Event").ToEnd();
}

void CFactionExpeditionState::OnStartExpedition()
{
    constexpr NOTICE noneLeft{71};
    stage::Log::line("CFactionExpeditionState::OnStartExpedition");
    const auto& expedition = RoleData<GuildExpedition>();
    if (expedition.timesLeft <= 0) return Notice(noneLeft);
    if (GetGuildSystem()->Contribution() < expedition.cost) return Notice(kTooLittleContribution);
    ModFaction()->Request_MoonBoxExplorerResult();
    m_Asked.Await();
}

void CFactionExpeditionState::OnResult()
{
    constexpr int spins = 5'000, slowest = 300; // milliseconds
    if (m_Phase == Rests && RoleData<GuildExpedition>().prize > 0) {
        m_Phase = Spins;
        m_nSlows = GetMSTime() + spins;
        m_Light.Start(1, slowest);
    }
    Draw();
}

void CFactionExpeditionState::Tick()
{
    constexpr int faster = -50, fastest = 50, slower = 30; // milliseconds
    if (m_Phase == Rests || !IsFormShow()) return;
    const int64_t now = GetMSTime();
    if (m_Phase == Spins && now >= m_nSlows) m_Phase = Slows;
    if (!m_Light.Step(now, m_Phase == Slows ? slower : m_Light.wait > fastest ? faster : 0)) return;
    if (m_Phase == Spins || !HasArrived()) return DrawLight();
    m_Phase = Rests;
    auto& expedition = RoleData<GuildExpedition>();
    if (Row<_DBC_ITEM_TEMPLATE>(expedition.prize)) expedition.won.push_back(expedition.prize);
    DrawLog();
    Draw();
}

// Some prizes lie in no grid.
bool CFactionExpeditionState::HasArrived() const
{
    constexpr int slow = 300, tooSlow = 900; // milliseconds
    if (m_Light.wait <= slow) return false;
    const auto* row = Row<_DBC_MOONITEM>(m_Items[size_t(m_Light.cell - 1)]);
    return m_Light.wait > tooSlow || (row && HasNumber(row->items, RoleData<GuildExpedition>().prize));
}

void CFactionExpeditionState::OnGetAward()
{
    stage::Log::line("CFactionExpeditionState::OnGetAward");
    ModFaction()->Request_GetMoonBoxAward();
    RoleData<GuildExpedition>().prize = 0;
    AskAll(); // whether he has it: the bag may be full
    Lay();
}

void CFactionExpeditionState::OnAward(const Tap& tap)
{
    if (m_Phase == Rests) ShowItemTip(tap.at, StoryOf(RoleData<GuildExpedition>().prize));
}

void CFactionExpeditionState::OnSelectItem(const Tap& tap, int grid)
{
    Mark(tap);
    if (const auto* row = Row<_DBC_MOONITEM>(m_Items[size_t(grid - 1)])) ShowTips(tap.at, row->tip);
}

bool HasNumber(std::string_view list, int number)
{
    constexpr std::string_view digits = "0123456789";
    for (size_t at = list.find_first_of(digits); at < list.size(); at = list.find_first_of(digits, at)) {
        const size_t end = std::min(list.find_first_not_of(digits, at), list.size());
        if (ToInt(list.substr(at, end - at)) == number) return true;
        at = end;
    }
    return false;
}
