#include "ModLuckWheel.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetLuckWheelInfo, 0, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_StartLuckyWheel, 1, HANDLER_LATER, "", "%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModLuckyWheel, kCmds);
