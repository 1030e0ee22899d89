#include "Stage/Shared.h"

namespace stage {

namespace {
struct Parking {
    int depth = 0;
    std::vector<const Shared*> waiting;
};
thread_local Parking parking;
} // namespace

Shared::~Shared()
{
    if (parked_)
        std::ranges::replace(parking.waiting, this,
                             static_cast<const Shared*>(nullptr)); // deleted by hand while it waited
    if (Tie* tie = tie_.load(std::memory_order_acquire)) {
        tie->object = nullptr;
        tie->drop();
    }
}

void Shared::drop() const
{
    if (count_.fetch_sub(1, std::memory_order_acq_rel) != 1) return;
    if (!atOnce_ && Keep::park(this)) return;
    if (Tie* tie = tie_.load(std::memory_order_acquire)) tie->object = nullptr; // gone before its destructor runs
    delete this;
}

Tie* Shared::tie() const
{
    Tie* tie = tie_.load(std::memory_order_acquire);
    if (tie) return tie;
    auto* made = new Tie(this);
    if (tie_.compare_exchange_strong(tie, made)) return made;
    delete made;
    return tie;
}

Keep::Keep() { ++parking.depth; }

Keep::~Keep()
{
    if (parking.depth > 1) {
        --parking.depth;
        return;
    }
    // What a destructor lets go of joins the end of the line, so deep trees need no deep stack.
    for (size_t i = 0; i < parking.waiting.size(); ++i) {
        const Shared* object = parking.waiting[i];
        if (!object) continue;
        object->parked_ = false;
        if (object->count_.load(std::memory_order_acquire) > 0) continue;
        if (Tie* tie = object->tie_.load(std::memory_order_acquire)) tie->object = nullptr;
        delete object;
    }
    parking.waiting.clear();
    --parking.depth;
}

bool Keep::park(const Shared* object)
{
    if (parking.depth == 0) return false;
    if (!object->parked_) parking.waiting.push_back(object);
    object->parked_ = true;
    return true;
}

} // namespace stage
