// The guild's boss.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildBossData, 84, HANDLER_LATER, "", "%d%d%d%d%d"},
    {CMD_ChallangeBoss, 92, Ignored, "%d%d%d", ""},
    {CMD_OpenBossResult, 94, HANDLER_LATER, "", "%d%d"},
    {CMD_AddBossTimes, 104, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
