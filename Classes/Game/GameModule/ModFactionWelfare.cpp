// The guild's welfare.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModFaction.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_OpenWelfale, 89, Ignored, "%d", ""},
    {CMD_GetWelfale, 90, Ignored, "%d", ""},
    {CMD_WelfaleInfo, 91, HANDLER_LATER, "", "%[%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);
