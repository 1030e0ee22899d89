// The warehouse and its lock.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModItem.h"

namespace {

// Takes no parameters because the row receives nothing: the message brings no amounts, so all it
// can do is tell the windows that money has changed.
void Handle_WarehouseMoneyOp()
{
    // Without a UI manager the event is dropped, and nothing is kept to raise it later.
    if (UIManager()) UIManager()->SetEvent(UIEvent::UpDateMoney);
}

} // namespace

// Both ways of moving an item send "%d%l", the page before the item. Only the way into the
// warehouse has a receive format, also "%d%l".
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Active_WareHouse, 21, HANDLER_LATER, "", "%d%d"},
    {CMD_MOVETO_WAREHOUSE_FROM_BAG, 35, HANDLER_LATER, "%d%l", "%d%l"},
    {CMD_ItemToBagFromWarehouse, 36, Ignored, "%d%l", ""},
    {CMD_WareHouseGetItems, 37, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_WarehouseMoneyOp, 38, On<Handle_WarehouseMoneyOp>, "%d%d%d", ""},
    {CMD_SystemWarehouseMoney, 39, HANDLER_LATER, "", "%d%d"},
    {CMD_WareHouse_PASSWORD, 40, HANDLER_LATER, "%d%s%s", "%d"},
    {CMD_WarehouseGetLockState, 41, HANDLER_LATER, "", "%d"},
    {CMD_SysDepotPassword, 88, HANDLER_LATER, "", "%s"},
    {CMD_ShowWarehouseResult, 98, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::OnWarehouseMoneyOp(int way, int money, int amount)
{
    // The values fill "%d%d%d" in this order: way 1 with amount 500 asks to put 500 in, way 2 to
    // take 500 out.
    return Send<CMD_WarehouseMoneyOp>(way, money, amount);
}
