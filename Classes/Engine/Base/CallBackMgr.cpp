/*
 * Runs in Tick what was put off until then: first the calls for those who wait for a name, then
 * the work that other threads have finished. Only the finished work is guarded by m_lock. The list
 * of waiters has no lock, so AddCallBackInfoEx must be called on the thread that runs Tick.
 */
#include "CallBackMgr.h"

#include "Engine/Base/TimeSystem.h"

namespace {

// A frame runs at least this many, and more while there is time.
constexpr int kLeast = 30;
constexpr int64_t kMilliseconds = 50;

} // namespace

void CCallBackFucntionMgr::AddCallBackInfo(std::function<void()> finished)
{
    std::lock_guard guard(m_lock);
    m_finished.push_back(std::move(finished));
}

void CCallBackFucntionMgr::AddCallBackInfoEx(const std::string& name, CallBackFunction callback, int64_t key,
                                             int64_t value)
{
    if (!callback) return;
    auto known = std::ranges::find(m_waiting, name, &CallBackInfo::name);
    // For a known name the first callback stays, and emplace keeps the first value of a key: 7
    // with 1 and then 7 with 2 makes one call, with 1.
    if (known == m_waiting.end()) known = m_waiting.insert(known, {GetMSTime(), name, callback, {}});
    known->args.emplace(key, value);
}

void CCallBackFucntionMgr::Tick()
{
    TickSyn();
    TickAysn();
}

void CCallBackFucntionMgr::TickSyn()
{
    std::list<CallBackInfo> waiting; // whoever asks again meanwhile waits for the next frame
    waiting.swap(m_waiting);
    for (const auto& info : waiting)
        for (const auto& [key, value] : info.args) info.callback(key, value);
}

void CCallBackFucntionMgr::TickAysn()
{
    const int64_t start = GetMSTime();
    for (int done = 0; done < kLeast || GetMSTime() - start < kMilliseconds; ++done) {
        std::function<void()> finished;
        {
            std::lock_guard guard(m_lock);
            if (m_finished.empty()) return;
            // Taken out under the lock but run without it, so the work may itself add more.
            finished = std::move(m_finished.front());
            m_finished.pop_front();
        }
        if (!finished) return;
        finished();
    }
}

CCallBackFucntionMgr* GetCallBackFunctionMgr()
{
    static auto& manager = *new CCallBackFucntionMgr;
    return &manager;
}
