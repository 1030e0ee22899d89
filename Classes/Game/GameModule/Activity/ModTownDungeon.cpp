// Dungeons, bosses and the time of the server.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/NewDay.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/AwardTips.h"

namespace {

void Handle_SysServerTime(const SYSTEMTIME_EX& date, int openDay, int hidesDefender)
{
    tTimeSystem::SetServerTime({date, openDay, hidesDefender});
    NewDayTick();
}

void Handle_GetBossInfo(int begins, const std::vector<BossState>& bosses)
{
    for (const BossState& state : bosses) RoleData<DungeonData>().bosses[state.id] = state;
    TellAwardsChanged();
    if (begins == 1 && !bosses.empty()) BossComes(bosses.back().id);
}

void Handle_GetFubenTimes(Skip, const std::vector<DungeonTimes>& dungeons)
{
    for (const DungeonTimes& times : dungeons) RoleData<DungeonData>().times[times.id] = times;
}

void Handle_OpenGmUI() { Open(WND_GMState); }

void Handle_GetFunbenCompletedAwards(int taken, const std::vector<DungeonAward>& awards,
                                     const std::vector<DungeonCost>& costs)
{
    DungeonData& data = RoleData<DungeonData>();
    if (taken == 0) {
        data.awards = awards;
        data.costs = costs;
        data.offersAwards = true;
        Open(WND_FuBenAwardState);
    } else if (taken == 1) {
        data.offersAwards = false;
        Close(WND_FuBenAwardState);
    }
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendTVMsg, 15, Ignored, "", "%s%d%d"},
    {CMD_SysServerTime, 36, On<Handle_SysServerTime>, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_GetBossInfo, 38, On<Handle_GetBossInfo>, "", "%d%[%d%s%d%s%d%d%s%s%d%d%d]"},
    {CMD_GetFubenTimes, 39, On<Handle_GetFubenTimes>, "", "%d%[%d%d%d]"},
    {CMD_SetSuggest, 41, Ignored, "%s", "", SENT::Surely},
    {CMD_OpenGmUI, 44, On<Handle_OpenGmUI>, "", ""},
    {CMD_EnterGuaJiFuBen, 45, Ignored, "%d", ""},
    {CMD_GetFunbenCompletedAwards, 46, On<Handle_GetFunbenCompletedAwards>, "%d", "%b%[%d%d%d%b%b%b]%[%d%d%d]",
     SENT::Surely}, // twice they cost ingots, but the server gives them once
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
int CModTown::Request_SetSuggest(const std::string& text) { return Send<CMD_SetSuggest>(text); }
int CModTown::Request_EnterGuaJiFuBen(int level) { return Send<CMD_EnterGuaJiFuBen>(level); }
int CModTown::Request_GetFunbenCompletedAwards(int kind) { return Send<CMD_GetFunbenCompletedAwards>(kind); }
