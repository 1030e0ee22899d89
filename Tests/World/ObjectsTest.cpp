#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/WorldEffects.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

const tClass& kCharacter = CObject_Character::m_classCObject_Character;
const tClass& kMap = CObject_Map::m_classCObject_Map;

std::vector<EVENT> g_Heard;

class Objects : public WorldTest {
protected:
    Objects()
    {
        g_Heard.clear();
        events.RegisterEventHandle(GAME_EVENT_ID::OBJECT_CARED_EVENT, [](const EVENT& e) { g_Heard.push_back(e); });
    }
};

} // namespace

TEST_F(Objects, TheServersIdKeepsItsObjectAndItsClass)
{
    CObject* wolf = objects.NewObject(kCharacter, 3001);
    EXPECT_EQ(objects.NewObject(kCharacter, 3001), wolf);
    EXPECT_EQ(objects.FindObject(wolf->GetID()), wolf);

    const int before = wolf->GetID();
    CObject* other = objects.NewObject(kMap, 3001); // the number now means something else
    EXPECT_EQ(objects.FindObject(before), nullptr);
    EXPECT_EQ(objects.FindServerObject(3001), other);
    EXPECT_GT(other->GetID(), before);

    for (const int64_t none : {kNoServerID, kFreshServerID}) {
        EXPECT_NE(objects.NewObject(kCharacter, none), objects.NewObject(kCharacter, none));
        EXPECT_EQ(objects.FindServerObject(none), nullptr);
    }
    EXPECT_EQ(objects.Count(), 5);

    objects.SetObjectServerID(other->GetID(), 7);
    EXPECT_EQ(objects.FindServerObject(3001), nullptr);
    objects.ChangeSceneClear();
    EXPECT_EQ(objects.Count(), 4) << "what the server doesn't know stays";
}

TEST_F(Objects, NothingTakesTheOwnPlayersPlace)
{
    expectLog("The server gives the player's number, 1001, to something else");
    table<_DBC_MONSTER_TEMPLATE>(205, {"1"});
    CObject_PlayerMySelf* hero = objects.NewPlayerMySelf(1001);
    EXPECT_EQ(objects.NewPlayerNPC(1001, {.templateID = 1}), nullptr);
    EXPECT_EQ(objects.NewItemBox(1001, 1), nullptr);
    EXPECT_EQ(objects.FindServerObject(1001), hero);
}

TEST_F(Objects, WhoIsAnnouncedAgainStays)
{
    CObject* wolf = objects.NewObject(kCharacter, 3001);
    objects.NewObject(kCharacter, 3002);
    objects.AddWillDeleteObj(3001);
    objects.AddWillDeleteObj(3002);
    EXPECT_EQ(objects.NewObject(kCharacter, 3001), wolf);
    pass(25);
    EXPECT_EQ(objects.FindServerObject(3001), wolf);
    EXPECT_EQ(objects.FindServerObject(3002), nullptr);

    CGamePro_Main scene;
    for (const int hp : {10, 0}) {
        scene.EnterOther({.id = 3003, .hp = hp, .maxHp = 10});
        objects.AddWillDeleteObj(3003);
        scene.EnterOther({.id = 3003, .hp = 10, .maxHp = 10});
        pass(25);
        const auto* player = objects.FindServerObject<CObject_PlayerOther>(3003);
        ASSERT_TRUE(player) << hp;
        EXPECT_FALSE(player->IsDie());
        EXPECT_EQ(player->GetAlpha(), 255);
        scene.EnterOther({.id = 3003, .hp = 0, .maxHp = 10});
        EXPECT_TRUE(player->IsDie()) << "nobody else has told of it";
        objects.ChangeSceneClear();
    }
}

