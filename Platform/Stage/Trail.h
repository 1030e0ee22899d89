// A ribbon that fades behind a moving point.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Trail : public Node {
public:
    static Ref<Trail> make(float fade, float segment, float width, Tint, const std::string& picture);
    void drawSelf(Painter&) override;
};

} // namespace stage
