// Mail of the system.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendEmailMsg, 152, HANDLER_LATER, "",
     "%d%[%l%s%l%s%s%d%d%l%[%d%d%d]%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]]"},
    {CMD_UpdataEmailOpFlag, 153, HANDLER_LATER, "%d%[%l]", "%d%d%[%l]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
