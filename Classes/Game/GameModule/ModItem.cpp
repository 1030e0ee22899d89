/*
 * Describes the commands for items, the warehouse, trade and stalls, and handles three of their
 * replies. Init registers the table, after which a reply can reach the member function named in
 * its On<> entry. The warehouse handler tells the interface that money changed, while the two
 * stall handlers write to one StallRecord in the role's data: messages in one list, sales in
 * another, with running totals of what was earned.
 */
#include "ModItem.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Money.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/StallData.h"

// A format must agree with the code at both ends: the send format with the arguments given to
// Send, the receive format with the parameters of the handler. CMD_GetStallBuyLog receives %s%d%d,
// hence a string and two ints. Groups may nest, as in CMD_GetStallView, where each entry holds a
// list of its own followed by two ints. Ignored can stand beside a receive format, as for
// CMD_TakeOn_Equip, so it does not mean that the reply is empty. Long formats are split into
// adjacent literals, sometimes between % and its letter, and must be joined without a gap.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ObtainBagItems, 0, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_ExchangeItems, 1, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_DestroyItems, 2, HANDLER_LATER, "%l", "%d%l"},
    {CMD_UtilizeItems, 3, HANDLER_LATER, "%d", "%d%d"},
    {CMD_ClassifyItems, 4, HANDLER_LATER, "%d", "%d%d%[%d%d%d%d%d%d]"},
    {CMD_PlayerBuyNPCItem, 7, HANDLER_LATER, "%d%d%d", ""},
    {CMD_PlayerSellNPCItem, 8, HANDLER_LATER, "%l", "%d%l"},
    {CMD_BuyBackItem, 9, Ignored, "%l%d", ""},
    {CMD_UpgradeEquipItems, 10, HANDLER_LATER, "%d", "%d%d"},
    {CMD_AddEquipItemStars, 11, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_PickUpItem, 12, HANDLER_LATER, "%l", "%l"},
    {CMD_Equip_Msg, 13, HANDLER_LATER, "", "%d%d%d"},
    {CMD_AddItems, 14, HANDLER_LATER, "", "%[%d%d%d%d%d%d]"},
    {CMD_DockItems, 15, HANDLER_LATER, "", "%[%d]%[%d%d%d%d%d%d]"},
    {CMD_InheritEquipItemStars, 16, HANDLER_LATER, "%d%d%d", "%d%d%d"},
    {CMD_DropItems, 17, HANDLER_LATER, "%d%d", "%B%d"},
    {CMD_UseItem, 18, HANDLER_LATER, "%l%d%d", ""},
    {CMD_SysItemAttrib, 19, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Active_PackBag, 20, HANDLER_LATER, "%d", "%d%d"},
    {CMD_Active_WareHouse, 21, HANDLER_LATER, "", "%d%d"},
    {CMD_Split_Item, 22, HANDLER_LATER, "%l%d", "%d"},
    {CMD_FixEquip, 23, HANDLER_LATER, "%l%d%d", "%d"},
    {CMD_FixAllEquip, 24, HANDLER_LATER, "%d%d", "%d"},
    {CMD_BuyECShopItem, 25, HANDLER_LATER, "%d%d%d", "%d"},
    {CMD_NowEquipHight, 26, HANDLER_LATER, "", "%d%d"},
    {CMD_ViewProfile, 27, HANDLER_LATER, "%d", "%[%d%d%d%d%d%d%l%l%l%l%l%l%l%l%d%d%d%d]"},
    {CMD_ViewProfileOver, 28, HANDLER_LATER, "%d", "%d"},
    {CMD_542, 29, Ignored, "%d", "%d"},
    {CMD_543, 30, Ignored, "%l%l", ""},
    {CMD_544, 31, Ignored, "%d", ""},
    {CMD_TakeOn_Equip, 32, Ignored, "%l%d", "%l%l%d%d"},
    {CMD_TakeOFF_Equip, 33, Ignored, "%l", "%l%l%d"},
    {CMD_AddItem, 34, HANDLER_LATER, "", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_MOVETO_WAREHOUSE_FROM_BAG, 35, HANDLER_LATER, "%d%l", "%d%l"},
    {CMD_ItemToBagFromWarehouse, 36, Ignored, "%d%l", ""},
    {CMD_WareHouseGetItems, 37, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_WarehouseMoneyOp, 38, On<&CModItem::Handle_WarehouseMoneyOp>, "%d%d%d", ""},
    {CMD_SystemWarehouseMoney, 39, HANDLER_LATER, "", "%d%d"},
    {CMD_WareHouse_PASSWORD, 40, HANDLER_LATER, "%d%s%s", "%d"},
    {CMD_WarehouseGetLockState, 41, HANDLER_LATER, "", "%d"},
    {CMD_Item_Result, 42, HANDLER_LATER, "", "%d%l"},
    {CMD_Item_AddSellBackItem, 43, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Item_RemoveSellBackItem, 44, HANDLER_LATER, "", "%l"},
    {CMD_BuyGameStoreItem, 45, HANDLER_LATER, "%d%d%d", "%d"},
    {CMD_GiveGameStoreItem, 46, Ignored, "%s%d%d", ""},
    {CMD_IsBroadCast, 48, Ignored, "", ""},
    {CMD_SendAuctionItemData, 49, HANDLER_LATER, "", "%d%d%d%d%d%d"},
    {CMD_SendNewAuctionData, 50, HANDLER_LATER, "", "%d%s%d"},
    {CMD_JoinAuction, 51, Ignored, "%d", ""},
    {CMD_GetDynamicStoreData, 52, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_UpdataDynamicStoreData, 53, HANDLER_LATER, "", "%d%d%d"},
    {CMD_GetEquipUpdateInfo, 54, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_GetEquipItemConsume, 55, HANDLER_LATER, "%[%d%l]%d%[%d]", "%d%[%d%d%d%d%d]"},
    {CMD_OperateEquip, 56, Ignored, "%[%d%l]%d%[%d]", ""},
    {CMD_GetEquipStrongInfo, 57, HANDLER_LATER, "", "%d%[%d%d%d%d%d]"},
    {CMD_SendEquipAuthenticateConsumeMsg, 58, HANDLER_LATER, "", "%d%[%d%d%d%d%d]"},
    {CMD_EquipOptypeResult, 59, HANDLER_LATER, "", "%l%d%d"},
    {CMD_RequestDeal, 60, HANDLER_LATER, "%s", "%l%s"},
    {CMD_ReplyDeal, 61, Ignored, "%l%d", ""},
    {CMD_RefuseDeal, 62, HANDLER_LATER, "", "%s"},
    {CMD_StartDeal, 63, HANDLER_LATER, "", "%l%s%d%l%s%d"},
    {CMD_AddDealItem, 64, HANDLER_LATER, "%l", "%d%l"},
    {CMD_TargetAddDealItem, 65, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_ChangeDealCoin, 66, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_TargetChgDealCoin, 67, HANDLER_LATER, "", "%d%d"},
    {CMD_LockDeal, 68, HANDLER_LATER, "", "%l%d%l%d"},
    {CMD_CancelDeal, 69, HANDLER_LATER, "", ""},
    {CMD_ConfimDeal, 70, HANDLER_LATER, "", "%d"},
    {CMD_GetItemCompositeComsume, 71, HANDLER_LATER, "", "%d%d%d%[%d%d%d]%[%d%d%d%d%d]"},
    {CMD_LookOtherInfo, 72, HANDLER_LATER, "%s",
     "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%F%F%F%F%F%F%d%d%d%d%d%d%d%[%l%d%"
     "d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Equip_Insure, 73, Ignored, "%l%d", ""},
    {CMD_HighStrong, 74, Ignored, "%l%l%d", ""},
    {CMD_HideFathionCloth, 75, Ignored, "%d", ""},
    {CMD_LookRankingsPlayerInfo, 76, HANDLER_LATER, "%d%s",
     "%s%d%d%d%d%s%d%d%d%d%d%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_SysEquipAuthenticate, 77, HANDLER_LATER, "", "%d"},
    {CMD_IsCanStall, 78, HANDLER_LATER, "", "%d"},
    {CMD_ShutDownStall, 79, HANDLER_LATER, "", "%d"},
    {CMD_BuyStallItem, 80, Ignored, "%l%l%d%d", ""},
    {CMD_GetStallView, 81, HANDLER_LATER, "%l", "%l%s%[%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]%d%d]%d"},
    {CMD_LeaveMsg, 83, On<&CModItem::Handle_LeaveMsg>, "%l%s", "%s%s"},
    {CMD_GetStallBuyLog, 84, On<&CModItem::Handle_GetStallBuyLog>, "", "%s%d%d"},
    {CMD_IsSuccesStall, 85, HANDLER_LATER, "%s%[%l%d%d]", "%d"},
    {CMD_ShowStallState, 86, HANDLER_LATER, "", "%l%d%l"},
    {CMD_StallOpt, 87, HANDLER_LATER, "%d%l%d%d", "%d"},
    {CMD_SysDepotPassword, 88, HANDLER_LATER, "", "%s"},
    {CMD_UseVoucherItem, 89, HANDLER_LATER, "", "%l%d%[%d]"},
    {CMD_BuyItemByVoucher, 90, HANDLER_LATER, "%l%d", "%d"},
    {CMD_OneKeyReEquip, 91, Ignored, "", ""},
    {CMD_OneKeySell, 92, HANDLER_LATER, "%d%[%l%d]", "%d"},
    {CMD_OneKeyUse, 93, HANDLER_LATER, "%[%d]", "%d"},
    {CMD_CombindItem, 94, HANDLER_LATER, "%[%l%l]", "%d"},
    {CMD_GetItemOperComsume, 95, HANDLER_LATER, "", "%d%[%d%d%d%d%d]%[%d]"},
    {CMD_GetMaterialsNotice, 96, HANDLER_LATER, "", "%d"},
    {CMD_ShowAuctionNotice, 97, HANDLER_LATER, "", "%s"},
    {CMD_ShowWarehouseResult, 98, HANDLER_LATER, "", "%d"},
    {CMD_GetFathionDressConsume, 100, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_CombineMysticItem, 101, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_BuyMysticItem, 102, Ignored, "%d%d%d", ""},
    {CMD_FreshMysticItem, 103, Ignored, "", ""},
    {CMD_LookRankingsPlayerMagicWeapon, 104, HANDLER_LATER, "%d%s", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_GetWishItemData, 105, HANDLER_LATER, "%l", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetChooseWishItem, 106, Ignored, "%l%d", ""},
    {CMD_JueweiStoreList, 107, HANDLER_LATER, "%d%d%d", "%[%d%d%d%d%d%d%d]"},
    {CMD_LostEquipNotice, 108, HANDLER_LATER, "", "%d%d%d%[%d]"},
    {CMD_RemoveBindMoney, 109, HANDLER_LATER, "%l", "%l%d"},
    {CMD_RemoveBind, 110, HANDLER_LATER, "%l", "%l%d"},
    {CMD_SyncDiamonBag, 111, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_LookRobotInfo, 112, HANDLER_LATER, "%l",
     "%d%d%d%d%s%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%F%F%F%F%F%F%d%d%d%d%d%d%d%[%l%d%"
     "d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
};
// The table is a template argument, so it has to be declared above this line and have static
// storage. Each command used gives one constant of its own.
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

// The handlers in the table are members of this class, and this call ties them to the module. The
// table is static, so it outlives the registration.
void CModItem::Init() { RegistHandleCMD(kCmds); }

// The three values fill %d%d%d in this order. All are ints, so swapped arguments would compile and
// send the wrong operation.
int CModItem::OnWarehouseMoneyOp(int way, int money, int amount)
{
    return Send<CMD_WarehouseMoneyOp>(way, money, amount);
}

// The reply format is empty, so there is no new balance to store here and the handler can only
// announce a change.
void CModItem::Handle_WarehouseMoneyOp()
{
    // The manager is tested before use, so a reply that comes while there is none is dropped
    // without effect.
    if (UIManager()) UIManager()->SetEvent(UIEvent::UpDateMoney);
}

// The request and the reply differ in shape: %l%s goes out, but %s%s comes in, so the handler gets
// the sender as text and not as a number.
void CModItem::Handle_LeaveMsg(const std::string& from, const std::string& text)
{
    // The braces make one entry of the sender and the text, which keeps the two together in the
    // list.
    StallRecord::Add(RoleData<StallRecord>().messages, {from, text});
}

// Records one sale from the stall. Nothing is sent for this command, as its send format is empty,
// so the call comes whenever the server reports a sale. Each call adds to the totals and nothing
// here resets them or looks for duplicates: the same report handled twice counts twice.
void CModItem::Handle_GetStallBuyLog(const std::string& text, int money, int amount)
{
    // Taken by reference so that the list and the totals changed below are those in the role's
    // data.
    auto& record = RoleData<StallRecord>();
    // After the text is stored, the amount is added to one of two totals. Any money other than
    // MONEY_Coin counts as ingots. With 100 coins and 5 ingots, a sale of 30 in coins gives 130
    // and 5; in another money it gives 100 and 35. The parentheses are needed: without them +=
    // would bind to record.ingots alone, and a sale in coins would add nothing.
    StallRecord::Add(record.sales, text);
    (money == MONEY_Coin ? record.coins : record.ingots) += amount;
}
