// Escorts of the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DartAdvLeftTimeAndAward, 106, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_DartAdvBaseInfo, 107, HANDLER_LATER, "", "%d%d%d%s%d%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
