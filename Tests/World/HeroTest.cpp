// The own player's view, ways and skills, without a server.
#include "Engine/Base/Records/Ride.h"
#include "Engine/Base/Records/Scene.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Screen/HudData.h"
#include "Stage/Screen.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class Hero : public WorldTest {
protected:
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace

TEST_F(Hero, TheViewNeverLeavesTheMap)
{
    constexpr stage::Size view{400.7f, 299.5f};
    stage::Screen::design(view);
    world.SetMap("", 64, 64);
    for (const tagPOINT corner : {tagPOINT{INT_MAX, INT_MIN}, {0, 0}, {63, 0}, {0, 63}, {63, 63}, {32, 32}}) {
        hero.SetTilePosition(corner.x, corner.y);
        EXPECT_GE(world.m_nViewLeftX, 0);
        EXPECT_GE(world.m_nViewLeftY, 0);
        EXPECT_LE(world.m_nViewRightX, world.m_nCurMapWidthPix);
        EXPECT_LE(world.m_nViewRightY, world.m_nCurMapHeightPix);
        EXPECT_EQ(world.m_nViewRightX - world.m_nViewLeftX, 401) << "no less than one sees";
        EXPECT_EQ(world.m_nViewRightY - world.m_nViewLeftY, 300);
    }
    EXPECT_EQ(world.m_nViewLeftX, 32 * kTileWidth - 401 / 2) << "elsewhere he is in the middle";
}

TEST_F(Hero, HasAUsualRide)
{
    EXPECT_EQ(hero.GetDefaultRideID(), 0u) << "the table isn't there yet";
    table<_DBC_RIDE_STEP>(5040, {"1\t5", "2\t6"});
    hero.m_Attrib.nRideLevel = 11;
    EXPECT_EQ(hero.GetDefaultRideTID(), 6) << "of his second step";
    hero.SetCurrentRideID(3 << 16 | 7);
    hero.SetCurrentRideID(0);
    EXPECT_EQ(hero.GetDefaultRideTID(), 7) << "the one he had last";
    EXPECT_EQ(hero.GetDefaultRideEffectID(), 3);
}

TEST_F(Hero, SetsOutAsSoonAsTheLongestWayIsFound)
{
    constexpr tagPOINT start{2, 2}, far{CTileGrid::kMaxWidth - 1, CTileGrid::kMaxHeight - 1}, near{5, 2};
    world.SetMap("", CTileGrid::kMaxWidth, CTileGrid::kMaxHeight);
    for (int wall = 1; wall < 13; ++wall)
        for (int y = 1; y < CTileGrid::kMaxHeight; ++y)
            world.Tiles().Set({50 * wall, wall % 2 ? y : y - 1}, CTileGrid::Blocked);
    hero.SetSpeed(100);
    hero.SetHp(10);
    hero.SetTilePosition(start.x, start.y);
    const auto place = [&] { return std::pair(hero.GetPosition().x, hero.GetPosition().y); };
    const auto before = place();
    EXPECT_TRUE(world.StartMoveEx(hero, start, far, true));
    pass(25);
    EXPECT_EQ(hero.CharacterLogic_Get(), LOGIC_Move);
    EXPECT_EQ(place(), before) << "it takes more than a step";
    pass(1'000);
    EXPECT_NE(place(), before);

    hero.SetTilePosition(start.x, start.y);
    EXPECT_TRUE(world.StartMoveEx(hero, start, far, true));
    EXPECT_TRUE(world.StartMoveEx(hero, start, near, false));
    pass(5'000);
    EXPECT_EQ(hero.GetTile(), near) << "his next wish ends the search";
    hero.SetLevel(40); // he would ride there
    EXPECT_FALSE(world.StartMoveEx(hero, near, {INT_MIN, INT_MAX}, true)) << "no map has it";
}

TEST_F(Hero, WhoKeepsAStallIsToldWhyHeStays)
{
    constexpr tagPOINT goal{9, 2};
    world.SetMap("", 64, 64);
    hero.SetTilePosition(2, 2);
    hero.SetState(1 << STATE_Stall);
    hero.m_Destination.point = CentreOf(goal);
    auto& heard = RoleData<ChatLists>()[CHANNEL_System].lines;
    for (const std::function<bool()>& way : std::initializer_list<std::function<bool()>>{
             [&] { return hero.m_Actions.StartMove(); },
             [&] { return world.StartMoveEx(hero, hero.GetTile(), goal, false); },
             [&] { return world.StartFarMove(hero, hero.GetTile(), goal); },
         }) {
        const size_t before = heard.size();
        EXPECT_FALSE(way());
        EXPECT_EQ(heard.size(), before + 1);
    }
}

TEST_F(Hero, GoesGateByGateToAnotherMap)
{
    table<_DBC_SCENE_CITY>(701, {"1", "2", "3", "4"});
    table<_DBC_CROSS_MAP_WALK>(195, {"1\t2", "2\t3"});
    hero.SetSpeed(100);
    hero.SetHp(10);
    hero.SetTilePosition(20, 20);
    world.SetMapID(1);
    CCrossMapWalk& walk = *GetCrossMapWalkMgr();
    walk.m_Gates = {{2, {25, 20}}};
    walk.m_Goal = {22, 22};
    hero.Begin(DEED::Travel);
    ASSERT_TRUE(walk.FindCrossMapPath(1, 3));
    walk.ToCrossWalk2();
    pass(5'000);
    EXPECT_EQ(hero.GetTile(), (tagPOINT{25, 20}));

    walk.EnterNextMap(); // after a lost line he is on the same map again
    world.SetMapID(2);
    walk.EnterNextMap();
    walk.SetGates({{3, {20, 20}}});
    pass(5'000);
    EXPECT_EQ(hero.GetTile(), (tagPOINT{20, 20})) << "he hears late where the gates are";
    world.SetMapID(3);
    walk.EnterNextMap();
    pass(5'000);
    EXPECT_EQ(hero.GetTile(), (tagPOINT{22, 22})) << "the goal itself";
    EXPECT_FALSE(hero.Does(DEED::Travel)) << "or he would set out again on his next visit";
    hero.Begin(DEED::Travel);

    EXPECT_FALSE(walk.FindCrossMapPath(3, 1)) << "no way back";
    EXPECT_FALSE(hero.Does(DEED::Travel));
}
