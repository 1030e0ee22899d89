// A picture, or a frame of a sheet, on stage.
#pragma once
#include "Stage/Frame.h"
#include "Stage/Node.h"

namespace stage {

class Batch;

struct Corner {
    Vec at;
    Tint tint;
    uint8_t opacity = 255;
    Vec place, mask; // 0 to 1 inside the textures
};
using Quad = std::array<Corner, 4>; // top left, bottom left, top right, bottom right

// Drawn in the size of its frame, whatever size the node is given for touches and layout.
class Picture : public Node {
public:
    Picture();
    static Ref<Picture> make(const std::string& path); // null when there is nothing to show, and so below
    static Ref<Picture> make(Ref<Texture>);
    static Ref<Picture> make(Ref<Frame>);
    bool show(const std::string& path); // the whole of it, and so below
    void show(Ref<Texture>);
    virtual void showFrame(Ref<Frame>);
    void place(Box);    // shows a part of the file, from the top left, in its own size
    void stretch(Size); // to this size, which the node takes too
    void flip(bool x, bool y);
    bool flippedX() const { return flipX_; }
    void additive(bool on) { additive_ = on; }
    bool additive() const { return additive_; }
    Ref<Texture> texture() const { return texture_; }
    Vec offset() const { return offset_; }
    Box seen() const { return at_; } // the drawn rectangle, in node space
    Quad corners() const;
    Batch* batch() const; // that it hangs in
    void drawSelf(Painter&) override;

private:
    void show(Ref<Texture>, Box place, Vec offset, Size whole);
    void layOut();

    Ref<Texture> texture_;
    Box place_; // pixels of the file
    Vec offset_;
    Size whole_, drawn_; // the untrimmed canvas, and the size it is stretched to
    bool flipX_ = false, flipY_ = false, additive_ = false;
    Box at_, part_; // as they are drawn: in the node, and 0 to 1 in the texture
};

} // namespace stage
