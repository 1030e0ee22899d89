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

class Picture : public Node {
public:
    Picture();
    static Ref<Picture> make(const std::string& path);
    static Ref<Picture> make(Ref<Texture>);
    static Ref<Picture> make(Ref<Frame>);
    bool show(const std::string& path);
    virtual void showFrame(Ref<Frame>);
    void place(Box); // shows a part, from the top left
    void stretch(Size);
    void flip(bool x, bool y);
    void additive(bool);
    Ref<Texture> texture() const;
    Vec offset() const;
    Box seen() const; // the drawn rectangle, in node space
    Quad corners() const;
    Batch* batch() const;
    void drawSelf(Painter&) override;
};

} // namespace stage
