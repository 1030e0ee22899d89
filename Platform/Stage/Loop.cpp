#include "Stage/Loop.h"

#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Names.h"
#include "Stage/Node.h"
#include "Stage/Texture.h"

namespace stage {

namespace {

constexpr int kSettledSteps = 10;
constexpr float kLongestStep = 30; // the game blocks for a request now and then; nothing sleeps longer

struct State {
    Application* application = nullptr;
    Ref<Node> root;
    int64_t interval = 25'000; // microseconds, as the next two
    int64_t due = 0;           // when the last step was due
    int64_t last = 0;          // when it came
    std::atomic<bool> quitting = false;
    bool ended = false, hasSurface = false;
    uint64_t steps = 0;
    int quietSteps = 0;
    std::atomic<std::thread::id> thread;
};

State& state()
{
    static auto& one = *new State;
    return one;
}

// A step that comes late doesn't put off the next one, but what was missed is not caught up.
void waitUntilDue()
{
    State& s = state();
    const int64_t due = s.due + s.interval, early = std::min(due - Inside::nowUs(), s.interval);
    if (early > 0) std::this_thread::sleep_for(std::chrono::microseconds(early));
    s.due = -early < s.interval ? due : Inside::nowUs();
}

void draw()
{
    if (!state().hasSurface || !state().root) return;
    Keep keep;
    Inside::drawStage(state().root.get());
}

// Before the game has begun, everybody is.
bool isElsewhere() { return state().thread.load() != std::this_thread::get_id(); }

void finish()
{
    State& s = state();
    if (std::exchange(s.ended, true)) return;
    {
        Keep keep;
        s.root = nullptr;
        Inside::stage(nullptr);
    }
    Inside::dropTickers();
    Host::calls().finish();
}

} // namespace

void Inside::takeThread() { state().thread = std::this_thread::get_id(); }
uint64_t Inside::stepNumber() { return state().steps; }
void Inside::haveSurface(bool has) { state().hasSurface = has; }

bool Inside::ended() { return state().ended; }

void Inside::lowMemory()
{
    Keep keep;
    dropSheets();
    dropGlyphs();
    if (state().application) state().application->lowMemory();
    TextureStore::get().dropUnseen();
}

namespace Loop {

bool start(Application& application)
{
    State& s = state();
    s.application = &application;
    Keep keep;
    if (application.launched() && s.root) return true;
    Log::error("the game has nothing to show");
    quit();
    finish();
    return false;
}

void show(Ref<Node> root)
{
    state().root = root;
    Inside::stage(root.get());
}

Node* root() { return state().root.get(); }
void interval(double seconds) { state().interval = int64_t(seconds * 1'000'000); }
void quit() { state().quitting = true; }
bool quitting() { return state().quitting; }

bool onGameThread()
{
    const auto thread = state().thread.load();
    return thread == std::thread::id() || thread == std::this_thread::get_id();
}

bool settled() { return state().quietSteps >= kSettledSteps; }

void step(double seconds)
{
    State& s = state();
    if (s.ended) return;
    ++s.steps;
    Inside::deliverEvents();
    if (!s.quitting) Inside::stepMotions(float(seconds));
    if (!s.quitting) Inside::stepTickers(float(seconds));
    Inside::watchTyping();
    if (!s.quitting) draw();
    s.quietSteps = Inside::moving() || Inside::waitingForPixels() ? 0 : s.quietSteps + 1;
    if (s.quitting) finish();
}

} // namespace Loop

namespace Host {

bool frame()
{
    State& s = state();
    if (s.ended || !s.application) return false;
    if (!Loop::onGameThread()) {
        Log::error("a step on another thread than the game's");
        return false;
    }
    waitUntilDue();
    const int64_t now = Inside::nowUs();
    const double seconds = s.last ? double(now - s.last) / 1'000'000 : 0;
    s.last = now;
    Loop::step(std::clamp(seconds, 0.0, double(kLongestStep)));
    return !s.ended;
}

void background()
{
    if (isElsewhere()) return Inside::post(background);
    if (!state().application || state().ended) return;
    Keep keep;
    Inside::post(Inside::cancelTouches); // behind those that are still on their way
    state().application->toBackground();
}

void foreground()
{
    if (isElsewhere()) return Inside::post(foreground);
    if (!state().application || state().ended) return;
    Keep keep;
    state().application->toForeground();
}

void surfaceGone()
{
    if (!Loop::onGameThread()) return Log::error("the surface goes on another thread than the game's");
    if (state().ended) return;
    Keep keep;
    Inside::post(Inside::cancelTouches);
    Inside::haveSurface(false);
    Inside::surfaceGone();
    Names::dropAll();
}

} // namespace Host
} // namespace stage
