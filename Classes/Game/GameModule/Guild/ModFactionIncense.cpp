// Incense for the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_GuildSXData(int todayTimes, int needContribution, const std::vector<IncenseData>& grades)
{
    RoleData<GuildIncense>() = {todayTimes, needContribution, grades};
}

void Handle_SXTimes(int todayTimes) { RoleData<GuildIncense>().todayTimes = todayTimes; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SXOpt, 83, Ignored, "%d", "", SENT::Once},
    {CMD_GuildSXData, 86, On<Handle_GuildSXData>, "", "%d%d%[%d%d%d%d%d%d%d%d%d]"},
    {CMD_SXAddTimes, 87, Ignored, "", "", SENT::Once},
    {CMD_SXTimes, 88, On<Handle_SXTimes>, "", "%d"},
    {CMD_GuGongClose, 93, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_SXOpt(int grade) { return Send<CMD_SXOpt>(grade); }
int CModFaction::Request_GuildSXData() { return Send<CMD_GuildSXData>(); }
int CModFaction::Request_SXAddTimes() { return Send<CMD_SXAddTimes>(); }
int CModFaction::Request_GuGongClose() { return Send<CMD_GuGongClose>(); }
