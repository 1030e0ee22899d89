#include "ModDargonBall.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetDargonBallInfo, 0, HANDLER_LATER, "", "%d"},
    {CMD_ComboDargonBall, 2, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModDargonBall, kCmds);
