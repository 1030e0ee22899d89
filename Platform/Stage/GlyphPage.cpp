#include "Stage/GlyphPage.h"

#include "Stage/Renderer.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {

std::vector<GlyphPage*>& pages()
{
    static auto& all = *new std::vector<GlyphPage*>;
    return all;
}

} // namespace

GlyphPage::GlyphPage()
{
    reserve(kSide, kSide);
    filled_ = true;
    pages().push_back(this);
}

GlyphPage::~GlyphPage() { std::erase(pages(), this); }

void GlyphPage::put(int x, int y, int w, int h, const uint8_t* coverage, int pitch)
{
    assert(x >= 0 && y >= 0 && x + w <= kSide && y + h <= kSide);
    for (int row = 0; row < h; ++row)
        std::transform(coverage + ptrdiff_t(row) * pitch, coverage + ptrdiff_t(row) * pitch + w,
                       &pixels_[size_t(y + row) * kSide + x], [](uint8_t covered) { return covered * 0x0101; });
    // With an empty row on each side, which a scaled text touches.
    firstRow_ = std::min(firstRow_, std::max(y - 1, 0));
    endRow_ = std::max(endRow_, std::min(y + h + 1, kSide));
    usedRows_ = std::max(usedRows_, endRow_);
}

unsigned GlyphPage::name()
{
    if (onSurface()) return name_;
    if (!Renderer::get().surface()) return 0;
    newName();
    glTexImage2D(GL_TEXTURE_2D, 0, GL_LUMINANCE_ALPHA, kSide, kSide, 0, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE, nullptr);
    firstRow_ = 0;
    endRow_ = usedRows_;
    return name_;
}

void GlyphPage::uploadAll()
{
    for (GlyphPage* page : pages())
        if (page->onSurface() && page->firstRow_ < page->endRow_) page->upload();
}

// Whole rows, since there is no way to say how long a row in memory is.
void GlyphPage::upload()
{
    glBindTexture(GL_TEXTURE_2D, name_);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, firstRow_, kSide, endRow_ - firstRow_, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE,
                    &pixels_[size_t(firstRow_) * kSide]);
    ++Renderer::get().counted.uploads;
    firstRow_ = kSide;
    endRow_ = 0;
}

} // namespace stage
