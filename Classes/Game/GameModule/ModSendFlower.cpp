#include "ModSendFlower.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendPlayerFlower, 4, HANDLER_LATER, "%s%s%d%d%s%d%d", "%d%s%d%d%d%s%d"},
    {CMD_ThanksForFlower, 5, Ignored, "%s", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModSendFlower, kCmds);
