// Sparks, smoke and rain out of a file.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Particles : public Node {
public:
    static Ref<Particles> make(const std::string& path);
    void additive(bool);
    void drawSelf(Painter&) override;
};

} // namespace stage
