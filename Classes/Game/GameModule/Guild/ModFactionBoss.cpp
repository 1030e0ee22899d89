// The guild's boss.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_GuildBossData(int todayTimes, int guildTimes, Skip, Skip, int state)
{
    auto& boss = RoleData<GuildBoss>();
    boss.todayTimes = todayTimes;
    boss.guildTimes = guildTimes;
    boss.state = state;
}

void Handle_OpenBossResult(int open, int state)
{
    if (open < 0) return;
    RoleData<GuildBoss>().open = open;
    RoleData<GuildBoss>().state = state;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildBossData, 84, On<Handle_GuildBossData>, "", "%d%d%d%d%d"},
    {CMD_ChallangeBoss, 92, Ignored, "%d%d%d", "", SENT::Once},
    {CMD_OpenBossResult, 94, On<Handle_OpenBossResult>, "", "%d%d"},
    {CMD_AddBossTimes, 104, Ignored, "", "", SENT::Once},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_GuildBossData() { return Send<CMD_GuildBossData>(); }
int CModFaction::Request_ChallangeBoss(int way, int boss, int grade)
{
    return Send<CMD_ChallangeBoss>(way, boss, grade);
}
int CModFaction::Request_AddBossTimes() { return Send<CMD_AddBossTimes>(); }
