// Bets on the world cup. Nothing shows what the server answers.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Activity/WorldCup.h"

namespace {

void Handle_GetAllWorldCupInfo(const std::vector<int>& teams)
{
    WorldCup& cup = RoleData<WorldCup>();
    cup.unread.fill(-1);
    for (size_t n = 0; n < std::min(teams.size(), cup.teams.size()); ++n) cup.teams[n] = {int(n) + 1, teams[n]};
}

void Handle_GetMyWorldCupInfo(const std::vector<int>& teams)
{
    auto& own = RoleData<WorldCup>().own;
    own.fill(-1);
    std::copy_n(teams.begin(), std::min(teams.size(), own.size()), own.begin());
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetAllWorldCupInfo, 67, On<Handle_GetAllWorldCupInfo>, "", "%[%d]"},
    {CMD_GetMyWorldCupInfo, 68, On<Handle_GetMyWorldCupInfo>, "", "%[%d]"},
    {CMD_CathecticWorldCup, 69, Ignored, "%d%d", ""},
    {CMD_GetWinTeamInfor, 70, Ignored, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetAllWorldCupTeamInfor() { return Send<CMD_GetAllWorldCupInfo>(); }

int CModActive::Request_GetMyWorldCupTeamInfor() { return Send<CMD_GetMyWorldCupInfo>(); }

int CModActive::Request_CathecticWorldCup(int team, int amount) { return Send<CMD_CathecticWorldCup>(team, amount); }

int CModActive::Request_GetWorldCupAwards() { return Send<CMD_GetWinTeamInfor>(); }
