// Investments.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Invest, 24, HANDLER_LATER, "%d", "%d%d"},
    {CMD_GetInvestAward, 25, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_InvestAwardList, 155, HANDLER_LATER, "", "%d%[%d%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Requset_InvestAwardList() { return Send<CMD_InvestAwardList>(); }
