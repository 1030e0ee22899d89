#include "ChatLinks.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Stage/Utf8.h"

std::string FormatName(std::string_view player) { return "{008" + PlainText(player) + "}"; }

std::string FormatPlayerPos(int scene, int x, int y)
{
    return "{007#5(" + tostring(scene) + "." + tostring(x) + "." + tostring(y) + "),}";
}

std::string FormatVoice(int clip) { return "|V" + tostring(clip) + ",11,"; }

// A "0" or "1" anywhere means that a marker and another character stand before the name.
std::string ParseName(std::string_view link)
{
    link.remove_prefix(std::min<size_t>(link.size(), 1));
    if (link.find_first_of("01") != link.npos)
        for (int i = 0; i < 2; ++i) stage::Utf8::take(link);
    return std::string(link);
}

// What can't be read is -1.
LinkedPlace ParsePlace(std::string_view link)
{
    LinkedPlace place;
    std::string_view before = "5(";
    for (int* number : {&place.scene, &place.x, &place.y}) {
        if (!link.starts_with(before)) break;
        const char* end = link.data() + link.size();
        const auto [rest, error] = std::from_chars(link.data() + before.size(), end, *number);
        if (error != std::errc()) break;
        link = {rest, end};
        before = ".";
    }
    return place;
}

std::string ParsePlaceName(std::string_view link)
{
    const auto [scene, x, y] = ParsePlace(link);
    const auto* city = Row<_DBC_SCENE_CITY>(scene);
    if (!city) return std::string(link);
    return std::string(city->name) + "(" + tostring(std::max(x, 0)) + "," + tostring(std::max(y, 0)) + ")";
}

int ParseVoice(std::string_view link) { return ToInt(link.substr(std::min<size_t>(link.size(), 1))); }
