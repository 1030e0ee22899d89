// The lights of two wheels: where they rest, whatever chance and the server do.
#include "Engine/UI/UIState/Reward/WheelLights.h"

TEST(WheelLightsTest, TheSpinRestsOnThePrizeThatIsDrawn)
{
    CSpinLight light;
    EXPECT_FALSE(light.IsRunning());
    for (int prize = 0; prize < CSpinLight::kCells; ++prize)
        for (int chance = 0; chance < 100; ++chance) {
            light.Start(prize, chance);
            int64_t now = 0;
            while (light.IsRunning()) light.Step(now += 16);
            EXPECT_EQ(light.Cell(), prize + 1) << chance;
            EXPECT_TRUE(now > 5'000 && now < 20'000) << now;
        }
}

// One, five and ten prizes that come early, late, and after the light has run long.
TEST(WheelLightsTest, TheDrawRestsWhereItsLastPrizeLies)
{
    for (const size_t prizes : {1u, 5u, 10u})
        for (int comes = 0; comes <= 6'000; comes += 100)
            for (int last = 0; last <= CDrawLight::kCells; ++last) { // 0: it lies nowhere
                CDrawLight light;
                light.Start();
                int64_t now = 0;
                for (; now < comes; now += 16) EXPECT_FALSE(light.Step(now) && (light.MayRest() || light.MustRest()));
                light.Slow(prizes);
                while (!light.MustRest() && !(light.MayRest() && light.Cell() == last)) light.Step(now += 16);
                EXPECT_TRUE(last == 0 || light.Cell() == last) << comes << " " << last;
                EXPECT_LT(now, comes + 30'000);
            }
}
