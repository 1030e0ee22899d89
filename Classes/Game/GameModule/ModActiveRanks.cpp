// Ranks of events: points, damage, kills.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendWuyiPointRank, 77, HANDLER_LATER, "%d", "%d%d%d%[%s%d]"},
    {CMD_GetBossDanageRanking, 78, HANDLER_LATER, "", "%d%d%[%s%d]"},
    {CMD_KillEnemyRanking, 160, HANDLER_LATER, "", "%d%d%[%s%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
