// The castle: who holds it, and its taxes.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetOverLordInfor, 53, HANDLER_LATER, "", "%[%d%s%d%d]"},
    {CMD_SBKBaseInfo, 98, HANDLER_LATER, "", "%[%d%s%d]"},
    {CMD_SBKTaxing, 99, HANDLER_LATER, "", "%d%d%d%d%d"},
    {CMD_CombineFirstSbkData, 138, HANDLER_LATER, "", "%s%[%s]"},
    {CMD_CombineDefendSbkData, 141, HANDLER_LATER, "", "%s%[%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
