#include "Stage/Cutout.h"

#include "Stage/Log.h"
#include "Stage/Painter.h"

namespace stage {

void Cutout::stencil(Ref<Node> node)
{
    if (stencil_ == node) return;
    Keep keep;
    const Ref<Node> before = std::exchange(stencil_, std::move(node));
    if (before && !before->parent()) stage(*before, false);
    if (stencil_) stage(*stencil_, onStage());
}

// Each cutout inside another has a bit of its own in the stencil buffer.
void Cutout::drawTree(Painter& painter)
{
    if (!stencil_) return Node::drawTree(painter);
    Renderer& renderer = Renderer::get();
    const Target around = renderer.target();
    const unsigned used = around.tested | around.written;
    const auto bit = uint8_t(~used & (used + 1));
    if (!bit) {
        Log::error("more than 8 cutouts inside each other");
        return Node::drawTree(painter);
    }
    renderer.stencil(bit, inverted_);

    Target target = around;
    target.written = bit;
    target.inverted = inverted_;
    target.threshold = threshold_;
    renderer.target(target);
    painter.draw(*stencil_);

    target = around;
    target.tested |= bit;
    renderer.target(target);
    Node::drawTree(painter);
    renderer.target(around);
}

} // namespace stage
