// The guild's depot.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildDpotInfo, 109, HANDLER_LATER, "", "%s%[%d%d%d%s%d%l%d%d%d]"},
    {CMD_Item2Depot, 110, Ignored, "%d%d%l", ""},
    {CMD_DepotItem2Bag, 111, Ignored, "%l", ""},
    {CMD_GuildDepotRecord, 112, HANDLER_LATER, "%d%d", "%d%d%d%[%l%s]"},
    {CMD_RemoveBagItemTitle, 113, HANDLER_LATER, "", "%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
