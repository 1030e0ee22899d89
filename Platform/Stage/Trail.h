// A ribbon that fades behind a moving point.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Texture;

// Follows its own position. Once it has faded and only its parent holds it, it removes itself.
class Trail : public Node {
public:
    Trail();
    static Ref<Trail> make(float fade, float segment, float width, Tint, const std::string& picture);
    void moved() override;
    void drawSelf(Painter&) override;

private:
    struct Point {
        Vec at;
        float age = 0;
    };
    void pass(float seconds);
    bool heldByParentAlone() const;
    std::pair<Vec, Vec> edges(size_t point) const; // left and right of the way, in its own space

    float fade_ = 0, segment_ = 0, width_ = 0;
    Ref<Texture> texture_;
    std::vector<Point> points_; // in the parent's space, the oldest first
    float still_ = 0;
    Slot slot_;
};

} // namespace stage
