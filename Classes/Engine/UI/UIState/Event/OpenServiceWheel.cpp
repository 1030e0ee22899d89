#include "OpenServiceWheel.h"

#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Reward/PrizeCells.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Item/Item.h"

namespace {

constexpr Numbered kSlots{"Button_Item", 1, CEventLight::kCells};

EventWheel& Wheel() { return RoleData<EventWheel>(); }
bool HasFixedPrice() { return Wheel().mode == 1; }
std::string Description(int id, const SParam& value) { return FormatClientString(GetDescriptionString(id), {value}); }

// The last of the same; 0: it is on none.
int SlotOf(const EventWheel::Prize& won)
{
    int slot = 0;
    for (int n = 1; const EventWheel::Prize& prize : Wheel().prizes) {
        if (prize.item == won.item && n <= kSlots.last) slot = n;
        ++n;
    }
    return slot;
}

} // namespace

void CEventLight::Start(int goal)
{
    constexpr int slow = 260;
    m_Light.Start(kCells, slow);
    m_bSlows = false;
    if (!IsRunning()) m_nGoal = goal;
}

bool CEventLight::Step(int64_t now)
{
    constexpr int change = 10, fastest = 20, mayRest = 150, slowest = 300;
    const int pace = m_Light.wait;
    if (!IsRunning() || !m_Light.Step(now, m_bSlows ? change : -change)) return false;
    if (!m_bSlows) {
        m_bSlows = m_Light.wait <= fastest;
        if (m_bSlows) m_Light.next = now;
    } else if ((pace >= mayRest && Cell() == m_nGoal) || m_Light.wait >= slowest) {
        Stop();
    }
    return true;
}

void CEventWheelPage::registerAllCallFunc()
{
    Bind({
        {CMD_SendTransferInfo, &CEventWheelPage::DrawTexts},
        {CMD_SendTransferFlashInfo, &CEventWheelPage::DrawTexts},
        {CMD_SendTransferLottery, &CEventWheelPage::OnDrawn},
        {Every(1), &CEventWheelPage::OnStep},
        {Every(1000), &CEventWheelPage::DrawTime},
        {{"Pic_LuckWheel&Button_Item", kSlots.first, kSlots.last}, UI_CLICK, &CEventWheelPage::OnItem},
        {"Button_Luck1", UI_CLICK, &CEventWheelPage::OnGoToLuck, 1},
        {"Button_Luck10", UI_CLICK, &CEventWheelPage::OnGoToLuck, 10},
        {"Button_Refresh", UI_CLICK, &CEventWheelPage::OnRefresh},
        {"Button_TreasureHouse", UI_CLICK, WND_TreasureHouseState},
    });
}

// What was won while another page was open is drawn for now.
void CEventWheelPage::Draw()
{
    if (Wheel().won.empty()) m_Light.Stop(); // somebody else's
    DrawTexts();
    DrawPrizes();
    DrawLight();
    if (!m_Light.IsRunning()) OnWon();
}

// The prizes don't change below the running light.
void CEventWheelPage::DrawTexts()
{
    constexpr int fixedPrice = 34, price = 33, draws = 35;
    const EventWheel& wheel = Wheel();
    const int left = std::max(wheel.draws, 0);
    Ctrl("Text_SurplusTime").Text(Description(draws, left));
    if (wheel.mode == 1 || wheel.mode == 2)
        Ctrl("Text_NextSpend").Text(Description(wheel.mode == 1 ? fixedPrice : price, wheel.price));
    DrawButtons();
    DrawTime();
    if (!m_Light.IsRunning()) DrawPrizes();
}

void CEventWheelPage::DrawButtons()
{
    std::string seen = tostring(Wheel().price);
    for (const EventWheel::Prize& prize : Wheel().prizes) seen += " " + tostring(prize.item);
    for (const auto& [button, least] : {std::pair{"Button_Luck1", 1}, {"Button_Luck10", 10}, {"Button_Refresh", 1}}) {
        Ctrl(button).Enabled(Wheel().draws >= least && !m_Asked);
        Ctrl(button).Shows(seen); // a tap pays for what he has seen
    }
}

void CEventWheelPage::DrawTime()
{
    constexpr int untilFresh = 42;
    Ctrl("Text_RefreshTime").Text(Description(untilFresh, LeftText(Wheel().fresh.Left())));
}

void CEventWheelPage::DrawPrizes() { ShowPrizes(Ctrl("Pic_LuckWheel"), kSlots, LooksOf(Wheel().prizes)); }

// While it runs nothing there can be touched.
void CEventWheelPage::DrawLight()
{
    Ctrl("Pic_Mask").Visible(m_Light.IsRunning());
    ShowLight(Ctrl("Pic_LuckWheel"), kSlots, m_Light.IsRunning() ? m_Light.Cell() : 0);
}

// A first prize that is on no slot is told at once.
void CEventWheelPage::OnWon()
{
    if (Wheel().won.empty()) return;
    const int slot = SlotOf(Wheel().won.front());
    if (slot == 0 && !m_Light.IsRunning()) return TellPrizes();
    m_Window.Unmark();
    m_Light.Start(slot);
    DrawLight();
}

// Where it rests there may be another prize by now.
void CEventWheelPage::OnStep()
{
    if (!m_Light.Step(GetMSTime())) return;
    DrawLight();
    if (m_Light.IsRunning()) return;
    const int slot = m_Light.Cell();
    if (!Wheel().won.empty() && SlotOf(Wheel().won.front()) == slot) m_Window.Mark(Ctrl("Pic_LuckWheel", kSlots[slot]));
    TellPrizes();
}

void CEventWheelPage::TellPrizes()
{
    constexpr NOTICE won{249};
    for (const EventWheel::Prize& prize : std::exchange(Wheel().won, {}))
        ShowClientNoticeNotCheckRepeat(won, {CObject_Item::GetItemName(prize.item)});
    DrawPrizes(); // there may be others by now
}

// At a fixed price draws may follow each other quickly, once he sees that the first one has gone out.
void CEventWheelPage::OnGoToLuck(int draws)
{
    ModActive()->Request_SendTransferLottery(draws);
    if (!HasFixedPrice() || !m_Light.IsRunning()) m_Asked.Await();
}

void CEventWheelPage::OnDrawn()
{
    if (HasFixedPrice()) m_Asked.End();
    DrawButtons();
    OnWon();
}

void CEventWheelPage::OnRefresh()
{
    m_Window.Unmark();
    ModActive()->Request_SendTransferFlashInfo();
    m_Asked.Await();
}
