// The aeroplane game.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SetAirPlane, 19, HANDLER_LATER, "%l%d%d%d", "%l%l%d%d%[%s%s%s]"},
    {CMD_StartPlayAir, 20, HANDLER_LATER, "%d", "%d%d"},
    {CMD_StartAirPlaneFlag, 21, HANDLER_LATER, "", "%d"},
    {CMD_GetAirPlaneBean, 22, HANDLER_LATER, "", "%d"},
    {CMD_FinishAirPlane, 51, HANDLER_LATER, "%d", "%d"},
    {CMD_SendAirCurTimes, 55, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
