// The team: asking, joining and leaving, and how its members are.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Found.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/EscortRefresh.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kJoined{11}, kOffline{224}, kOnline{225};

void Handle_ApplyJoinTeam(int id, Skip, Skip, const std::string& name)
{
    if (id > 0 && !name.empty()) AddNotice({PENDING_Team, {name, id}});
}

void Handle_InviteJoinTeam(const std::string& name)
{
    if (!name.empty()) AddNotice({PENDING_Team, {name}});
}

struct Member {
    Skip body;
    int id;
    std::string name;
    int level, job, hp, mp, maxHp, maxMp;
    Skip unread9, unread10, unread11, unread12;
    int sex;
    Skip unread14;
};

bool Add(const Member& row)
{
    return GetPlayerTeamSystem()->AddTeamMember({.id = row.id,
                                                 .name = row.name,
                                                 .level = row.level,
                                                 .job = row.job,
                                                 .sex = row.sex,
                                                 .hp = row.hp,
                                                 .mp = row.mp,
                                                 .maxHp = row.maxHp,
                                                 .maxMp = row.maxMp});
}

// After a lost line all are told anew.
void TellJoined(const std::string& name)
{
    if (!IsToldAnew()) Notice(kJoined, PlainText(name));
}

void Handle_AddTeamMember(Skip, const std::vector<Member>& members, int captain, Skip, int team, Skip, Skip)
{
    if (!GetPlayerTeamSystem()->CreateTeam(team, captain)) return stage::Log::line("error:Create Team fail!!");
    std::ranges::for_each(members, Add);
    const bool playing = GetHero() && IsShowing(WND_MainState);
    if (playing && !members.empty()) TellJoined(GetHero()->GetCharName());
}

void Handle_AddMember(const std::vector<Member>& members)
{
    for (const Member& member : members)
        if (Add(member)) TellJoined(member.name);
}

void Handle_DeleteMember(int id) { GetPlayerTeamSystem()->RemoveSingleMember(id); }
void Handle_KickMember(int id) { GetPlayerTeamSystem()->GetServerResponseKickMember(id); }
void Handle_SetCaption(int id) { GetPlayerTeamSystem()->GetServerResponseCaption(id); }

void SetOnline(int id, bool online)
{
    TeamMember* member = GetPlayerTeamSystem()->FindOther(id);
    if (!member) return;
    member->online = online;
    Notice(online ? kOnline : kOffline, PlainText(member->name));
}

void Handle_TeamMemberOffLine(int id) { SetOnline(id, false); }
void Handle_TeamMemberOnLine(int id) { SetOnline(id, true); }

void Handle_Team_HPMP(int kind, int value, int most, int id)
{
    enum { HP = 1, MP = 2 };
    TeamMember* member = GetPlayerTeamSystem()->FindOther(id);
    if (!member) return;
    if (kind == HP)
        member->hp = value, member->maxHp = most;
    else if (kind == MP)
        member->mp = value, member->maxMp = most;
    else
        stage::Log::line("Response MP or HP error");
}

void Handle_TeamMemberLevel(int id, int level)
{
    TeamMember* member = GetPlayerTeamSystem()->FindOther(id);
    if (member && level >= 0) member->level = level;
}

void Handle_SetTeamID(CObject_PlayerNPC& player, Skip, int team) { player.SetTeamID(team); }

void Handle_FreshDartResult(int result) { RoleData<EscortRefresh>().OnResult(result); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ApplyJoinTeam, 28, On<Handle_ApplyJoinTeam>, "%s", "%d%d%d%s"},
    {CMD_AnswerJoinTeam, 29, Ignored, "%d%d", "", SENT::InTime},
    {CMD_InviteJoinTeam, 30, On<Handle_InviteJoinTeam>, "%s", "%s"},
    {CMD_ResponseInviteJoinTeam, 31, Ignored, "%s%d%d", "", SENT::InTime},
    {CMD_LeaveTeam, 32, Ignored, "", ""},
    {CMD_DestoryTeam, 33, Ignored, "", ""},
    {CMD_DeleteMember, 34, On<Handle_DeleteMember>, "", "%d"},
    {CMD_KickMember, 35, On<Handle_KickMember>, "%d", "%d"},
    {CMD_AddTeamMember, 36, On<Handle_AddTeamMember>, "", "%d%[%l%d%s%d%d%d%d%d%d%d%d%d%d%d%d]%d%d%d%d%d"},
    {CMD_AddMember, 37, On<Handle_AddMember>, "", "%[%l%d%s%d%d%d%d%d%d%d%d%d%d%d%d]"},
    {CMD_SetCaption, 38, On<Handle_SetCaption>, "%d", "%d"},
    {CMD_SetLoot, 39, Ignored, "%d", ""},
    {CMD_RollLevel, 40, Ignored, "%d", ""},
    {CMD_TeamMemberOffLine, 41, On<Handle_TeamMemberOffLine>, "", "%d"},
    {CMD_TeamMemberOnLine, 42, On<Handle_TeamMemberOnLine>, "", "%d"},
    {CMD_Team_HPMP, 47, On<Handle_Team_HPMP>, "", "%d%d%d%d"},
    {CMD_TeamMemberLevel, 49, On<Handle_TeamMemberLevel>, "", "%d%d"},
    {CMD_SetTeamID, 50, On<Handle_SetTeamID>, "", "%d%d%d"},
    {CMD_FreshDartResult, 51, On<Handle_FreshDartResult>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFriend, kCmds);

int CModFriend::Request_ApplyJoinTeam(const std::string& captain) { return Send<CMD_ApplyJoinTeam>(captain); }
int CModFriend::Request_ResponseApplyJoinTeam(int applicant, int answer)
{
    return Send<CMD_AnswerJoinTeam>(applicant, answer);
}
int CModFriend::Request_InviteJoinTeam(const std::string& name) { return Send<CMD_InviteJoinTeam>(name); }
int CModFriend::Request_ResponseInviteJoinTeam(const std::string& inviter, int answer, int value)
{
    return Send<CMD_ResponseInviteJoinTeam>(inviter, answer, value);
}
int CModFriend::Request_LeaveTeam() { return Send<CMD_LeaveTeam>(); }
int CModFriend::Request_DestoryTeam() { return Send<CMD_DestoryTeam>(); }
int CModFriend::Request_KickMember(int id) { return Send<CMD_KickMember>(id); }
int CModFriend::Request_SetCaption(int id) { return Send<CMD_SetCaption>(id); }
int CModFriend::Request_SetLoot(int mode) { return Send<CMD_SetLoot>(mode); }
int CModFriend::Request_RollLevel(int level) { return Send<CMD_RollLevel>(level); }
