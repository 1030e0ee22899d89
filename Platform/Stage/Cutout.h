// Shows its children only where a stencil has pixels, or only where it has none.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Cutout : public Node {
public:
    void stencil(Ref<Node>); // need not be a child; its place is in this node. None: nothing is cut
    Node* stencil() const { return stencil_.get(); }
    void inverted(bool on) { inverted_ = on; }
    void threshold(float alpha) { threshold_ = alpha; } // pixels at or below it don't count
    void drawTree(Painter&) override;

protected:
    Node* companion() const override { return stencil_.get(); }

private:
    Ref<Node> stencil_;
    bool inverted_ = false;
    float threshold_ = 0;
};

} // namespace stage
