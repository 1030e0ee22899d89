#include "FeedBackActivityState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/RoleData.h"
#include "PrizeCells.h"

namespace {

constexpr BOX kTooFewIngots{20076}, kCosts{20080};
constexpr NOTICE kFailed{75}, kTooPoor{76}, kStillRuns{77};
constexpr int64_t kPatience = 30'000; // milliseconds
constexpr Numbered kCells{"Button_Item", 1, CDrawLight::kCells};

PrizeDraw& Lots() { return RoleData<PrizeDraw>(); }

int PriceOfADraw()
{
    constexpr int usual = 200;
    const int price = GetMsgBoxPrice(kCosts);
    return price < 0 ? usual : price;
}

} // namespace

void DrawLots(int times, int64_t agreed)
{
    const int64_t cost = std::max<int64_t>(int64_t(times - Lots().freeTurns) * PriceOfADraw(), 0);
    const int64_t missing = cost - Balance(MONEY_Ingot);
    if (cost > 0 && missing > 0)
        Ask(kTooFewIngots, {missing});
    else if (cost > agreed)
        Confirm(kCosts, {cost, times}, {times, cost});
    else
        ModPlayer()->Request_GetLuckItems(times);
}

CFeedBackActivityState::CFeedBackActivityState() : CUIState("Dialog_FeedBackActivity")
{
    OnEvent({{CMD_LuckWheelResultException, &CFeedBackActivityState::OnError}});
}

void CFeedBackActivityState::registerAllCallFunc()
{
    constexpr Numbered cells{"Pic_Activity1&Button_Item", kCells.first, kCells.last};
    Bind({
        {UI_SHOWN, &CFeedBackActivityState::OnShow},
        {UI_HIDDEN, &CFeedBackActivityState::OnHidden},
        {CMD_LuckTurnTableData, &CFeedBackActivityState::Draw},
        {CMD_CanDoLuck, &CFeedBackActivityState::GoLuckWheel},
        {CMD_GetLuckItems, &CFeedBackActivityState::OnPrizes},
        {UIEvent::UpDateMoney, &CFeedBackActivityState::DrawMoney},
        {Every(1000), &CFeedBackActivityState::OnWait},
        {"Pic_Activity1&Button_GoLuckWheel1", UI_CLICK, &CFeedBackActivityState::OnGoLuckWheel, 1},
        {"Pic_Activity1&Button_GoLuckWheel5", UI_CLICK, &CFeedBackActivityState::OnGoLuckWheel, 5},
        {"Pic_Activity1&Button_GoLuckWheel10", UI_CLICK, &CFeedBackActivityState::OnGoLuckWheel, 10},
        {"Pic_Activity1&Button_Store", UI_CLICK, WND_TreasureHouseState},
        {"Pic_Activity1&Button_GoPay", UI_CLICK, WND_INFOState},
        {cells, UI_CLICK, &CFeedBackActivityState::OnLuckWheelItem},
    });
}

// Of all that a layout may have room for, only the first page is in use.
void CFeedBackActivityState::OnShow()
{
    constexpr int pages = 10;
    for (int n = 1; n <= pages; ++n) {
        Ctrl("View_Menu", Numbered{"Button_Activity"}[n]).Visible(n == 1);
        Ctrl(Numbered{"Pic_Activity"}[n]).Visible(n == 1);
    }
    Ctrl("View_Menu", "Button_Activity1").Selected(true);
    ModPlayer()->Request_LuckTurnData();
    Draw();
    DrawMoney();
    const bool draws = Lots().drawsSince > 0 && GetMSTime() - Lots().drawsSince < kPatience;
    draws ? GoLuckWheel() : Finish(); // what has come while it was closed
}

// Nothing runs unseen.
void CFeedBackActivityState::OnHidden()
{
    m_Light.Rest(m_Light.Cell());
    Lots().TellAll();
}

