// A picture that nodes are drawn into.
#pragma once
#include "Stage/Painter.h"

namespace stage {

class CanvasTexture;

class Canvas : public Node {
public:
    static Ref<Canvas> make(int w, int h); // null when it cannot be that large
    Canvas(int w, int h);
    ~Canvas() override;
    void open();             // begins with a transparent picture; also in the middle of drawing
    void draw(Node&);        // by its own place, from the canvas's bottom left corner
    void drawInPlace(Node&); // where it stands on the stage
    void close();
    Ref<Texture> texture(); // rows from the bottom up; empty before it was first opened
    void drawSelf(Painter&) override;

private:
    Matrix fromDesign() const;
    Ref<CanvasTexture> texture_;
    Painter::State corner_;
    std::optional<Painter::Scene> around_; // while it is open
};

} // namespace stage
