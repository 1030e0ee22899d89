// Calls in every step or after a time. A slot cancels when it dies or is assigned again.
#pragma once
#include "Stage/Shared.h"

namespace stage {

using Tick = std::function<void(float seconds)>;

class Slot {
public:
    Slot() = default;
    explicit Slot(uint64_t number) : number_(number) {}
    Slot(Slot&& other) noexcept : number_(std::exchange(other.number_, 0)) {}
    Slot& operator=(Slot&& other) noexcept;
    ~Slot();
    explicit operator bool() const; // a call is still to come

private:
    uint64_t number_ = 0;
};

// For plain objects, always, in the background too. Nodes have the same three calls, which run on the stage only.
namespace Ticker {
[[nodiscard]] Slot everyFrame(Tick);
[[nodiscard]] Slot every(float seconds, Tick);
[[nodiscard]] Slot once(float seconds, std::function<void()>);
} // namespace Ticker

} // namespace stage
