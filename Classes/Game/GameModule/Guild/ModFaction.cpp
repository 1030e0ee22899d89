#include "ModFaction.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kMemberHasLeft{6}, kOnlyTheLeaderMay{7}, kNotFounded{219}, kFounded{220};

void Handle_GetMemberList(const std::vector<GuildMember>& members) { GetGuildSystem()->SetMembers(members); }

void Handle_GetGuildInfo(const SelfGuildInfo& guild)
{
    GetGuildSystem()->self = guild;
    if (GetHero()) GetHero()->NameFaction(guild.name);
    RemoveAllRelativeGuildInformation();
}

void Handle_NoGuild(CObject_PlayerMySelf& hero) { GetGuildSystem()->Leave(hero); }

void AskAnew()
{
    ModFaction()->Request_GetGuildInfo();
    ModFaction()->Request_GetMemberList();
}

void Handle_AddOrLeaveGuild(CObject_PlayerMySelf& hero, int kind, int member, const std::string& name, Skip, Skip, Skip,
                            Skip)
{
    constexpr int left = 2;
    if (member != hero.m_nRoleID && IsShowing(WND_FactionDetailState)) AskAnew(); // its pages count them
    if (kind != left) return;
    if (member == hero.m_nRoleID) {
        GetGuildSystem()->Leave(hero);
        if (!IsShowing(WND_FactionState) && !FightsOrDeals()) Open(WND_FactionState); // somebody may have expelled him
    } else {
        std::erase_if(GetGuildSystem()->members, [&](const GuildMember& one) { return one.id == member; });
        Notice(kMemberHasLeft, PlainText(name));
    }
}

void Handle_CreateGuildResult(int result, int guild)
{
    if (result == 0) return Notice(kNotFounded);
    if (result != 1) return stage::Log::line("Error in %s %s %d", __FILE__, __func__, __LINE__);
    Notice(kFounded);
    if (GetHero()) GetHero()->SetGuildID(guild);
    Close(WND_FactionState);
    if (!IsDealing()) Open(WND_FactionDetailState);
}

// Who leads the guild, or helps to, decides what everybody sees of it.
void Handle_LeaderChange(Skip) { AskAnew(); }
void Handle_ChangeGuildPos(Skip, Skip) { AskAnew(); }

void Handle_EventRecord(int page, int pages, int records, const std::vector<GuildEvent>& events)
{
    RoleData<GuildEvents>() = {page, pages, events};
}

// What only the leader may do.
bool IsLeader()
{
    const bool leads = GetGuildSystem()->IsMySelfGuildLeader();
    if (!leads) Notice(kOnlyTheLeaderMay);
    return leads;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_CreateGuild, 52, Ignored, "%s", "", SENT::Once},
    {CMD_GetMemberList, 53, On<Handle_GetMemberList>, "", "%[%d%d%d%d%d%d%d%s%d%d%d%d%d%d%s]"},
    {CMD_LeaveGuild, 54, Ignored, "", ""},
    {CMD_AddOrLeaveGuild, 55, On<Handle_AddOrLeaveGuild>, "", "%d%d%s%d%d%d%d"},
    {CMD_GetGuildInfo, 58, On<Handle_GetGuildInfo>, "", "%d%d%d%s%s%s%s%s%d%d%d%d%s%d%d%d%d%d%s%d%d"},
    {CMD_NoGuild, 59, On<Handle_NoGuild>, "", ""},
    {CMD_AgreeInviteGuild, 62, Ignored, "%d%l", "", SENT::InTime},
    {CMD_2627, 65, Ignored, "%d%d", ""},
    {CMD_SetGuildMemo, 68, Ignored, "%d%s", "", SENT::Surely},
    {CMD_RemoveMember, 69, Ignored, "%d", ""},
    {CMD_LeaderChange, 72, On<Handle_LeaderChange>, "%d", "%d"},
    {CMD_ChangeGuildPos, 73, On<Handle_ChangeGuildPos>, "%d%d", "%d%d"},
    {CMD_CreateGuildResult, 75, On<Handle_CreateGuildResult>, "%d", "%d%d"},
    {CMD_EventRecord, 80, On<Handle_EventRecord>, "%d%d", "%d%d%d%[%l%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_CreateGuild(const std::string& name)
{
    if (!name.empty()) return Send<CMD_CreateGuild>(name);
    Notice(NOTICE_NoName);
    return 0;
}

int CModFaction::Request_GetMemberList() { return GetHero() ? Send<CMD_GetMemberList>() : 0; }
int CModFaction::Request_LeaveGuild() { return Send<CMD_LeaveGuild>(); }
int CModFaction::Request_GetGuildInfo() { return Send<CMD_GetGuildInfo>(); }

int CModFaction::Request_AgreeInviteGuild(int guild, int64_t inviter)
{
    return Send<CMD_AgreeInviteGuild>(guild, inviter);
}

int CModFaction::Request_SetGuildMemo(GUILD_MEMO memo, const std::string& text)
{
    return text.empty() ? 0 : Send<CMD_SetGuildMemo>(int(memo), text);
}

int CModFaction::Request_RemoveMember(int member)
{
    return GetGuildSystem()->IsMySelfGuildLeader() ? Send<CMD_RemoveMember>(member) : 0;
}

int CModFaction::Request_LeaderChange(int member) { return IsLeader() ? Send<CMD_LeaderChange>(member) : 0; }

int CModFaction::Request_ChangeGuildPos(int member, GUILD_POST post)
{
    return IsLeader() ? Send<CMD_ChangeGuildPos>(member, int(post)) : 0;
}

int CModFaction::Request_EventRecord(int page, int lines) { return Send<CMD_EventRecord>(page, lines); }
