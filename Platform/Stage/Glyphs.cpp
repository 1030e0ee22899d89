#include "Stage/Glyphs.h"

#include "Stage/Face.h"
#include "Stage/GlyphSheet.h"
#include "Stage/Inside.h"
#include "Stage/Screen.h"

namespace stage {

namespace {

constexpr int kGap = 1;          // empty pixels between glyphs, for texts that are scaled or turned
constexpr int kShelfSteps = 4;   // glyphs of nearly the same height share a shelf
constexpr float kEdgeSteps = 16; // edges are told apart by so much of a point

// A page that is filled in rows, one a height.
struct Shelves {
    struct Shelf {
        int x = 0, y = 0;
    };

    std::optional<Shelf> room(int w, int h)
    {
        const int height = (h + kShelfSteps - 1) / kShelfSteps * kShelfSteps;
        Shelf& shelf = open.try_emplace(height, Shelf{GlyphPage::kSide, 0}).first->second;
        if (shelf.x + w > GlyphPage::kSide) {
            if (used + height > GlyphPage::kSide) return {};
            shelf = {0, std::exchange(used, used + height)};
        }
        return Shelf{std::exchange(shelf.x, shelf.x + w), shelf.y};
    }

    Ref<GlyphPage> page = Ref<GlyphPage>::make();
    std::map<int, Shelf> open; // by height
    int used = 0;
};

struct Atlas {
    std::vector<Shelves> pages;
    std::unordered_map<uint64_t, Letter> letters;
    std::map<const Face*, uint64_t> faces;
    float scale = 0;
    int age = 1;
};

Atlas& atlas()
{
    static auto& one = *new Atlas;
    return one;
}

Letter keep(const Drawing& glyph)
{
    const int w = glyph.w + kGap, h = glyph.h + kGap;
    if (glyph.w == 0 || w > GlyphPage::kSide || h > GlyphPage::kSide) return {};
    auto& pages = atlas().pages;
    auto place = pages.empty() ? std::nullopt : pages.back().room(w, h);
    if (!place) place = pages.emplace_back().room(w, h);
    GlyphPage& page = *pages.back().page;
    page.put(place->x, place->y, glyph.w, glyph.h, glyph.coverage, glyph.pitch);
    return {&page,
            uint16_t(place->x),
            uint16_t(place->y),
            uint16_t(glyph.w),
            uint16_t(glyph.h),
            {float(glyph.left), float(glyph.top - glyph.h), float(glyph.w), float(glyph.h)}};
}

} // namespace

Letter Glyphs::find(Face& face, int size, char32_t character, float edge)
{
    Atlas& a = atlas();
    const uint64_t font = a.faces.try_emplace(&face, a.faces.size()).first->second;
    const uint64_t key = ((font << 16 | uint16_t(size)) << 16 | uint16_t(edge * kEdgeSteps)) << 21 | character;
    auto [place, isNew] = a.letters.try_emplace(key);
    if (isNew) place->second = keep(face.draw(character, size, a.scale, edge));
    return place->second;
}

int Glyphs::age()
{
    if (std::exchange(atlas().scale, Screen::scale()) != Screen::scale()) Inside::dropGlyphs();
    return atlas().age;
}

void Inside::dropGlyphs()
{
    Atlas& a = atlas();
    a.letters.clear();
    a.pages.clear();
    ++a.age;
    GlyphSheet::dropUnused();
}

} // namespace stage
