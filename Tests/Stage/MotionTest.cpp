#include "Stage/Motion.h"

#include "Stage/Picture.h"
#include "Stage/Texture.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

// Notes the frames it is shown by the width of their place.
struct Flicker : Picture {
    std::string seen;
    void showFrame(Ref<Frame> frame) override { seen += char(frame->place.w); }
};

Ref<Frame> frame(char name) { return name == '-' ? nullptr : Ref<Frame>::make(nullptr, Box{0, 0, float(name), 1}); }

std::vector<Ref<Frame>> frames(std::string_view names)
{
    std::vector<Ref<Frame>> list;
    for (const char name : names) list.push_back(frame(name));
    return list;
}

class MotionTest : public test::StageTest {
protected:
    MotionTest() { root->attach(node); }

    // Runs it and gives the time after which it has ended, counted from its first step.
    double length(Ref<Motion> motion, double seconds = 0.025)
    {
        const auto run = node->run(motion);
        step(seconds);
        int steps = 0;
        while (run->target() && steps < 1000) {
            step(seconds);
            ++steps;
        }
        return steps * seconds;
    }
    Ref<Flicker> node = Ref<Flicker>::make();
};

} // namespace

TEST_F(MotionTest, PartsFollowEachOtherWithoutAGap)
{
    const auto part = Motion::wait(0.11f);
    const auto round = Motion::frames(frames("abcd"), 0.1f);
    const struct {
        Ref<Motion> motion;
        double step, length;
    } cases[] = {
        {Motion::row({part, part, nullptr, part, part}), 0.025, 0.45},
        {Motion::times(round, 2), 0.025, 0.8},
        {Motion::times(Motion::row({round, Motion::frames(frames("a"), 0.1f)}), 2), 0.025, 1},
        {Motion::together(Motion::wait(0.2f), Motion::row({part, Motion::wait(0.2f)})), 0.1, 0.4},
        {Motion::times(Motion::row({part, part}), 0), 0.025, 0},
        {Motion::row({}), 0.025, 0},
        {Motion::frames({}, 0.1f), 0.025, 0},
        {Motion::frames(frames("--"), 0.1f), 0.025, 0.2},
        {Motion::times(part, 1000), 30, 120},
        {nullptr, 1, 0},
    };
    for (const auto& c : cases) EXPECT_DOUBLE_EQ(length(c.motion, c.step), c.length) << &c - cases;
}

TEST_F(MotionTest, ValuesEndExactlyOnTheTarget)
{
    node->position({3, 3});
    node->run(Motion::move({0.1f, 100}, 0.3f));
    node->run(Motion::scale(1.7f, 0));
    node->run(Motion::times(Motion::rotate(30, 0.07f), 3));
    node->run(Motion::vanish(0.3f));
    for (int i = 0; i < 13; ++i) step();
    EXPECT_EQ(node->position().x, 0.1f);
    EXPECT_EQ(node->scale().x, 1.7f);
    EXPECT_EQ(node->rotation(), 90);
    EXPECT_EQ(node->opacity(), 0);

    // The second starts where the first one ends, though it was begun before that.
    node->run(Motion::shift({10, 0}, 0.05f));
    step();
    step();
    node->run(Motion::row({Motion::shift({10, 0}, 0.1f), Motion::curve({0, 0}, {0, 0}, {7, 8}, 0.1f)}));
    step();
    EXPECT_EQ(node->position().x, 10.1f);
    step(0.1);
    EXPECT_EQ(node->position().x, 20.1f);
    step(0.1);
    EXPECT_EQ(node->position(), Vec(7, 8));

    // A card, lying on its side by now.
    const auto flip = node->run(Motion::flip(0, 90, 1));
    node->size({10, 10});
    step();
    step(0.5);
    EXPECT_NEAR(node->box().h, 17 * std::sqrt(0.5f), 0.01f);
    flip->stop();
    EXPECT_NEAR(node->box().h, 17, 0.01f);
}

TEST_F(MotionTest, WhatComesFirstIsSeenAtOnce)
{
    node->run(Motion::row({Motion::appear(0.1f)}));
    EXPECT_EQ(node->opacity(), 0);
    step();
    step(0.05);
    EXPECT_EQ(node->opacity(), 128);

    const auto seen = [&](Ref<Motion> motion, std::initializer_list<double> steps) {
        node->seen.clear();
        const auto run = node->run(motion);
        for (const double seconds : steps) step(seconds);
        run->stop();
        return node->seen;
    };
    EXPECT_EQ(seen(Motion::frames(frames("abc"), 0.1f), {}), "a");
    EXPECT_EQ(seen(Motion::times(Motion::frames(frames("abc"), 0.1f), 0), {0, 1}), "");
    EXPECT_EQ(seen(Motion::frames(frames("abc"), 0.1f), {0, 5}), "aac");
    EXPECT_EQ(seen(Motion::frames(frames("a-c-"), 0.1f), {0, 0.1, 0.1, 0.1, 0.1}), "aac");
    EXPECT_EQ(seen(Motion::frames(frames("ab-"), 0.1f), {0, 0.2}), "aab");
    EXPECT_EQ(seen(Motion::forever(Motion::frames(frames("abc"), 0)), {1, 1, 1, 1}), "aabca");
    EXPECT_EQ(seen(Motion::forever(Motion::frames(frames("abc"), 0.1f)), {0, 30.1}), "aacb");
}

TEST_F(MotionTest, CallsComeOnceAndMayRemoveAnything)
{
    auto other = Ref<Node>::make(), third = Ref<Node>::make(), parent = Ref<Node>::make();
    parent->attach(other);
    parent->attach(third);
    root->attach(parent);
    std::string calls;
    Ref<stage::Run> first;
    const auto end = [&](char name, std::function<void(Node&)> more) {
        return Motion::row({Motion::wait(0.1f), Motion::call([&calls, name, more](Node& moved) {
                                calls += name;
                                more(moved);
                            })});
    };
    first = node->run(end('a', [&](Node& moved) {
        EXPECT_EQ(first->target(), nullptr);
        moved.detachSelf();
        node = nullptr;
    }));
    other->run(end('b', [&](Node&) {
        parent->detachSelf();
        parent = nullptr;
    }));
    third->run(end('c', [](Node&) {}));
    root->run(end('d', [&](Node& moved) { moved.run(end('e', [](Node&) {})); }));
    for (int i = 0; i < 12; ++i) step();
    EXPECT_EQ(calls, "abde");

    // The owner of a call is gone, an endless round calls once a step, a node off the stage waits.
    calls.clear();
    auto owner = Ref<Node>::make();
    const auto note = [&](Node&) { calls += 'x'; };
    root->run(Motion::call(*owner, note));
    owner = nullptr;
    root->run(Motion::forever(Motion::row({Motion::wait(0.01f), Motion::call(note), Motion::wait(0.01f)})));
    root->run(Motion::forever(Motion::call([&](Node&) { calls += 'y'; })));
    step();
    step(0.025);
    step(0.025);
    EXPECT_EQ(calls, "yxyxy");
}

TEST_F(MotionTest, WaitsForTheStageAndStopsWithItsNode)
{
    const auto run = node->run(Motion::move({100, 0}, 1));
    step();
    step(0.5);
    root->detach(*node, false);
    step(0.5);
    step(0.5);
    root->attach(node);
    EXPECT_FALSE(Loop::settled());
    step(0.25);
    EXPECT_FLOAT_EQ(node->position().x, 75);
    const size_t before = test::allocations();
    step(0.05);
    EXPECT_EQ(test::allocations(), before);
    root->detach(*node);
    EXPECT_EQ(run->target(), nullptr);
}
