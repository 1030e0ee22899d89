// The guild's level, buildings and buffs.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

// These rows share MODULE::ModFaction with the other guild tables, and their numbers interleave:
// 80 is in ModFaction.cpp and 109 to 113 are in the depot's table. No number occurs twice across
// them, which a new row has to respect.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Upgrade, 76, Ignored, "%d", "%d"},
    {CMD_UpdateGuildInfo, 77, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_UpgradeOver, 78, HANDLER_LATER, "%d", "%d"},
    {CMD_GuildBuff, 81, Ignored, "%d", ""},
    {CMD_UpBuild, 82, Ignored, "%d", ""},
    {CMD_GuildBuildLevel, 96, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_OpenGuildBuff, 108, HANDLER_LATER, "", ""},
    {CMD_GuildBuildUpLeftTime, 114, HANDLER_LATER, "", "%d"},
    {CMD_UpRank, 115, Ignored, "", ""},
    {CMD_ClearBuildCDTime, 118, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
