// Flash sales.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSeckillActiveInfo, 1, HANDLER_LATER, "%d", "%d%d%d%d%[%d%d%l]"},
    {CMD_SeckillActive, 2, HANDLER_LATER, "%d%d%d", "%d%d%d"},
    {CMD_SECKILLOverFlag, 23, HANDLER_LATER, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetSeckillActiveInfo() { return Send<CMD_GetSeckillActiveInfo>(0); }
