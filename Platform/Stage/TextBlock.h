// A text in a room: aligned, wrapped, outlined.
#pragma once
#include "Stage/Node.h"

namespace stage {

struct TextStyle {
    std::string font;
    int size = 14;
    Tint edge{0, 0, 0};
    float edgeWidth = 0;
    int horizontal = 0; // 0 left, 1 centre, 2 right
    int vertical = 2;   // 0 top, 1 centre, 2 bottom
    bool operator==(const TextStyle&) const = default;
};

class TextBlock : public Node {
public:
    TextBlock();
    static Ref<TextBlock> make(const std::string& text, const TextStyle&, Tint, Size room);
    void text(const std::string&);
    const std::string& text() const;
    void style(const TextStyle&);
    const TextStyle& style() const;
    void room(Size); // a side of 0 is measured
    Size room() const;
    void drawSelf(Painter&) override;
};

} // namespace stage
