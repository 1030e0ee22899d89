// The arena of combat power.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/CombatData.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_GetCombatRanking(int page, int pages, const std::vector<CombatRank>& players)
{
    RoleData<CombatRanking>().players = players;
    Open(WND_CombatRankState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendAddChallageTimes, 89, HANDLER_LATER, "", "%d"},
    {CMD_OnClearCD, 90, HANDLER_LATER, "", ""},
    {CMD_SendRefreshCombatPower, 91, HANDLER_LATER, "%d", "%d%d%d"},
    {CMD_MyCombatAward, 92, Ignored, "", ""},
    {CMD_SendActiveSendRankAward, 93, HANDLER_LATER, "", "%d%[%d%d]"},
    {CMD_GetRankingInfoAndAward, 94, HANDLER_LATER, "", "%[%d%s]%[%d%d%d]"},
    {CMD_CombatPKStartAndResult, 95, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%s]%[%d%d%d%d%d]%[%d%d]%s"},
    {CMD_CombatCurRank, 97, HANDLER_LATER, "", "%d%d"},
    {CMD_ChallageRecord, 106, HANDLER_LATER, "", "%[%d%d%d%d%s%d%d%d]"},
    {CMD_GetCombatRanking, 107, On<Handle_GetCombatRanking>, "%d%d", "%d%d%[%d%s%d%d%d]"},
    {CMD_ShowAwardBotton, 108, HANDLER_LATER, "", "%d"},
    {CMD_ChallageMemInfoList, 109, HANDLER_LATER, "", "%[%d%d%d%s%d%d%d%d]"},
    {CMD_SendCombatBaseInfo, 110, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_CombatPowerDecrease, 143, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetCombatRanking(int first, int last) { return Send<CMD_GetCombatRanking>(first, last); }

int CModActive::Request_ChallageMemInfoList() { return Send<CMD_ChallageMemInfoList>(); }
