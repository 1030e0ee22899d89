#include "Stage/TextBlock.h"

#include "Stage/Face.h"
#include "Stage/Glyphs.h"
#include "Stage/Painter.h"
#include "Stage/Screen.h"
#include "Stage/Utf8.h"

namespace stage {

namespace {

std::string startOf(std::string_view text, Face& face, int size, float room)
{
    room -= float(face.width(U'…', size));
    size_t length = 0;
    for (std::string_view rest = text; const char32_t character = Utf8::take(rest);) {
        room -= float(face.width(character, size));
        if (room < 0) break;
        length = text.size() - rest.size();
    }
    return std::string(text.substr(0, length)) + "…";
}

} // namespace

TextBlock::TextBlock() { anchor({0.5f, 0.5f}); }
TextBlock::~TextBlock() = default;

Ref<TextBlock> TextBlock::make(const std::string& text, const TextStyle& style, Tint tint, Size room)
{
    auto made = Ref<TextBlock>::make();
    made->text_ = text;
    made->style_ = style;
    made->room_ = room;
    made->tint(tint);
    made->layOut();
    return made;
}

void TextBlock::text(const std::string& text)
{
    if (text == text_) return;
    text_ = text;
    layOut();
}

void TextBlock::style(const TextStyle& style)
{
    if (style == style_) return;
    style_ = style;
    layOut();
}

void TextBlock::room(Size room)
{
    if (room == room_) return;
    room_ = room;
    layOut();
}

void TextBlock::layOut()
{
    Face& face = Face::of(style_.font);
    const auto lineHeight = float(face.lineHeight(style_.size));
    const bool wraps = room_.h == 0 || room_.h >= 2 * lineHeight;
    shown_ = text_;
    const auto breakShown = [&] { breakLines(face, style_.size, shown_, wraps ? room_.w : 0, lines_); };
    breakShown();
    if (room_.h > 0 && lines_.size() > 1 && (float(lines_.size()) - 0.5f) * lineHeight > room_.h) {
        std::ranges::replace(shown_, '\n', ' '); // else more than half a line would stand over its neighbours
        breakShown();
    }
    if (style_.cuts && !wraps && room_.w > 0 && lines_.size() == 1 && float(lines_[0].width) > room_.w) {
        shown_ = startOf(shown_, face, style_.size, room_.w);
        breakShown();
    }
    area_ = room_;
    if (room_.w == 0)
        for (const TextLine& line : lines_) area_.w = std::max(area_.w, float(line.width));
    if (room_.h == 0) area_.h = lineHeight * float(lines_.size());
    size(area_);
    age_ = 0;
}

void TextBlock::placeLetters()
{
    letters_.clear();
    const auto lineHeight = float(Face::of(style_.font).lineHeight(style_.size));
    const float spare = area_.h - lineHeight * float(lines_.size());
    const auto place = [&](float edge) {
        float top = area_.h - spare * float(style_.vertical) / 2;
        for (const TextLine& line : lines_) {
            placeLine(line, {(area_.w - float(line.width)) * float(style_.horizontal) / 2, top}, edge);
            top -= lineHeight;
        }
    };
    if (style_.edgeWidth > 0) place(style_.edgeWidth);
    edges_ = letters_.size();
    place(0);
}

// From the top left corner of the line. Its letters lie whole pixels apart, whatever a point is.
void TextBlock::placeLine(const TextLine& line, Vec start, float edge)
{
    Face& face = Face::of(style_.font);
    const float scale = Screen::scale();
    const float baseline = std::round(start.y * scale) - float(face.ascent(style_.size, scale));
    std::string_view rest = line.text;
    while (const char32_t character = Utf8::take(rest)) {
        Letter letter = Glyphs::find(face, style_.size, character, edge);
        const Box pixels = letter.at;
        letter.at = {(std::round(start.x * scale) + pixels.x) / scale, (baseline + pixels.y) / scale, pixels.w / scale,
                     pixels.h / scale};
        if (letter.page) letters_.push_back(letter);
        start.x += float(face.width(character, style_.size));
    }
}

void TextBlock::drawSelf(Painter& painter)
{
    if (std::exchange(age_, Glyphs::age()) != Glyphs::age()) placeLetters();
    const std::span letters(letters_);
    painter.letters(letters.first(edges_), style_.edge);
    painter.letters(letters.subspan(edges_), tint());
}

} // namespace stage
