#include "Stage/DepthMerge.h"

#include "Stage/Batch.h"
#include "Stage/Painter.h"

namespace stage {

void DepthMerge::draw(Node& layer, Painter& painter)
{
    if (!std::exchange(complete_, true)) gather(layer);
    if (!std::exchange(ordered_, true)) sort();
    for (size_t i = 0; i < items_.size(); ++i) {
        const auto [batch, node, batchZ, z, attached] = items_[i];
        batch ? painter.draw(*batch, *node) : painter.draw(*node);
    }
}

void DepthMerge::gather(Node& layer)
{
    items_.clear();
    for (const auto& child : layer.children_) {
        auto* batch = dynamic_cast<Batch*>(child.get());
        if (!batch) items_.push_back({nullptr, child.get(), 0, child->z_, child->attached_});
        for (const auto& picture : batch ? batch->children_ : std::vector<Ref<Node>>())
            items_.push_back({batch, picture.get(), batch->z_, picture->z_, picture->attached_});
    }
    std::ranges::sort(items_, std::less());
    ordered_ = true;
}

// From one step to the next few pictures pass each other, so each moves only a little.
void DepthMerge::sort()
{
    for (Item& item : items_) {
        item.batchZ = item.batch ? item.batch->z_ : 0;
        item.z = item.node->z_;
        item.attached = item.node->attached_;
    }
    for (auto item = items_.begin(); item != items_.end(); ++item)
        for (auto at = item; at != items_.begin() && *at < *std::prev(at); --at) std::iter_swap(at, std::prev(at));
}

} // namespace stage
