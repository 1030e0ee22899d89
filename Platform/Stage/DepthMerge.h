// Draws the pictures of all batches of a layer in one order, whichever sheet they come from.
#pragma once
#include "Stage/Node.h"

namespace stage {

// By the depth of the batch, the depth of the picture, then attachment. What hangs in no batch counts as a picture of
// one with depth 0.
class DepthMerge {
public:
    void changed() { complete_ = false; } // something has come or gone
    void disorder() { ordered_ = false; } // a depth has changed
    void draw(Node& layer, Painter&);

private:
    struct Item {
        Node *batch, *node; // batch: null for what hangs in the layer itself
        int batchZ, z;
        uint64_t attached;
        bool operator<(const Item& other) const
        {
            if (batchZ != other.batchZ) return batchZ < other.batchZ;
            return z != other.z ? z < other.z : attached < other.attached;
        }
    };
    void gather(Node& layer);
    void sort();

    std::vector<Item> items_;
    bool complete_ = false, ordered_ = false;
};

} // namespace stage
