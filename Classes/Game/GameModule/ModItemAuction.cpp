// The auction, and goods that change by the hour.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendAuctionItemData, 49, HANDLER_LATER, "", "%d%d%d%d%d%d"},
    {CMD_SendNewAuctionData, 50, HANDLER_LATER, "", "%d%s%d"},
    {CMD_JoinAuction, 51, Ignored, "%d", ""},
    {CMD_GetDynamicStoreData, 52, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_UpdataDynamicStoreData, 53, HANDLER_LATER, "", "%d%d%d"},
    {CMD_ShowAuctionNotice, 97, HANDLER_LATER, "", "%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
