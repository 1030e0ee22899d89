// Girls and clones of the player.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GirlOrder, 85, Ignored, "%d%d%d", "%d%d%d"},
    {CMD_SetGirlInfo, 86, HANDLER_LATER, "%d", "%d%d%d%d%d%d"},
    {CMD_SetGirlTID, 87, HANDLER_LATER, "%d", "%[%d]"},
    {CMD_SetCloneInfo, 88, HANDLER_LATER, "%d", "%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_ClonePractice, 89, Ignored, "%d%d", "%d%d"},
    {CMD_CloneTID, 90, HANDLER_LATER, "%d", "%[%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
