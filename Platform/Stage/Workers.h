// Threads for what must not hold up the game, one for each work. They end when the game does.
#pragma once
#include <future>

namespace stage::Workers {

// A thread that fails would end the game: what it throws is logged, and costs this step alone.
void Try(const std::function<void()>& step);

using Work = std::function<void(const std::stop_token&)>; // which looks at the token between its steps
void Start(Work work);
template <class F> auto Ask(F work) // what it gives is there when it is ready; an empty one when it failed
{
    const auto promise = std::make_shared<std::promise<decltype(work())>>();
    Start([=](const std::stop_token&) {
        decltype(work()) result{};
        Try([&] { result = work(); });
        promise->set_value(std::move(result));
    });
    return promise->get_future();
}
void End(); // stops all and waits for them

bool Pause(std::chrono::milliseconds time, const std::stop_token& stop); // false: it was stopped
inline std::atomic<int> g_nHurry = 1;                                    // how many times shorter pauses are: for tests

// Works by name that wait for one of a few threads, the oldest first.
class Queue {
public:
    explicit Queue(int threads) : m_nMost(threads) {}
    void Add(const std::string& name, Work work);
    bool Has(const std::string& name) const; // it waits or is under way
    bool IsIdle() const;

private:
    bool DoNext(const std::stop_token& stop);

    mutable std::mutex m_lock;
    std::condition_variable_any m_wake;
    std::deque<std::pair<std::string, Work>> m_waiting;
    std::multiset<std::string> m_names; // of those under way too
    const int m_nMost;
    int m_nThreads = 0;
};

} // namespace stage::Workers
