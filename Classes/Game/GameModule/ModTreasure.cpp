#include "ModTreasure.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetTreasureInfo, 0, HANDLER_LATER, "", "%d%d%d%d"},
    {CMD_FindTreasure, 1, HANDLER_LATER, "%d%d%d", "%d%d%d%d"},
    {CMD_AddTreasure, 2, HANDLER_LATER, "", "%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTreasure, kCmds);
