#include "Stage/Motion.h"

#include "Stage/Frame.h"
#include "Stage/Inside.h"
#include "Stage/Loop.h"
#include "Stage/Picture.h"

namespace stage {

namespace {

constexpr double kEndless = std::numeric_limits<double>::infinity();

// What one part remembers on one node.
struct State {
    bool begun = false;
    int round = 0; // which part, frame or repetition it is at
    double time = 0;
    Vec from;
    uint64_t called = 0; // the last step in which it made its call
};

using Left = std::optional<double>; // what is left of the step's time when a part has ended

struct Course;

// One link of a motion. The states of a whole motion lie in one row, each before those of the parts it is made of.
struct Part : Motion {
    explicit Part(double length, size_t states = 1) : length(length), states(states) {}
    virtual Left step(Course&, State*, double seconds, bool last) const = 0;
    virtual void show(Node&) const {} // what is to be seen at once when it comes first

    const double length;
    const size_t states;
};

Ref<Part> part(const Ref<Motion>& motion) { return static_cast<Part*>(motion.get()); }

struct Course : Run {
    Course() = default;
    Course(Node& node, Ref<Part> motion) : motion(std::move(motion)), states(this->motion->states), mover(&node)
    {
        node_ = &node;
    }
    bool goesOn() const { return target() && target()->onStage(); }
    void end() { node_ = nullptr; }

    const Ref<Part> motion;
    std::vector<State> states;
    const Node* const mover = nullptr; // may have died
    bool begun = false;
    bool endless = false; // inside a repetition without end
};

struct Runs {
    std::vector<Ref<Course>> list; // in the order they were started
    std::unordered_multimap<const Node*, Course*> of;
    bool moving = false;

    void forget(const Course& course)
    {
        const auto [first, last] = of.equal_range(course.mover);
        const auto found = std::find_if(first, last, [&](const auto& entry) { return entry.second == &course; });
        if (found != last) of.erase(found);
    }
};

Runs& runs()
{
    static auto& one = *new Runs;
    return one;
}

void startAgain(State* state, const Part& part)
{
    for (State& s : std::span(state, part.states)) s = {.called = s.called};
}

// A value that goes evenly from where it is to its end.
template <class Start, class Set> struct Change : Part {
    Change(double seconds, Start start, Set set) : Part(std::max(seconds, 0.0)), start(start), set(set) {}
    Left step(Course& run, State* state, double seconds, bool) const override
    {
        Node& node = *run.target();
        if (!std::exchange(state->begun, true)) state->from = start(node);
        state->time += seconds;
        const double left = state->time - length;
        const bool ended = left >= -Inside::kClose;
        set(node, state->from, ended ? 1 : float(state->time / length));
        return ended ? Left(std::max(left, 0.0)) : std::nullopt;
    }
    const Start start;
    const Set set;
};

template <class Start, class Set> Ref<Motion> change(float seconds, Start start, Set set)
{
    return Ref<Change<Start, Set>>::make(seconds, start, set);
}

Vec position(Node& node) { return node.position(); }
Vec scaling(Node& node) { return node.scale(); }
Vec turning(Node& node) { return {node.rotation(), 0}; }
Vec fading(Node& node) { return {float(node.opacity()), 0}; }
Vec nothing(Node&) { return {}; }

Vec between(Vec from, Vec to, float share) { return share == 1 ? to : from + (to - from) * share; }

struct Appear : Change<Vec (*)(Node&), void (*)(Node&, Vec, float)> {
    explicit Appear(double seconds)
        : Change(seconds, nothing, [](Node& node, Vec, float share) { node.opacity(int(std::lround(255 * share))); })
    {}
    void show(Node& node) const override { node.opacity(0); }
};

struct Call : Part {
    explicit Call(std::function<void(Node&)> call) : Part(0), call(std::move(call)) {}
    Call(Shared& owner, std::function<void(Node&)> call) : Part(0), call(std::move(call)), owner(&owner), owned(true) {}
    Left step(Course& run, State* state, double seconds, bool last) const override
    {
        if (std::exchange(state->begun, true)) return seconds; // the call took the node off the stage for a while
        const uint64_t calledBefore = std::exchange(state->called, Inside::stepNumber());
        if (run.endless && calledBefore == Inside::stepNumber()) return seconds;
        if (owned && !owner) return seconds;
        Node& node = *run.target();
        if (last) run.end();
        call(node);
        return seconds;
    }
    const std::function<void(Node&)> call;
    const Weak<Shared> owner;
    const bool owned = false;
};

struct Frames : Part {
    Frames(std::vector<Ref<Frame>> frames, double each)
        : Part(std::max(each, 0.0) * double(frames.size())),
          frames(std::move(frames)),
          each(each)
    {}
    Left step(Course& run, State* state, double seconds, bool) const override
    {
        const int count = int(frames.size()), before = std::exchange(state->begun, true) ? state->round : -1;
        state->time += seconds;
        const double reached = each > 0 ? (state->time + Inside::kClose) / each : before + 1;
        state->round = int(std::min(reached, double(count)));
        showLatest(*run.target(), before, std::min(state->round, count - 1));
        if (state->round < count) return std::nullopt;
        return each > 0 ? std::clamp(state->time - length, 0.0, seconds) : seconds;
    }
    void show(Node& node) const override { showLatest(node, -1, 0); }

