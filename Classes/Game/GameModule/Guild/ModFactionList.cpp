// Who wants to join, and what other guilds there are.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/KeepSent.h"
#include "Engine/UI/UINames.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/RoleData.h"

namespace {

void Handle_ApplyJoin() { AddNotice({PENDING_GuildApplicants}); }

void Handle_ApplyMsg_List(const std::vector<ReviewListInfo>& applicants)
{
    GetGuildSystem()->applicants = applicants;
    std::erase_if(GetGuildSystem()->applicants, [](const ReviewListInfo& who) { return who.id <= 0; });
}

struct GuildRow {
    std::string notice;
    GuildFacts facts;
    int level;
};

void Handle_AllGuildInfo(int page, int pages, const std::vector<GuildRow>& rows)
{
    std::vector<NormalGuildInfo> guilds;
    for (const auto& [notice, facts, level] : rows)
        if (facts.memberCount > 0) guilds.push_back({facts, notice, level});
    GetGuildSystem()->SetGuilds(page, pages, std::move(guilds));
}

void Handle_FindGuild(const GuildFacts& found) { GetGuildSystem()->SetGuilds(1, 1, {{found}}); }

void Handle_InviteActor(CObject_PlayerMySelf& hero, int guild, int64_t inviter, const std::string& first,
                        const std::string& second, Skip, Skip)
{
    if (hero.GetGuildID() <= 0) AddNotice({PENDING_GuildInvitation, {second, first, guild, inviter}});
}

void Handle_JoinGuildResult(CObject_PlayerMySelf& hero, int result, int guild)
{
    if (result == 1 && guild > 0) hero.SetGuildID(guild);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ApplyJoin, 56, On<Handle_ApplyJoin>, "%d", "", SENT::Surely},
    {CMD_ApplyMsg_List, 57, On<Handle_ApplyMsg_List>, "", "%[%d%l%d%d%d%d%s%d]"},
    {CMD_AllGuildInfo, 60, On<Handle_AllGuildInfo>, "%d%d%d", "%d%d%[%s%d%d%d%d%d%d%d%s%s%d]"},
    {CMD_InviteActor, 61, On<Handle_InviteActor>, "%l%s", "%d%l%s%s%d%d"},
    {CMD_FindGuild, 63, On<Handle_FindGuild>, "%s", "%d%d%d%d%d%d%d%s%s"},
    {CMD_JoinGuildResult, 67, On<Handle_JoinGuildResult>, "%l%d%d", "%d%d", SENT::InTime},
    {CMD_GuildInfoByName, 74, Ignored, "%s", "%[%d%d%d%d%d%d%d%s%s]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_ApplyJoin(int guild) { return guild > 0 ? Send<CMD_ApplyJoin>(guild) : 0; }
int CModFaction::Request_ApplyMsg_List() { return Send<CMD_ApplyMsg_List>(); }

int CModFaction::Request_JoinGuildResult(const ReviewListInfo& applicant, bool accepted)
{
    return Send<CMD_JoinGuildResult>(applicant.actorHandle, int(accepted), applicant.id);
}

int CModFaction::Request_AllGuildInfo(int page, int relation)
{
    constexpr int lines = 5;
    const CKeepSent nothing; // after a lost line the window asks for what he sees
    RoleData<ListedGuilds>() = {page, relation, ""};
    return Send<CMD_AllGuildInfo>(page, lines, relation);
}

int CModFaction::Request_FindGuild(const std::string& name)
{
    if (name.empty()) return Notice(NOTICE_NoName), 0;
    RoleData<ListedGuilds>().name = name;
    return Send<CMD_FindGuild>(name);
}

int CModFaction::Request_ListedGuilds()
{
    const auto [page, relation, name] = RoleData<ListedGuilds>();
    return name.empty() ? Request_AllGuildInfo(page, relation) : Request_FindGuild(name);
}

int CModFaction::Request_GuildInfoByName(const std::string& name)
{
    constexpr size_t longest = 34;
    return name.empty() || name.size() > longest ? 0 : Send<CMD_GuildInfoByName>(name);
}

int CModFaction::Request_InviteActor(int64_t actor, const std::string& name)
{
    return name.empty() ? 0 : Send<CMD_InviteActor>(actor, name);
}