void CFeedBackActivityState::Draw()
{
    const CtrlRef page = Ctrl("Pic_Activity1");
    const PrizeDraw& lots = Lots();
    ShowPrizes(page, kCells, LooksOf(lots.ring));
    const std::string hour = tostring(lots.refreshHour) + ":00";
    page["Text_ActivityDesc"].Text("物品刷新时间:" + Coloured(2, hour) +
                                   "  注:回馈活动抽奖物品除特殊物品外，其它均为绑定");
    page["Text_ActivitySurplusTimes"].Text(
        "温馨提示：" + Coloured(2, "抽奖一次消耗" + tostring(PriceOfADraw()) + "元宝,您当前剩余免费抽奖") +
        Coloured(7, tostring(lots.freeTurns) + "次!"));
}

// The last turn never began: it was refused, or is late.
void CFeedBackActivityState::OnWait()
{
    if (!Lots().asked && std::exchange(Lots().isDoubtful, false)) ModPlayer()->Request_LuckTurnData();
}

void CFeedBackActivityState::DrawMoney() { Ctrl("Pic_Activity1", "Text_GoldCount").Caption(Balance(MONEY_Ingot)); }

void CFeedBackActivityState::DrawLight()
{
    ShowLight(Ctrl("Pic_Activity1"), kCells, m_Light.IsRunning() ? m_Light.Cell() : 0);
}

void CFeedBackActivityState::DrawLog()
{
    const CtrlRef view = Ctrl("Pic_Activity1", "View_MyInfo");
    view["TXT_Message"].Lines(Lots().told, [](const PrizeDraw::Prize& prize) {
        return "恭喜您，获得了" + Coloured(7, CObject_Item::GetItemName(prize.item)) + " " +
               Coloured(2, "X" + tostring(prize.count));
    });
    view.ToEnd();
}

void CFeedBackActivityState::OnGoLuckWheel(int times)
{
    if (m_Light.IsRunning() || Lots().asked) return Notice(kStillRuns);
    DrawLots(times);
    Draw(); // what he has asked for is free no longer
}

void CFeedBackActivityState::OnLuckWheelItem(const Tap& tap) { m_Light.IsRunning() ? Notice(kStillRuns) : OnItem(tap); }

// The server draws.
void CFeedBackActivityState::GoLuckWheel()
{
    Unmark();
    m_Light.Start();
    DrawLight();
    Draw();
}

void CFeedBackActivityState::OnPrizes() { m_Light.IsRunning() ? m_Light.Slow(Lots().won.size()) : Finish(); }

void CFeedBackActivityState::Tick()
{
    if (!m_Light.IsRunning() || !IsFormShow()) return;
    const int64_t now = GetMSTime();
    if (m_Light.IsWaiting() && now - Lots().drawsSince > kPatience) return Fail(kFailed);
    if (!m_Light.Step(now)) return;
    DrawLight();
    if (m_Light.IsWaiting()) return;
    const auto* prize = At(Lots().ring, m_Light.Cell() - 1);
    const bool isLast = prize && Lots().Pass(prize->item);
    DrawLog();
    if (m_Light.MustRest() || (isLast && m_Light.MayRest())) Finish();
}

void CFeedBackActivityState::OnError()
{
    constexpr int failed = 1;
    Fail(Lots().error == failed ? kFailed : kTooPoor);
}

void CFeedBackActivityState::Fail(NOTICE why)
{
    Notice(why);
    Lots().drawsSince = 0;
    if (!IsFormShow()) return;
    Finish();
    ModPlayer()->Request_LuckTurnData(); // how many free draws are left after all
}

// All is told at once, and the light rests on the last prize: where it is, or on the next cell that has it.
void CFeedBackActivityState::Finish()
{
    const auto isLast = [&](int cell) {
        const auto* prize = At(Lots().ring, cell - 1);
        return prize && !Lots().won.empty() && prize->item == Lots().won.back().item;
    };
    int cell = m_Light.Cell();
    for (int n = 1; n < CDrawLight::kCells && !isLast(cell); ++n) cell = cell % CDrawLight::kCells + 1;
    const bool isThere = isLast(cell);
    m_Light.Rest(cell);
    Lots().TellAll();
    DrawLight();
    DrawLog();
    if (isThere) Mark(Ctrl("Pic_Activity1", kCells[cell]));
}
