// Dungeons, bosses and the time of the server.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/ModTown.h"

namespace {

void Handle_SysServerTime(const SYSTEMTIME_EX& date, int openDay, int hidesDefender)
{
    tTimeSystem::SetServerTime({date, openDay, hidesDefender});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendTVMsg, 15, HANDLER_LATER, "", "%s%d%d"},
    {CMD_SysServerTime, 36, On<Handle_SysServerTime>, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_GetBossInfo, 38, HANDLER_LATER, "", "%d%[%d%s%d%s%d%d%s%s%d%d%d]"},
    {CMD_GetFubenTimes, 39, HANDLER_LATER, "", "%d%[%d%d%d]"},
    {CMD_SetSuggest, 41, Ignored, "%s", ""},
    {CMD_OpenGmUI, 44, HANDLER_LATER, "", ""},
    {CMD_EnterGuaJiFuBen, 45, Ignored, "%d", ""},
    {CMD_GetFunbenCompletedAwards, 46, HANDLER_LATER, "%d", "%b%[%d%d%d%b%b%b]%[%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModTown, kCmds);

int CModTown::Request_SysServerTime()
{
    Send<CMD_SysServerTime>();
    return 1;
}

int CModTown::Request_GetBossInfo() { return Send<CMD_GetBossInfo>(); }

int CModTown::Request_GetFubenTimes() { return Send<CMD_GetFubenTimes>(); }
