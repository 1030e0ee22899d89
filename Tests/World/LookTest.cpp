#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Load/TextureCache.h"
#include "Render/RenderObj/Actor.h"
#include "Render/RenderObj/Effect.h"
#include "Render/RenderObj/StaticEntity.h"
#include "Stage/Batch.h"
#include "Stage/Files.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

// Frames tell by their width which is shown: 11, 12, ...
class Look : public WorldTest {
protected:
    Look()
    {
        RegisterPictureCaches();
        Host::folders(folder(), folder() + "own");
        sheet("A/wolf", {"wolf_run_0", "wolf_run_1", "wolf_run_2", "wolf_up_0", "wolf_0", "wolf_right_0"});
        // What lies in "map/" is read in the background.
        sheet("map/fox", {"fox_run_0"});
        TextureStore::get().drop("map/fox.png");
        table<_DBC_MAGIC_WEAPON_SHOW>(5179, {});
    }

    static void sheet(const std::string& name, const std::vector<std::string>& frames)
    {
        Files::makeFolder(folder() + name.substr(0, name.rfind('/')));
        Files::replace(folder() + name + ".png", Files::read(SOURCE "Tests/Stage/Pictures/white.png"));
        std::string text = "<plist><dict><key>frames</key><dict>";
        int width = 11;
        for (const std::string& frame : frames)
            text += "<key>" + frame + ".png</key><dict><key>width</key><integer>" + std::to_string(width++) +
                    "</integer><key>height</key><integer>10</integer></dict>";
        Files::replace(folder() + name + ".plist", text + "</dict></dict></plist>");
    }

    static int shown(const tEntityNode& entity) { return entity.GetSprite() ? int(entity.GetSprite()->size().w) : 0; }
    static size_t sprites(SENCELAYER layer)
    {
        size_t count = 0;
        for (const auto& batch : CRenderSystem::Layer(layer).children()) count += batch->children().size();
        return count;
    }

    const SAnimation run{.folder = "A", .sheet = "wolf", .action = "run", .frames = 3};
    const Ref<CRFObj_Actor> wolf = Ref<CRFObj_Actor>::make();
};

} // namespace

TEST_F(Look, TheOldPictureStaysUntilTheNewOneIsThere)
{
    wolf->Actor_SetFile(run);
    pass(125);
    EXPECT_EQ(shown(*wolf), 12);
    const Ref before = wolf->GetSprite();
    wolf->SetPosition({50, 60, 0});
    wolf->Actor_SetFile({.folder = "map", .sheet = "fox", .action = "run"});
    wolf->SetPosition({70, 60, 0});
    wolf->Logic();
    EXPECT_TRUE(before->onStage());
    EXPECT_EQ(before->position(), Vec(70, 60));
    wolf->Actor_SetFile({.folder = "map", .sheet = "fox", .action = "idle"}); // the one between was never seen
    EXPECT_EQ(sprites(LAYER_ENTITY), 2u);

    pass(1025);
    wolf->Logic();
    EXPECT_FALSE(before->onStage()) << "a second at most";
    wolf->Actor_SetFile(run);
    EXPECT_EQ(sprites(LAYER_ENTITY), 1u) << "a picture that is here takes over at once";
    wolf->Destroy();
    EXPECT_EQ(sprites(LAYER_ENTITY), 0u);
}

TEST_F(Look, OnlyWhatIsStillShownTellsThatItIsOver)
{
    int ended = 0;
    SAnimation once = run;
    once.repeat = 1;
    once.endsOnFirst = true;
    once.whenOver = [&] {
        ++ended;
        wolf->Actor_SetFile(run); // in its own callback
    };
    wolf->Actor_SetFile(once);
    pass(375);
    EXPECT_EQ(ended, 0);
    pass(50);
    EXPECT_EQ(ended, 1);
    pass(1000);
    EXPECT_EQ(ended, 1);
    wolf->Actor_SetFile(once);
    wolf->Actor_SetFile({.folder = "A", .sheet = "wolf", .action = "up"});
    pass(1000);
    EXPECT_EQ(ended, 1);

    // Without a batch the same animation goes on, but turns round.
    SAnimation alone = run;
    alone.batch = false;
    wolf->Actor_SetFile(alone);
    pass(125);
    alone.flip = true;
    wolf->Actor_SetFile(alone);
    EXPECT_EQ(shown(*wolf), 12);
    EXPECT_TRUE(wolf->GetSprite()->flippedX());
    wolf->Actor_SetFile(run);
    EXPECT_EQ(shown(*wolf), 11);
}

