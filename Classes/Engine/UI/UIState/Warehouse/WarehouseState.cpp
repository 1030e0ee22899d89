#include "WarehouseState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Warehouse/WarehouseData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kPages = 4, kCells = 25; // of a page
constexpr Numbered kTabs{"Button_Page_", 1, kPages};

bool IsLocked() { return RoleData<WarehouseData>().lock == WarehouseData::Locked; }

CObject_Bag& Store() { return *CObject_Bag::GetBag(BAG_Warehouse); }

int PositionOf(int cell) { return Store().GetBagBaseIndex() + RoleData<WarehouseData>().page * kCells + cell; }

const CObject_Item* ItemIn(int cell) { return IsLocked() ? nullptr : Store().GetItemByUIPos(PositionOf(cell)); }

void TakeOut(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    const int page = item ? CObject_Bag::GetWarehouseIndexByUIPos(item->uiPos) : -1;
    if (page >= 0 && !RefusedWithoutRoom(item->tid))
        EventManager()->SetGameEvent(REQUEST_ItemToBagFromWarehouse, page, id);
}

std::string Short(int amount) { return amount > 1'000'000 ? tostring(amount / 10'000) + "万" : tostring(amount); }

} // namespace

void CWarehouseState::registerAllCallFunc()
{
    constexpr Numbered cells{"Static_WhereHouseGrid&Bag_Grid_", 1, kCells, "Button_Grid"};
    Bind({
        {UI_SHOWN, &CWarehouseState::OnShow},
        {UI_HIDDEN,
         [] {
             for (const WND window : {WND_SaveCoinState, WND_SaveIngotState, WND_WareHouseSetPass}) Close(window);
         }},
        {UIEvent::AskAgain, [] { EventManager()->SetGameEvent(REQUEST_OpenWarehouse); }},
        {CMD_WareHouse_PASSWORD, &CWarehouseState::OnShow},
        {CMD_ShowWarehouseResult, &CWarehouseState::Draw},
        {UIEvent::UpdateItem, &CWarehouseState::Draw},
        {UIEvent::UpDateMoney, &CWarehouseState::DrawMoney},
        {cells, UI_CLICK, &CWarehouseState::OnCell},
        {cells, UI_DOUBLE_CLICK, &CWarehouseState::OnDoubleClick},
        {kTabs, UI_CLICK, &CWarehouseState::OnPage},
        {Swipe("dirslider"), &CWarehouseState::OnTurn},
        {"Button_Last_Page", UI_CLICK, &CWarehouseState::OnTurn, -1},
        {"Button_Next_Page", UI_CLICK, &CWarehouseState::OnTurn, 1},
        {"Button_Coin", UI_CLICK, &CWarehouseState::OnCoin},
        {"Button_Ingot", UI_CLICK, &CWarehouseState::OnIngot},
        {"Button_Sort", UI_CLICK, &CWarehouseState::OnSort},
        {"Button_Active_Gird", UI_CLICK, &CWarehouseState::OnMoreCells},
        {"Button_Protect", UI_CLICK, WND_WareHouseSetPass},
    });
}

void CWarehouseState::OnShow()
{
    ClearPlaceFor(WND_WarehouseState);
    Draw();
    DrawMoney();
    OnTurn(0);
}

void CWarehouseState::OnClose()
{
    RoleData<WarehouseData>().page = 0; // where the next visit begins
    RoleData<WarehousePages>().Leave();
    HideForm();
    Close(WND_SmallBag);
}

void CWarehouseState::Draw()
{
    Unmark();
    const CObject_Bag& store = Store();
    for (auto [cell, n] : Ctrl("Static_WhereHouseGrid").Fill(std::views::iota(1, kCells + 1), {"Bag_Grid_", 1, kCells}))
        ShowBagCell(cell, ItemIn(n), !IsLocked() && !store.IsLegalUIPos(PositionOf(n)));
    Choose(RoleData<WarehouseData>().page + 1, kTabs);
    DrawMoreCells();
}

void CWarehouseState::DrawMoreCells()
{
    Ctrl("Button_Active_Gird").Enabled(!m_Paid && Store().GetActiveNum() < Store().GetBagMaxNum());
}

void CWarehouseState::DrawMoney()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    Ctrl("Button_Coin").Caption(Short(hero->m_Attrib.nWareCoin));
    Ctrl("Button_Ingot").Caption(Short(hero->m_Attrib.nWareGold));
}

void CWarehouseState::OnPage(int button)
{
    if (!IsLocked()) EventManager()->SetGameEvent(REQUEST_GetWarehouseItems, button - 1);
}

// From the page that was asked for last.
void CWarehouseState::OnTurn(int by)
{
    const auto& asked = RoleData<WarehousePages>().asked;
    const int page = (asked.empty() ? RoleData<WarehouseData>().page : asked.back()) + by;
    if (page >= 0) OnPage(std::min(page + 1, kPages));
}

void CWarehouseState::OnCell(const Tap& tap, int cell)
{
    Mark(tap);
    if (const CObject_Item* item = ItemIn(cell))
        ShowItemTip(tap.at, StoryOf(item), {{BTN_Move, [id = item->id] { TakeOut(id); }}});
}

void CWarehouseState::OnDoubleClick(int cell)
{
    if (const CObject_Item* item = ItemIn(cell)) TakeOut(item->id);
}

void CWarehouseState::OpenDeposit(WND window, WND other)
{
    Close(other);
    Open(window);
}

void CWarehouseState::OnSort() { EventManager()->SetGameEvent(REQUEST_ClassifyBags, BAG_Warehouse); }

void CWarehouseState::OnMoreCells()
{
    EventManager()->SetGameEvent(REQUEST_ActiveWareHouse);
    m_Paid.Await();
}
