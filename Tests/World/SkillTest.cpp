#include "Game/Object/Skill/Skill.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Load/TextureCache.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/Surface.h"
#include "Game/Object/World/WorldEffects.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class Skills : public WorldTest {
protected:
    Skills()
    {
        RegisterPictureCaches();
        Host::folders(SOURCE "Resources/", folder() + "own");
        table<_DBC_SKILL>(5029, {"0\tblow\t0\t0\t0\t0\t300", "1\tfire\t0\t0\t0\t0\t300", "2\tice\t0\t0\t0\t0\t300"});
        table<_DBC_SKILL_LEVEL>(5030, {"0", "1003\t0\t0\t1\t7", "1004\t0\t0\t1\t7\t\t0\t0\t0\t0\t0\t90"});
        const std::string ring = "ArtRes/effect/ring@2x.plist\tring@2x\t4\t100";
        table<_DBC_EFFECT>(5033, {"7\t0\t2\t-1\t" + ring, "8\t0\t1\t-1\tnone\tnone\t1\t100", "50\t0\t6\t-1\t" + ring,
                                  "51\t0\t6\t-1\t" + ring});
        wolf.SetPosition({500, 500, 0});
        prey.SetHp(10);
        prey.SetPosition({780, 540, 0});
    }
    CObject_PlayerNPC& make(int64_t id)
    {
        return static_cast<CObject_PlayerNPC&>(*objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, id));
    }
    // How long one lasts, in milliseconds.
    int lasts(const SSurfaceRequest& request, int longest = 5'000)
    {
        CSurfaceMgr& surfaces = wolf.GetSurfaceMgr();
        surfaces.AddEffect(request);
        int ms = 0;
        for (; surfaces.Count() > 0 && ms < longest; ms += 25) pass(25);
        surfaces.ClearAllSurface();
        pass(25);
        EXPECT_EQ(surfaces.Count(), 0);
        return ms;
    }
    CObject_PlayerNPC &wolf = make(2), &prey = make(3);
};

} // namespace

static const test::Alone alone("Skills");

TEST_F(Skills, AreLearntAndCoolDown)
{
    objects.NewPlayerMySelf(1);
    CSkillManager& skills = wolf.GetSkillManager();
    CObject_Skill* fire = skills.AddSkill(1, 20, 3);
    EXPECT_EQ(fire->GetMaxExp(), 90);
    EXPECT_EQ(skills.GetOrCreateSkill(1, 9), fire);
    fire = skills.AddSkill(1, 30, 4);
    EXPECT_EQ(fire->GetSkillExp(), 30);
    EXPECT_EQ(fire->GetMaxExp(), 0) << "there is no fifth level";
    EXPECT_EQ(skills.AddSkill(77, 0, 1), nullptr);
    EXPECT_EQ(GetHero()->GetSkillManager().GetOrCreateSkill(1, 1), nullptr);

    CObject_Skill* ice = skills.GetOrCreateSkill(2, 1);
    fire->SetLastUseTime(GetMSTime());
    EXPECT_EQ(fire->IsCanUseSkill(false), CObject_Skill::CoolingDown);
    EXPECT_EQ(ice->IsCanUseSkill(false), CObject_Skill::CommonCoolDown);
    pass(300);
    EXPECT_EQ(ice->IsCanUseSkill(false), CObject_Skill::Usable);
}

TEST_F(Skills, TurnTheirCasterAndShow)
{
    objects.NewPlayerMySelf(1);
    wolf.SetNpcType(NPC_Monster);
    wolf.GetSkillManager().GetOrCreateSkill(1, 3);
    wolf.PushCommand({.id = COMMAND_Attack, .time = 500, .skill = 1, .target = prey.GetID()});
    pass(25);
    EXPECT_EQ(wolf.GetDirINT(), 2);
    EXPECT_EQ(wolf.GetCurrentAction(), ACTION_Attack);
    EXPECT_FALSE(wolf.IsCanBreakAttack());
    EXPECT_EQ(wolf.GetSurfaceMgr().Count(), 1);

    prey.SetHp(0);
    wolf.UpdateBody({.action = ACTION_Idle});
    wolf.GetSkillManager().UseSkill(1, 3);
    EXPECT_EQ(wolf.GetCurrentAction(), ACTION_Idle) << "nobody beats the dead";
}