TEST_F(Look, PartsLieBeforeOrBehindTheirWearer)
{
    CObject* owner = objects.NewObject(CObject_Map::m_classCObject_Map);
    wolf->SetData(owner->GetID());
    wolf->Actor_SetFile(run);
    const auto depth = [&](tEntityNode::PART part) {
        return wolf->GetPart(part)->GetSpriteOrderZ() - wolf->GetSpriteOrderZ();
    };
    wolf->Actor_SetPart(tEntityNode::Swing, run);
    wolf->SetPosition({100.7f, 200.7f, 0});
    EXPECT_EQ(wolf->GetSprite()->position(), Vec(100, 200));
    EXPECT_EQ(depth(tEntityNode::Swing), -2);
    wolf->Actor_SetPart(tEntityNode::Weapon, run);
    const struct {
        int direction, weapon, wings;
    } cases[] = {{0, -2, 2}, {1, 2, 2}, {3, 2, -2}, {4, 2, -2}, {5, 2, -2}, {6, 2, 2}};
    for (const auto& c : cases) {
        owner->SetDirINT(c.direction);
        wolf->SetPosition({100, 200, 0});
        EXPECT_EQ(depth(tEntityNode::Weapon), c.weapon) << c.direction;
        EXPECT_EQ(depth(tEntityNode::Swing), c.wings) << c.direction;
    }
    EXPECT_EQ(wolf->GetPart(tEntityNode::Swing)->GetSprite()->position(), Vec(100, 195));
    wolf->Actor_SetPart(tEntityNode::Ride, run);
    EXPECT_EQ(wolf->GetPart(tEntityNode::Swing)->GetSprite()->position(), Vec(100, 215));

    wolf->Actor_SetPart(tEntityNode::MagicWeapon, run);
    EXPECT_EQ(wolf->GetPart(tEntityNode::MagicWeapon)->GetSprite()->parent()->parent(),
              &CRenderSystem::Layer(LAYER_ENTITY3));
    float least = 1000, most = 0;
    for (int i = 0; i < 200; ++i) {
        wolf->SetPosition({100, 200, 0});
        const Vec at = wolf->GetPart(tEntityNode::MagicWeapon)->GetSprite()->position();
        EXPECT_EQ(at.y, 170);
        if (i > 70) least = std::min(least, at.x), most = std::max(most, at.x);
    }
    EXPECT_EQ(least, 70);
    EXPECT_EQ(most, 130);
}

TEST_F(Look, HowAnActorIsSeenOutlastsWhatItShows)
{
    table<_DBC_TOUSLE_EFFECT>(5056, {"3\t-1\tA\twolf\t1\t100"});
    wolf->Actor_SetFile(run);
    wolf->SetColor({255, 0, 0});
    wolf->SetCloakFlag(true);
    EXPECT_EQ(wolf->GetSprite()->opacity(), 255) << "not before the next animation";
    wolf->Actor_SetFile({.folder = "A", .sheet = "wolf", .action = "up"});
    wolf->Actor_SetPart(tEntityNode::Weapon, run);
    EXPECT_EQ(wolf->GetSprite()->tint(), Tint(255, 0, 0));
    EXPECT_EQ(wolf->GetSprite()->opacity(), 127);
    EXPECT_EQ(wolf->GetPart(tEntityNode::Weapon)->GetSprite()->opacity(), 127);

    wolf->SetBottomTexture(tEntityNode::Shadow);
    EXPECT_EQ(sprites(LAYER_SHADOW), 0u) << "only in place of the ring";
    wolf->SetSelect(true);
    wolf->SetSelect(true);
    EXPECT_EQ(sprites(LAYER_SHADOW), 1u);
    wolf->SetSelect(false);
    EXPECT_EQ(sprites(LAYER_SHADOW), 0u);
}

TEST_F(Look, EffectsKnowTheirDirections)
{
    const struct {
        int directions, direction;
        const char* name;
        bool mirrored;
    } cases[] = {{4, 1, "right_up", false},
                 {4, 7, "right_up", true},
                 {4, 9, "down", false},
                 {3, 11, "down_right_half", true},
                 {3, 12, "down_right_half", false},
                 {3, 5, "right_down", true},
                 {3, 16, "down", false},
                 {2, 6, "", false}};
    for (const auto& c : cases) {
        EXPECT_STREQ(CEffect::GetEffectFaceActorName(c.directions, c.direction), c.name) << c.direction;
        EXPECT_EQ(CEffect::GetEffectActorFlipX(c.direction, c.directions), c.mirrored) << c.direction;
    }
}

