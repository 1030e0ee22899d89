/*
 * Describes the market's commands, from putting an item up to buying it or taking it back, and
 * hands the table to MODULE::ModConsign.
 */
#include "ModConsign.h"

#include "ClientNet/Source/CommandTable.h"

// CMD_SysMyConsign and CMD_Market_Info describe a listing with the same bracketed group, which the
// second puts after three ints. A change to the layout of a listing has to be made in both rows.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ConsignItem, 0, HANDLER_LATER, "%d%d%d%d%l", "%d%d"},
    {CMD_SysMyConsign, 1, HANDLER_LATER, "", "%[%d%d%d%d%d%l%l%d%d%d%d%d%d%l%s]"},
    {CMD_MyAllConsign, 2, Ignored, "", ""},
    {CMD_Market_Info, 3, HANDLER_LATER, "%d%d%d", "%d%d%d%[%d%d%d%d%d%l%l%d%d%d%d%d%d%l%s]"},
    {CMD_UnderConsign, 4, HANDLER_LATER, "%d", "%d%d"},
    {CMD_BuyConsign, 5, HANDLER_LATER, "%d", "%d"},
    {CMD_ConsignMoney, 6, HANDLER_LATER, "%d%d%l%d%l", "%d"},
    {CMD_CollectConsign, 7, HANDLER_LATER, "%d", "%d%d"},
    {CMD_SecretChatPlayer, 8, HANDLER_LATER, "%d%s", ""},
    {CMD_MarketEquipInfo, 9, HANDLER_LATER, "%d%d", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_ActiveConsignGrid, 10, HANDLER_LATER, "%d", "%d%d"},
    {CMD_SysPage, 11, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModConsign, kCmds);
