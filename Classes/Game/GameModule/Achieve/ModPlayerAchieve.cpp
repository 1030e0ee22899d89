// Achievements and their titles.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

void Handle_AchieveData(Blob bits, Blob counts)
{
    RoleData<AchieveBits>().Read(bits);
    RoleData<AchieveCounts>().Read(counts);
    TellAwardsChanged();
}

void Handle_AchieveAwards(int achievement, int result)
{
    if (result != 1) return;
    RoleData<AchieveBits>().Set(achievement, AchieveBits::AwardTaken);
    TellAwardsChanged();
}

void Handle_Titles(Blob owned, int worn)
{
    auto& titles = RoleData<AchieveTitles>();
    titles.owned = std::string(owned);
    if (!titles.isChosen) titles.worn = worn;
}

void HandleFinishAchieve(const strFinishAchieve& achievement)
{
    auto& bits = RoleData<AchieveBits>();
    bits.Set(achievement.nAchieveId, AchieveBits::Finished);
    Announce(UIEvent::UpdateAchieve, achievement.nAchieveId);
    TellAwardsChanged();
    const auto* hero = GetHero();
    if (hero && bits.Has(kFirstRecharge, AchieveBits::Finished))
        CPlatformHelper::sharedHelper()->call(
            "firstpay", {{"rolename", hero->GetCharName()}, {"roleid", tostring(hero->m_nRoleID)}});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AchieveData, 105, On<Handle_AchieveData>, "", "%m%m"},
    {CMD_AchieveAwards, 106, On<Handle_AchieveAwards>, "%d", "%d%d"},
    {CMD_Titles, 107, On<Handle_Titles>, "", "%m%d"},
    {CMD_SetTitle, 108, Ignored, "%d", "", SENT::Surely},
    {CMD_FinishAchieve, 112, Ignored, "", "%d"},
    {Record<strFinishAchieve>, On<HandleFinishAchieve>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_AchieveData() { return Send<CMD_AchieveData>(); }

int CModPlayer::Request_AchieveAwards(int achievement) { return Send<CMD_AchieveAwards>(achievement); }

int CModPlayer::Request_Titles()
{
    RoleData<AchieveTitles>().isChosen = false;
    return Send<CMD_Titles>();
}

int CModPlayer::Request_SetTitle(int title)
{
    auto& titles = RoleData<AchieveTitles>();
    titles.worn = title; // the server tells nothing of it
    titles.isChosen = true;
    Announce(UIEvent::UpdateAchieveTitle);
    return Send<CMD_SetTitle>(title);
}
