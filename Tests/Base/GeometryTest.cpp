#include "Engine/Base/Geometry.h"

TEST(Geometry, StepsHaveAnAngle)
{
    constexpr float kPi = std::numbers::pi_v<float>;
    const struct {
        fVector2 to;
        float angle;
    } cases[] = {{{0, -1}, 0},        {{1, 0}, kPi / 2},       {{0, 1}, kPi},
                 {{-1, 0}, -kPi / 2}, {{-1, -1}, kPi * 7 / 4}, {{0, 0}, 0}};
    for (const auto& [to, angle] : cases) EXPECT_NEAR(ZRU_GetYAngle({}, to), angle, 1e-5) << to.x << "," << to.y;
    EXPECT_NEAR(ZRU_GetYAngleEx({}, {0, 1}), 0, 1e-5);

    fVector2 none, step{3, 4};
    EXPECT_EQ(none.normalise(5), 0);
    EXPECT_EQ(step.normalise(10), 5);
    EXPECT_EQ(step.y, 8);
    const fVector2 mirrored = ZRU_GetReflect({0, 0}, {5, 5}, {2, 0});
    EXPECT_NEAR(mirrored.x, 0, 1e-5);
    EXPECT_NEAR(mirrored.y, 2, 1e-5);
}

TEST(Geometry, AnglesBecomeDirections)
{
    constexpr float kTurn = 6.283185307F;
    const struct {
        float angle;
        int face, effect;
    } cases[] = {{0, 0, 0},         {0.3F, 0, 15},         {0.5F, 1, 15},
                 {-0.1F, 0, 0},     {kTurn + 0.5F, 1, 15}, {kTurn - 0.4F, 7, 8},
                 {kTurn / 2, 4, 4}, {kNoDirection, -1, -1}};
    for (const auto& [angle, face, effect] : cases) {
        EXPECT_EQ(GetFaceDirQuadrant(angle), face) << angle;
        EXPECT_EQ(GetEffectDirQuadrant(angle), effect) << angle;
    }
    EXPECT_EQ(GetRotationByDir(8), 67.5F);
    EXPECT_FLOAT_EQ(GetGamePointDistance(0, 0, 0, 1), std::numbers::sqrt2_v<float>);
}
