// Threads for what must not hold up the game, one for each work. They end when the game does.
#pragma once
#include <future>

namespace Workers {

void Start(std::function<void(const std::stop_token&)> work); // which looks at the token between its steps
template <class F> auto Ask(F work)                           // what it gives is there when it is ready
{
    const auto promise = std::make_shared<std::promise<decltype(work())>>();
    Start([=](const std::stop_token&) { promise->set_value(work()); });
    return promise->get_future();
}
void End(); // stops all and waits for them

bool Pause(std::chrono::milliseconds time, const std::stop_token& stop); // false: it was stopped
inline std::atomic<int> g_nHurry = 1;                                    // how many times shorter pauses are: for tests

} // namespace Workers
