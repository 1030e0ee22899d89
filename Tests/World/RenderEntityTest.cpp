#include "Render/RenderObj/RenderEntity.h"

#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class CPlain : public CWXObject {
public:
    explicit CPlain(Node& scene)
    {
        m_Sprite = Picture::make(painted(4, 4, [](int, int) { return 0xFF0000; }));
        scene.attach(m_Sprite);
    }
    EntityType GetType() const override { return ETYPE_MODEL; }
};

} // namespace

TEST_F(WorldTest, PartsLiveAndMoveWithTheirEntity)
{
    const auto make = [&] { return Ref<CPlain>::make(*root); };
    const size_t layers = root->children().size();
    const auto shown = [&] { return root->children().size() - layers; };
    const auto body = make(), wings = make(), glow = make();
    for (int i = 0; i < 2; ++i) body->Attach_Part(tEntityNode::Ride, make()); // the second takes the place
    body->Attach_Part(tEntityNode::Swing, wings);
    body->Attach_Part(tEntityNode::WeaponEffect, glow);
    EXPECT_TRUE(body->IsOnRideStatus());
    EXPECT_EQ(shown(), 4u);

    body->SetVisible(false);
    EXPECT_FALSE(wings->GetSprite()->visible());
    EXPECT_TRUE(glow->GetSprite()->visible());

    bool there = false;
    body->OnMove({50, 60}, 0.5f, [&] { there = true; });
    for (int i = 0; i < 30; ++i) step();
    EXPECT_TRUE(there);
    EXPECT_EQ(wings->GetSprite()->position(), (Vec{50, 60}));
    EXPECT_EQ(glow->GetSprite()->position(), Vec());
    EXPECT_EQ(body->GetSprite()->scale(), (Vec{1, 1}));

    body->Destroy();
    EXPECT_EQ(shown(), 0u);
}

TEST_F(WorldTest, ThePictureOfTheWorldTakesItsPlace)
{
    const auto ground = Picture::make(painted(kWidth, kHeight, [](int, int) { return 0x00FF00; }));
    ground->anchor({0, 0});
    CRenderSystem::AddSenceChild(LAYER_SURFACE, ground);
    CRenderSystem::RenderInTarget();
    step();
    EXPECT_FALSE(CRenderSystem::Layer(LAYER_SURFACE).visible());
    EXPECT_EQ(at(10, 10), 0x00FF00u);
    EXPECT_EQ(at(kWidth - 10, kHeight - 10), 0x00FF00u);
    for (int layer = 0; layer <= LAYER_AIR; ++layer) CRenderSystem::Layer(SENCELAYER(layer)).visible(true);
    EXPECT_FALSE(CRenderSystem::New_EntityObject(4));
}
