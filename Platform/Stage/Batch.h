// Holds the pictures and texts of one sheet; its place, visibility and opacity count for them.
#pragma once
#include "Stage/Node.h"
#include "Stage/Texture.h"

namespace stage {

class Batch : public Node {
public:
    Batch();
    static Ref<Batch> make(const std::string& path); // null when there is no such picture
    static Ref<Batch> make(Ref<Texture>);
    Ref<Texture> texture() const { return texture_; }
    void texture(Ref<Texture> texture) { texture_ = std::move(texture); } // it may arrive later than the first sprite
    int64_t lastUse() const { return lastUse_; } // the second in which it was made or its last child left

protected:
    void childGone() override;

private:
    Ref<Texture> texture_;
    int64_t lastUse_;
};

} // namespace stage
