// Worship of the best.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MoBaiUIInfo, 37, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_MoBaiOrBiShi, 38, Ignored, "%d", ""},
    {CMD_MoBaiRefreshResult, 39, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_AddMoBaiTimes, 40, Ignored, "", ""},
    {CMD_ReFreshMoBaiCount, 41, HANDLER_LATER, "", "%d"},
    {CMD_AddMoBaiCountResult, 42, HANDLER_LATER, "", "%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
