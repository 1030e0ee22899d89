#include "ModChat.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/TextType.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

bool IsChannel(int channel) { return channel >= 0 && channel < CHANNEL_All; }

struct Broadcast {
    Skip id;
    std::string speaker;
    Skip unread1, unread2;
    int channel;
    std::string text;
    Skip unread3, unread4, unread5, unread6;
};

void Handle_BroToPlayers(Skip, const std::vector<Broadcast>& lines)
{
    for (const Broadcast& line : lines)
        GetChatSystem()->HearLine(
            {.channel = CHANNEL(line.channel), .speaker = line.speaker, .text = CheckAndReplaceChina(line.text)});
}

void Handle_SetChatMsg(int channel, const std::string& speaker, std::string_view text, Skip, int vip, Skip, Skip,
                       int peerage)
{
    if (!IsChannel(channel)) return;
    GetChatSystem()->HearLine({.channel = CHANNEL(channel),
                               .speaker = speaker,
                               .text = CheckAndReplaceChina(text),
                               .vip = vip,
                               .peerage = peerage});
}

void Handle_SecretChatMsg(const std::string& speaker, const std::string& text, Skip, Skip, Skip, Skip, Skip)
{
    if (!speaker.empty()) GetChatSystem()->AddLine({.channel = CHANNEL_Private, .speaker = speaker, .text = text});
}

void Handle_DialogChat(int id, const std::string& name, const std::string& text, int sex, Skip, int level, int job)
{
    if (id < 0 || name.empty() || text.empty() || level < 0 || job < 0) return;
    GetChatSystem()->AddTalkLine({id, name, sex, job, level},
                                 {.channel = CHANNEL_Private, .speaker = name, .text = text});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChatWithPlayers, 0, Ignored, "%b%s%s%s", "%d%b"},
    {CMD_BroToPlayers, 1, On<Handle_BroToPlayers>, "", "%d%[%d%s%b%b%b%s%s%s%d%d]"},
    {CMD_ChatToFriend, 8, Ignored, "%d%d%s%d", "%d%d%d%s%s%d"},
    {CMD_SetChatMsg, 14, On<Handle_SetChatMsg>, "%d%s", "%d%s%s%d%d%d%d%d"},
    {CMD_SecretChatMsg, 15, On<Handle_SecretChatMsg>, "%s%s", "%s%s%d%d%d%d%d", SENT::Spoken},
    {CMD_DialogChat, 16, On<Handle_DialogChat>, "%d%s%s", "%d%s%s%d%d%d%d", SENT::Spoken},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModChat, kCmds);

int CModChat::Request_SendChatMsg(CHANNEL channel, const std::string& text)
{
    constexpr size_t longest = 399;
    if (text.empty() || text.size() > longest) return 0;
    const bool isPaid = channel == CHANNEL_Sell, isOrder = text.starts_with('@'); // of a game master
    return Send<CMD_SetChatMsg>.As(isPaid || isOrder ? SENT::Freely : SENT::Shouted, int(channel), text);
}

int CModChat::Request_SecretChatMsg(const std::string& receiver, const std::string& text)
{
    const bool refused = receiver.empty() || text.empty() || text.size() > kLongestSecret;
    return refused ? 0 : Send<CMD_SecretChatMsg>(receiver, text);
}

int CModChat::Request_DialogChat(int partner, const std::string& name, const std::string& text)
{
    return text.empty() ? 0 : Send<CMD_DialogChat>(partner, name, text);
}

int CModChat::Request_ChatWithPlayers(uint8_t kind, const std::string& a, const std::string& b, const std::string& c)
{
    return Send<CMD_ChatWithPlayers>(kind, a, b, c);
}

int CModChat::Request_FriendChatToPlayer(int target, const std::string& text, int value)
{
    const CObject_PlayerMySelf* hero = GetHero();
    return target == -1 || !hero ? 0 : Send<CMD_ChatToFriend>(target, int(hero->GetServerID()), text, value);
}
