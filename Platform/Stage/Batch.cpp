#include "Stage/Batch.h"

#include "Stage/Host.h"

namespace stage {

Batch::Batch() : lastUse_(Host::nowMs() / 1000) {}

Ref<Batch> Batch::make(const std::string& path) { return make(TextureStore::get().add(path)); }

Ref<Batch> Batch::make(Ref<Texture> texture)
{
    if (!texture) return nullptr;
    const auto batch = Ref<Batch>::make();
    batch->texture_ = std::move(texture);
    return batch;
}

void Batch::childGone() { lastUse_ = Host::nowMs() / 1000; }

} // namespace stage
