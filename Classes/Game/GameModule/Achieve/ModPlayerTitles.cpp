// Titles, peerage and VIP.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Achieve.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Found.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Skill/Buffs.h"

namespace {

void Wear(CObject_PlayerMySelf& hero, int title)
{
    RoleData<TitleData>().worn = title;
    const auto* row = title > 0 ? Row<_DBC_TITLES>(title) : nullptr;
    const bool picture = row && row->picture != "-1";
    hero.SetTitle(std::string(picture ? row->picture : TitleName(title)), picture);
}

// The first is the one that he wears.
void Handle_LoadPlayerTitle(CObject_PlayerMySelf& hero, const std::vector<int>& titles)
{
    if (titles.empty()) return;
    Wear(hero, titles[0]);
    for (const int title : titles | std::views::drop(1)) RoleData<TitleData>().Add(title);
}

void Handle_AddTitle(int count, int title)
{
    if (count > 0) RoleData<TitleData>().Add(title);
}

// Each title of the rankings helps him, too.
void AddTopTitleBuffs(uint32_t titles)
{
    constexpr int first = 257, count = 32, milliseconds = 1'000'000'000;
    auto& buffs = RoleData<Buffs>();
    for (int title = 0; title < count; ++title) {
        buffs.RemoveBuff(first + title, Buffs::kAllLevels);
        const auto* row = titles >> title & 1 ? Row<_DBC_TOP_TITLE>(title) : nullptr;
        if (!row) continue;
        buffs.AddBuffInfo({.type = first + title,
                           .level = Buffs::kAllLevels,
                           .name = std::string(row->name),
                           .end = GetMSTime() + milliseconds});
    }
}

void Handle_TopTitles(CObject_PlayerNPC& who, int titles)
{
    who.SetTopTitles(uint32_t(titles));
    if (who.IsMySelf()) AddTopTitleBuffs(uint32_t(titles));
}

void Handle_VIPLeftTime(CObject_PlayerMySelf& hero, Skip, int badge) { hero.m_Attrib.nVipBadge = badge; }

void Handle_VIPWelfare(CObject_PlayerMySelf& hero)
{
    constexpr int vipWelfare = 47;
    constexpr NOTICE takeIt{238};
    AddTipsMsg({.kind = vipWelfare, .text = GetClientNotice(takeIt, {hero.GetVipLevel()})});
}

void SetVipExpBuff(int level)
{
    constexpr int vipExperience = 289, milliseconds = 1'000'000'000;
    auto& buffs = RoleData<Buffs>();
    buffs.RemoveBuff(vipExperience, Buffs::kAllLevels);
    if (const auto* vip = level > 0 ? GetVipInfo(level) : nullptr)
        buffs.AddBuffInfo({.type = vipExperience,
                           .level = 1,
                           .name = "Vip经验加成",
                           .amount = double(vip->experience),
                           .end = GetMSTime() + milliseconds});
}

void Handle_SendVipLevel(CObject_PlayerNPC& who, int level, int quiet)
{
    constexpr int high = 8;
    who.SetVipLevel(level);
    if (&who != GetHero()) return;
    SetVipExpBuff(level);
    if (level > high && quiet == 0) Ask(BOX_VipLevel, {level, level}, {level});
}

void Handle_GetJUEWEI_INFO(CObject_PlayerMySelf& hero, int merit, int level, Skip, Skip, Skip, Skip)
{
    hero.SetMerit(merit);
    hero.SetPeeragesLevel(level);
    Announce(UIEvent::UpDateMoney);
}

void Hanlde_JueweiPosActors(const std::vector<PeerageSeats::Holder>& holders)
{
    RoleData<PeerageSeats>().Take(holders);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VIPAuto, 70, Ignored, "", "%d%d%l"},
    {CMD_LoadPlayerTitle, 71, On<Handle_LoadPlayerTitle>, "%d", "%[%d]"},
    {CMD_PlayerTitle, 72, Ignored, "", "%d%d"},
    {CMD_AddTitle, 73, On<Handle_AddTitle>, "", "%d%d"},
    {CMD_ChangeSuperTitle, 76, Ignored, "%d", "%d%d"},
    {CMD_ClearRedName, 102, Ignored, "%d", "", SENT::Once},
    {CMD_VIPLeftTime, 103, On<Handle_VIPLeftTime>, "", "%d%d"},
    {CMD_VIPWelfare, 104, On<Handle_VIPWelfare>, "", "", SENT::Surely},
    {CMD_TopTitles, 109, On<Handle_TopTitles>, "%l%d", "%l%d"},
    {CMD_SendVipLevel, 217, On<Handle_SendVipLevel>, "", "%l%d%d"},
    {CMD_GetJUEWEI_INFO, 226, On<Handle_GetJUEWEI_INFO>, "", "%d%d%d%d%d%d"},
    {CMD_JueweiPosActors, 227, On<Hanlde_JueweiPosActors>, "", "%[%d%s%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_ChangeTitle(int title) { return Send<CMD_LoadPlayerTitle>(title); }

int CModPlayer::Request_JueweiPosActors() { return Send<CMD_JueweiPosActors>(); }

int CModPlayer::Request_ClearRedName(int points) { return points > 0 ? Send<CMD_ClearRedName>(points) : 0; }

int CModPlayer::Request_VIPWelfare() { return Send<CMD_VIPWelfare>(); }
