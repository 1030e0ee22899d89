// Allies and enemies of the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildDeclareWar, 120, HANDLER_LATER, "%d", "%s"},
    {CMD_GuildUnion, 121, HANDLER_LATER, "%d", "%d%s%d"},
    {CMD_GuildRemoveRelationship, 122, HANDLER_LATER, "%d", "%s"},
    {CMD_GuildAgreeRelationship, 123, HANDLER_LATER, "%d%d%d", "%s%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
