#include "Stage/GlyphRow.h"

#include "Stage/GlyphSheet.h"
#include "Stage/Painter.h"

namespace stage {

GlyphRow::GlyphRow() : sheet_(Ref<GlyphSheet>::make()) { anchor({0.5f, 0.5f}); }

GlyphRow::~GlyphRow() = default;

Ref<GlyphRow> GlyphRow::atlas(const std::string& path, const std::string& text)
{
    return make(GlyphSheet::atlas(path), text, 0);
}

Ref<GlyphRow> GlyphRow::font(const std::string& path, const std::string& text, int horizontal)
{
    return make(GlyphSheet::font(path), text, horizontal);
}

Ref<GlyphRow> GlyphRow::make(Ref<GlyphSheet> sheet, const std::string& text, int horizontal)
{
    if (!sheet) return nullptr;
    auto row = Ref<GlyphRow>::make();
    row->sheet_ = sheet;
    row->horizontal_ = horizontal;
    row->text_ = text;
    row->layOut();
    return row;
}

void GlyphRow::text(const std::string& text)
{
    if (text == text_) return;
    text_ = text;
    layOut();
}

void GlyphRow::layOut()
{
    pieces_.clear();
    const std::string_view all = text_;
    float width = 0, height = 0;
    for (const auto line : std::views::split(all, '\n')) {
        width = std::max(width, sheet_->width({line.begin(), line.end()}));
        height += sheet_->lineHeight;
    }
    size({width, std::max(height, sheet_->lineHeight)});
    for (const auto line : std::views::split(all, '\n')) {
        layOutLine({line.begin(), line.end()}, height);
        height -= sheet_->lineHeight;
    }
}

void GlyphRow::layOutLine(std::string_view line, float top)
{
    float pen = (size().w - sheet_->width(line)) * float(horizontal_) / 2;
    while (const char32_t code = sheet_->take(line)) {
        if (const GlyphSheet::Cell* cell = sheet_->find(code)) {
            const Box from = cell->from;
            const Size whole = cell->picture->size();
            pieces_.push_back({cell->picture.get(),
                               {pen + cell->offset.x, top - cell->offset.y - from.h, from.w, from.h},
                               {from.x / whole.w, from.y / whole.h, from.w / whole.w, from.h / whole.h}});
        }
        pen += sheet_->advance(code);
    }
}

void GlyphRow::drawSelf(Painter& painter)
{
    for (const Piece& piece : pieces_) painter.quad(*piece.picture, piece.at, piece.place, tint(), false);
}

} // namespace stage
