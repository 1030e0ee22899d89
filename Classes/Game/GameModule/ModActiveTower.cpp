// The tower, and what dungeons give.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

// Several files fill tables for MODULE::ModActive, so the function number is written in each row
// and does not follow from its place: CMD_OpenPataSystem is the eighth row but function 111. Its
// send format, %d%d%d%d, is why Request_OpenPataSystem passes exactly four ints, in that order.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_FuBenPassReward, 96, HANDLER_LATER, "", "%d%[%d%d%d]%d"},
    {CMD_PaTaOptToClient, 100, HANDLER_LATER, "", "%d%d%d"},
    {CMD_PataSetState, 101, HANDLER_LATER, "", "%d%d%d%[%d%d%d%d]"},
    {CMD_PataOneAward, 102, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_PataInitData, 103, HANDLER_LATER, "", "%d%d%d%d%[%d%s]%[%d%d%s%d]"},
    {CMD_PataFbAwardItem, 104, HANDLER_LATER, "", "%[%d%d%d]"},
    {CMD_SendImmediatelyAward, 105, HANDLER_LATER, "", "%d%[%d%d%d%d]"},
    {CMD_OpenPataSystem, 111, Ignored, "%d%d%d%d", ""},
    {CMD_GetFbPassAward, 112, Ignored, "%d%d%d", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_OpenPataSystem(int op, int a, int b, int c) { return Send<CMD_OpenPataSystem>(op, a, b, c); }
