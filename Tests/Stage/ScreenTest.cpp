#include "Stage/Screen.h"

#include "Tests/Support.h"

using namespace stage;

TEST(Screen, DesignSizeFollowsTheShapeOfTheSurface)
{
    const struct {
        int w, h;
        Size design;
    } cases[] = {{1280, 720, {1280 * 600.0f / 720, 600}}, {1024, 768, {1000, 750}}, {800, 480, {1000, 600}}};
    for (const auto& c : cases) EXPECT_EQ(Screen::designFor(c.w, c.h), c.design) << c.w;

    Screen::surface(0, 720);
    EXPECT_FALSE(Screen::ready());
    Screen::surface(800, 480);
    EXPECT_EQ(Screen::design(), Size(800, 480)); // until the game chooses one
    Screen::design({1000, 600});
    EXPECT_FLOAT_EQ(Screen::scale(), 0.8f);
    Screen::surface(800, 600); // another shape: black above and below
    EXPECT_EQ(Screen::border(), Vec(0, 60));
}
