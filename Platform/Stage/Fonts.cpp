#include "Stage/Fonts.h"

#include "Stage/Face.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Stage/Utf8.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MULTIPLE_MASTERS_H
#include FT_OUTLINE_H

namespace stage {

namespace {

constexpr int kUsualSize = 14, kGreatestSize = 255;
constexpr float kFixed = 64; // FreeType counts in 64ths of a pixel

int orUsual(int size) { return size > 0 ? std::min(size, kGreatestSize) : kUsualSize; }

// Control characters and marks that only steer a text.
bool takesNoRoom(char32_t c)
{
    return c < 0x20 || (c >= 0x7F && c < 0xA0) || (c >= 0x200B && c < 0x2010) || (c >= 0xFE00 && c < 0xFE10) ||
           c == 0xFEFF;
}

FT_Library library()
{
    static FT_Library one = nullptr;
    if (!one) FT_Init_FreeType(&one);
    return one;
}

bool isChinas(FT_Face face) { return face->family_name && std::strstr(face->family_name, " SC"); }

// Each country writes some characters its own way. The phones' font has a face for each, Japan's first.
FT_Face chinas(FT_Face face, const std::string& file)
{
    for (FT_Long i = 1; i < face->num_faces && !isChinas(face); ++i) {
        FT_Face other;
        if (FT_New_Face(library(), file.c_str(), i, &other) != 0) break;
        if (isChinas(other)) std::swap(face, other);
        FT_Done_Face(other);
    }
    return face;
}

// New phones have all weights in one face, which begins as its thinnest.
void useRegular(FT_Face face)
{
    FT_MM_Var* font;
    if (FT_Get_MM_Var(face, &font) != 0) return;
    std::vector<FT_Fixed> values;
    for (const FT_Var_Axis& axis : std::span(font->axis, font->num_axis))
        values.push_back(axis.tag == FT_MAKE_TAG('w', 'g', 'h', 't') ? 400 << 16 : axis.def);
    FT_Set_Var_Design_Coordinates(face, font->num_axis, values.data());
    FT_Done_MM_Var(library(), font);
}

// The windows are laid out for lines of 1.17 times a text's size, whatever a phone's font asks for. Chinese characters
// stand in their middle.
void useUsualLine(FT_Face face)
{
    face->ascender = FT_Short(face->units_per_EM * 95 / 100);
    face->descender = FT_Short(face->units_per_EM * -22 / 100);
}

} // namespace

Face& Face::standard()
{
    static Face& one = *[] {
        const std::string file = Host::calls().font();
        if (Face* face = load(file)) {
            useUsualLine(face->face_);
            return face;
        }
        Log::error("the default font is missing: \"%s\"", file.c_str());
        return new Face;
    }();
    return one;
}

Face& Face::of(std::string_view font)
{
    static auto& faces = *new std::map<std::string, Face*, std::less<>>;
    if (font.empty()) return standard();
    if (auto known = faces.find(font); known != faces.end()) return *known->second;
    const std::string name(font);
    Face* face = load(name);
    if (!face) face = load("Font/TTF/" + name.substr(name.rfind('/') + 1));
    if (!face) Log::line("no font \"%s\": the default one takes its place", name.c_str());
    return *(faces[name] = face ? face : &standard());
}

// Several names may lead to one file.
Face* Face::load(const std::string& name)
{
    static auto& files = *new std::map<std::string, Face*>;
    const std::string file = Files::full(name);
    auto [place, isNew] = files.try_emplace(file, nullptr);
    if (!isNew) return place->second;
    auto face = std::make_unique<Face>();
    return place->second = face->open(file) ? face.release() : nullptr;
}

// A font is large, and few of its characters are ever shown: where it is a file of its own, it isn't read as a whole.
bool Face::open(const std::string& file)
{
    if (FT_New_Face(library(), file.c_str(), 0, &face_) == 0) {
        face_ = chinas(face_, file);
        useRegular(face_);
        return true;
    }
    file_ = Files::read(file);
    return !file_.empty() && FT_New_Memory_Face(library(), reinterpret_cast<const FT_Byte*>(file_.data()),
                                                FT_Long(file_.size()), 0, &face_) == 0;
}

const Face::Shape& Face::shape(char32_t character)
{
    auto [place, isNew] = shapes_.try_emplace(character);
    Shape& shape = place->second;
    if (!isNew) return shape;
    const unsigned glyph = face_ ? FT_Get_Char_Index(face_, character) : 0;
    if (glyph == 0 && this != &standard()) return shape = standard().shape(character);
    shape = {this, glyph, character < 0x80 ? 0.5f : 1.0f};
    if (face_ && FT_Load_Glyph(face_, glyph, FT_LOAD_NO_SCALE) == 0)
        shape.advance = float(face_->glyph->metrics.horiAdvance) / float(face_->units_per_EM);
    if (takesNoRoom(character)) shape = {};
    return shape;
}

int Face::width(char32_t character, int size)
{
    return int(std::lround(shape(character).advance * float(orUsual(size))));
}

int Face::lineHeight(int size) const
{
    if (!face_) return orUsual(size);
    return int(
        std::ceil(float(face_->ascender - face_->descender) * float(orUsual(size)) / float(face_->units_per_EM)));
}

int Face::ascent(int size, float scale) const
{
    if (!face_) return 0;
    return int(std::lround(float(face_->ascender) * float(orUsual(size)) * scale / float(face_->units_per_EM)));
}

bool Face::load(unsigned glyph, float size)
{
    const auto fixed = FT_F26Dot6(size * kFixed);
    if (std::exchange(size_, fixed) != fixed) FT_Set_Char_Size(face_, fixed, fixed, 72, 72);
    return FT_Load_Glyph(face_, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) == 0;
}

Drawing Face::draw(char32_t character, int size, float scale, float edge)
{
    const Shape& shape = this->shape(character);
    const float pixels = float(orUsual(size)) * scale;
    if (!shape.face || !shape.face->face_ || !shape.face->load(shape.glyph, pixels)) return {};
    FT_GlyphSlot slot = shape.face->face_->glyph;
    const float spare = float(width(character, size)) * scale - shape.advance * pixels;
    const auto beside = FT_Pos(std::lround(spare / 2)) * FT_Pos(kFixed);
    const auto thickness = FT_Pos(edge * scale * kFixed);
    if (edge > 0) FT_Outline_Embolden(&slot->outline, 2 * thickness);
    FT_Outline_Translate(&slot->outline, beside - thickness, -thickness);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return {};
    const FT_Bitmap& bitmap = slot->bitmap;
    return {slot->bitmap_left, slot->bitmap_top, int(bitmap.width), int(bitmap.rows), bitmap.pitch, bitmap.buffer};
}

Size Fonts::measure(std::string_view font, int size, std::string_view text)
{
    Face& face = Face::of(font);
    int width = 0;
    while (const char32_t character = Utf8::take(text)) width += face.width(character, size);
    return {float(width), float(face.lineHeight(size))};
}

int Fonts::lineHeight(std::string_view font, int size) { return Face::of(font).lineHeight(size); }

} // namespace stage
