// The titles that a guild gives its members, by the names that it likes.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"

namespace {

using Names = std::array<std::string, 7>;
struct SentNames : Names {}; // until the server has agreed

Names OwnNames(const CGuildSystem& guild)
{
    Names names;
    std::copy_n(guild.titles.begin() + 1, names.size(), names.begin());
    return names;
}

void SetNames(const Names& names) { std::ranges::copy(names, GetGuildSystem()->titles.begin() + 1); }

void Handle_GuildSetMemberTitle(int id, int title)
{
    GuildMember* member = GetGuildSystem()->FindPlayerByID(id);
    if (member && title >= 0) member->title = GetGuildSystem()->TitleOf(title);
}

void Handle_GuildEditTitle(int result)
{
    constexpr NOTICE saved{69}, notSaved{70};
    if (result == 1) SetNames(RoleData<SentNames>());
    Notice(result == 1 ? saved : notSaved);
}

void Handle_GuildTitleList(const Names& names) { SetNames(names); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildSetMemberTitle, 124, On<Handle_GuildSetMemberTitle>, "%d%d", "%d%d", SENT::Surely},
    {CMD_GuildEditTitle, 125, On<Handle_GuildEditTitle>, "%[%s%s%s%s%s%s%s]", "%d"},
    {CMD_GuildTitleList, 126, On<Handle_GuildTitleList>, "", "%s%s%s%s%s%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_GuildTitleList() { return Send<CMD_GuildTitleList>(); }

static int SendNames(const Names& names)
{
    RoleData<SentNames>() = {names};
    return Send<CMD_GuildEditTitle>(std::vector{names});
}

int CModFaction::Request_GuildEditTitle(const Names& names)
{
    constexpr NOTICE empty{239}, twice{68};
    if (std::ranges::count(names, "")) return Notice(empty), 0;
    if (names == OwnNames(*GetGuildSystem())) return 0;
    if (std::set(names.begin(), names.end()).size() < names.size()) return Notice(twice), 0;
    return SendNames(names);
}

int CModFaction::Request_RenewTitles() { return SendNames(OwnNames(CGuildSystem())); }

int CModFaction::Request_GuildSetMemberTitle(int member, int title)
{
    return Send<CMD_GuildSetMemberTitle>(member, title);
}
