// A picture that nodes are drawn into.
#pragma once
#include "Stage/Picture.h"

namespace stage {

class Canvas : public Node {
public:
    static Ref<Canvas> make(int w, int h);
    void open();             // begins with a transparent picture
    void draw(Node&);        // from the canvas's bottom left corner
    void drawInPlace(Node&); // where it stands on the stage
    void close();
    Ref<Texture> texture(); // rows from the bottom up
    void drawSelf(Painter&) override;
};

} // namespace stage
