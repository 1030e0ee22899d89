// Turns what is drawn into few calls. Inside drawTree everything is in the space of the node being drawn.
#pragma once
#include "Stage/Picture.h"
#include "Stage/Program.h"

namespace stage {

struct Letter; // a glyph and its place

class Painter {
public:
    void draw(Node&); // with its transform and opacity; nothing when it is hidden
    void clip(Box);   // cut with the clip around it
    void unclip();
    uint64_t order();                                            // grows by one at each call
    void quad(Texture&, Box at, Box place, Tint, bool additive); // place: 0 to 1, mirrored when its size is negative
    void letters(std::span<const Letter>, Tint);                 // put on whole pixels
    void polygon(std::span<const Vec>, Tint, uint8_t opacity);
    void strip(Program&, Texture&, Texture* mask, const Quad&, bool additive);
};

} // namespace stage
