#include "Engine/Base/Records/Creature.h"
#include "Engine/UI/CtrlDef.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

// Remembers how it was drawn and where it went, and fights as long as its attack lets it.
class CWatched : public CObject_Character {
    KERNEL_CLASS(CWatched)
    void UpdateBody(const SBody& body) override
    {
        if (body.action >= 0) m_nAction = body.action;
        if (body.direction >= 0) SetDirINT(body.direction);
        actions.push_back(m_nAction);
    }
    void ChangeMapTile(tagPOINT, tagPOINT to) override { tiles.push_back(to); }
    bool IsCanBreakAttack() const override { return breakable; }
    void SetBreakAttack(bool can) override { breakable = can; }
    void Attack(const SCommand_Object& attack) override { breakable = false, target = attack.target; }

    std::vector<int> actions;
    std::vector<tagPOINT> tiles;
    bool breakable = true;
    int target = -1;
};
KERNEL_RECORD(CWatched, CObject_Character)

class Character : public WorldTest {
protected:
    Character()
    {
        objects.NewPlayerMySelf(1);
        who.SetNpcType(NPC_Player);
        who.SetPosition({100, 500, 0});
        who.SetSpeed(255); // 141 points in a second
    }
    void walk(std::vector<WORLD_POS> route, int count = 0)
    {
        who.PushCommand({.id = COMMAND_Move, .logicCount = count, .route = std::move(route)});
    }
    void stop(int count, int lastPoint, fVector2 at)
    {
        who.PushCommand({.id = COMMAND_StopMove, .logicCount = count, .at = at, .lastPoint = lastPoint});
    }
    std::pair<int, int> place() const { return {int(std::lround(who.GetPosition().x)), int(who.GetPosition().y)}; }

    CWatched& who = *static_cast<CWatched*>(objects.NewObject(CWatched::m_classCWatched, 2));
};

} // namespace

