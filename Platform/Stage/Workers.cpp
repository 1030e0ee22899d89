#include "Stage/Workers.h"

#include "Stage/Log.h"

namespace stage::Workers {

namespace {

struct Worker {
    std::atomic<bool> over = false;
    std::jthread thread;
};

struct State {
    std::mutex lock;
    std::list<Worker> workers;
};

State& state()
{
    static auto& one = *new State;
    return one;
}

} // namespace

void Try(const std::function<void()>& step)
{
    try {
        step();
    } catch (const std::exception& fault) {
        Log::error("A worker has failed: %s", fault.what());
    }
}

void Start(Work work)
{
    std::lock_guard guard(state().lock);
    state().workers.remove_if([](const Worker& worker) { return worker.over.load(); });
    Worker& worker = state().workers.emplace_back();
    worker.thread = std::jthread([&worker, work = std::move(work)](const std::stop_token& stop) {
        Try([&] { work(stop); });
        worker.over = true;
    });
}

void End()
{
    std::list<Worker> workers;
    {
        std::lock_guard guard(state().lock);
        workers.swap(state().workers);
    }
    for (Worker& worker : workers) worker.thread.request_stop();
}

bool Pause(std::chrono::milliseconds time, const std::stop_token& stop)
{
    std::mutex lock;
    std::unique_lock guard(lock);
    std::condition_variable_any stopped;
    stopped.wait_for(guard, stop, time / g_nHurry.load(), [] { return false; });
    return !stop.stop_requested();
}

void Queue::Add(const std::string& name, Work work)
{
    std::lock_guard guard(m_lock);
    m_names.insert(name);
    m_waiting.emplace_back(name, std::move(work));
    for (; m_nThreads < m_nMost; ++m_nThreads)
        Start([this](const std::stop_token& stop) {
            while (DoNext(stop)) {}
        });
    m_wake.notify_one();
}

bool Queue::DoNext(const std::stop_token& stop)
{
    std::unique_lock guard(m_lock);
    m_wake.wait(guard, stop, [this] { return !m_waiting.empty(); });
    if (stop.stop_requested()) {
        m_waiting.clear();
        m_names.clear();
        --m_nThreads;
        return false;
    }
    const auto [name, work] = std::move(m_waiting.front());
    m_waiting.pop_front();
    guard.unlock();
    Try([&] { work(stop); });
    guard.lock();
    m_names.extract(name);
    return true;
}

bool Queue::Has(const std::string& name) const
{
    std::lock_guard guard(m_lock);
    return m_names.contains(name);
}

bool Queue::IsIdle() const
{
    std::lock_guard guard(m_lock);
    return m_names.empty();
}

} // namespace stage::Workers
