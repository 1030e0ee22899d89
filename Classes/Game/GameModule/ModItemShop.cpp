// Shops: of the towns, for ingots, for vouchers.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

// Goods on offer are named by an int, their template or number, while an item that already exists
// is named by its 64-bit id. So buying from a town shop sends "%d%d%d" for shop, item and count,
// but selling sends "%l" and buying back "%l%d".
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_PlayerBuyNPCItem, 7, HANDLER_LATER, "%d%d%d", ""},
    {CMD_PlayerSellNPCItem, 8, HANDLER_LATER, "%l", "%d%l"},
    {CMD_BuyBackItem, 9, Ignored, "%l%d", ""},
    {CMD_BuyECShopItem, 25, HANDLER_LATER, "%d%d%d", "%d"},
    {CMD_Item_AddSellBackItem, 43, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Item_RemoveSellBackItem, 44, HANDLER_LATER, "", "%l"},
    {CMD_BuyGameStoreItem, 45, HANDLER_LATER, "%d%d%d", "%d"},
    {CMD_GiveGameStoreItem, 46, Ignored, "%s%d%d", ""},
    {CMD_UseVoucherItem, 89, HANDLER_LATER, "", "%l%d%[%d]"},
    {CMD_BuyItemByVoucher, 90, HANDLER_LATER, "%l%d", "%d"},
    {CMD_CombineMysticItem, 101, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_BuyMysticItem, 102, Ignored, "%d%d%d", ""},
    {CMD_FreshMysticItem, 103, Ignored, "", ""},
    {CMD_JueweiStoreList, 107, HANDLER_LATER, "%d%d%d", "%[%d%d%d%d%d%d%d]"},
};
// Values go out in the order of the row: name, good and count fill the "%s%d%d" of
// CMD_GiveGameStoreItem.
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
