// Who wants to join, and what other guilds there are.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ApplyMsg_List, 57, HANDLER_LATER, "", "%[%d%l%d%d%d%d%s%d]"},
    {CMD_AllGuildInfo, 60, HANDLER_LATER, "%d%d%d", "%d%d%[%s%d%d%d%d%d%d%d%s%s%d]"},
    {CMD_InviteActor, 61, HANDLER_LATER, "%l%s", "%d%l%s%s%d%d"},
    {CMD_FindGuild, 63, HANDLER_LATER, "%s", "%d%d%d%d%d%d%d%s%s"},
    {CMD_GuildInfoByName, 74, HANDLER_LATER, "%s", "%[%d%d%d%d%d%d%d%s%s]"},
    {CMD_GuildSetMemberTitle, 124, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_GuildEditTitle, 125, HANDLER_LATER, "%[%s%s%s%s%s%s%s]", "%d"},
    {CMD_GuildTitleList, 126, HANDLER_LATER, "", "%s%s%s%s%s%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
