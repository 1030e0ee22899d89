// What the player is given: for his time, as a newcomer, out of his recharges.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/OnlineAward.h"
#include "Game/Object/PackageAwards.h"
#include "Game/Object/RoleData.h"
#include "NotYet.h"

namespace {

void Handle_PackageInfo(Blob finished, Blob taken)
{
    RoleData<PackageAwards>().finished = finished;
    RoleData<PackageAwards>().taken = taken;
    if (UIManager()) UIManager()->SetEventTo(WND_MainState, UIEvent::UpdateAwardEffect);
}

void Handle_OnLineRewards(int step) { RoleData<COnlineAward>().TimeIsUp(step); }

void Handle_NextOnLineIndex(int step) { RoleData<COnlineAward>().Start(step); }

void Handle_SetOnLineRewardData(int step, int spent) { RoleData<COnlineAward>().Start(step, spent); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPlayerCampSalary, 20, Ignored, "", "%b%d"},
    {CMD_PackageInfo, 111, On<Handle_PackageInfo>, "", "%m%m"},
    {CMD_OnLineRewards, 118, On<Handle_OnLineRewards>, "", "%d"},
    {CMD_NextOnLineIndex, 119, On<Handle_NextOnLineIndex>, "", "%d"},
    {CMD_SetOnLineRewardData, 120, On<Handle_SetOnLineRewardData>, "", "%d%d"},
    {CMD_DrawYB, 130, Ignored, "%d", ""},
    {CMD_CanDrawYBCount, 136, HANDLER_LATER, "", "%d"},
    {CMD_DigTime, 140, HANDLER_LATER, "", "%d"},
    {CMD_GetDrawYB, 222, Ignored, "%d", ""},
    {Record<strFuBenPassReward>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_GetOnLineRewards() { return Send<CMD_OnLineRewards>(); }

int CModPlayer::Request_GetDrawYB() NOT_YET(CModPlayer::Request_GetDrawYB)
