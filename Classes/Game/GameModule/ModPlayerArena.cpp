// The arena of combat power.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/CombatData.h"
#include "Game/Object/RoleData.h"

namespace {

// Replaces the stored ranking with the one received and then shows it. An empty list is no special
// case: it leaves the ranking empty and still opens the window.
void HandleCombatRankList(const strSendCombatTankingList& list)
{
    auto& players = RoleData<CombatRanking>().players;
    // Without this, a second list would be appended to the first, and ten players received twice
    // would show as twenty.
    players.clear();
    // The braces fill each entry by position, so rank, name, SubData2 and points must keep this
    // order.
    for (const auto& player : list.CombatTankingArray)
        players.push_back({player.nRank, player.szName, player.SubData2, player.nPoint});
    // Comes after the filling, so that the window finds the new ranking when it opens.
    Open(WND_CombatRankState);
}

} // namespace

// These rows name a record type in place of command, number and formats. A handler takes that same
// type, as HandleCombatRankList does with strSendCombatTankingList.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {Record<strCombatPKResult>, HANDLER_LATER},
    {Record<strSendChallageMemInfoList>, HANDLER_LATER},
    {Record<strSendCombatBaseInfo>, HANDLER_LATER},
    {Record<strSendRefreshCombatPower>, HANDLER_LATER},
    {Record<strResponseClearCombatCD>, HANDLER_LATER},
    {Record<strSendCombatAwardInfoList>, HANDLER_LATER},
    {Record<strSendMyCombatAward>, HANDLER_LATER},
    {Record<strSendShowAwardBotton>, HANDLER_LATER},
    {Record<strSendCombatTankingList>, On<HandleCombatRankList>},
    {Record<strSendAddChallageTimes>, HANDLER_LATER},
    {Record<strSendChallageRecordList>, HANDLER_LATER},
    {Record<strCombatPowerInfo>, HANDLER_LATER},
    {Record<strSendCombatAwardOnTime>, HANDLER_LATER},
    {Record<strActiveSendRankAward>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);
