// Where the own player goes when he fights by himself and nobody is near.
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/SystemSetting.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ItemBox.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class AutoFight : public WorldTest {
protected:
    AutoFight()
    {
        Settings() = {};
        world.SetMapID(1);
        hero.m_nMapID = 1;
        hero.m_nRoleID = 77;
        hero.SetSpeed(200);
        hero.SetHp(100);
        hero.SetTilePosition(20, 20);
        table<_DBC_ITEM_TEMPLATE>(3000, {"1"});
        CObject_Bag::GetBag(BAG_Main)->SetActiveNum(10);
    }
    ~AutoFight() override
    {
        CObject_Bag::Release();
        ReleaseRoleData();
    }
    CObject_PlayerNPC& wolf(int64_t id, int x)
    {
        auto& one =
            static_cast<CObject_PlayerNPC&>(*objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, id));
        one.SetNpcType(NPC_Monster);
        one.SetHp(10);
        one.SetTilePosition(x, 20);
        return one;
    }
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace

static const test::Alone alone("AutoFight");

TEST_F(AutoFight, GoesRoundThePointsOfTheMap)
{
    const tagPOINT points[] = {{20, 32}, {26, 20}, {26, 32}}, walled{40, 20};
    table<_DBC_MAP_MONSTER>(5071,
                            {"1000\t0\t\t0\t20\t32\t0\t0", // no part of the round
                             "1001\t0\t\t0\t26\t20\t0\t1", "1002\t0\t\t0\t26\t32\t0\t1", "1003\t0\t\t0\t40\t20\t0\t1"});
    for (const tagPOINT step : kSteps) world.Tiles().Set(walled + step, CTileGrid::Blocked);
    objects.NewItemBox(5, 1)->SetPosition({2'200, 500, 0}); // too far away
    SetAttackState(1);
    std::vector<int> visited;
    for (int i = 0; i < 600; ++i) {
        pass(50);
        for (int point = 0; point < 3; ++point)
            if (CWorldManager::GetPointDis(hero.GetTile(), points[point]) <= 2 &&
                (visited.empty() || visited.back() != point))
                visited.push_back(point);
    }
    ASSERT_GE(visited.size(), 4u);
    visited.resize(4);
    EXPECT_EQ(visited, (std::vector{1, 2, 1, 2}));
}

TEST_F(AutoFight, FetchesWhatLiesThereWhileTheBagHasRoom)
{
    hero.m_nHuntedMonster = 7;
    for (const bool automatic : {true, false})
        for (const int room : {0, 10}) {
            SCOPED_TRACE(std::to_string(automatic) + " " + std::to_string(room));
            CObject_Bag::GetBag(BAG_Main)->SetActiveNum(room);
            hero.SetTilePosition(20, 20);
            objects.DestroyObject(objects.FindServerObject(5));
            objects.NewItemBox(5, 1)->SetPosition({900, 500, 0});
            SetAttackState(automatic);
            hero.SetAutoAttack(true);
            pass(5'000);
            EXPECT_EQ(hero.GetTile() != (tagPOINT{20, 20}), room > 0);
            hero.CharacterStop_AllCommand();
        }
}

TEST_F(AutoFight, WhatHeCantHaveDoesntHoldHimUp)
{
    const auto wall = [this](tagPOINT around) {
        for (const tagPOINT step : kSteps) world.Tiles().Set(around + step, CTileGrid::Blocked);
    };
    wall({24, 20});
    const fVector2 within = CentreOf({24, 20}), behind = CentreOf({19, 20});
    for (const fVector2 place : {within, behind})
        objects.NewItemBox(int64_t(place.x), 1)->SetPosition({place.x, place.y, 0});
    CObject_PlayerNPC &caged = wolf(2, 24), &free = wolf(3, 27);
    hero.SetDirINT(2);
    SetAttackState(1);
    std::set<int> targets;
    for (int i = 0; i < 400 && !targets.contains(free.GetID()); ++i) {
        pass(25);
        targets.insert(hero.GetTargetID());
    }
    EXPECT_TRUE(targets.contains(caged.GetID()));
    EXPECT_TRUE(targets.contains(free.GetID()));
}

// The server may refuse them all, and doesn't say why.
TEST_F(AutoFight, ThingsThatHeIsRefusedDontKeepHimFromFighting)
{
    for (int n = 0; n < 40; ++n)
        objects.NewItemBox(10 + n, 1)->SetPosition({float(400 + 100 * (n % 8)), float(400 + 80 * (n / 8)), 0});
    const CObject_PlayerNPC& enemy = wolf(2, 27);
    SetAttackState(1);
    int fights = 0; // seconds
    for (int second = 0; second < 300; ++second) {
        pass(1'000, 50);
        if (hero.GetTargetID() != enemy.GetID()) continue;
        hero.m_nLastStrike = GetMSTime();
        ++fights;
    }
    EXPECT_GT(fights, 150);
}

TEST_F(AutoFight, WhatHeMissedAmongManyThingsHeFetchesSoon)
{
    constexpr int things = 20;
    const fVector2 here = CentreOf({20, 20});
    for (int n = 1; n <= things; ++n) objects.NewItemBox(n, 1)->SetPosition({here.x, here.y, 0});
    SetAttackState(1);
    pass(1'000);
    for (int n = 1; n < things; ++n) objects.DestroyObject(objects.FindServerObject(n));
    hero.SetTilePosition(27, 20);
    pass(20'000, 50);
    EXPECT_EQ(hero.GetTile().x, 27) << "the server may have refused it";
    pass(20'000, 50);
    EXPECT_LT(hero.GetTile().x, 27);
}

TEST_F(AutoFight, AttacksTheNextWhenTheLastLeftButNotWhenItDied)
{
    for (const bool dies : {false, true}) {
        CObject_PlayerNPC *first = &wolf(2, 21), *next = &wolf(3, 24);
        hero.SetTargetID(first->GetID());
        hero.SetAutoAttack(true);
        pass(100);
        EXPECT_EQ(hero.GetTargetID(), first->GetID());
        dies ? first->SetHp(0) : objects.DestroyObject(first);
        pass(100);
        EXPECT_EQ(hero.GetTargetID(), dies ? -1 : next->GetID());
        EXPECT_EQ(hero.IsAutoAttack(), !dies);
    }
}
