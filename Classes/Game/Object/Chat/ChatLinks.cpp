#include "ChatLinks.h"

#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Game/Object/Item/ItemLink.h"
#include "Stage/Utf8.h"

std::string FormatName(std::string_view player) { return "{008" + PlainText(player) + "}"; }

std::string FormatPlayerPos(int scene, int x, int y)
{
    return "{007#5(" + tostring(scene) + "." + tostring(x) + "." + tostring(y) + "),}";
}

std::string FormatVoice(int clip) { return "|V" + tostring(clip) + ",11,"; }

namespace {

// Of what players can link to; nothing for all else.
std::string LinkAnew(std::string_view link)
{
    if (link.empty()) return "";
    const std::string_view rest = link.substr(1);
    switch (link[0]) {
    case '3':
        return EquipLink(rest);
    case '4': { // it shows whom it leads to
        const std::string name = ParseName(link);
        return name.empty() ? "" : "{008#40 " + PlainText(name) + ",}";
    }
    case '5': {
        const auto [scene, x, y] = ParsePlace(link);
        return scene > 0 ? FormatPlayerPos(scene, x, y) : "";
    }
    case '7':
        return ParseItemName(rest).empty() ? "" : FormatItem(ParseItemString(rest));
    }
    return "";
}

// A link, a face or a bracket off the text; nothing if it begins otherwise. Nobody writes a clip: it might be
// another's.
std::string TakeMark(std::string_view& text)
{
    const size_t end = text.find(',');
    if (text[0] == '#' && end != text.npos) {
        const std::string link = LinkAnew(text.substr(1, end - 1));
        if (!link.empty()) text.remove_prefix(end + 1);
        return link;
    }
    std::string_view mark;
    for (const std::string_view bracket : {"{002【}", "{002】}"})
        if (text.starts_with(bracket)) mark = bracket;
    for (const auto& face : Rows<_DBC_EXPRESSION>())
        if (text.starts_with(face.code)) mark = face.code;
    text.remove_prefix(mark.size());
    return std::string(mark);
}

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

} // namespace

std::string SaidText(std::string_view text)
{
    constexpr size_t colour = 4; // "{007"
    std::string said;
    for (int coloured = 0; !text.empty();) {
        if (const std::string mark = TakeMark(text); !mark.empty()) {
            said += mark;
        } else if (text[0] == '{' && text.size() > colour && std::ranges::all_of(text.substr(1, colour - 1), IsDigit)) {
            text.remove_prefix(colour);
            ++coloured;
        } else if (text[0] == '}' && coloured > 0) {
            text.remove_prefix(1);
            --coloured;
        } else {
            const std::string_view plain = text.substr(0, text.find_first_of("{}#&|", 1));
            said += PlainText(plain);
            text.remove_prefix(plain.size());
        }
    }
    return said;
}

std::string NoticeText(std::string_view text)
{
    const std::string lines = strReplace(text, "\\n", "\n");
    std::string notice;
    for (const auto line : std::views::split(lines, '\n'))
        notice += (notice.empty() ? "" : "\\n") + SaidText({line.begin(), line.end()});
    return notice;
}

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
