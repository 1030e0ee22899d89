#include "Engine/Base/StrokeSprite.h"

#include "Tests/Stage/StageTest.h"

using test::StageTest;
using namespace stage;

using StrokeSpriteTest = StageTest;

TEST_F(StrokeSpriteTest, HoldsTheTextAndItsEdge)
{
    const auto label = TextBlock::make("口", {.size = 40}, {255, 0, 0}, {});
    label->position({100, 100});
    const Size before = label->size();
    const auto sprite = CreateStrokeTTFSprite(*label, 3, {0, 0, 255});
    ASSERT_TRUE(sprite);
    EXPECT_EQ(label->size(), sprite->size());
    EXPECT_GE(sprite->size().w, before.w + 6);
    root->attach(sprite);
    step();
    const auto picture = shot();
    const auto has = [&](const char* pixel) {
        for (size_t i = 0; i < picture->rgba.size(); i += 4)
            if (picture->rgba.compare(i, 3, pixel, 3) == 0) return true;
        return false;
    };
    EXPECT_TRUE(has("\xff\0\0"));
    EXPECT_TRUE(has("\0\0\xff"));
    test::expectLog("no canvas of");
    EXPECT_EQ(CreateStrokeTTFSprite(*label, 100'000, {}), nullptr);
}
