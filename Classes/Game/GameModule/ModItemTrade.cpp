// Trade with another player.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"

// The two sides of a deal have rows of their own. An item of the own side comes back as "%d%l",
// while CMD_TargetAddDealItem brings the other side's items with the full group that the bag uses.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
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
};
// Locking, cancelling and confirming have empty send formats, so Send takes no values for them and
// the message names neither the deal nor the partner.
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);
