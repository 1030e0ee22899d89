#include "Stage/Glyphs.h"

#include "Stage/Face.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

#include <ft2build.h>
#include FT_FREETYPE_H

using namespace stage;

namespace {

// A thousand outlined characters that no text has shown yet; the reference renders them plain.
void NewGlyphs(benchmark::State& state)
{
    constexpr char32_t first = 0x4e00, end = first + 1000;
    constexpr int size = 16;
    Stage::get().use();
    FT_Library library;
    FT_Face font;
    FT_Init_FreeType(&library);
    FT_New_Face(library, Host::calls().font().c_str(), 0, &font);
    FT_Set_Pixel_Sizes(font, 0, FT_UInt(std::lround(size * Screen::scale())));
    Face& face = Face::of("");
    Glyphs::age();
    struct Drawn {
        ~Drawn() { Inside::dropGlyphs(); }
    };
    Beside(
        state,
        [&] {
            for (char32_t c = first; c < end; ++c) Glyphs::find(face, size, c, 1);
            return Drawn();
        },
        [&] {
            for (char32_t c = first; c < end; ++c) FT_Load_Char(font, c, FT_LOAD_RENDER | FT_LOAD_TARGET_LIGHT);
            return 0;
        });
}
BENCHMARK(NewGlyphs)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace
