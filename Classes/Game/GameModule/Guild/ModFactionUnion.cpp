// Allies and enemies of the guild.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Guild/GuildSystem.h"

namespace {

void TellGuild(const std::string& text) { GetChatSystem()->AddLine({.channel = CHANNEL_Guild, .text = text}); }

void Handle_GuildDeclareWar(const std::string& guild)
{
    constexpr NOTICE war{221};
    if (guild.empty()) return;
    GetChatSystem()->AddLine(
        {.channel = CHANNEL_Guild, .text = ShowClientNotice(war, {PlainText(guild)}), .forAll = true});
}

void Handle_GuildUnion(int guild, const std::string& name, int kind)
{
    if (guild > 0 && !name.empty() && kind >= 0) Ask(BOX_Union, {PlainText(name)}, {guild, kind});
}

void Handle_GuildRemoveRelationship(const std::string& guild)
{
    if (!guild.empty() && GetGuildSystem()->IsMySelfGuildLeader()) Ask(BOX_UnionEnded, {PlainText(guild)});
}

void Handle_GuildAgreeRelationship(const std::string& guild, int result)
{
    constexpr NOTICE agreed{222}, refused{223};
    if (guild.empty()) return;
    if (result == 1)
        TellGuild(ShowClientNotice(agreed, {PlainText(guild)}));
    else if (GetGuildSystem()->IsMySelfGuildLeader())
        TellGuild(ShowClientNotice(refused));
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildDeclareWar, 120, On<Handle_GuildDeclareWar>, "%d", "%s", SENT::Once},
    {CMD_GuildUnion, 121, On<Handle_GuildUnion>, "%d", "%d%s%d"},
    {CMD_GuildRemoveRelationship, 122, On<Handle_GuildRemoveRelationship>, "%d", "%s"},
    {CMD_GuildAgreeRelationship, 123, On<Handle_GuildAgreeRelationship>, "%d%d%d", "%s%d", SENT::InTime},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_GuildDeclareWar(int guild) { return guild > 0 ? Send<CMD_GuildDeclareWar>(guild) : 0; }
int CModFaction::Request_GuildUnion(int guild) { return guild > 0 ? Send<CMD_GuildUnion>(guild) : 0; }

int CModFaction::Request_GuildRemoveRelationship(int guild)
{
    return guild > 0 ? Send<CMD_GuildRemoveRelationship>(guild) : 0;
}

int CModFaction::Request_GuildAgreeRelationship(int guild, int answer, int kind)
{
    return guild > 0 && answer >= 0 ? Send<CMD_GuildAgreeRelationship>(guild, answer, kind) : 0;
}