TEST_F(Character, WalksSlowerAlongTheTiles)
{
    walk({{100, 100}});
    pass(25);
    const float before = who.GetPosition().y;
    pass(1'000);
    EXPECT_NEAR(before - who.GetPosition().y, 100, 1);
    EXPECT_EQ(who.GetDirINT(), 0);

    who.SetPosition({100, 100, 0});
    walk({{500, 500}}); // takes the place of the first
    pass(25);
    const fVector3 from = who.GetPosition();
    pass(1'000);
    EXPECT_NEAR(ZRU_GetDist(from, who.GetPosition()), 141, 1);
    EXPECT_EQ(who.tiles.back(), who.GetTile());
    EXPECT_EQ(who.actions, (std::vector<int>{ACTION_Run, ACTION_Run}));

    pass(5'000);
    EXPECT_EQ(place(), std::pair(500, 500));
    EXPECT_EQ(who.CharacterLogic_Get(), LOGIC_Idle);
    EXPECT_EQ(who.GetCurrentAction(), ACTION_Idle);

    walk({{500, 500}}); // where it stands
    who.SetSpeed(0);
    pass(100);
    EXPECT_EQ(place(), std::pair(500, 500));
    EXPECT_EQ(who.CharacterLogic_Get(), LOGIC_Idle);
}

TEST_F(Character, AStopShortensTheWalkOrTakesItBack)
{
    walk({{136, 500}, {172, 500}, {208, 500}}, 7);
    pass(25);
    stop(7, -1, {}); // what can't be is refused
    stop(7, 1, {160, 500});
    pass(3'000);
    EXPECT_EQ(place(), std::pair(160, 500));

    stop(7, 0, {161, 500}); // too late, but near enough
    EXPECT_EQ(place(), std::pair(160, 500));
    stop(7, 0, {150, 500});
    EXPECT_EQ(place(), std::pair(150, 500));

    walk({{186, 500}, {222, 500}}, 8);
    for (int i = 0; i < 100 && who.GetPosition().x < 190; ++i) pass(25);
    stop(8, 0, {170, 500}); // it has passed it
    EXPECT_EQ(place(), std::pair(170, 500));
    EXPECT_NE(who.CharacterLogic_Get(), LOGIC_Move);
}

TEST_F(Character, AnAttackLetsCommandsWaitButNotDeath)
{
    who.SendAttackCommand({.target = 42});
    pass(25);
    EXPECT_EQ(who.target, 42);
    EXPECT_TRUE(who.IsFighting());
    walk({{200, 500}}, 1); // of another number: it waits until the attack may be broken
    EXPECT_EQ(who.CharacterLogic_Get(), LOGIC_Move) << "the server's next command ends what runs";

    who.SendAttackCommand({.logicCount = 3, .target = 43});
    pass(450);
    EXPECT_FALSE(who.IsCanBreakAttack());
    walk({{200, 500}}, 3);
    EXPECT_EQ(who.CharacterLogic_Get(), LOGIC_Attack) << "the same number is dropped";
    pass(100);
    EXPECT_TRUE(who.IsCanBreakAttack());
    pass(500);
    EXPECT_TRUE(who.IsLogicStopped());

    who.SendAttackCommand({.logicCount = 4});
    who.PushCommand({.id = COMMAND_Death, .logicCount = 4, .time = 1'500});
    EXPECT_EQ(who.CharacterLogic_Get(), LOGIC_Dead);
    EXPECT_TRUE(who.IsDie());
}

TEST_F(Character, AMonsterLiesAndFades)
{
    static std::vector<EVENT> heard;
    heard.clear();
    events.RegisterEventHandle(GAME_EVENT_ID::ON_CHARACTER_DEAD, [](const EVENT& event) { heard.push_back(event); });
    who.SetNpcType(NPC_Monster);
    who.PushCommand({.id = COMMAND_Death, .time = 1'500});
    pass(1'450);
    EXPECT_EQ(who.GetAlpha(), 255);
    pass(1'000);
    EXPECT_LT(who.GetAlpha(), 230);
    pass(6'000);
    EXPECT_EQ(who.GetAlpha(), 0);
    events.ProcessAllEvent();
    EXPECT_EQ(heard.size(), 1u);
    walk({{200, 500}});
    pass(100);
    EXPECT_EQ(place(), std::pair(100, 500));
}

TEST_F(Character, WhatTakesItsTimeEndsWhenItMay)
{
    const SCommand_Object charge{.id = COMMAND_MagicCharge, .logicCount = 1, .time = 2'000};
    const auto lasts = [&] {
        int ms = 0;
        for (; !who.IsLogicStopped() && ms < 10'000; ms += 25) pass(25);
        return ms;
    };
    who.PushCommand(charge);
    EXPECT_NEAR(lasts(), 2'000, 50);

    who.PushCommand(charge);
    pass(1'000);
    who.PushCommand({.id = COMMAND_ChangeTime, .logicCount = 1, .time = 500});
    EXPECT_NEAR(lasts(), 1'500, 50);

    who.PushCommand({.id = COMMAND_MagicChannel, .logicCount = 2, .time = 1'000});
    who.PushCommand({.id = COMMAND_StopAction, .logicCount = 2, .time = 600});
    EXPECT_NEAR(lasts(), 400, 50);
    who.PushCommand({.id = COMMAND_MagicSend, .logicCount = 3});
    EXPECT_FALSE(who.IsLogicReady(3));
    EXPECT_NEAR(lasts(), 5'000, 50);

    testing::internal::CaptureStdout();
    who.PushCommand({.id = COMMAND_MagicCharge, .logicCount = 4});
    testing::internal::GetCapturedStdout();
    EXPECT_TRUE(who.IsLogicStopped()) << "one of no length doesn't begin";
}

TEST_F(Character, TheOwnPlayersJourneyHasItsEnd)
{
    CObject_PlayerMySelf& hero = *GetHero();
    const auto walk = [&](bool journey) {
        const bool taken =
            hero.PushCommand({.id = COMMAND_Move, .journey = journey, .route = {{100, 100}, {300, 200}}});
        hero.CObject_PlayerOther::Tick();
        return taken;
    };
    world.SetMapID(7);
    hero.CObject_PlayerOther::SetHp(10);
    EXPECT_TRUE(walk(false));
    EXPECT_FALSE(hero.m_bWalking);
    EXPECT_TRUE(walk(true));
    EXPECT_TRUE(hero.m_bWalking);
    EXPECT_EQ(hero.m_Destination.point.x, 300);
    EXPECT_EQ(hero.m_Destination.map, 7);
    hero.OnMoveStop();
    EXPECT_FALSE(hero.m_bWalking);
}

TEST_F(Character, TheOwnPlayersNextWayWaitsForHisBlow)
{
    CObject_PlayerMySelf& hero = *GetHero();
    hero.CObject_PlayerOther::SetHp(10);
    pass(25); // a frame of usual length
    const auto doesNext = [&](const SCommand_Object& command) {
        hero.PushCommand(command);
        hero.CObject_PlayerOther::Tick();
        return hero.CharacterLogic_Get();
    };
    EXPECT_EQ(doesNext({.id = COMMAND_Attack, .time = 500}), LOGIC_Attack);
    hero.SetBreakAttack(false);
    EXPECT_EQ(doesNext({.id = COMMAND_Move, .route = {{100, 100}}}), LOGIC_Attack);
    hero.SetBreakAttack(true);
    hero.CObject_PlayerOther::Tick();
    EXPECT_EQ(hero.CharacterLogic_Get(), LOGIC_Move);
}

TEST(ObjectCommand, AStopChangesOnlyItsKind)
{
    const struct {
        SCommand_Object command, stop;
        bool fits;
        uint32_t end;
    } cases[] = {
        {{.id = COMMAND_MagicCharge, .time = 1000}, {.id = COMMAND_StopAction, .time = 300}, true, 700},
        {{.id = COMMAND_MagicCharge, .time = 1000}, {.id = COMMAND_StopAction, .time = 1200}, true, 0},
        {{.id = COMMAND_MagicCharge, .time = 1000}, {.id = COMMAND_StopMove}, false, 1000},
        {{.id = COMMAND_MagicChannel, .time = 1000}, {.id = COMMAND_StopAction, .time = 300}, true, 300},
        {{.id = COMMAND_Ability}, {.id = COMMAND_StopAction, .time = 300}, true, 300},
        {{.id = COMMAND_Ability}, {.id = COMMAND_StopMove}, false, UINT32_MAX},
        {{.id = COMMAND_Attack}, {.id = COMMAND_StopMove}, true, 0},
        {{.id = COMMAND_Move}, {.id = COMMAND_StopAction}, false, 0},
        {{.id = COMMAND_Move}, {.id = COMMAND_StopMove, .lastPoint = 3}, true, 0},
    };
    for (const auto& c : cases) {
        CObjectCommand_Logic command(c.command);
        EXPECT_EQ(command.Modify(c.stop), c.fits) << c.command.id << ' ' << c.stop.id;
        EXPECT_EQ(command.end, c.end) << c.command.id << ' ' << c.stop.id;
    }
    CObjectCommand_Logic walk({.id = COMMAND_Move, .route = {{1, 1}, {2, 2}, {3, 3}}});
    const WORLD_POS nodes[] = {{7, 7}, {8, 8}};
    EXPECT_FALSE(walk.ModifyTargetPos(-1, nodes));
    EXPECT_FALSE(walk.ModifyTargetPos(3, nodes));
    EXPECT_TRUE(walk.ModifyTargetPos(2, nodes));
    EXPECT_EQ(walk.GetLastPointEx().x, 8);
}

TEST_F(Character, MonstersAreTwiceAsFastUnlessTheyLookLikePersons)
{
    table<_DBC_MONSTER_TEMPLATE>(205, {"1\t2\t0\twolf\t0\t2", "2\t2\t1\tguard\t0\t1", "3\t2\t0\tstone\t0\t1"});
    const struct {
        NPC_TYPE type;
        int monster, speed;
        bool boss, target;
    } cases[] = {{NPC_Monster, 1, 120, true, true},
                 {NPC_Monster, 2, 60, false, true},
                 {NPC_Monster, 3, 120, false, false},
                 {NPC_Player, 9, 60, false, false}};
    for (const auto& c : cases) {
        who.SetNpcType(c.type);
        who.SetTemplateID(c.monster);
        who.SetSpeed(600);
        EXPECT_EQ(who.GetSpeed(), c.speed) << c.monster;
        EXPECT_EQ(g_IsBossMonster(c.monster), c.boss) << c.monster;
        EXPECT_EQ(g_IsShowTarget(c.monster), c.target) << c.monster;
    }
}

TEST_F(Character, SpeaksForAWhile)
{
    Host::folders(std::string(SOURCE) + "Resources/", folder());
    CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad();
    CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
    const auto bubbles = [] { return CRenderSystem::Layer(LAYER_BEYOND).children(); };
    who.SetPosition({200, 1'436, 0}); // 100 points above the lower edge
    who.Talk("小心狼！它们从北边的树林里来，夜里别出门。");
    ASSERT_EQ(bubbles().size(), 1u);
    const Box one = bubbles()[0]->box();
    who.Talk("小心狼！");
    pass(4'000);
    ASSERT_EQ(bubbles().size(), 1u);
    EXPECT_GT(one.h, bubbles()[0]->box().h);
    EXPECT_EQ(bubbles()[0]->position(), (Vec{200, 200}));
    pass(3'975);
    EXPECT_EQ(bubbles().size(), 1u);
    pass(50);
    EXPECT_TRUE(bubbles().empty());
    who.Disalbe(CObject::Visible);
    who.Talk("有人吗？");
    EXPECT_TRUE(bubbles().empty());
}
