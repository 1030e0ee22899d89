// Golden eggs.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenGoldEgg, 43, HANDLER_LATER, "%d", "%d"},
    {CMD_GetGoldEggLog, 82, HANDLER_LATER, "", "%d%[%l%s%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
