// A text of letters that are pictures: an atlas of equal cells, or a bitmap font.
#pragma once
#include "Stage/Node.h"

namespace stage {

struct GlyphSheet;
class Texture;

class GlyphRow : public Node {
public:
    GlyphRow();
    ~GlyphRow() override;
    static Ref<GlyphRow> atlas(const std::string& path, const std::string& text);
    static Ref<GlyphRow> font(const std::string& path, const std::string& text, int horizontal = 0);
    void text(const std::string&);
    const std::string& text() const { return text_; }
    void drawSelf(Painter&) override;

private:
    struct Piece {
        Texture* picture;
        Box at, place;
    };
    static Ref<GlyphRow> make(Ref<GlyphSheet>, const std::string& text, int horizontal);
    void layOut();
    void layOutLine(std::string_view line, float top);

    Ref<GlyphSheet> sheet_;
    std::string text_;
    int horizontal_ = 0; // 0 left, 1 centre, 2 right
    std::vector<Piece> pieces_;
};

} // namespace stage
