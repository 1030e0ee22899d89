// The guild's level, buildings and buffs.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_UpdateGuildInfo(int first, int second)
{
    constexpr BOX upgrade{20069};
    if (first >= 0 && second >= 0) Confirm(upgrade, {first, second});
}

void Handle_UpgradeOver(int memberMax)
{
    GetGuildSystem()->self.memberMax = memberMax;
    RoleData<GuildBuildings>().paid.End();
}

void Handle_GuildBuildLevel(int mainHall, int shop, int treasureBox, int beastTablet)
{
    auto& levels = RoleData<GuildBuildings>();
    levels.mainHall = std::max(mainHall, 0);
    levels.shop = std::max(shop, 0);
    levels.treasureBox = std::max(treasureBox, 0);
    levels.beastTablet = std::max(beastTablet, 0);
    levels.paid.End();
}

void Handle_OpenGuildBuff() { Open(WND_FactionAureoleState); }

void Handle_GuildBuildUpLeftTime(int seconds) { RoleData<GuildBuildings>().queue.Start(seconds); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Upgrade, 76, Ignored, "%d", "%d", SENT::Once},
    {CMD_UpdateGuildInfo, 77, On<Handle_UpdateGuildInfo>, "%d%d", "%d%d"},
    {CMD_UpgradeOver, 78, On<Handle_UpgradeOver>, "%d", "%d"},
    {CMD_GuildBuff, 81, Ignored, "%d", "", SENT::OnceSeen},
    {CMD_UpBuild, 82, Ignored, "%d", "", SENT::Once},
    {CMD_GuildBuildLevel, 96, On<Handle_GuildBuildLevel>, "", "%d%d%d%d"},
    {CMD_OpenGuildBuff, 108, On<Handle_OpenGuildBuff>, "", ""},
    {CMD_GuildBuildUpLeftTime, 114, On<Handle_GuildBuildUpLeftTime>, "", "%d"},
    {CMD_UpRank, 115, Ignored, "", "", SENT::Once},
    {CMD_ClearBuildCDTime, 118, Ignored, "", "", SENT::Once},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

template <CMD Id> static int Pay(int value)
{
    Waiting& paid = RoleData<GuildBuildings>().paid;
    if (paid) return Notice(NOTICE_TooSoon), 0;
    const int sent = Send<Id>(value);
    paid.Begin();
    return sent;
}

int CModFaction::Request_Upgrade(int kind)
{
    constexpr int agreed = 2; // before, he asks what he would get
    return kind == agreed ? Pay<CMD_Upgrade>(kind) : Send<CMD_Upgrade>.As(SENT::Freely, kind);
}
int CModFaction::Request_GuildBuff(int buff) { return Send<CMD_GuildBuff>(buff); }
int CModFaction::Request_UpBuild(int building) { return Pay<CMD_UpBuild>(building); }
int CModFaction::Request_GuildBuildLevel() { return Send<CMD_GuildBuildLevel>(); }
int CModFaction::Request_UpRank() { return Send<CMD_UpRank>(); }
int CModFaction::Request_ClearBuildCDTime() { return Send<CMD_ClearBuildCDTime>(); }