TEST_F(Skills, WhatTheyShowEndsInItsTime)
{
    EXPECT_NEAR(lasts({.type = 3, .effect = 7, .target = 3}), 2'050, 50) << "280 points away, 140 in a second";
    EXPECT_NEAR(lasts({.type = 3, .effect = 7, .target = 3, .flySpeed = 100}), 850, 50);
    EXPECT_LE(lasts({.type = 3, .effect = 7, .target = 99}), 50) << "to nowhere";
    EXPECT_NEAR(lasts({.type = 1, .effect = 7}), 425, 50) << "four pictures";
    EXPECT_LE(lasts({.type = 1, .effect = 8}), 50) << "no picture";
    EXPECT_NEAR(lasts({.type = 6, .effect = 51, .keepTime = 1'000}), 1'025, 25);
    EXPECT_EQ(lasts({.type = 5, .effect = 51, .tile = {3, 3}}), 5'000) << "until it is removed";

    CSurfaceMgr& surfaces = wolf.GetSurfaceMgr();
    EXPECT_EQ(surfaces.AddEffect({.type = 1, .effect = 99}), -1);
    EXPECT_EQ(surfaces.AddEffect({.type = 7, .effect = 7}), -1);
    const int64_t stray = surfaces.AddEffect({.type = 6, .effect = 50, .keepTime = 60'000});
    EXPECT_EQ(surfaces.AddEffect({.type = 6, .effect = 51, .keepTime = 60'000}), stray + 1);
    pass(10'000);
    EXPECT_EQ(surfaces.Count(), 1);
    surfaces.RemoveEffect(6, 50);
    EXPECT_EQ(surfaces.Count(), 1);
    surfaces.RemoveEffect(stray + 1);
    EXPECT_EQ(surfaces.Count(), 0);

    pass(10'500);
    EXPECT_NEAR(lasts({.type = 6, .effect = 50, .keepTime = 1'000}), 1'025, 25) << "strays, too, have some time";

    surfaces.AddEffect({.type = 3, .effect = 7, .target = 3});
    prey.GetSurfaceMgr().AddEffect({.type = 3, .effect = 7, .target = 2});
    objects.DestroyObject(&prey);
    pass(1'000);
    EXPECT_EQ(surfaces.Count(), 1) << "it flies to where its target was";
}

TEST_F(Skills, ThingsFlyTheirWaysOneAfterTheOther)
{
    const auto thing = Ref<CObject_Athletic>::make();
    CRenderSystem::AddSenceChild(LAYER_BEYOND, thing);
    thing->position({100, 100});
    thing->pushPath(std::make_unique<CParaCurvePath>(
        CParaCurvePath::Throw{.distance = 60, .height = 160, .reach = 100, .toLeft = true, .speed = 0.15f}));
    thing->pushPath(std::make_unique<CLinePathEx>(50, 100));
    thing->pushPath(std::make_unique<CLinePath>(Vec{0, 0}, Vec{30, 40}, 100));
    thing->pushPath(std::make_unique<CFollowTargetPath>(prey.GetID()));
    thing->pushPath(std::make_unique<CTargetPointPath>(Vec{7, 7}, 0.2f));
    thing->PlayEffect();
    pass(400);
    EXPECT_NEAR(thing->position().x, 40, 0.1);
    EXPECT_NEAR(thing->position().y, 260, 0.1);
    float highest = 0;
    std::set<std::pair<int, int>> places;
    while (thing->onStage()) {
        pass(25);
        highest = std::max(highest, thing->position().x);
        places.emplace(int(thing->position().x), int(thing->position().y));
    }
    EXPECT_TRUE(places.contains({30, 40})) << "the line's end, not beyond it";
    const float goal = prey.GetOpenGLPosition().x;
    EXPECT_NEAR(highest, goal, 32);
    EXPECT_LE(highest, goal);
    EXPECT_EQ(thing->position(), Vec(7, 7));

    const auto alone = Ref<CObject_Athletic>::make();
    CRenderSystem::AddSenceChild(LAYER_BEYOND, alone);
    alone->pushPath(std::make_unique<CPointPath>(prey.GetID(), 9));
    alone->PlayEffect();
    objects.DestroyObject(&prey);
    pass(50);
    EXPECT_FALSE(alone->onStage()) << "whom it stayed with is gone";
}

TEST_F(Skills, AnEffectOutOfATableComesOnlyOnceAtATime)
{
    const std::string ring = "\t1\tArtRes/effect\tring@2x\t4\t100";
    table<_DBC_TOUSLE_EFFECT>(5056, {"7" + ring, "8" + ring, "9" + ring});
    const auto plays = [&](int kind) { return PlayTousleEffect(kind, &wolf) >= 0; };
    EXPECT_TRUE(plays(7) && plays(7));
    EXPECT_TRUE(plays(8) && !plays(8));
    EXPECT_TRUE(plays(9) && plays(8)) << "another one came between";
    pass(1'000);
    EXPECT_TRUE(plays(8));
    EXPECT_FALSE(plays(6)) << "there is none";

    pass(25);
    EXPECT_TRUE(PlaySceneEffect(5, 1, {100, 100}));
    pass(5'000, 1'000);
    EXPECT_FALSE(PlaySceneEffect(5, 1, {100, 100}));
    pass(6'000, 1'000);
    EXPECT_TRUE(PlaySceneEffect(5, 1, {100, 100}));
}
