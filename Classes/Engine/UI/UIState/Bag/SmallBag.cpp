#include "SmallBag.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Guild/FactionAccessState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Trade/StallState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/Warehouse/WarehouseData.h"
#include "ItemActions.h"

namespace {

constexpr Numbered kColumns{"Bag_Grid_", 0, 4};
constexpr size_t kFewestRows = 5;
constexpr NOTICE kIsBound{123}, kTradeIsFull{124}, kNoTrade{125}, kNoStore{127};
constexpr BOX kSells{20010};

using Thing = const CObject_Item&;
using Kind = const _DBC_ITEM_TEMPLATE&;

bool IsOffered(int64_t id) { return std::ranges::count(RoleData<TradeData>().mine.items, id) > 0; }

bool IsAtOthersStall() { return RoleData<ViewedStall>().IsOthers(); }

void Sell(Thing item, Kind) { SellItem(item.id); }
void SellAtOnce(Thing item, Kind) { Ask(kSells, {item.GetName()}, {item.id, item.count}, item.id); }

void StoreAtOnce(Thing item, Kind)
{
    EventManager()->SetGameEvent(REQUEST_ItemToWarehousefromBag, RoleData<WarehouseData>().page, item.id);
}
void Store(Thing item, Kind row) { row.noWarehouse == 1 ? void(Notice(kNoStore)) : StoreAtOnce(item, row); }

void Trade(Thing item, Kind row)
{
    constexpr size_t most = 9;
    if (IsOffered(item.id)) return Notice(NOTICE_InTrade);
    if (row.noTrade != 0) return Notice(kNoTrade);
    if (RoleData<TradeData>().mine.items.size() >= most) return Notice(kTradeIsFull);
    EventManager()->SetGameEvent(REQUEST_AddDealItem, item.id);
}

void GiveToGuild(Thing item, Kind)
{
    item.bound != 0 ? void(Notice(kIsBound)) : Open(WND_FactionAccessState, ACCESS_ToDepot, item.id);
}

void Use(Thing item, Kind) { UseItem(item.id); }

void PutOnStall(Thing item, Kind)
{
    if (!IsAtOthersStall()) StallState()->OnMoveItem(item.id);
}

// What the partner takes, and what happens with it. A double tap asks less.
struct SPartner {
    BAG_PARTNER id;
    bool onlyTradable;
    TIP_BUTTON button;
    void (*press)(Thing, Kind);
    void (*doubleTap)(Thing, Kind);
};
constexpr SPartner kPartners[] = {
    {PARTNER_Shop, false, BTN_Sell, Sell, SellAtOnce},
    {PARTNER_Warehouse, false, BTN_Move, Store, StoreAtOnce},
    {PARTNER_Trade, true, BTN_Move, Trade, Trade},
    {PARTNER_GuildDepot, true, BTN_Store, GiveToGuild, GiveToGuild},
    {PARTNER_TreasureHouse, false, BTN_Use, Use, Use}, // some things cost ingots, or are bound by it
    {PARTNER_Stall, true, BTN_Move, PutOnStall, PutOnStall},
};
const SPartner& RulesOf(BAG_PARTNER id) { return *std::ranges::find(kPartners, id, &SPartner::id); }

// Runs with what is still there.
void With(int64_t id, void (*action)(Thing, Kind))
{
    const CObject_Item* item = FindItem(id);
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return;
    IsOnStall(item->id) ? void(Notice(NOTICE_OnStall)) : action(*item, *row);
}

std::vector<int64_t> TakenBy(const SPartner& partner)
{
    std::vector<int64_t> ids;
    for (const CObject_Item* item : ItemsOf(BAG_Main)) {
        const auto* row = item->GetTemplate();
        if (row && (!partner.onlyTradable || (item->bound == 0 && row->noSell != 1))) ids.push_back(item->id);
    }
    return ids;
}

} // namespace

void CSmallBag::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSmallBag::OnShow},
        {UI_HIDDEN, [] { CloseTips(); }},
        {UIEvent::UpdateItem, &CSmallBag::Draw},
        {UIEvent::UpDateMoney, &CSmallBag::DrawMoney},
        {CMD_AddDealItem, &CSmallBag::Draw},
        {CMD_CancelDeal, &CSmallBag::Draw},
        {"Static_BagGrid", UI_CLICK, &CSmallBag::OnCell},
        {"Static_BagGrid", UI_DOUBLE_CLICK, &CSmallBag::OnDoubleClick},
    });
}

void CSmallBag::OnShow(int partner)
{
    m_Partner = partner > PARTNER_Shop && partner <= PARTNER_Stall ? BAG_PARTNER(partner) : PARTNER_Shop;
    Draw();
    DrawMoney();
    Ctrl("Static_BagGrid").ToTop();
}

void CSmallBag::Draw()
{
    Unmark();
    m_Shown = TakenBy(RulesOf(m_Partner));
    const auto columns = size_t(kColumns.Count());
    m_Shown.resize(std::max((m_Shown.size() + columns - 1) / columns, kFewestRows) * columns);
    for (auto [cell, id] : Ctrl("Static_BagGrid").Fill(m_Shown, {"Row"}, kColumns)) {
        ShowBagCell(cell, FindItem(id), false);
        if (m_Partner == PARTNER_Trade && IsOffered(id)) cell["Pic_Enable"].Pic(PIC_Red);
    }
}

void CSmallBag::DrawMoney()
{
    Ctrl("Static_golden_Name").Caption(Balance(MONEY_Ingot));
    Ctrl("Static_coin_Name").Caption(Balance(MONEY_Coin));
}

void CSmallBag::OnCell(const Tap& tap)
{
    Mark(tap);
    const int64_t* touched = At(m_Shown, tap.index);
    const CObject_Item* item = touched ? FindItem(*touched) : nullptr;
    if (!item) return CloseTips();
    if (IsOnStall(item->id)) return Notice(NOTICE_OnStall);
    if (m_Partner == PARTNER_Trade && IsOffered(item->id)) return;
    const SPartner& partner = RulesOf(m_Partner);
    std::vector<TipButton> buttons{{partner.button, [id = item->id, &partner] { With(id, partner.press); }}};
    if (m_Partner == PARTNER_TreasureHouse) buttons.push_back({BTN_Drop, [id = item->id] { DropItem(id); }});
    if (m_Partner == PARTNER_Stall && IsAtOthersStall()) buttons.clear(); // he only looks
    ShowItemTip(tap.at, StoryOf(item), std::move(buttons));
}

void CSmallBag::OnDoubleClick(const Tap& tap)
{
    CloseTips();
    if (const int64_t* id = At(m_Shown, tap.index)) With(*id, RulesOf(m_Partner).doubleTap);
}

void ClearPlaceFor(WND partner)
{
    for (const WND window :
         {WND_StallState, WND_BusinessState, WND_BagState, WND_AuctionState, WND_BagShop, WND_FastSellState,
          WND_NPCShopState, WND_WarehouseState, WND_FactionStoreState, WND_TreasureHouseState})
        if (window != partner) Close(window);
}

bool MakePlaceFor(WND partner)
{
    if (RoleData<TradeData>().partner != 0) {
        ShowClientNotice("交易结束后才能这样做");
        return false;
    }
    ClearPlaceFor(partner);
    return true;
}
