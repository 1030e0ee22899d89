#include "Engine/UI/UIState/Arena/PuppetFight.h"

#include "Engine/Load/TextureCache.h"
#include "Engine/UI/UIState/Role/Puppet.h"
#include "Game/Object/World/Character.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/WindowFixture.h"

namespace {

constexpr int kHe = 11, kFriend = 12, kWolf = 21, kOther = 22;

class PuppetFightTest : public testing::Test {
protected:
    void join(int id, float x, int hp, std::deque<CAttackArray> steps = {})
    {
        fight.fighters[id] = {.place = {x, 0}, .hp = hp, .steps = std::move(steps)};
    }
    static CAttackArray hit(int target, int hurt) { return {.hurt = hurt, .target = target}; }
    size_t tick(int milliseconds = 501) { return fight.Tick(now += milliseconds, float(milliseconds) / 1'000).size(); }
    int64_t hp(int id) { return fight.fighters[id].hp; }

    CPuppetFight fight;
    int64_t now = 1'000;
};

using PuppetTest = test::WindowTest;

} // namespace

TEST_F(PuppetTest, NothingStaysOfWhoStoodThereBefore)
{
    RegisterPictureCaches();
    test::loadTables({{TBL_actor, "Config/actor.txt"},
                      {TBL_npcactor, "Config/npcactor.txt"},
                      {TBL_weaponactor, "Config/weaponactor.txt"},
                      {TBL_swing, "Config/swing.txt"}});
    constexpr size_t kName = 1;
    const auto puppet = stage::Ref<CPuppet>::make(CPuppet::Look{.body = 70, .weapon = 1, .wings = 1});
    EXPECT_EQ(puppet->children().size(), kName + 3);
    puppet->Wear({.monster = true, .body = 2});
    EXPECT_EQ(puppet->children().size(), kName + 1);
    puppet->Wear({.body = 9'999});
    EXPECT_EQ(puppet->children().size(), kName) << "nobody knows him";
}

TEST_F(PuppetFightTest, HeWalksIntoReachAndStrikesUntilHisTargetFalls)
{
    join(kHe, 0, 100, {hit(99, 5), hit(kWolf, 40), hit(kWolf, 30)});
    join(kWolf, 200, 100);
    tick();
    EXPECT_EQ(fight.fighters[kHe].steps.size(), 2u) << "against somebody who isn't there";
    EXPECT_EQ(tick(400), 0u);
    EXPECT_EQ(fight.fighters[kHe].action, ACTION_Run);
    EXPECT_FLOAT_EQ(fight.fighters[kHe].place.x, 40);
    tick(9'000);
    EXPECT_GT(fight.fighters[kHe].place.x, 50);
    EXPECT_LT(fight.fighters[kHe].place.x, 52) << "no farther than he must";
    EXPECT_EQ(tick(), 1u);
    EXPECT_EQ(tick(400), 0u) << "out of breath";
    EXPECT_EQ(tick(101), 1u);
    EXPECT_EQ(hp(kWolf), 30);
    for (int more = 0; more < 3; ++more) EXPECT_EQ(tick(), 1u) << "the last blow goes on";
    EXPECT_EQ(hp(kWolf), 30) << "and does no harm";
    fight.fighters[kWolf].hp = 0;
    tick();
    tick();
    EXPECT_EQ(fight.fighters[kHe].action, ACTION_Idle);
    EXPECT_EQ(fight.fighters[kWolf].action, ACTION_Dead);
}

TEST_F(PuppetFightTest, HeTurnsWithHisNextBlow)
{
    join(kHe, 0, 100, {hit(kWolf, 1)});
    join(kWolf, 100, 100);
    tick();
    const int before = fight.fighters[kHe].direction;
    fight.fighters[kWolf].place.x = -100;
    tick(100);
    EXPECT_EQ(fight.fighters[kHe].direction, before) << "or he is seen to strike twice";
    tick();
    EXPECT_NE(fight.fighters[kHe].direction, before);
}

TEST_F(PuppetFightTest, WhatTheFallenWouldHaveDoneCountsAtOnce)
{
    join(kHe, 0, 0, {hit(kWolf, 40), hit(kOther, 10), hit(kWolf, 70), hit(kWolf, 1)});
    join(kWolf, 900, 100);
    join(kOther, 900, 100);
    fight.own = kHe;
    fight.won = true;
    EXPECT_EQ(tick(), 3u) << "nobody falls twice";
    EXPECT_EQ(hp(kWolf), -10);
    EXPECT_EQ(hp(kOther), 90);
    EXPECT_EQ(hp(kHe), 1) << "who has won stands up";
}

TEST_F(PuppetFightTest, ASweepFellsAllWhoStillStand)
{
    join(kHe, 0, 100, {{.flag = 1, .target = kWolf}});
    join(kFriend, 0, 100);
    join(kWolf, 100, 2'000'000'000);
    join(kOther, 5'000, -30);
    EXPECT_EQ(tick(), 1u);
    EXPECT_EQ(std::tuple(hp(kFriend), hp(kWolf), hp(kOther)), std::tuple(100, 0, -30));
}

TEST_F(PuppetFightTest, ItIsOverWhenNoBlowCanHurt)
{
    EXPECT_TRUE(fight.IsOver()) << "nobody fights";
    join(kHe, 0, 100, {hit(99, 50), hit(kWolf, 30)});
    join(kWolf, 100, 100, {{.flag = 1, .target = kHe}});
    join(kOther, 100, 100);
    EXPECT_FALSE(fight.IsOver());
    fight.Finish();
    EXPECT_TRUE(fight.IsOver());
    EXPECT_EQ(std::tuple(hp(kHe), hp(kWolf)), std::tuple(0, 70)) << "both blows have counted";
}
