#include "Stage/Ticker.h"

#include "Stage/Inside.h"
#include "Stage/Loop.h"
#include "Stage/Node.h"

namespace stage {

namespace {

struct Timer {
    uint64_t number = 0, firstStep = 0;
    Node* node = nullptr; // none: runs always
    bool once = false, cancelled = false;
    double interval = 0; // 0: every step
    double due = 0;      // time that counts towards the next call
    double since = 0;    // time since the last call
    Tick tick;
};

// In the order they were registered, which is that of their numbers.
struct Timers {
    std::vector<Timer> list;
    uint64_t last = 0;
    bool untidy = false;
};

Timers& timers()
{
    static auto& one = *new Timers;
    return one;
}

Timer* find(uint64_t number)
{
    auto& list = timers().list;
    const auto place = std::ranges::lower_bound(list, number, {}, &Timer::number);
    return place != list.end() && place->number == number && !place->cancelled ? &*place : nullptr;
}

void cancel(Timer& timer)
{
    timer.cancelled = timers().untidy = true;
    const Tick last = std::move(timer.tick); // what it held may cancel others as it dies
}

Slot add(Node* node, double interval, bool once, Tick tick)
{
    assert(Loop::onGameThread());
    Timers& t = timers();
    t.list.push_back({++t.last, Inside::stepNumber() + 1, node, once, false, interval, 0, 0, std::move(tick)});
    return Slot(t.last);
}

Tick withoutTime(std::function<void()> call)
{
    return [call = std::move(call)](float) { call(); };
}

// Whether the timer's time has come; what is left over counts for the next one.
bool isDue(Timer& timer, float seconds)
{
    timer.since += seconds;
    if (timer.interval <= 0) return true;
    timer.due += seconds;
    const double rounds = std::floor((timer.due + Inside::kClose) / timer.interval);
    timer.due -= rounds * timer.interval;
    return rounds > 0;
}

// By place, since the call may add timers and so move the list.
void step(size_t place, float seconds)
{
    Timer& timer = timers().list[place];
    if (timer.cancelled || timer.firstStep > Inside::stepNumber()) return;
    if (timer.node && !timer.node->onStage()) return;
    if (!isDue(timer, seconds)) return;

    Keep keep;
    Tick tick = std::move(timer.tick);
    if (timer.once) cancel(timer);
    tick(float(std::exchange(timer.since, 0)));
    Timer& same = timers().list[place];
    if (!same.cancelled) same.tick = std::move(tick);
}

} // namespace

void Inside::stepTickers(float seconds)
{
    Timers& t = timers();
    const size_t count = t.list.size();
    for (size_t i = 0; i < count && !Loop::quitting(); ++i) step(i, seconds);
    if (std::exchange(t.untidy, false)) std::erase_if(t.list, [](const Timer& timer) { return timer.cancelled; });
}

void Inside::dropTickers()
{
    for (size_t i = 0; i < timers().list.size(); ++i) cancel(timers().list[i]);
}

Slot& Slot::operator=(Slot&& other) noexcept
{
    const Slot old(std::exchange(number_, std::exchange(other.number_, 0)));
    return *this;
}

Slot::~Slot()
{
    if (Timer* timer = number_ ? find(number_) : nullptr) cancel(*timer);
}

Slot::operator bool() const { return number_ && find(number_); }

Slot Ticker::everyFrame(Tick tick) { return add(nullptr, 0, false, std::move(tick)); }
Slot Ticker::every(float seconds, Tick tick) { return add(nullptr, seconds, false, std::move(tick)); }
Slot Ticker::once(float seconds, std::function<void()> call)
{
    return add(nullptr, seconds, true, withoutTime(std::move(call)));
}

Slot Node::everyFrame(Tick tick) { return every(0, std::move(tick)); }

Slot Node::every(float seconds, Tick tick)
{
    ticking_ = true;
    return add(this, seconds, false, std::move(tick));
}

Slot Node::once(float seconds, std::function<void()> call)
{
    ticking_ = true;
    return add(this, seconds, true, withoutTime(std::move(call)));
}

void Node::cancelAll()
{
    if (!std::exchange(ticking_, false)) return;
    for (size_t i = 0; i < timers().list.size(); ++i)
        if (Timer& timer = timers().list[i]; timer.node == this) cancel(timer);
}

} // namespace stage
