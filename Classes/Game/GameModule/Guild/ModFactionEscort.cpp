// Escorts of the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/RoleData.h"

namespace {

void Continue(const GuildEscort& escort, int seconds)
{
    const FactionEscortBelle& belle = escort.belle;
    StartEscort(escort.activity, belle.princess, belle.awards, seconds, {belle.scene, escort.tile, belle.npc});
}

void Handle_DartAdvBaseInfo(int scene, tagPOINT tile, const std::string& princess, int seconds,
                            const std::string& activity, const std::string& npc)
{
    if (scene < 0 || princess.empty() || activity.empty() || npc.empty()) return;
    auto& escort = RoleData<GuildEscort>();
    escort.belle.scene = scene;
    escort.belle.princess = princess;
    escort.belle.npc = npc;
    escort.activity = activity;
    escort.tile = tile;
    Continue(escort, seconds);
}

void Handle_DartAdvLeftTimeAndAward(int seconds, const std::vector<FactionDartAward>& awards)
{
    auto& escort = RoleData<GuildEscort>();
    if (escort.belle.princess.empty()) return;
    escort.belle.awards = awards;
    escort.belle.awards.resize(std::min(awards.size(), FactionEscortBelle::kAwards));
    if (!escort.activity.empty()) Continue(escort, seconds); // else where she goes is told next
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DartAdvLeftTimeAndAward, 106, On<Handle_DartAdvLeftTimeAndAward>, "", "%d%[%d%d%d]"},
    {CMD_DartAdvBaseInfo, 107, On<Handle_DartAdvBaseInfo>, "", "%d%d%d%s%d%s%s"},
};
static const CFeature kFeature(MODULE::ModFaction, kCmds);
