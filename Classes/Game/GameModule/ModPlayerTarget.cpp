// Whom the own player fights, and the buffs of characters.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChangePK, 62, HANDLER_LATER, "%d", "%d"},     {CMD_PlayerAddBuff, 80, Ignored, "", "%d%d"},
    {CMD_PlayerRemoveBuff, 81, Ignored, "%d", "%d%d"}, {CMD_AllBuff, 82, HANDLER_LATER, "", "%d%[%d]"},
    {CMD_SetTarget, 114, HANDLER_LATER, "", "%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
