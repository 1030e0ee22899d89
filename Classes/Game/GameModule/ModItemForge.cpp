// Forging: what it costs and what comes out.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

// Function numbers are shared out among the files that register under MODULE::ModItem: 10, 11 and
// 16 stand here, 12 to 15 with the bag. A new row therefore needs a number that none of those
// tables has taken.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpgradeEquipItems, 10, HANDLER_LATER, "%d", "%d%d"},
    {CMD_AddEquipItemStars, 11, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_InheritEquipItemStars, 16, HANDLER_LATER, "%d%d%d", "%d%d%d"},
    {CMD_NowEquipHight, 26, HANDLER_LATER, "", "%d%d"},
    {CMD_GetEquipUpdateInfo, 54, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_GetEquipItemConsume, 55, HANDLER_LATER, "%[%d%l]%d%[%d]", "%d%[%d%d%d%d%d]"},
    {CMD_OperateEquip, 56, Ignored, "%[%d%l]%d%[%d]", ""},
    {CMD_GetEquipStrongInfo, 57, HANDLER_LATER, "", "%d%[%d%d%d%d%d]"},
    {CMD_SendEquipAuthenticateConsumeMsg, 58, HANDLER_LATER, "", "%d%[%d%d%d%d%d]"},
    {CMD_EquipOptypeResult, 59, HANDLER_LATER, "", "%l%d%d"},
    {CMD_GetItemCompositeComsume, 71, HANDLER_LATER, "", "%d%d%d%[%d%d%d]%[%d%d%d%d%d]"},
    {CMD_Equip_Insure, 73, Ignored, "%l%d", ""},
    {CMD_HighStrong, 74, Ignored, "%l%l%d", ""},
    {CMD_SysEquipAuthenticate, 77, HANDLER_LATER, "", "%d"},
    {CMD_GetItemOperComsume, 95, HANDLER_LATER, "", "%d%[%d%d%d%d%d]%[%d]"},
    {CMD_GetMaterialsNotice, 96, HANDLER_LATER, "", "%d"},
    {CMD_GetFathionDressConsume, 100, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d]"},
    {CMD_GetWishItemData, 105, HANDLER_LATER, "%l", "%d%[%d%d%d%d%d%d]"},
    {CMD_GetChooseWishItem, 106, Ignored, "%l%d", ""},
    {CMD_LostEquipNotice, 108, HANDLER_LATER, "", "%d%d%d%[%d]"},
    {CMD_RemoveBindMoney, 109, HANDLER_LATER, "%l", "%l%d"},
    {CMD_RemoveBind, 110, HANDLER_LATER, "%l", "%l%d"},
};
// CMD_GetEquipItemConsume and CMD_OperateEquip have the same send format, so one set of arguments
// fits both the question of cost and the operation; change them together. Two items, operation 3
// and one choice make a list of two pairs, the 3, and a list of one. Each pair is %d%l, the value
// before the item, as in ForgedItem.
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
