#include "ChatLines.h"

#include "Engine/Base/Records/Player.h"
#include "Game/Object/Chat/ChatLinks.h"

namespace {

std::string Mark(int64_t id)
{
    const auto* row = Row<_DBC_SHOW_COLOR>(id);
    return row ? std::string(row->mark) : "";
}

std::string PrivateText(const ChatLine& line)
{
    const std::string speaker = line.speaker.empty() ? "我" : FormatName(line.speaker),
                      receiver = line.receiver.empty() ? "我" : FormatName(line.receiver);
    return speaker + " 对 " + receiver + " 说：" + SaidIn(line);
}

} // namespace

const SChannel& ChannelOf(CHANNEL channel)
{
    static constexpr SChannel unknown{CHANNEL_All, CHANNEL_All, "", "All_Bar", "Button_All", ""};
    const auto* found = std::ranges::find(kChannels, channel, &SChannel::id);
    return found == std::end(kChannels) ? unknown : *found;
}

// On the system's channel the server itself writes behind a name.
std::string SaidIn(const ChatLine& line)
{
    if (line.clip > 0) return FormatVoice(line.clip);
    const bool byPlayer = line.channel == CHANNEL_Private || (!line.speaker.empty() && line.channel != CHANNEL_System);
    return byPlayer ? SaidText(line.text) : line.text;
}

std::string ChatText(const ChatLine& line)
{
    constexpr int64_t kPeerages = 100; // behind the marks for VIP levels
    const std::string label = line.horn ? "【喇叭】" : ChannelOf(line.channel).label;
    if (line.channel == CHANNEL_Private) return label + PrivateText(line);
    const bool bySystem = line.channel == CHANNEL_System;
    if (line.speaker.empty()) return label + (bySystem ? "{041" + line.text + "}" : SaidIn(line));
    const char* says = bySystem ? "" : line.clip > 0 ? " 说: " : "说:";
    return label + FormatName(line.speaker) + Mark(line.vip) + Mark(kPeerages + line.peerage) + says + SaidIn(line);
}

std::string TalkText(const ChatLine& line)
{
    return line.speaker.empty() ? SaidIn(line) : FormatName(line.speaker) + " 说: " + SaidIn(line);
}
