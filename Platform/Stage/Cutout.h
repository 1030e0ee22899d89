// Shows its children only where a stencil has pixels, or only where it has none.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Cutout : public Node {
public:
    void stencil(Ref<Node>);
    Node* stencil() const;
    void inverted(bool);
    void threshold(float); // of alpha
    void drawTree(Painter&) override;
};

} // namespace stage
