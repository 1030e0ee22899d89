// The lists of the rankings.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Ranking/RankText.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_GetRankData(int type, const std::vector<RankCells>& rows)
{
    const auto first = rows | std::views::take(RankData::kMost);
    RoleData<RankData>() = {type, {first.begin(), first.end()}};
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetRankData, 101, On<Handle_GetRankData>, "%d", "%d%[%s%s%s%s%s%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_GetRankData(int type) { return Send<CMD_GetRankData>(type); }
