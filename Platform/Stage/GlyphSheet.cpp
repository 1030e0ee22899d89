#include "Stage/GlyphSheet.h"

#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Properties.h"
#include "Stage/Utf8.h"

namespace stage {

namespace {

using Sheets = std::map<std::string, Ref<GlyphSheet>>;

Sheets& sheets()
{
    static auto& all = *new Sheets;
    return all;
}

// The "key=value" words of a line; a value in quotes may hold blanks.
struct Words {
    explicit Words(std::string_view line)
    {
        if (line.ends_with('\r')) line.remove_suffix(1);
        kind = line.substr(0, line.find(' '));
        while (true) {
            const size_t equals = line.find('=');
            if (equals == line.npos) return;
            const std::string_view before = line.substr(0, equals);
            const std::string_view key = before.substr(before.rfind(' ') + 1);
            line.remove_prefix(equals + 1);
            const bool quoted = line.starts_with('"');
            if (quoted) line.remove_prefix(1);
            const size_t end = std::min(line.find(quoted ? '"' : ' '), line.size());
            values[key] = line.substr(0, end);
            line.remove_prefix(end);
        }
    }
    float number(std::string_view key) const
    {
        int value = 0;
        if (auto found = values.find(key); found != values.end())
            std::from_chars(found->second.data(), found->second.data() + found->second.size(), value);
        return float(value);
    }

    std::string_view kind;
    std::map<std::string_view, std::string_view> values;
};

void keepLeast(int& known, int number, int lowest)
{
    if (number >= lowest && (known == 0 || number < known)) known = number;
}

// What a file says of its cells. Each tool has its own keys, so a word in them tells what a value is. Where several
// have that word, the least counts: the whole picture is larger than a cell, and the last character follows the first.
struct Atlas {
    explicit Atlas(const Properties& file)
    {
        constexpr int lowestCode = ' '; // what is less is a version or a count of rows
        int other = 0;
        for (const std::string& key : file.keys()) {
            const std::string value = file.text(key);
            const int number = file.integer(key);
            if (speaksOf(value, {".png", ".jpg"}))
                picture = value;
            else if (speaksOf(key, {"width"}))
                keepLeast(width, number, 1);
            else if (speaksOf(key, {"height"}))
                keepLeast(height, number, 1);
            else if (speaksOf(key, {"first", "start", "begin"}))
                keepLeast(first, value.size() == 1 ? uint8_t(value[0]) : number, lowestCode);
            else
                keepLeast(other, number, lowestCode);
        }
        if (first == 0) first = other; // its key has none of these words
    }

    std::string picture;
    int width = 0, height = 0;
    int first = 0; // the first character's code; the file may have the character itself
};

Ref<GlyphSheet> readAtlas(const std::string& path)
{
    const Ref<Properties> file = Properties::file(path);
    if (!file) return nullptr;
    const Atlas atlas(*file);
    if (atlas.width == 0 || atlas.height == 0 || atlas.first == 0) {
        Log::once("%s: no width or height of a cell, or no code of the first character", path.c_str());
        return nullptr;
    }
    const Ref<Texture> picture = TextureStore::get().add(pictureOf(path, atlas.picture));
    if (!picture) return nullptr;
    const Size cell = {float(atlas.width), float(atlas.height)};
    auto sheet = Ref<GlyphSheet>::make();
    sheet->lineHeight = cell.h;
    sheet->blank = cell.w;
    sheet->bytes = true;
    auto code = char32_t(atlas.first);
    for (float y = 0; y + cell.h <= picture->size().h; y += cell.h)
        for (float x = 0; x + cell.w <= picture->size().w && code < 0x100; x += cell.w)
            sheet->cells[code++] = {picture, {x, y, cell.w, cell.h}, {}, cell.w};
    return sheet;
}

// In lines, "char id=65 x=0", or in elements, <char id="65" x="0"/>, which become lines.
Ref<GlyphSheet> readFont(const std::string& path)
{
    Bytes file = Files::read(path);
    std::ranges::replace(file, '<', '\n');
    if (file.empty()) {
        Log::line("no bitmap font \"%s\"", path.c_str());
        return nullptr;
    }
    auto sheet = Ref<GlyphSheet>::make();
    std::map<float, Ref<Texture>> pages;
    for (const auto line : std::views::split(std::string_view(file), '\n')) {
        const Words words({line.begin(), line.end()});
        if (words.kind == "common") sheet->lineHeight = words.number("lineHeight");
        if (words.kind == "page") {
            const auto name = words.values.find("file");
            if (name == words.values.end()) continue;
            pages[words.number("id")] = TextureStore::get().add(pictureOf(path, std::string(name->second)));
        }
        if (words.kind != "char") continue;
        const Ref<Texture>& picture = pages[words.number("page")];
        if (!picture) continue;
        sheet->cells[char32_t(words.number("id"))] = {
            picture,
            {words.number("x"), words.number("y"), words.number("width"), words.number("height")},
            {words.number("xoffset"), words.number("yoffset")},
            words.number("xadvance")};
    }
    if (sheet->cells.empty()) Log::once("%s: no letters that can be read", path.c_str());
    return sheet;
}

Ref<GlyphSheet> load(const std::string& path, Ref<GlyphSheet> (*read)(const std::string&))
{
    if (auto known = sheets().find(path); known != sheets().end()) return known->second;
    Ref<GlyphSheet> sheet = read(path);
    if (sheet) sheets()[path] = sheet;
    return sheet;
}

} // namespace

Ref<GlyphSheet> GlyphSheet::atlas(const std::string& path) { return load(path, readAtlas); }
Ref<GlyphSheet> GlyphSheet::font(const std::string& path) { return load(path, readFont); }

char32_t GlyphSheet::take(std::string_view& text) const
{
    if (!bytes) return Utf8::take(text);
    if (text.empty()) return 0;
    const auto byte = uint8_t(text.front());
    text.remove_prefix(1);
    return byte;
}

const GlyphSheet::Cell* GlyphSheet::find(char32_t code) const
{
    const auto cell = cells.find(code);
    return cell == cells.end() ? nullptr : &cell->second;
}

float GlyphSheet::advance(char32_t code) const
{
    const Cell* cell = find(code);
    return cell ? cell->advance : blank;
}

float GlyphSheet::width(std::string_view line) const
{
    float width = 0;
    while (const char32_t code = take(line)) width += advance(code);
    return width;
}

void GlyphSheet::dropUnused()
{
    std::erase_if(sheets(), [](const auto& sheet) { return sheet.second.alone(); });
}

} // namespace stage
