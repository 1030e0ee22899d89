#include "Stage/Shared.h"

using namespace stage;

namespace {

struct Thing : Shared {
    explicit Thing(int& alive) : alive(alive) { ++alive; }
    ~Thing() override { --alive; }
    int& alive;
    Ref<Thing> next;
};

// Hands out a handle to itself before it is finished.
struct Eager : Thing {
    explicit Eager(int& alive) : Thing(alive) { Ref<Eager> early(this); }
};

} // namespace

TEST(Shared, LivesUntilTheOutermostCallIsOver)
{
    int alive = 0;
    auto thing = Ref<Thing>::make(alive);
    Weak<Thing> known(thing);
    {
        Keep outer;
        {
            Keep inner;
            thing = nullptr;
        }
        EXPECT_EQ(alive, 1);
        thing = known.get(); // taken up again
    }
    EXPECT_EQ(alive, 1);
    EXPECT_TRUE(thing.alone());
    thing = nullptr;
    EXPECT_EQ(alive, 0);
    EXPECT_FALSE(known);
}

TEST(Shared, LongChainsAndHandMadeObjectsEndWell)
{
    int alive = 0;
    {
        Keep keep;
        Ref<Thing> first;
        for (int i = 0; i < 1'000'000; ++i) {
            auto thing = Ref<Thing>::make(alive);
            thing->next = std::move(first);
            first = std::move(thing);
        }
    }
    EXPECT_EQ(alive, 0);
    EXPECT_TRUE(Ref<Eager>::make(alive).alone());

    auto* own = new Thing(alive);
    Weak<Thing> known(own);
    {
        Ref<Thing> passing(own);
    }
    EXPECT_TRUE(known);
    delete own;
    EXPECT_FALSE(known);
    EXPECT_EQ(alive, 0);
}
