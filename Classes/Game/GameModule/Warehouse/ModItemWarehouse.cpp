// The warehouse and its lock.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Warehouse/WarehouseData.h"

namespace {

void Handle_MOVETO_WAREHOUSE_FROM_BAG(int page, int64_t id)
{
    CObject_Item* item = FindItem(id);
    const bool kept = !item || !item->IsInCell() || CObject_Bag::GetWarehouseIndexByUIPos(item->uiPos) >= 0;
    if (!kept) CObject_Bag::MoveItem(*item, BAG_Warehouse, page);
    TellItemsChanged();
}

// The things come before the answer, and name their page: what was asked for before it stays unanswered.
void Handle_WareHouseGetItems(int page, const std::vector<ItemRow>& rows)
{
    auto& pages = RoleData<WarehousePages>();
    if (const auto own = std::ranges::find(pages.asked, page); own != pages.asked.end()) {
        pages.asked.erase(pages.asked.begin(), own);
        pages.unwanted = 0;
    }
    CObject_Bag::ClearWareHouseByIndex(page);
    for (const ItemRow& row : rows) ReceiveItem(CMD_WareHouseGetItems, row, BAG_Warehouse, page);
    TellItemsChanged();
}

void Handle_WarehouseMoneyOp() { Announce(UIEvent::UpDateMoney); }

void Handle_SystemWarehouseMoney(CObject_PlayerMySelf& hero, int ingots, int coins)
{
    hero.m_Attrib.nWareGold = ingots;
    hero.m_Attrib.nWareCoin = coins;
    Handle_WarehouseMoneyOp();
}

void Handle_WareHouse_PASSWORD(int lock) { RoleData<WarehouseData>().lock = lock; }

// What he does there stays as it is: he may have asked twice, or have lost the line.
void Handle_WarehouseGetLockState(int lock)
{
    const bool isHere = IsShowing(WND_WarehouseState),
               wasLocked = RoleData<WarehouseData>().lock == WarehouseData::Locked;
    Handle_WareHouse_PASSWORD(lock);
    if (lock < WarehouseData::NoPassword || lock > WarehouseData::Locked || IsDealing()) return;
    if (!isHere && (RoleData<WarehousePages>().looksOn || IsShowing(WND_BagState))) return; // as he asked, that went
    Open(WND_WarehouseState);
    if (!isHere) Open(WND_SmallBag, PARTNER_Warehouse);
    if (lock == WarehouseData::Locked && !IsShowing(WND_WareHouseSetPass)) Open(WND_WareHouseSetPass);
    if (lock != WarehouseData::Locked && wasLocked) Close(WND_WareHouseSetPass);
}

void Handle_ShowWarehouseResult(int result)
{
    constexpr int vipOfFirst = 4; // page 0 is for everybody
    auto& pages = RoleData<WarehousePages>();
    auto& asked = pages.asked;
    if (pages.unwanted > 0) return void(--pages.unwanted);
    const int page = asked.empty() ? 0 : asked.front();
    if (!asked.empty()) asked.pop_front();
    if (result == 1) RoleData<WarehouseData>().page = page;
    if (result != 0) return;
    const std::string refusal = page > 0 ? "你还未拥有VIP" + tostring(page + vipOfFirst) + "特权，无法开启！" : "";
    RefuseWithoutVip(refusal);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MOVETO_WAREHOUSE_FROM_BAG, 35, On<Handle_MOVETO_WAREHOUSE_FROM_BAG>, "%d%l", "%d%l"},
    {CMD_ItemToBagFromWarehouse, 36, Ignored, "%d%l", ""},
    {CMD_WareHouseGetItems, 37, On<Handle_WareHouseGetItems>, "%d", "%d%[" ITEM_ROW "]"},
    {CMD_WarehouseMoneyOp, 38, On<Handle_WarehouseMoneyOp>, "%d%d%d", "", SENT::Once},
    {CMD_SystemWarehouseMoney, 39, On<Handle_SystemWarehouseMoney>, "", "%d%d"},
    {CMD_WareHouse_PASSWORD, 40, On<Handle_WareHouse_PASSWORD>, "%d%s%s", "%d"},
    {CMD_WarehouseGetLockState, 41, On<Handle_WarehouseGetLockState>, "", "%d"},
    {CMD_SysDepotPassword, 88, Ignored, "", "%s"}, // the server keeps it
    {CMD_ShowWarehouseResult, 98, On<Handle_ShowWarehouseResult>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Request_OpenWarehouse()
{
    RoleData<WarehousePages>().looksOn = IsShowing(WND_WarehouseState);
    return Send<CMD_WarehouseGetLockState>();
}

int CModItem::Request_GetWarehouseItems(int page)
{
    const CKeepSent nothing; // after a lost line it may be locked again: its window asks for that first
    RoleData<WarehousePages>().asked.push_back(page);
    return Send<CMD_WareHouseGetItems>(page);
}

int CModItem::Request_ItemToWarehousefromBag(int page, int64_t item)
{
    return Send<CMD_MOVETO_WAREHOUSE_FROM_BAG>(page, item);
}
int CModItem::Request_ItemToBagFromWarehouse(int page, int64_t item)
{
    return Send<CMD_ItemToBagFromWarehouse>(page, item);
}
int CModItem::Request_WarehouseMoneyOp(int way, int money, int amount)
{
    return Send<CMD_WarehouseMoneyOp>(way, money, amount);
}
int CModItem::Request_HouseSetPassWord(int operation, const std::string& first, const std::string& second)
{
    return Send<CMD_WareHouse_PASSWORD>(operation, first, second);
}
