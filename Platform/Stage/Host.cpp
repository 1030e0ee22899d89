#include "Stage/Host.h"

#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Screen.h"

namespace stage {

namespace {

// What came from the host's threads since the last step.
struct Queue {
    std::mutex lock;
    std::vector<std::function<void()>> events;
};

Queue& queue()
{
    static auto& one = *new Queue;
    return one;
}

HostCalls*& user()
{
    static HostCalls* calls = new HostCalls;
    return calls;
}

int64_t sinceBoot() // microseconds, sleep included
{
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return int64_t(time.tv_sec) * 1'000'000 + time.tv_nsec / 1000;
}

struct Clock {
    const int64_t day =
        std::chrono::duration_cast<std::chrono::microseconds>(std::chrono::system_clock::now().time_since_epoch())
            .count() -
        sinceBoot();
    std::mutex lock;
    std::function<int64_t()> pace;
    std::atomic<bool> paced = false;
};

Clock& theClock()
{
    static auto& one = *new Clock;
    return one;
}

Vec toDesign(float x, float y)
{
    const Vec border = Screen::border();
    return {(x - border.x) / Screen::scale(), (Screen::pixels().h - y - border.y) / Screen::scale()};
}

} // namespace

void HostCalls::alert(const std::string&, const std::string& text) { Log::error("%s", text.c_str()); }

int64_t Inside::nowUs()
{
    Clock& clock = theClock();
    if (clock.paced) {
        std::lock_guard guard(clock.lock);
        if (clock.pace) return clock.pace();
    }
    return clock.day + sinceBoot();
}

void Inside::post(std::function<void()> event)
{
    if (Loop::quitting()) return;
    std::lock_guard guard(queue().lock);
    queue().events.push_back(std::move(event));
}

void Inside::deliverEvents()
{
    std::vector<std::function<void()>> events;
    {
        std::lock_guard guard(queue().lock);
        events.swap(queue().events);
    }
    for (const auto& event : events) {
        if (Loop::quitting()) return;
        event();
    }
}

namespace Host {

void use(HostCalls& calls) { user() = &calls; }
HostCalls& calls() { return *user(); }
int64_t nowMs() { return Inside::nowUs() / 1000; }

void clock(std::function<int64_t()> microseconds)
{
    std::lock_guard guard(theClock().lock);
    theClock().pace = std::move(microseconds);
    theClock().paced = bool(theClock().pace);
}

void alert(const std::string& title, const std::string& text)
{
    static std::mutex lock;
    static auto& shown = *new std::set<std::string>;
    {
        std::lock_guard guard(lock);
        if (!shown.insert(text).second) return;
    }
    calls().alert(title, text);
}

void touch(Touch::Phase phase, int id, float x, float y)
{
    Inside::post([=] { Inside::touch({id, phase, toDesign(x, y)}); });
}

void key(Key key)
{
    Inside::post([=] { Inside::key(key); });
}

void typed(const std::string& text)
{
    Inside::post([=] { Inside::typed(text); });
}

void erased() { Inside::post(Inside::erased); }

void keyboard(KeyboardPhase phase, float height)
{
    Inside::post([=] {
        // What it covers of the picture, which may end above the screen's foot. 0 stays: not known.
        const float covered = toDesign(0, Screen::pixels().h - height).y;
        Inside::keyboard(phase, height > 0 ? std::max(covered, 1.0f) : 0);
    });
}

void lowMemory() { Inside::post(Inside::lowMemory); }
void closed() { Inside::post(Loop::quit); }

} // namespace Host
} // namespace stage
