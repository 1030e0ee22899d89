#include "Render/RenderObj/ShaderSprite.h"

#include "Engine/Base/TimeSystem.h"
#include "Stage/Files.h"
#include "Stage/NineSlice.h"
#include "Tests/Stage/StageTest.h"

using namespace test;

namespace {

constexpr unsigned kRed = 0xff0000, kBlue = 0x0000ff;

class Shaders : public StageTest {
protected:
    Shaders()
    {
        Host::folders(SOURCE "Resources/", folder());
        Files::searchFirst(folder());
        Files::replace(folder() + "white.png", Files::read(SOURCE "Tests/Stage/Pictures/white.png"));
    }
    // Its colour in the lower left and the upper right part.
    std::pair<unsigned, unsigned> drawn(const Ref<Picture>& sprite)
    {
        sprite->position({100, 100});
        root->attach(sprite);
        step();
        const std::pair colours{at(95, 95), at(105, 105)};
        root->detach(*sprite);
        return colours;
    }
    const Ref<Texture> red = painted(40, 40, [](int, int) { return kRed; });
    const Ref<Texture> corner = painted(40, 40, [](int x, int y) { return x < 20 && y > 19 ? kRed : kBlue; });
};

} // namespace

TEST_F(Shaders, EachSpriteDrawsInItsOwnWay)
{
    using Two = std::pair<unsigned, unsigned>;
    const auto plain = ShaderSprite::create();
    plain->show(corner);
    EXPECT_EQ(drawn(plain), Two(kRed, kBlue));
    plain->tint({0, 0, 255});
    EXPECT_EQ(drawn(plain), Two(0, kBlue));
    expectLog("nowhere.png");
    EXPECT_FALSE(CEffectSprite::create(red, "nowhere.png"));

    EXPECT_EQ(drawn(CEffectSprite::create(red, "white.png")), Two(0xffffff, 0xffffff)) << "light is added";
    EXPECT_EQ(drawn(CGlowSprite::create(red)), Two(kRed, kRed));
    const auto blurred = SpriteBlur::create(corner, red);
    blurred->setBlurSize(40);
    EXPECT_NE(drawn(blurred).first, kRed);
    EXPECT_FALSE(SpriteBlur::create(red, nullptr));

    const auto half = MaskSprite::create("white.png");
    half->setMaskSize(5);
    EXPECT_EQ(drawn(half), Two(0xffffff, 0));
    EXPECT_EQ(drawn(SpriteCut::create("white.png", "white.png")), Two(0xffffff, 0xffffff));
    const auto lit = SpriteHighLight::create("white.png");
    lit->setHightlight(true);
    EXPECT_EQ(drawn(lit), Two(0xffffff, 0xffffff));
}

TEST_F(Shaders, AFrameGivesItsSlicesTheirSize)
{
    const auto sprite = CTestSprite::create();
    sprite->attach(NineSlice::make("white.png"));
    sprite->showFrame(Ref<Frame>::make(red, Box{0, 0, 30, 20}));
    EXPECT_EQ(sprite->children().front()->size(), Size(30, 20));
}
