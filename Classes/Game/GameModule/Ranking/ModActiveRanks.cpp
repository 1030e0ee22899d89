// Ranks of events: points, damage, kills.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Ranking/TinyRanking.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_KillEnemyRanking(int rank, int value, const std::vector<TinyRanking::Place>& places)
{
    auto& ranking = RoleData<TinyRanking>();
    ranking.rank = rank;
    ranking.value = value;
    ranking.side = 0;
    ranking.places = places;
    if (places.size() > TinyRanking::kMost) ranking.places.resize(TinyRanking::kMost);
}

void Handle_SendWuyiPointRank(int rank, int value, int side, const std::vector<TinyRanking::Place>& places)
{
    Handle_KillEnemyRanking(rank, value, places);
    RoleData<TinyRanking>().side = side;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendWuyiPointRank, 77, On<Handle_SendWuyiPointRank>, "%d", "%d%d%d%[%s%d]"},
    {CMD_GetBossDanageRanking, 78, On<Handle_KillEnemyRanking>, "", "%d%d%[%s%d]"},
    {CMD_KillEnemyRanking, 160, On<Handle_KillEnemyRanking>, "", "%d%d%[%s%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_WuYiPointRanking() { return Send<CMD_SendWuyiPointRank>(0); }

int CModActive::Request_BossDangerRanking() { return Send<CMD_GetBossDanageRanking>(); }

int CModActive::Request_KillEnemyRanking() { return Send<CMD_KillEnemyRanking>(); }
