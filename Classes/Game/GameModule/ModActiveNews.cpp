// What the server wants the player to know.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetUpdateTips, 9, HANDLER_LATER, "", "%s"},
    {CMD_SOCIALMASK, 63, HANDLER_LATER, "", "%d"},
    {CMD_GetActivityTips, 73, HANDLER_LATER, "", "%s"},
    {CMD_AuctionTips, 142, HANDLER_LATER, "", "%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetUpdateTips() { return Send<CMD_GetUpdateTips>(); }
