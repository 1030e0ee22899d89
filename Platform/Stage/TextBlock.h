// A text in a room: aligned, wrapped, outlined.
#pragma once
#include "Stage/Node.h"
#include "Stage/TextLines.h"

namespace stage {

struct Letter;

struct TextStyle {
    std::string font;
    int size = 14;
    Tint edge{0, 0, 0};
    float edgeWidth = 0;
    int horizontal = 0; // 0 left, 1 centre, 2 right
    int vertical = 2;   // 0 top, 1 centre, 2 bottom
    bool cuts = false;  // a single line that is wider than its room ends with "…"
    bool operator==(const TextStyle&) const = default;
};

class TextBlock : public Node {
public:
    TextBlock();
    ~TextBlock() override;
    static Ref<TextBlock> make(const std::string& text, const TextStyle&, Tint, Size room);
    void text(const std::string&);
    const std::string& text() const { return text_; }
    void style(const TextStyle&);
    const TextStyle& style() const { return style_; }
    void room(Size); // a side of 0 is measured
    Size room() const { return room_; }
    void drawSelf(Painter&) override;

private:
    void layOut();
    void placeLetters();
    void placeLine(const TextLine&, Vec start, float edge);

    std::string text_, shown_;
    TextStyle style_;
    Size room_, area_; // what was asked for, and what that gave
    std::vector<TextLine> lines_;
    std::vector<Letter> letters_; // all edges, then all fillings
    size_t edges_ = 0;
    int age_ = 0; // of the glyphs behind the letters
};

} // namespace stage
