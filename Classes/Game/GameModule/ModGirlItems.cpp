// What companions wear.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModGirl.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendHeroItem, 16, HANDLER_LATER, "", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_HeroTakeOnEquip, 17, HANDLER_LATER, "%d%l", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_HeroTackOffEquip, 18, HANDLER_LATER, "%d%l", "%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModGirl, kCmds);
