// Bag and equipment.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

// Binds the commands of bag and equipment to their function numbers and wire formats. %d is an
// int, %l a 64-bit number, and %[…] a group that repeats: "%[%l%l]" fits the pairs of
// Request_CombindItem. The long group that starts at %l and closes with %l%d%d stands in four rows
// here and again in the tables for shops, stalls, trade, warehouse and looking at others, so a
// change to it has to reach them all.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ObtainBagItems, 0, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_ExchangeItems, 1, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_DestroyItems, 2, HANDLER_LATER, "%l", "%d%l"},
    {CMD_UtilizeItems, 3, HANDLER_LATER, "%d", "%d%d"},
    {CMD_ClassifyItems, 4, HANDLER_LATER, "%d", "%d%d%[%d%d%d%d%d%d]"},
    {CMD_PickUpItem, 12, HANDLER_LATER, "%l", "%l"},
    {CMD_Equip_Msg, 13, HANDLER_LATER, "", "%d%d%d"},
    {CMD_AddItems, 14, HANDLER_LATER, "", "%[%d%d%d%d%d%d]"},
    {CMD_DockItems, 15, HANDLER_LATER, "", "%[%d]%[%d%d%d%d%d%d]"},
    {CMD_DropItems, 17, HANDLER_LATER, "%d%d", "%B%d"},
    {CMD_UseItem, 18, HANDLER_LATER, "%l%d%d", ""},
    {CMD_SysItemAttrib, 19, HANDLER_LATER, "", "%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Active_PackBag, 20, HANDLER_LATER, "%d", "%d%d"},
    {CMD_Split_Item, 22, HANDLER_LATER, "%l%d", "%d"},
    {CMD_FixEquip, 23, HANDLER_LATER, "%l%d%d", "%d"},
    {CMD_FixAllEquip, 24, HANDLER_LATER, "%d%d", "%d"},
    {CMD_542, 29, Ignored, "%d", "%d"},
    {CMD_543, 30, Ignored, "%l%l", ""},
    {CMD_544, 31, Ignored, "%d", ""},
    {CMD_TakeOn_Equip, 32, Ignored, "%l%d", "%l%l%d%d"},
    {CMD_TakeOFF_Equip, 33, Ignored, "%l", "%l%l%d"},
    {CMD_AddItem, 34, HANDLER_LATER, "", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_Item_Result, 42, HANDLER_LATER, "", "%d%l"},
    {CMD_IsBroadCast, 48, Ignored, "", ""},
    {CMD_HideFathionCloth, 75, Ignored, "%d", ""},
    {CMD_OneKeyReEquip, 91, Ignored, "", ""},
    {CMD_OneKeySell, 92, HANDLER_LATER, "%d%[%l%d]", "%d"},
    {CMD_OneKeyUse, 93, HANDLER_LATER, "%[%d]", "%d"},
    {CMD_CombindItem, 94, HANDLER_LATER, "%[%l%l]", "%d"},
    {CMD_SyncDiamonBag, 111, HANDLER_LATER, "%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
};
// Built on this file's own kCmds: Send<CMD_UseItem> goes by the row "%l%d%d", a 64-bit item and
// two ints.
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
// An object at namespace scope is built during static initialization, without a call. C++ leaves
// the order among source files open, so nothing may count on another file's table being there yet.
static const CFeature kFeature(MODULE::ModItem, kCmds);
