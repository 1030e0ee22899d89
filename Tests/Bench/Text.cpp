#include "Host/Window/Window.h"
#include "Stage/Face.h"
#include "Stage/Glyphs.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Tests/Bench/Beside.h"

#include <ft2build.h>
#include FT_FREETYPE_H

namespace {

using namespace stage;

constexpr int kSize = 20;
constexpr char32_t kFirst = U'一', kCount = 1000;

// New characters with an edge of one point, against FreeType's plain drawing of them.
void OutlinedCharacters(benchmark::State& state)
{
    Host::use(host::Window::calls());
    FT_Library library;
    FT_Face face;
    FT_Init_FreeType(&library);
    if (FT_New_Face(library, Host::calls().font().c_str(), 0, &face) != 0) return state.SkipWithError("no font");
    FT_Set_Pixel_Sizes(face, 0, kSize);

    const auto outlined = [] {
        int seen = 0;
        for (char32_t c = kFirst; c < kFirst + kCount; ++c)
            seen += Glyphs::find(Face::of(""), kSize, c, 1).w + Glyphs::find(Face::of(""), kSize, c, 0).w;
        return seen;
    };
    const auto plain = [&] {
        int seen = 0;
        for (char32_t c = kFirst; c < kFirst + kCount; ++c) {
            FT_Load_Char(face, c, FT_LOAD_TARGET_LIGHT | FT_LOAD_RENDER);
            seen += int(face->glyph->bitmap.width);
        }
        return seen;
    };
    Glyphs::age();
    Beside(
        state,
        [&] {
            Inside::dropGlyphs();
            return outlined();
        },
        plain);
}
BENCHMARK(OutlinedCharacters)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
