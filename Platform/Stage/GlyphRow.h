// A text of letters that are pictures: an atlas of equal cells, or a bitmap font.
#pragma once
#include "Stage/Node.h"

namespace stage {

class GlyphRow : public Node {
public:
    static Ref<GlyphRow> atlas(const std::string& path, const std::string& text);
    static Ref<GlyphRow> font(const std::string& path, const std::string& text, int horizontal = 0);
    void text(const std::string&);
    const std::string& text() const;
    void drawSelf(Painter&) override;
};

} // namespace stage