TEST_F(Objects, ATileKnowsWhoStandsOnIt)
{
    const tagPOINT here{10, 10}, there{11, 10};
    CTileObjects& tiles = world.Standing();
    std::vector<CObject*> boxes;
    for (int i = 0; i < 3; ++i) {
        boxes.push_back(objects.NewObject(CObject_ItemBox::m_classCObject_ItemBox, 100 + i));
        boxes.back()->CObject::SetPosition({here.x * 36.0f + 35, here.y * 24.0f, 0});
    }
    EXPECT_EQ(world.listItem(here), (std::vector{boxes[0]->GetID(), boxes[1]->GetID(), boxes[2]->GetID()}));
    EXPECT_TRUE(world.listNpc(here).empty());
    world.DistoryMap();
    EXPECT_EQ(world.listItem(here).size(), 3u) << "who comes before the map has loaded stays";

    boxes[0]->CObject::SetPosition({here.x * 36.0f + 36, here.y * 24.0f, 0});
    EXPECT_EQ(world.listItem(there), std::vector{boxes[0]->GetID()});
    boxes[1]->CObject::SetPosition({-1, 5, 0});
    EXPECT_EQ(boxes[1]->GetTile(), kNoTile);
    boxes[2]->CObject::SetPosition({23'400, 0, 0});
    EXPECT_EQ(tiles.Taken(), 1);

    const auto walk = [&] {
        for (int i = 0; i < 100; ++i) boxes[0]->CObject::SetPosition({i * 20.0f, i * 9.0f, 0});
        return allocations();
    };
    const size_t before = walk();
    EXPECT_EQ(walk(), before);
    objects.ChangeSceneClear();
    EXPECT_EQ(tiles.Taken(), 0);
}

TEST_F(Objects, ArrivalsThatMayWaitComeAFewAtATime)
{
    table<_DBC_GLOBAL_PARAM>(TBL_ClientGlobalParam, {"25\t100", "26\t1", "27\t100", "28\t2"});
    std::string arrived;
    for (int i = 0; i < 3; ++i) {
        world.AddPlayerLater([&] { arrived += 'p'; });
        world.AddMonsterLater([&] { arrived += 'm'; });
    }
    pass(25);
    EXPECT_EQ(arrived, "ppm");
    pass(100);
    EXPECT_EQ(arrived, "ppm");
    pass(25);
    EXPECT_EQ(arrived, "ppmpm");
    world.ReleaseObjQueue();
    pass(250);
    EXPECT_EQ(arrived, "ppmpm");
}

TEST_F(Objects, AWatcherHearsHowFarItIs)
{
    CObject* hero = objects.NewPlayerMySelf(1);
    CObject* wolf = objects.NewObject(kMap, 2);
    wolf->SetPosition({30, 40, 0});
    hero->CObject::SetPosition({0, 0, 0});
    const int id = wolf->GetID();
    for (const char* watcher : {"a", "b"}) objects.CareObject(id, true, watcher);
    const auto heard = [&] {
        g_Heard.clear();
        pass(25);
        events.ProcessAllEvent();
        return g_Heard;
    };
    EXPECT_TRUE(heard().empty());
    wolf->SetPosition({60, 80, 0});
    const std::string name = std::to_string(id);
    EXPECT_EQ(heard(), (std::vector<EVENT>{{GAME_EVENT_ID::OBJECT_CARED_EVENT, {name, "distance", "100.000"}}}));
    objects.DestroyObject(wolf);
    EXPECT_EQ(heard(), (std::vector<EVENT>{{GAME_EVENT_ID::OBJECT_CARED_EVENT, {name, "destroy"}}}));
}

TEST_F(Objects, TilesAroundAPlaceAndBeforeATarget)
{
    EXPECT_EQ(world.GetMapTileRangeList({10, 10}, 1), (std::vector<tagPOINT>{{10, 10}}));
    EXPECT_EQ(world.GetMapTileRangeList({0, 0}, 2), (std::vector<tagPOINT>{{0, 0}, {0, 1}, {1, 1}, {1, 0}}));
    EXPECT_EQ(world.GetMapTileRangeList({64, 10}, 2).size(), 0u);

    const auto near = [&](int range) { return world.GetNonBlockTileByAttackRange({5, 10}, {15, 10}, range); };
    EXPECT_EQ(near(0), (tagPOINT{15, 10}));
    EXPECT_EQ(near(3), (tagPOINT{12, 10}));
    world.AddBlock({12, 10});
    EXPECT_EQ(near(3), (tagPOINT{13, 10}));
    world.DistoryMap();
    EXPECT_EQ(near(3), (tagPOINT{12, 10}));
    world.SetBlock(); // as the server still wants it
    EXPECT_EQ(near(3), (tagPOINT{13, 10}));
    EXPECT_FALSE(world.SetMap("huge", 651, 64));
    EXPECT_EQ(CWorldManager::m_nCurMapWidth, 0);
    EXPECT_TRUE(world.SetMap("next", 64, 64));
    world.SetBlock();
    EXPECT_EQ(near(3), (tagPOINT{12, 10}));

    for (const auto& [server, client] : {std::pair{600, 60}, {700, 51}, {0, 0}, {-5, 0}})
        EXPECT_EQ(ServerToClientSpeed(server), client);
    for (const auto& [client, server] : {std::pair{80, 449}, {72, 500}, {0, 0}})
        EXPECT_EQ(ClinetToServerSpeed(client), server);
}

TEST_F(Objects, TheCameraShakesAndComesToRest)
{
    table<_DBC_CAMERA_SHAKE>(6005,
                             {"1\t0\t0\t1\t10\t1", "2\t0\t1\t1\t20\t1", "3\t1\t0\t1\t99\t9", "4\t0\t2\t1\t99\t9"});
    CRenderSystem gfx;
    CRenderSystem::SetSenceLayerPos(100, 50);
    const auto place = [] { return CRenderSystem::Layer(LAYER_ENTITY).position(); };
    for (int shake : {1, 1, 2, 3, 4, 5}) gfx.AddCamShake(shake);
    step(0.25);
    gfx.Tick();
    EXPECT_EQ(place(), (Vec{-80, -30}));
    EXPECT_EQ(CRenderSystem::Layer(LAYER_UI).position(), Vec());
    step(1);
    gfx.Tick();
    EXPECT_EQ(place(), (Vec{-100, -50}));
}

TEST(HeroAttrib, EachValueIsKnownByItsNumber)
{
    CObj_HeroAttrib attrib;
    attrib.TakeFrom({.nLuck = 3, .lExp = 5'000'000'000, .strAccount = "me"});
    EXPECT_EQ(attrib.strAccount, "me");

    const auto luck = attrib.Set(31, 5);
    ASSERT_TRUE(luck);
    EXPECT_EQ(luck->shown, CObj_HeroAttrib::Line);
    EXPECT_EQ(luck->by, 2);
    EXPECT_EQ(attrib.Set(32, 5)->shown, CObj_HeroAttrib::Quiet) << "the first value is no change";
    EXPECT_EQ(attrib.Set(77, 9)->event, UIEvent::UpdateHonour);
    EXPECT_EQ(attrib.Set(51, int64_t(6'000'000'000))->by, 1e9);
    EXPECT_FALSE(attrib.Set(4, 1));
}
