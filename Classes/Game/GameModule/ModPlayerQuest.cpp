// Quests and the guide as the player knows them.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpdataQuestTarget, 93, HANDLER_LATER, "%d", "%d%d%d%d"},
    {CMD_NewManFlag, 113, HANDLER_LATER, "%l", "%l%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
