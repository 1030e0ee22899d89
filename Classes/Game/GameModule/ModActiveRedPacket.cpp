// Red packets.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_RedpackList, 162, HANDLER_LATER, "", "%[%s%d%s%d%d%d%d%d]"},
    {CMD_GiveRedpack, 163, HANDLER_LATER, "%d%d%d", "%d"},
    {CMD_ShowRedPack, 164, HANDLER_LATER, "", "%s%d"},
    {CMD_RobRedpack, 165, Ignored, "%d", ""},
    {CMD_RedpackDetail, 166, HANDLER_LATER, "%d", "%[%s%d]%d"},
    {CMD_DeleteRedpack, 167, HANDLER_LATER, "%[%d]", "%d"},
    {CMD_RedPacketTimeOut, 168, HANDLER_LATER, "", "%d"},
    {CMD_AddRedPacketRecorder, 169, HANDLER_LATER, "", "%s%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
