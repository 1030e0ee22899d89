#include "Workers.h"

namespace Workers {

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

void Start(std::function<void(const std::stop_token&)> work)
{
    std::lock_guard guard(state().lock);
    state().workers.remove_if([](const Worker& worker) { return worker.over.load(); });
    Worker& worker = state().workers.emplace_back();
    worker.thread = std::jthread([&worker, work = std::move(work)](const std::stop_token& stop) {
        work(stop);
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

} // namespace Workers
