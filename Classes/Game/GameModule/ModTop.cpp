#include "ModTop.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPowerTopInfo, 0, HANDLER_LATER, "%d", "%d%d%d%[%d%s%d%d%s%d]"},
    {CMD_GetLevelTopInfo, 1, HANDLER_LATER, "%d", "%d%d%[%d%s%d%d%s]"},
    {CMD_GetMoneyTopInfo, 2, HANDLER_LATER, "%d", "%d%d%l%l%l%l%l%[%d%s%d%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTop, kCmds);
