#include "ChatRules.h"

#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"

namespace {

constexpr Client_GlobalParamID kPause{21}, kWorldPause{67}, kMapPause{68};
constexpr NOTICE kWorldTooSoon{263}, kMapTooSoon{264};

int64_t Since(int64_t last, int64_t now) { return last == 0 ? INT64_MAX : now - last; }

} // namespace

std::string DelStringFlag(std::string_view text)
{
    constexpr size_t kColour = 3;
    std::string plain;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '{')
            i += kColour;
        else if (text[i] != '}')
            plain += text[i];
    }
    return plain;
}

bool IsInvalidMsg(std::string_view text)
{
    return GetLogicCharCount(text) <= 0 || DelStringFlag(text).find_first_not_of(' ') == std::string::npos;
}

ChatWait MustWait(CHANNEL channel, std::string_view text, const OwnChat& said, int64_t now)
{
    if (Since(said.any, now) <= GetParamByType(kPause) * int64_t(1000)) return {NOTICE_TooSoon};
    return MustWaitThere(channel, text, said, now);
}

ChatWait MustWaitThere(CHANNEL channel, std::string_view text, const OwnChat& said, int64_t now)
{
    const int world = GetParamByType(kWorldPause), map = GetParamByType(kMapPause);
    if (channel == CHANNEL_World && !text.starts_with('@') && Since(said.world, now) < world * int64_t(1000))
        return {kWorldTooSoon, world};
    if (channel == CHANNEL_Map && Since(said.map, now) < map * int64_t(1000)) return {kMapTooSoon, map};
    return {};
}
