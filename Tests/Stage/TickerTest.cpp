#include "Stage/Ticker.h"

#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {
using TickerTest = test::StageTest;
}

TEST_F(TickerTest, KeepsItsPaceWhateverTheStepsAre)
{
    const struct {
        float interval, step;
        int steps, calls;
    } cases[] = {
        {0.01f, 0.025f, 120, 120}, // at most one call a step, and still three seconds in all
        {0.15f, 0.025f, 120, 20},  {0.1f, 0.04f, 100, 40}, {0.1f, 30, 1, 1}, {0, 0.025f, 10, 10},
    };
    for (const auto& c : cases) {
        int calls = 0;
        double sum = 0;
        const Slot slot = Ticker::every(c.interval, [&](float seconds) {
            ++calls;
            sum += seconds;
        });
        for (int i = 0; i < c.steps; ++i) step(c.step);
        EXPECT_EQ(calls, c.calls) << c.interval;
        EXPECT_NEAR(sum, c.steps * c.step, 1e-4) << c.interval;
    }
}

TEST_F(TickerTest, RunsFromTheNextStepOnAndNeverAfterItsEnd)
{
    int inner = 0, outer = 0, once = 0;
    Slot late, self, single;
    self = Ticker::everyFrame([&](float) {
        if (++outer == 1) late = Ticker::everyFrame([&](float) { ++inner; });
        if (outer == 3) self = {};
    });
    single = Ticker::once(0.05f, [&] {
        ++once;
        EXPECT_FALSE(single);
        single = Ticker::once(0, [&] { ++once; });
    });
    step();
    EXPECT_EQ(inner, 0);
    for (int i = 0; i < 5; ++i) step();
    EXPECT_EQ(outer, 3);
    EXPECT_EQ(inner, 5);
    EXPECT_EQ(once, 2);

    const size_t before = test::allocations();
    step();
    EXPECT_EQ(test::allocations(), before);
}

TEST_F(TickerTest, TimeOfANodeStandsStillOffTheStage)
{
    auto node = Ref<Node>::make();
    int calls = 0;
    Slot slot = node->every(0.1f, [&](float) { ++calls; });
    const auto steps = [&](int count) {
        while (count--) step();
    };
    steps(10);
    EXPECT_EQ(calls, 0);
    root->attach(node);
    node->visible(false);
    steps(6);
    root->detach(*node, false);
    steps(10);
    EXPECT_EQ(calls, 1);
    root->attach(node);
    steps(2);
    EXPECT_EQ(calls, 2);
    root->detach(*node);
    root->attach(node);
    steps(10);
    EXPECT_EQ(calls, 2);

    // An owner that dies in its own call, with its slot.
    struct Owner : Node {
        Slot slot = everyFrame([this](float) { detachSelf(); });
    };
    root->attach(Ref<Owner>::make());
    steps(2);
    EXPECT_EQ(root->children().size(), 1);
}
