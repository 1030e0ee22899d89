// What members say to each other, and how they call each other.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Role/MySelf.h"
#include "Stage/Log.h"

namespace {

void AddLine(const ChatLine& line)
{
    GetChatSystem()->AddLine(line);
    const bool own = !line.speaker.empty() && line.speaker == MySelf().name; // comes back to him
    if (!own && !IsShowing(WND_FactionChatState)) AddNotice({PENDING_GuildChat});
}

void Handle_GuildChat(const std::string& speaker, const std::string& text)
{
    if (speaker.empty() || text.empty())
        return stage::Log::line("Name or chat content is empty !!! Error in %s %s %d", __FILE__, __func__, __LINE__);
    AddLine({.channel = CHANNEL_Guild, .speaker = speaker, .text = text});
}

void Handle_GuildDialogVoiceChat(const std::string& speaker, Blob clip)
{
    GetChatSystem()->AddLine(
        {.channel = CHANNEL_Guild, .speaker = speaker, .clip = GetChatSystem()->WriteVoiceToFile(clip)});
}

void Handle_CallMember(int64_t caller, const std::string& name)
{
    constexpr BOX call{20031};
    Ask(call, {PlainText(name)}, {caller});
}

void Handle_GuildHelp(const std::string& name, int scene, int x, int y)
{
    if (!name.empty())
        AddLine({.channel = CHANNEL_Guild,
                 .text = FormatName(name) + "在" + FormatPlayerPos(scene, x, y) + "发出求救信息，请点击前往救助！"});
}

void Handle_GuildItemCallPerson(std::string_view name, int post, int scene, int x, int y)
{
    const auto* city = Row<_DBC_SCENE_CITY>(scene);
    if (name.empty() || !city) return;
    const char* rank = post == 2 ? "(副首领)" : post == 3 ? "(首领)" : "";
    Ask(BOX_GuildCalls, {PlainText(name) + rank, std::string_view(city->name), x, y}, {scene, x, y});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GuildChat, 66, On<Handle_GuildChat>, "%s", "%s%s", SENT::Spoken},
    {CMD_CallMember, 70, On<Handle_CallMember>, "%s", "%l%s"},
    {CMD_AnswerCallMember, 71, Ignored, "%l%d", "%l%d"},
    {CMD_GuildHelp, 79, On<Handle_GuildHelp>, "", "%s%d%d%d", SENT::Once},
    {CMD_GuildItemCallPerson, 117, On<Handle_GuildItemCallPerson>, "", "%s%d%d%d%d"},
    {CMD_GuildDialogVoiceChat, 119, On<Handle_GuildDialogVoiceChat>, "%s%m", "%s%m"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_GuildChat(const std::string& text) { return text.empty() ? 0 : Send<CMD_GuildChat>(text); }

int CModFaction::Request_SendGuildDialogVoice(const std::string& text, std::string_view clip)
{
    return clip.empty() ? 0 : Send<CMD_GuildDialogVoiceChat>(text, Blob(clip));
}

int CModFaction::Request_CallMember(const std::string& name) { return name.empty() ? 0 : Send<CMD_CallMember>(name); }

int CModFaction::Request_AnswerCallMember(int64_t caller, int answer)
{
    return Send<CMD_AnswerCallMember>(caller, answer);
}

int CModFaction::Request_GuildHelp() { return Send<CMD_GuildHelp>(); }
