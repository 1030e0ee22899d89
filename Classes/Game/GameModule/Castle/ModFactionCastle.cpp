// The castle that guilds fight for.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/TextPlaces.h"
#include "Game/Object/RoleData.h"

namespace {

std::string SiegeText(const strSignUpGuildList& siege)
{
    constexpr NOTICE time{242};
    std::string text = GetClientNotice(time);
    if (text.empty()) text = "攻城时间 {00220:00-21:00}";
    text +=
        "\\n守城行会 {002" + (siege.defendGuild.empty() ? "无" : PlainText(siege.defendGuild)) + "}\\n攻城行会 {002";
    const char* indent = "";
    for (const strAttackGuild& attacker : siege.AttackGuildArray) {
        text += indent + PlainText(attacker.szDefendGuild) + "\\n";
        indent = "         ";
    }
    if (siege.AttackGuildArray.empty()) text += "无";
    return text + "}\\n";
}

void HandleSBKInfo(const strResponseSBKInfo& sieges)
{
    constexpr size_t todayAndTomorrow = 2;
    const auto& all = sieges.todayAndtomorrowGuildArray;
    if (all.size() == todayAndTomorrow) RoleData<CastleData>().siege = SiegeText(all[0]);
}

void HandleSBKBaseInfo(const strSBKBaseInfo& castle)
{
    auto& holders = RoleData<CastleData>().holders;
    holders.clear();
    for (const strSBKBaseItemInfo& post : castle.BaseItemArray) holders.push_back(post.szName);
}

void HandleSBKDefendInfo(const strSbkDefendInfo& holder)
{
    auto& castle = RoleData<CastleData>();
    castle.guild = holder.szGuildName;
    if (holder.nType == 1) castle.defender = ServerNow().hidesDefender > 0 ? "" : holder.szGuildName;
}

void Handle_GetSbkRewardInfo(const std::string& first, const std::string& second)
{
    RoleData<CastleData>().packets = {first, second};
}

void Handle_SetSbkRewardRate(int id, int rate)
{
    if (GuildMember* member = GetGuildSystem()->FindPlayerByID(id)) member->sbkAwardRate = rate;
}

void Handle_ShowSbkRewardRateNotice(const std::string& text)
{
    constexpr BOX rates{20174};
    Announce(UIEvent::SystemText, TEXT_Bar, text);
    GetChatSystem()->AddLine({.channel = CHANNEL_World, .text = text});
    Ask(rates, {text});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSbkRewardInfo, 130, On<Handle_GetSbkRewardInfo>, "", "%s%s"},
    {CMD_SetSbkRewardRate, 131, On<Handle_SetSbkRewardRate>, "%d%d", "%d%d"},
    {CMD_ShowSbkRewardRateNotice, 133, On<Handle_ShowSbkRewardRateNotice>, "", "%s"},
    {Record<strResponseSBKInfo>, On<HandleSBKInfo>},
    {Record<strSBKBaseInfo>, On<HandleSBKBaseInfo>},
    {Record<strSbkDefendInfo>, On<HandleSBKDefendInfo>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

// Commands of the castle's own, within its records.
enum { SignUp = 47, SetPost = 52, SetTax = 54 };

int CModFaction::RequestSBKInfo() { return Net()->SendJsonMsg(strRequestSBKInfo()); }
int CModFaction::RequestSBKWeal() { return Net()->SendJsonMsg(strGetSbkWeal()); }
int CModFaction::RequestSBKSignUp() { return Net()->SendJsonMsg(strSignUpGuildWar{.nCmd = SignUp}); }

int CModFaction::Request_SetSBKPosition(int post, const std::string& member)
{
    return Net()->SendJsonMsg(strSetSbkPostion{.nCmd = SetPost, .szParam = member, .nParam = post});
}

int CModFaction::Request_SetTax(int amount)
{
    return Net()->SendJsonMsg(strSetSbkPostion{.nCmd = SetTax, .nParam = amount});
}

int CModFaction::Request_SbkRewardInfo() { return Send<CMD_GetSbkRewardInfo>(); }

int CModFaction::Request_SetSbkRewardRate(int member, int rate) { return Send<CMD_SetSbkRewardRate>(member, rate); }
