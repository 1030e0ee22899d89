#include "ModResearch.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Research_List, 0, HANDLER_LATER, "%d", "%[%d%d%d%d%d%d%d%d]%d%d%d"},
    {CMD_Research_Upgrade, 1, HANDLER_LATER, "%d", "%b%d%d%d%d"},
    {CMD_Research_Add_List, 4, HANDLER_LATER, "%d", "%[%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModResearch, kCmds);
