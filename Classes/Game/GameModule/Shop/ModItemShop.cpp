// Shops: of the towns, for ingots, for vouchers.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/ShopData.h"

namespace {

void TellMoneyChanged() { Announce(UIEvent::UpDateMoney); }

void Handle_PlayerSellNPCItem(int result, int64_t id)
{
    RoleData<SoldItems>().asked.erase(id);
    if (Accepted(TBL_item_system_notice, result) && CObject_Bag::DeletePropByID(id)) TellItemsChanged();
}

void Handle_BuyECShopItem(int result) { Accepted(TBL_item_system_notice, result); }

void Handle_Item_AddSellBackItem(const std::vector<ItemRow>& rows)
{
    auto& sold = RoleData<SoldItems>().ids;
    for (const ItemRow& row : rows) {
        RoleData<ItemMarks>().forSale.erase(row.id); // he may buy it back to keep it
        if (ReceiveItem(CMD_Item_AddSellBackItem, row).item && std::ranges::find(sold, row.id) == sold.end())
            sold.push_back(row.id);
    }
    TellItemsChanged();
}

void Handle_Item_RemoveSellBackItem(int64_t id)
{
    auto& sold = RoleData<SoldItems>();
    if (std::erase(sold.ids, id) == 0) return;
    const CObject_Item* before = FindItem(std::exchange(sold.last, id));
    if (before && before->uiPos == 0) DestroyItem(before->id);
    TellItemsChanged();
}

void Handle_BuyGameStoreItem(int result)
{
    if (Accepted(TBL_item_system_notice, result)) TellMoneyChanged();
}

void Handle_UseVoucherItem(const VoucherShop& shop) { RoleData<VoucherShop>() = shop; }

void Handle_BuyItemByVoucher(int result)
{
    if (result == 1) RoleData<VoucherShop>().goods.clear();
}

void Handle_CombineMysticItem(int seconds, int ingots, const std::vector<MysticShop::Good>& goods)
{
    auto& shop = RoleData<MysticShop>();
    shop.countdown.Start(seconds);
    shop.ingots = ingots;
    shop.goods = goods;
}

void Handle_JueweiStoreList(const std::vector<PeerageShop::Good>& goods) { RoleData<PeerageShop>().goods = goods; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_PlayerBuyNPCItem, 7, Ignored, "%d%d%d", ""},
    {CMD_PlayerSellNPCItem, 8, On<Handle_PlayerSellNPCItem>, "%l", "%d%l"},
    {CMD_BuyBackItem, 9, Ignored, "%l%d", "", SENT::Once},
    {CMD_BuyECShopItem, 25, On<Handle_BuyECShopItem>, "%d%d%d", "%d"},
    {CMD_Item_AddSellBackItem, 43, On<Handle_Item_AddSellBackItem>, "", "%[" ITEM_ROW "]"},
    {CMD_Item_RemoveSellBackItem, 44, On<Handle_Item_RemoveSellBackItem>, "", "%l"},
    {CMD_BuyGameStoreItem, 45, On<Handle_BuyGameStoreItem>, "%d%d%d", "%d"},
    {CMD_GiveGameStoreItem, 46, Ignored, "%s%d%d", ""},
    {CMD_IsBroadCast, 48, Ignored, "", ""},
    {CMD_UseVoucherItem, 89, On<Handle_UseVoucherItem>, "", "%l%d%[%d]"},
    {CMD_BuyItemByVoucher, 90, On<Handle_BuyItemByVoucher>, "%l%d", "%d", SENT::Once},
    {CMD_CombineMysticItem, 101, On<Handle_CombineMysticItem>, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_BuyMysticItem, 102, Ignored, "%d%d%d", ""},
    {CMD_FreshMysticItem, 103, Ignored, "", "", SENT::Once},
    {CMD_JueweiStoreList, 107, On<Handle_JueweiStoreList>, "%d%d%d", "%[%d%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Response_BuyNPCItem(int shop, int item, int count)
{
    return Send<CMD_PlayerBuyNPCItem>(item, count, shop);
}
int CModItem::Request_SellItemToNPC(int64_t item)
{
    const int sent = Send<CMD_PlayerSellNPCItem>(item);
    RoleData<SoldItems>().asked[item].Begin();
    return sent;
}
int CModItem::Response_BuyBackItem(int64_t item, int count) { return Send<CMD_BuyBackItem>(item, count); }

int CModItem::Request_BuyECShopItem(int good, int count, int money)
{
    return Send<CMD_BuyECShopItem>(good, count, money);
}
int CModItem::Request_BuyGameStoreItem(int good, int count, int money)
{
    return Send<CMD_BuyGameStoreItem>(good, count, money);
}
int CModItem::Request_GiveGameStoreItem(const std::string& to, int good, int count)
{
    const int sent = Send<CMD_GiveGameStoreItem>(to, good, count);
    TellMoneyChanged();
    return sent;
}
int CModItem::Request_IsBroadCast() { return Send<CMD_IsBroadCast>(); }

int CModItem::Request_BuyItemByVoucher(int64_t voucher, int good) { return Send<CMD_BuyItemByVoucher>(voucher, good); }

int CModItem::Request_CombineMysticItem() { return Send<CMD_CombineMysticItem>(); }
int CModItem::Request_BuyMysticItem(int item, int value, int money)
{
    return Send<CMD_BuyMysticItem>(item, value, money);
}
int CModItem::Request_FreshMysticItem() { return Send<CMD_FreshMysticItem>(); }

int CModItem::Request_JueweiStoreList(int item, int count, int money)
{
    return Send<CMD_JueweiStoreList>(item, count, money);
}
