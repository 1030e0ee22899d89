#include "ModPaoShang.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPaoShangInfo, 0, HANDLER_LATER, "%d%d", "%d%d%d%d%[%d%d%d]"},
    {CMD_BuyItem, 1, HANDLER_LATER, "%d%d%d%d", "%d"},
    {CMD_SaleItem, 2, HANDLER_LATER, "%d%d%d%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPaoShang, kCmds);
