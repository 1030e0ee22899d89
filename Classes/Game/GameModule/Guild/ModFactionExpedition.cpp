// Expeditions for the moon box.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_MoonBoxItemData(int cost, Skip) { RoleData<GuildExpedition>().cost = cost; }

void Handle_MoonBoxLeftTimes(int left, int total)
{
    RoleData<GuildExpedition>().timesLeft = left;
    RoleData<GuildExpedition>().timesTotal = total;
}

void Handle_MoonBoxExplorerResult(Skip, int prize, int left, Skip)
{
    RoleData<GuildExpedition>().prize = prize;
    RoleData<GuildExpedition>().timesLeft = left;
}

void Handle_ExplorerItemID(int prize) { RoleData<GuildExpedition>().prize = prize; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_MoonBoxItemData, 97, On<Handle_MoonBoxItemData>, "", "%d%d"},
    {CMD_MoonBoxLeftTimes, 98, On<Handle_MoonBoxLeftTimes>, "", "%d%d"},
    {CMD_MoonBoxExplorerResult, 99, On<Handle_MoonBoxExplorerResult>, "", "%d%d%d%d", SENT::Once},
    {CMD_GetMoonBoxAward, 100, Ignored, "", "", SENT::Surely},
    {CMD_ExplorerItemID, 105, On<Handle_ExplorerItemID>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_MoonBoxItemData() { return Send<CMD_MoonBoxItemData>(); }
int CModFaction::Request_MoonBoxExplorerResult() { return Send<CMD_MoonBoxExplorerResult>(); }
int CModFaction::Request_GetMoonBoxAward() { return Send<CMD_GetMoonBoxAward>(); }
