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

std::string beside(const std::string& path, const std::string& name)
{
    return path.substr(0, path.rfind('/') + 1) + name;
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

// A picture's name, the size of a cell and the code of the first character. Each file has its own keys for them, so
// they are known by what they hold. The size of the whole picture may stand there, too, or a version.
struct Atlas {
    explicit Atlas(const Properties& file)
    {
        for (const std::string& key : file.keys()) {
            const std::string value = file.text(key);
            const int number = file.integer(key);
            const auto has = [&key](const char* part) { return key.find(part) != key.npos; };
            const bool isWidth = has("idth"), isHeight = has("eight");
            int& known = isWidth ? width : isHeight ? height : first;
            const int least = isWidth || isHeight ? 1 : ' ';
            if (value.find('.') != value.npos && value.find_first_not_of("0123456789.") != value.npos)
                picture = value;
            else if (number >= least && (known == 0 || number < known))
                known = number;
        }
    }

    std::string picture;
    int width = 0, height = 0, first = 0;
};

Ref<GlyphSheet> readAtlas(const std::string& path)
{
    const Ref<Properties> file = Properties::file(path);
    if (!file) return nullptr;
    const Atlas atlas(*file);
    const Size cell = {float(atlas.width), float(atlas.height)};
    if (atlas.picture.empty() || cell.w == 0 || cell.h == 0 || atlas.first == 0) {
        Log::error("%s: no picture, size of a cell or first character", path.c_str());
        return nullptr;
    }
    const Ref<Texture> picture = TextureStore::get().add(beside(path, atlas.picture));
    if (!picture) return nullptr;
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

Ref<GlyphSheet> readFont(const std::string& path)
{
    const Bytes file = Files::read(path);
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
            pages[words.number("id")] = TextureStore::get().add(beside(path, std::string(name->second)));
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
