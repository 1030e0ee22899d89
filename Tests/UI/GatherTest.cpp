#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Screen/HudData.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

TEST_F(KitTest, ABarFollowsWhatHeGathersUntilItIsHisOrHeMoves)
{
    static int64_t now;
    now = GetMSTime() * 1'000;
    Host::clock([] { return now; });
    const auto gather = [&](int milliseconds) {
        Reply(CMD_StartGather, "人参", 0, milliseconds);
        settle();
        return manager.IsFormShow(WND_GatherState);
    };
    EXPECT_FALSE(gather(0));
    ASSERT_TRUE(gather(3'000));
    const auto done = [&] { return window(WND_GatherState).Ctrl("Gathering").Get<ATTR_PERCENTAGE>(); };
    now += 1'500'000;
    pass(0.1);
    EXPECT_FLOAT_EQ(done(), 50);
    ASSERT_TRUE(gather(3'000));
    EXPECT_FLOAT_EQ(done(), 0) << "from the start again";
    now += 3'000'000;
    settle();
    EXPECT_FALSE(manager.IsFormShow(WND_GatherState));

    ASSERT_TRUE(gather(3'000));
    StopGathering();
    settle();
    EXPECT_FALSE(manager.IsFormShow(WND_GatherState));
    Host::clock(nullptr);
}
