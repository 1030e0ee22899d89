#include "Engine/UI/UIResource.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Stage/Log.h"

#include <iconv.h>

namespace {

// The colours of the table both ways. Of two numbers for one colour only the first counts.
struct Colours {
    std::map<std::string, int, std::less<>> ids;
    std::unordered_map<int, std::string> texts;
};

const Colours& AllColours()
{
    static auto& colours = *new Colours;
    static const CDataBase* from = nullptr;
    const CDataBase* table = Tables::Of<_DBC_FONT_COLOR>();
    static bool said = false;
    if (!table && !std::exchange(said, true)) stage::Log::line("not read the front color table");
    if (std::exchange(from, table) == table) return colours;
    colours = {};
    for (const auto& row : Rows<_DBC_FONT_COLOR>()) {
        const std::string text = tostring(row.red, 3) + tostring(row.green, 3) + tostring(row.blue, 3);
        if (colours.ids.try_emplace(text, row.id).second) colours.texts.try_emplace(row.id, text);
    }
    return colours;
}

constexpr size_t kLongest = 10240; // of a text to convert
constexpr std::array<std::string_view, 3> kCodings = {"UTF-8", "GBK", "UCS-2"};
bool IsCoding(std::string_view name) { return std::ranges::find(kCodings, name) != kCodings.end(); }

} // namespace

std::string _getColor(int id)
{
    const auto& texts = AllColours().texts;
    const auto found = texts.find(id);
    return found == texts.end() ? "255255255" : found->second;
}

std::string _getColorID(std::string_view color)
{
    const auto& ids = AllColours().ids;
    const auto found = ids.find(color);
    return found == ids.end() ? "999" : tostring(found->second, 3);
}

std::string _getPicture(int id)
{
    const auto* row = Row<_DBC_TEXT_PICTURE>(id);
    return row ? std::string(row->text) : "";
}

std::string _getColor(std::string_view id) { return _getColor(ToInt(id)); }
std::string _getPicture(std::string_view id) { return _getPicture(ToInt(id)); }
const _DBC_UI_EFFECT* _getAnimation(int id) { return Row<_DBC_UI_EFFECT>(id); }

int TextCodingChange(std::string_view text, char (&out)[2], std::string_view from, std::string_view to)
{
    if (text.size() >= kLongest || !IsCoding(from) || !IsCoding(to)) return 0;
    const iconv_t converter = iconv_open(std::string(to).c_str(), std::string(from).c_str());
    if (converter == iconv_t(-1)) return 0;
    std::string result(text.size() * 4 + 2, '\0');
    char *in = const_cast<char*>(text.data()), *end = result.data();
    size_t left = text.size(), room = result.size();
    const size_t changed = iconv(converter, &in, &left, &end, &room);
    iconv_close(converter);
    if (changed != size_t(-1)) std::copy_n(result.begin(), 2, out);
    return int(changed + 1);
}