TEST_F(Look, AnEffectEndsAlsoWhenItCannotBegin)
{
    table<_DBC_EFFECT>(5033, {"7\t4\t0\t-1\tA/wolf.plist\twolf\t1\t100\t50\t100", "8\t2\t0\t-1\ta\twolf\t1\t100",
                              "9\t2\t0\t-1\tA/wolf.plist\twolf\t1\t100"});
    CRFObj_Dummy dummy;
    int ended = 0;
    const SEffectPlay once{.layer = LAYER_AIR, .direction = 6, .repeat = 1, .whenOver = [&] { ++ended; }};
    dummy.SetPosition({50, 60, 0});
    dummy.Attach_Effect_New(7, once);
    const auto sprite = [&] {
        return static_cast<Picture*>(CRenderSystem::Layer(LAYER_AIR).children().back()->children().back().get());
    };
    EXPECT_EQ(sprite()->size().w, 16); // to the right, mirrored
    EXPECT_TRUE(sprite()->flippedX());
    EXPECT_EQ(sprite()->anchor(), Vec(0.5f, 1));
    EXPECT_EQ(sprite()->position(), Vec(50, 60));
    dummy.EffectToMove({150, 60}, 0.05f, [&] { ended += 10; });
    pass(150);
    EXPECT_EQ(ended, 11);
    EXPECT_EQ(sprite()->position(), Vec(150, 60));
    dummy.Attach_Effect_New(9, once);
    EXPECT_EQ(sprites(LAYER_AIR), 1u) << "the one before is gone";
    EXPECT_EQ(sprite()->rotation(), GetRotationByDir(6));

    for (const int missing : {8, 99}) {
        ended = 0;
        dummy.Attach_Effect_New(missing, once);
        EXPECT_EQ(ended, 0);
        pass(25);
        EXPECT_EQ(ended, 1) << missing;
    }
    dummy.Attach_Effect_New(99, once);
    dummy.Detach_Effect();
    pass(25);
    EXPECT_EQ(ended, 1) << "whoever takes it away needs no call";
}

TEST_F(Look, EffectsOfFilesAndParticlesEndWithTheirHolder)
{
    Files::replace(folder() + "fire_0.png", Files::read(SOURCE "Tests/Stage/Pictures/white.png"));
    Node& air = CRenderSystem::Layer(LAYER_AIR);
    auto fire = Ref<CEffectFiles>::make(LAYER_AIR);
    int ended = 0;
    fire->PlayEffect("fire_", {.frames = 1, .repeat = 2, .whenOver = [&] { ++ended; }}, {10, 10});
    pass(250);
    EXPECT_EQ(ended, 1);
    ASSERT_EQ(air.children().size(), 1u);
    EXPECT_TRUE(static_cast<Picture&>(*air.children().front()).additive());
    fire = nullptr;
    EXPECT_TRUE(air.children().empty());

    const auto smoke = Ref<CEffectParticle>::make(LAYER_AIR);
    test::expectLog("another.plist: particles without");
    for (const auto& [name, key] : {std::pair("another", "image"), std::pair("smoke", "picture")}) {
        Files::replace(folder() + name + ".plist",
                       "<plist><dict><key>" + std::string(key) + "</key><string>fire_0.png</string></dict></plist>");
        smoke->PlayEffect(name + std::string(".plist"));
    }
    EXPECT_EQ(air.children().size(), 1u);
    smoke->PlayEffect("");
    EXPECT_TRUE(air.children().empty());
}

TEST_F(Look, ItemsLieWithTheirNamesOverThem)
{
    const auto box = Ref<CRFObj_Static>::make();
    box->SetLayer(LAYER_ENTITY1);
    box->StaObj_DefinedBachNode("A/wolf", "wolf_0.png", {.name = "剑"});
    box->SetPosition({100, 100, 0});
    EXPECT_EQ(shown(*box), 15);
    const Ref<Node> name = CRenderSystem::Layer(LAYER_ENTITY1).children().back();
    EXPECT_EQ(name->position(), Vec(100 + (15 - name->size().w) / 2, 107.5f));
    box->SetNameVisible(false);
    EXPECT_FALSE(name->visible());
    box->StaObj_Defined("A/wolf.png", {});
    EXPECT_EQ(sprites(LAYER_ENTITY1), 1u);
    box->Destroy();
    EXPECT_FALSE(name->onStage());
    EXPECT_EQ(sprites(LAYER_ENTITY1), 0u);
}
