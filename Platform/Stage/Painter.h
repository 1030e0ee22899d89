// Puts nodes, pictures and letters where they belong. Inside drawTree everything is in the space of the node being
// drawn.
#pragma once
#include "Stage/GlyphPage.h"
#include "Stage/Inside.h"
#include "Stage/Picture.h"
#include "Stage/Program.h"
#include "Stage/Renderer.h"

namespace stage {

// A glyph and its place: made of pixels of a page, lying on a text whose size is in points.
struct Letter {
    GlyphPage* page = nullptr;
    uint16_t x = 0, y = 0, w = 0, h = 0; // in the page, from the top left
    Box at;                              // in the node, from the lower left corner
};

class Painter {
public:
    void draw(Node&); // with its transform and opacity; nothing when it is hidden
    void clip(Box);   // cut with the clip around it
    void unclip();
    bool grey(bool on) { return std::exchange(renderer_.grey, on); } // gives back what was
    uint64_t order() { return ++order_; }                            // grows by one at each call
    void quad(Texture&, Box at, Box place, Tint, bool additive); // place: 0 to 1, mirrored when its size is negative
    void corners(Texture&, const Quad&, bool additive);          // each with its own colour
    void letters(std::span<const Letter>, Tint);                 // put on whole pixels
    void polygon(std::span<const Vec>, Tint, uint8_t opacity);   // a convex one
    void strip(Program&, Texture&, Texture* mask, const Quad&, bool additive);

private:
    friend class Canvas;
    friend class Cutout;
    friend class DepthMerge;
    friend class Gauge;
    friend void Inside::drawStage(Node* root);
    static Painter& get();
    static double wholePixel(double place);

    struct State {     // of a node at hand
        Matrix matrix; // from the space of the node to pixels
        float opacity = 1;
    };
    struct Place { // 0 to 1, from the top left
        float left, top, right, bottom;
    };
    struct Scene { // what another target interrupts
        Target target;
        const State* state;
        Area clip;
        size_t clips;
    };
    Scene start(const Target&, const State*, Area whole);
    void goOn(Scene);

    State inside(const Node&) const;
    void draw(Node& batch, Node& child); // the child alone, through its batch
    uint32_t colour(Tint, bool additive, float opacity = 1) const;
    void sharp(Texture&, Box at, Size pixels, Place, uint32_t colour); // on whole pixels, unless it is scaled
    void upright(Texture&, Area at, Place, uint32_t colour);
    std::array<Vec, 4> placed(const Quad&) const;
    void turned(Texture&, Box at, Place, uint32_t colour);
    // Every point has to be in sight of the first; the picture would fill the box.
    void fan(Texture&, std::span<const Vec> points, Box at, Place, uint32_t colour);
    bool outside(std::span<const Vec> corners, const Area*& scissor) const;

    Renderer& renderer_ = Renderer::get();
    const State* now_ = nullptr; // lives where the node at hand is being drawn
    Area clip_;
    std::vector<Area> clips_;  // around the clip that holds now
    std::vector<Vec> corners_; // of the fan at hand
    uint64_t order_ = 0;
};

} // namespace stage
