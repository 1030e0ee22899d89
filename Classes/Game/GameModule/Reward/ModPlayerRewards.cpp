// What the player is given: for his time, as a newcomer, out of his recharges.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Shop/PaidIngots.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Stage/Log.h"

namespace {

void Handle_PackageInfo(Blob finished, Blob taken)
{
    RoleData<PackageAwards>().finished = finished;
    RoleData<PackageAwards>().taken = taken;
    TellAwardsChanged();
}

void Handle_OnLineRewards(int step)
{
    if (step < 0) return;
    stage::Log::line("Response Next Online Award!! Award ID : %d", step);
    RoleData<COnlineAward>().TimeIsUp(step);
}

void Handle_NextOnLineIndex(int step) { RoleData<COnlineAward>().Start(step); }

void Handle_SetOnLineRewardData(int step, int spent) { RoleData<COnlineAward>().Start(step, spent); }

// Ingots that were paid for wait until he draws them.
void Handle_CanDrawYBCount(int ingots)
{
    constexpr BOX paidIngots{20'173};
    auto& [waiting, asked] = RoleData<PaidIngots>();
    waiting = std::max(ingots, 0);
    const bool isNews = std::exchange(asked, waiting) != waiting; // after a lost line they are told again
    if (isNews && waiting > 0) Ask(paidIngots);
}

void Handle_DigTime(CObject_PlayerMySelf& hero, int milliseconds)
{
    constexpr NOTICE timeDug{234};
    constexpr int minute = 60'000, most = 30;
    hero.m_nDigTime = milliseconds;
    const int minutes = milliseconds / minute;
    if (minutes >= most && hero.Does(DEED::Dig)) hero.BreakOff();
    GetChatSystem()->AddSystemMsg(ShowClientNotice(timeDug, {minutes, std::max(most - minutes, 0)}));
}

void HandleFuBenPassReward(const strFuBenPassReward& reward)
{
    PassAward award{.dungeon = reward.nFbID, .drawn = reward.nRandIndex};
    for (const strRewardItem& item : reward.itemVec)
        award.items.push_back({.nType = item.itemType, .nId = item.itemID, .nCount = item.itemCount});
    ReceivePassAward(std::move(award));
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetPlayerCampSalary, 20, Ignored, "", "%b%d"},
    {CMD_PackageInfo, 111, On<Handle_PackageInfo>, "", "%m%m"},
    {CMD_OnLineRewards, 118, On<Handle_OnLineRewards>, "", "%d", SENT::Surely},
    {CMD_NextOnLineIndex, 119, On<Handle_NextOnLineIndex>, "", "%d"},
    {CMD_SetOnLineRewardData, 120, On<Handle_SetOnLineRewardData>, "", "%d%d"},
    {CMD_DrawYB, 130, Ignored, "%d", ""},
    {CMD_CanDrawYBCount, 136, On<Handle_CanDrawYBCount>, "", "%d"},
    {CMD_DigTime, 140, On<Handle_DigTime>, "", "%d"},
    {CMD_GetDrawYB, 222, Ignored, "%d", "", SENT::Surely},
    {Record<strFuBenPassReward>, On<HandleFuBenPassReward>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_GetOnLineRewards() { return Send<CMD_OnLineRewards>(); }

int CModPlayer::Request_GetDrawYB() { return GetHero() ? (Send<CMD_GetDrawYB>(LoginData::s_nLoginServerID), 1) : -1; }

int CModPlayer::Request_DrawYB()
{
    constexpr NOTICE noServer{241};
    if (LoginData::s_nLoginServerID <= 0) return Notice(noServer), -1;
    RoleData<PaidIngots>().asked = 0; // he may pay as much again
    return Send<CMD_DrawYB>(LoginData::s_nLoginServerID);
}

int CModPlayer::Request_DigTime() { return Send<CMD_DigTime>(); }
