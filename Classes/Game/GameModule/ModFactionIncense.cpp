// Incense for the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SXOpt, 83, Ignored, "%d", ""},
    {CMD_GuildSXData, 86, HANDLER_LATER, "", "%d%d%[%d%d%d%d%d%d%d%d%d]"},
    {CMD_SXAddTimes, 87, Ignored, "", ""},
    {CMD_SXTimes, 88, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