    // A frame that is missing leaves the one before it.
    void showLatest(Node& node, int before, int now) const
    {
        auto* picture = dynamic_cast<Picture*>(&node);
        if (!picture || frames.empty()) return;
        for (int i = now; i > before; --i)
            if (frames[i]) return picture->showFrame(frames[i]);
    }
    const std::vector<Ref<Frame>> frames;
    const double each;
};

struct Row : Part {
    explicit Row(std::vector<Ref<Part>> parts)
        : Part(std::accumulate(parts.begin(), parts.end(), 0.0, [](double sum, auto& p) { return sum + p->length; }),
               std::accumulate(parts.begin(), parts.end(), size_t(1),
                               [](size_t sum, auto& p) { return sum + p->states; })),
          parts(std::move(parts))
    {}
    Left step(Course& run, State* state, double seconds, bool last) const override
    {
        State* own = state + 1;
        for (int i = 0; i < state->round; ++i) own += parts[i]->states;
        while (state->round < int(parts.size())) {
            const Part& part = *parts[state->round];
            const Left left = part.step(run, own, seconds, last && state->round + 1 == int(parts.size()));
            if (!left) return std::nullopt;
            ++state->round;
            own += part.states;
            seconds = *left;
            if (!run.goesOn()) return std::nullopt;
        }
        return seconds;
    }
    void show(Node& node) const override
    {
        if (!parts.empty()) parts.front()->show(node);
    }
    const std::vector<Ref<Part>> parts;
};

struct Together : Part {
    Together(Ref<Part> one, Ref<Part> other)
        : Part(std::max(one->length, other->length), 1 + one->states + other->states),
          parts{std::move(one), std::move(other)}
    {}
    Left step(Course& run, State* state, double seconds, bool last) const override
    {
        constexpr int kBoth = 3;
        State* own = state + 1;
        double least = seconds;
        for (int i = 0; i < 2; own += parts[i++]->states) {
            const int bit = 1 << i;
            if (state->round & bit) continue;
            const Left left = parts[i]->step(run, own, seconds, last && (state->round | bit) == kBoth);
            if (left) {
                state->round |= bit;
                least = std::min(least, *left);
            }
            if (!run.goesOn()) return std::nullopt;
        }
        return state->round == kBoth ? Left(least) : std::nullopt;
    }
    void show(Node& node) const override
    {
        for (const auto& part : parts) part->show(node);
    }
    const Ref<Part> parts[2];
};

struct Times : Part {
    Times(Ref<Part> inner, int count)
        : Part(count > 0 ? inner->length * count : 0, 1 + inner->states),
          inner(std::move(inner)),
          count(count)
    {}
    Left step(Course& run, State* state, double seconds, bool last) const override
    {
        while (state->round < count) {
            const Left left = inner->step(run, state + 1, seconds, last && state->round + 1 == count);
            if (!left) return std::nullopt;
            ++state->round;
            startAgain(state + 1, *inner);
            seconds = *left;
            if (!run.goesOn()) return std::nullopt;
        }
        return seconds;
    }
    void show(Node& node) const override
    {
        if (count > 0) inner->show(node);
    }
    const Ref<Part> inner;
    const int count;
};

struct Forever : Part {
    explicit Forever(Ref<Part> inner) : Part(kEndless, 1 + inner->states), inner(std::move(inner)) {}
    // What is left after the round at hand is less than another one: whole rounds are skipped.
    Left step(Course& run, State* state, double seconds, bool) const override
    {
        run.endless = true;
        for (int round = 0; round < 2 && run.goesOn(); ++round) {
            const Left left = inner->step(run, state + 1, seconds, false);
            if (!left) break;
            startAgain(state + 1, *inner);
            seconds = inner->length > 0 ? std::fmod(*left, inner->length) : 0;
        }
        run.endless = false;
        return std::nullopt;
    }
    void show(Node& node) const override { inner->show(node); }
    const Ref<Part> inner;
};

void step(Course& run, float seconds)
{
    if (!run.goesOn()) return;
    Keep keep;
    runs().moving |= run.motion->length != kEndless;
    const bool begun = std::exchange(run.begun, true);
    if (run.motion->step(run, run.states.data(), begun ? seconds : 0, true)) run.end();
}

} // namespace

Ref<Motion> Motion::move(Vec to, float s)
{
    return change(s, position, [to](Node& node, Vec from, float share) { node.position(between(from, to, share)); });
}

Ref<Motion> Motion::shift(Vec by, float s)
{
    return change(s, position, [by](Node& node, Vec from, float share) { node.position(from + by * share); });
}

Ref<Motion> Motion::curve(Vec control1, Vec control2, Vec end, float s)
{
    return change(s, position, [=](Node& node, Vec from, float t) {
        const float u = 1 - t;
        node.position(from * (u * u * u) + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + end * (t * t * t));
    });
}

Ref<Motion> Motion::scale(float to, float s)
{
    return change(s, scaling, [to](Node& node, Vec from, float share) { node.scale(between(from, {to, to}, share)); });
}

Ref<Motion> Motion::rotate(float by, float s)
{
    return change(s, turning, [by](Node& node, Vec from, float share) { node.rotation(from.x + by * share); });
}

Ref<Motion> Motion::appear(float s) { return Ref<Appear>::make(s); }

Ref<Motion> Motion::vanish(float s)
{
    return change(s, fading, [](Node& node, Vec from, float share) { node.opacity(int(from.x * (1 - share))); });
}

Ref<Motion> Motion::flip(float from, float to, float s)
{
    return change(s, nothing, [=](Node& node, Vec, float share) {
        const float angle = (from + (to - from) * share) * std::numbers::pi_v<float> / 180;
        node.narrow(share == 1 ? 1 : std::abs(std::cos(angle)));
    });
}

Ref<Motion> Motion::wait(float s)
{
    return change(s, nothing, [](Node&, Vec, float) {});
}

Ref<Motion> Motion::show()
{
    return change(0, nothing, [](Node& node, Vec, float) { node.visible(true); });
}

Ref<Motion> Motion::hide()
{
    return change(0, nothing, [](Node& node, Vec, float) { node.visible(false); });
}

Ref<Motion> Motion::frames(std::vector<Ref<Frame>> list, float eachS)
{
    return Ref<Frames>::make(std::move(list), eachS);
}

Ref<Motion> Motion::call(std::function<void(Node&)> function) { return Ref<Call>::make(std::move(function)); }

Ref<Motion> Motion::call(Shared& owner, std::function<void(Node&)> function)
{
    return Ref<Call>::make(owner, std::move(function));
}

Ref<Motion> Motion::row(std::vector<Ref<Motion>> motions)
{
    std::vector<Ref<Part>> parts;
    for (const auto& motion : motions)
        if (motion) parts.push_back(part(motion));
    return Ref<Row>::make(std::move(parts));
}

Ref<Motion> Motion::together(Ref<Motion> one, Ref<Motion> other)
{
    if (!one || !other) return row({one, other});
    return Ref<Together>::make(part(one), part(other));
}

Ref<Motion> Motion::times(Ref<Motion> motion, int count)
{
    return Ref<Times>::make(part(motion ? motion : row({})), count);
}

Ref<Motion> Motion::forever(Ref<Motion> motion) { return Ref<Forever>::make(part(motion ? motion : row({}))); }

void Run::stop()
{
    if (Node* node = target()) node->narrow(1); // a card that was turning is whole again
    node_ = nullptr;
}

Ref<Run> Node::run(Ref<Motion> motion)
{
    assert(Loop::onGameThread());
    if (!motion) return Ref<Course>::make();
    moving_ = true;
    auto run = Ref<Course>::make(*this, part(motion));
    runs().list.push_back(run);
    runs().of.emplace(this, run.get());
    run->motion->show(*this);
    return run;
}

void Node::stopAll()
{
    if (!std::exchange(moving_, false)) return;
    const auto [first, last] = runs().of.equal_range(this);
    for (auto at = first; at != last; ++at)
        if (at->second->target() == this) at->second->stop();
}

void Inside::stepMotions(float seconds)
{
    Runs& r = runs();
    r.moving = false;
    const size_t count = r.list.size();
    for (size_t i = 0; i < count && !Loop::quitting(); ++i) stage::step(*r.list[i], seconds);
    Keep keep; // what a finished motion held may start or stop others as it dies
    std::erase_if(r.list, [&r](const auto& run) {
        if (run->target()) return false;
        r.forget(*run);
        return true;
    });
}

bool Inside::moving() { return runs().moving; }

} // namespace stage
