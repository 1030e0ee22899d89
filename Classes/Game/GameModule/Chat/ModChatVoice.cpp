// Chat by voice.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Role/MySelf.h"
#include "Stage/Log.h"

namespace {

constexpr int kToOne = -1; // in place of a channel

void Handle_VoiceChat(int channel, int id, const std::string& name, Blob voice, int sex, Skip, int job, int level)
{
    if (name == MySelf().name) return; // he has it already, in the talk in which he spoke
    const int clip = GetChatSystem()->WriteVoiceToFile(voice);
    if (channel != kToOne) return stage::Log::line("Channel is not ciChannelInvalid , Invalid msg !!! ");
    if (id < 0 || name.empty() || level < 0 || job < 0) return;
    GetChatSystem()->AddTalkLine({id, name, sex, job, level},
                                 {.channel = CHANNEL_Private, .speaker = name, .clip = clip});
}

void Handle_VoiceChatChannelID(CObject_PlayerMySelf&, int channel, const std::string& speaker, Blob voice, Skip,
                               int vip, Skip, Skip, int peerage)
{
    const int clip = GetChatSystem()->WriteVoiceToFile(voice);
    if (speaker.empty()) return;
    GetChatSystem()->AddLine(
        {.channel = CHANNEL(channel), .speaker = speaker, .clip = clip, .vip = vip, .peerage = peerage});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VoiceChat, 17, On<Handle_VoiceChat>, "%d%s%m", "%d%d%s%m%d%d%d%d", SENT::Shouted},
    {CMD_VoiceChatChannelID, 18, On<Handle_VoiceChatChannelID>, "", "%d%s%m%d%d%d%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);

int CModChat::Request_SendVoiceByChannleID(CHANNEL channel, std::string_view clip)
{
    const bool refused = channel < 0 || channel >= CHANNEL_All || clip.empty();
    return refused ? 0 : Send<CMD_VoiceChat>(int(channel), "", Blob(clip));
}

int CModChat::Request_SendVoiceByActorName(const std::string& name, std::string_view clip)
{
    return clip.empty() ? 0 : Send<CMD_VoiceChat>.As(SENT::Spoken, kToOne, name, Blob(clip));
}
