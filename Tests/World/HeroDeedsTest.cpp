// What the own player asks the server for when he is told to do something.
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/UI/Callbacks.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/World/Surface.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

using namespace test;

namespace {

enum SKILL { Capture = 5, Dig = 46, Rage = 56, Fire = 20, Heal, Rain, Spin, Roar, BasicAttack = 999 };
constexpr int kWarrior = 1, kMage = 2;

class HeroDeeds : public HeardTest {
protected:
    HeroDeeds()
    {
        const auto skill = [](int id, int release, int kind = 0, int repeats = 0) {
            return std::to_string(id) + "\t\t0\t0\t0\t" + std::to_string(release) + "\t0\t0\t0\t0\t" +
                   std::to_string(kind) + "\t0\t0\t" + std::to_string(repeats);
        };
        table<_DBC_SKILL>(5029,
                          {skill(0, RELEASE_Target), skill(3, RELEASE_Target), skill(Capture, RELEASE_Target),
                           skill(Dig, RELEASE_Target), skill(Rage, RELEASE_Direct), skill(BasicAttack, 0),
                           skill(Fire, RELEASE_Target), skill(Heal, RELEASE_Target, 1),
                           skill(Rain, RELEASE_Place, 0, 1), skill(Spin, RELEASE_Self), skill(Roar, RELEASE_Direct)});
        std::vector<std::string> levels;
        for (const int id : {0, 3, +Fire, +Heal, +Rain, +Spin, +Roar})
            levels.push_back(std::to_string(id * 1'000) +
                             "\t0\t0\t0\t0\t\t0\t0\t0\t0\t0\t0\t0\t0\t0\t3"); // three tiles
        table<_DBC_SKILL_LEVEL>(5030, levels);
        for (const int id : {0, 3, +Capture, +Dig, +Rage, +Fire, +Heal, +Rain, +Spin, +Roar, +BasicAttack})
            hero.GetSkillManager().AddSkill(id, 0, 0);
        hero.SetSpeed(400);
        hero.SetHp(100);
        hero.SetTilePosition(20, 20);
    }
    ~HeroDeeds() override
    {
        CObject_Bag::Release();
        ReleaseRoleData();
    }
    CObject_PlayerNPC& creature(int64_t id, NPC_TYPE type, tagPOINT tile, int hp = 10)
    {
        CObject_PlayerNPC* who = type == NPC_Player ? objects.NewPlayerOther(id) : nullptr;
        if (!who)
            who = &static_cast<CObject_PlayerNPC&>(*objects.NewObject(CObject_PlayerNPC::m_classCObject_PlayerNPC, id));
        who->SetNpcType(type);
        who->SetHp(hp);
        who->SetTilePosition(tile.x, tile.y);
        return *who;
    }
    // Rested, with nobody chosen and nothing armed.
    void rest()
    {
        hero.SetAutoAttack(false);
        hero.SetTargetID(-1);
        hero.m_nAutoSkill = -1;
        hero.CharacterStop_AllCommand();
        pass(600);
        heard([] {});
    }
};

} // namespace

static const test::Alone alone("HeroDeeds");

TEST_F(HeroDeeds, AButtonUsesItsSkill)
{
    const int nobody = -1, wolf = creature(2, NPC_Monster, {22, 20}).GetID();
    const int dead = creature(3, NPC_Monster, {21, 20}, 0).GetID();
    const int player = creature(4, NPC_Player, {21, 21}).GetID();
    const int elder = creature(5, NPC_Talking, {19, 20}).GetID(), herb = creature(6, NPC_Gathering, {19, 21}).GetID();
    const struct {
        int skill, target;
        const char* heard;
        int repeated; // by his automatic attack; -1: none
        bool attacks;
    } cases[] = {
        {Fire, wolf, "", Fire, true},
        {Fire, nobody, "", Fire, true},
        {Fire, dead, "", -1, false},
        {Fire, elder, "", Fire, true}, // the wolf
        {Fire, herb, "", Fire, true},
        {Heal, nobody, "13568, 1001, 21, 1001, 20, 20, 4", Heal, false},
        {Heal, player, "13568, 1001, 21, 4, 21, 21, 4", -1, false},
        {Heal, wolf, "13568, 1001, 21, 1001, 20, 20, 4", -1, false},
        {Rain, wolf, "13568, 1001, 22, 2, 22, 20, 4", Rain, true},
        {Rain, nobody, "", Rain, false},
        {Spin, wolf, "13568, 1001, 23, 2, 20, 20, 4", -1, false},
        {Spin, dead, "13568, 1001, 23, 0, 20, 20, 4", -1, false},
        {Roar, wolf, "13568, 1001, 24, 0, 20, 20, 4", -1, false},
        {Capture, nobody, "", -1, false},
        {Capture, wolf, "", -1, false},
        {77, wolf, "", -1, false},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(std::to_string(c.skill) + " on " + std::to_string(c.target));
        rest();
        hero.SetDirINT(4);
        hero.SetTargetID(c.target);
        EXPECT_EQ(heard([&] { hero.OnClickSkillBox(c.skill); }), c.heard);
        EXPECT_EQ(hero.m_nAutoSkill, c.repeated);
        EXPECT_EQ(hero.IsAutoAttack(), c.attacks);
        if (c.target == elder || c.target == herb) EXPECT_EQ(hero.GetTargetID(), wolf);
    }
}

TEST_F(HeroDeeds, ButtonsThatAreMoreThanTheirSkill)
{
    const auto press = [&](int skill) {
        rest();
        hero.SetDirINT(4);
        return heard([&] { hero.OnClickSkillBox(skill); });
    };
    hero.m_Attrib.nAnger = 100 << 16 | 99;
    EXPECT_EQ(press(Rage), "");
    hero.m_Attrib.nAnger = 100 << 16 | 100;
    EXPECT_EQ(press(Rage), "13568, 1001, 56, 0, 0, 0, 4");

    constexpr const char* blow = "13582, 1001";
    const struct {
        int job, usual;
        const char* heard;
    } cases[] = {{kMage, 5, blow}, {kWarrior, 0, blow}, {kWarrior, 3, "13568, 1001, 3, 0, 0, 0, 4"}, {kWarrior, 5, ""}};
    for (const auto& [job, usual, expected] : cases) {
        hero.SetPlayerJob(job);
        hero.m_nDefaultSkill = usual;
        EXPECT_EQ(press(BasicAttack), expected) << job << ", " << usual;
    }

    // Who holds the stick doesn't run to his target.
    const int wolf = creature(2, NPC_Monster, {24, 20}).GetID();
    for (const bool held : {true, false}) {
        rest();
        RoleData<HudData>().stickHeld = held;
        hero.SetTargetID(wolf);
        hero.OnClickSkillBox(Fire);
        EXPECT_EQ(hero.IsAutoAttack(), !held);
    }
}

TEST_F(HeroDeeds, HeActsOnWhomOneTaps)
{
    const auto tap = [&](const CObject& who, CActionMsg::KIND kind = CActionMsg::Act) {
        return heard([&] { hero.m_Actions.OnMsg({.kind = kind, .object = who.GetID()}); });
    };
    CObject_PlayerNPC& wolf = creature(2, NPC_Monster, {22, 20});
    EXPECT_EQ(tap(wolf), "");
    EXPECT_EQ(hero.GetTargetID(), wolf.GetID());
    EXPECT_FALSE(hero.IsAutoAttack());
    wolf.SetState(1 << STATE_Stall); // frozen
    EXPECT_EQ(tap(wolf), "13582, 2") << "the second tap";

    rest();
    wolf.SetTilePosition(26, 20);
    hero.SetTargetID(wolf.GetID());
    EXPECT_EQ(tap(wolf), "");
    EXPECT_EQ(CWorldManager::GetMapTilePos(hero.m_Destination.point.x, hero.m_Destination.point.y), (tagPOINT{24, 20}))
        << "two of three tiles away";
    EXPECT_EQ(hero.CharacterLogic_Get(), LOGIC_Move);

    rest();
    hero.SetTilePosition(20, 20);
    EXPECT_EQ(tap(creature(5, NPC_Talking, {60, 60})), "49, 2, 5, 'main', 0; 14400, 1") << "from anywhere";
    EXPECT_TRUE(hero.IsOccupied()) << "he waits for his words";
    Reply(CMD_NpcTalk, "");
    EXPECT_FALSE(hero.IsOccupied());
    EXPECT_EQ(tap(creature(6, NPC_Gathering, {21, 20})), "92, 6, 20, 20, 0");

    rest();
    hero.SetAutoAttack(true);
    CObject_PlayerNPC& trader = creature(4, NPC_Player, {21, 21});
    trader.SetState(1 << STATE_Stall);
    EXPECT_EQ(tap(trader, CActionMsg::AttackPlayer), "");
    EXPECT_EQ(hero.GetTargetID(), trader.GetID());
    EXPECT_EQ(tap(hero, CActionMsg::AttackPlayer), "");
    EXPECT_EQ(hero.GetTargetID(), hero.GetID()) << "for what helps him";
    EXPECT_FALSE(hero.IsAutoAttack());
    EXPECT_FALSE(hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = 9'999}));
    EXPECT_EQ(hero.GetTargetID(), -1);
}

TEST_F(HeroDeeds, LateWordsAreForTheWishThatAskedForThem)
{
    const int elder = creature(5, NPC_Talking, {21, 20}).GetID(), lady = creature(6, NPC_Talking, {19, 20}).GetID();
    const auto tap = [&](int who) { hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = who}); };
    const struct {
        const char* name;
        std::function<void()> does; // before the words come
        int64_t speaks;
    } cases[] = {
        {"he waits", [] {}, 5},
        {"taps him again", [&] { tap(elder); }, 5},
        {"taps her", [&] { tap(lady); }, -1},
        {"walks away", [&] { hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 25 * kTileWidth, 20 * kTileHeight}); }, -1},
        {"fights", OnChangeAttackState, -1},
        {"is to be shown something", [&] { hero.CharacterStop_AllCommand(); }, 5},
        {"trades", [] { RoleData<TradeData>().partner = 35; }, -1},
        {"has been told that none come", [] { RoleData<NpcQuestions>().OnChecked(GetMSTime()); }, 5},
    };
    auto& dialogue = RoleData<NpcDialogue>();
    tap(elder);
    tap(lady);
    Reply(CMD_NpcTalk, "");
    EXPECT_EQ(dialogue.npc, 6) << "nobody can tell whose words they are";
    Reply(CMD_NetCheck, 1);
    for (const auto& [name, does, speaks] : cases) {
        rest();
        RoleData<NpcQuestions>() = {};
        RoleData<TradeData>() = {};
        dialogue.npc = -1;
        tap(elder);
        does();
        const bool isAskedTwice = RoleData<NpcQuestions>().waiting.size() == 2 && dialogue.asked == 5;
        Reply(CMD_NpcTalk, "");
        EXPECT_EQ(dialogue.npc, speaks) << name;
        if (isAskedTwice) {
            dialogue.npc = -1;
            Reply(CMD_NpcTalk, "");
            EXPECT_EQ(dialogue.npc, -1) << "he has read that, and may have closed it";
        }
        if (dialogue.asked != 6) continue;
        Reply(CMD_NpcTalk, "");
        EXPECT_EQ(dialogue.npc, 6) << "her own words";
    }
}

TEST_F(HeroDeeds, ASecondTapFliesNowhereAndEndsNothing)
{
    auto& quest = RoleData<CQuestObj::SLists>().held.emplace_back();
    quest.m_nID = 7;
    quest.m_Target = {.kind = CQuestObj::_Target::Hunt, .needed = 5, .scene = 1, .tile = {30, 20}, .name = "狼"};
    const auto taps = [&] {
        CTapped tap;
        CQuestObj::OnFreeFlyTo(7);
    };
    EXPECT_EQ(heard(taps), "790, 1, 30, 20, '狼', 7, 0");
    heard([] { ModActive()->Request_NetCheck(); });
    Reply(CMD_NetCheck, 1);
    Reply(CMD_GoTOFinish, 1, 30, 20, "狼", 7);
    EXPECT_TRUE(hero.IsAutoAttack());
    EXPECT_EQ(heard(taps), "") << "the first one has been heard, but he has hardly seen it";
    EXPECT_TRUE(hero.IsAutoAttack());
}

TEST_F(HeroDeeds, HeAttacksACityGuardOnlyWhenHeIsSure)
{
    CObject_PlayerNPC& guard = creature(7, NPC_Monster, {21, 20});
    guard.SetTemplateID(187);
    hero.SetAutoAttack(true);
    const auto attacks = [&] { return hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = guard.GetID()}); };
    EXPECT_FALSE(attacks());
    Callbacks::OnAttackShouWei(guard.GetID(), 0, 0, 0);
    EXPECT_TRUE(attacks());
    Callbacks::OnCancleAttackShouWei(0, 0, 0, 0);
    OnChangeAttackState();
    pass(500);
    EXPECT_EQ(hero.GetTargetID(), guard.GetID());
    Callbacks::OnCancleAttackShouWei(0, 0, 0, 0);
    pass(60'000);
    EXPECT_EQ(hero.GetTargetID(), -1) << "he isn't asked again";
    EXPECT_FALSE(attacks()) << "unless he taps it himself";
}

TEST_F(HeroDeeds, HeFightsWhomHeCanReachAsOftenAsHeLikes)
{
    const int wolf = creature(2, NPC_Monster, {22, 20}).GetID();
    for (const char* when : {"at first", "after a step and a rest"}) {
        const std::string all = heard([&] {
            hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = wolf});
            hero.OnClickSkillBox(Fire);
            pass(2'000);
        });
        EXPECT_NE(all.find("13568, 1001, 20, 2"), std::string::npos) << when << ": " << all;
        hero.SetTargetID(-1);
        hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 19 * kTileWidth, 20 * kTileHeight});
        pass(5'000);
    }

    for (int moment = 0; moment < 1'000; moment += 200) {
        hero.SetTilePosition(20, 20);
        hero.SetTargetID(wolf);
        hero.SetAutoAttack(true);
        pass(1'000 + moment);
        hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 17 * kTileWidth, 20 * kTileHeight});
        pass(3'000);
        EXPECT_EQ(hero.GetTile().x, 17) << "he leaves as soon as his blow has fallen";
    }

    const int free = creature(3, NPC_Monster, {20, 26}).GetID();
    for (int y = 0; y < 64; ++y) world.Tiles().Set({24, y}, CTileGrid::Blocked);
    objects.FindObject<CObject_PlayerNPC>(wolf)->SetTilePosition(30, 20);
    SetAttackState(1);
    hero.SetTargetID(wolf);
    pass(8'000);
    EXPECT_EQ(hero.GetTargetID(), free) << "no way leads to the other";
}

TEST_F(HeroDeeds, HisAutomaticFightAsksOnce)
{
    CObject_PlayerNPC &elder = creature(5, NPC_Talking, {21, 20}), &herb = creature(6, NPC_Gathering, {21, 21});
    herb.SetTemplateID(7);
    hero.SetTargetID(elder.GetID());
    hero.SetAutoAttack(true);
    EXPECT_EQ(heard([&] { pass(500); }), "") << "who talks isn't talked to again";
    EXPECT_EQ(hero.GetTargetID(), elder.GetID());
    rest();
    hero.m_nHuntedMonster = 7;
    hero.SetAutoAttack(true);
    EXPECT_EQ(heard([&] { pass(1'000); }), "92, 6, 20, 20, 0");
    Reply(CMD_StopMove, int64_t(1001), 22, 20, 0);
    EXPECT_EQ(heard([&] { pass(5'000); }), "92, 6, 22, 20, 0") << "pushed away he begins anew";

    for (int taps = 0; taps < 2; ++taps) hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = herb.GetID()});
    hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 23 * kTileWidth, 20 * kTileHeight});
    for (int answers = 0; answers < 2; ++answers) {
        Reply(CMD_StartGather, "人参", 0, 3'000);
        EXPECT_EQ(RoleData<HudData>().gatherTime, 0) << "he has left it before the server answered";
    }
}

TEST_F(HeroDeeds, HeGoesWhereOneTapsOrDoesThereWhatIsArmed)
{
    const auto tap = [&](tagPOINT tile) {
        rest();
        hero.SetTilePosition(20, 20);
        heard([] {});
        const fVector2 at = CentreOf(tile);
        const std::string all = heard([&] { hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, int(at.x), int(at.y)}); });
        return hero.CharacterLogic_Get() == LOGIC_Move ? all + "walks" : all;
    };
    HudData& hud = RoleData<HudData>();
    world.Tiles().Set({22, 22}, CTileGrid::Blocked);
    EXPECT_EQ(tap({23, 20}), "walks");
    Reply(CMD_Start_Practice, 1001);
    EXPECT_EQ(hero.CharacterLogic_Get(), LOGIC_Move) << "he had stood idle, but that was before";
    EXPECT_EQ(tap({22, 22}), "");
    EXPECT_EQ(tap({64, 20}), "") << "beyond the map";
    for (const tagPOINT step : kSteps) world.Tiles().Set(tagPOINT{40, 40} + step, CTileGrid::Blocked);
    hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 23 * kTileWidth, 20 * kTileHeight});
    hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, 40 * kTileWidth, 40 * kTileHeight});
    EXPECT_NE(hero.CharacterLogic_Get(), LOGIC_Move) << "no way leads there";

    hud.stickHeld = true;
    EXPECT_EQ(tap({23, 20}), "walks");
    hud.stickNearCentre = true;
    EXPECT_EQ(tap({23, 20}), "");
    EXPECT_EQ(hero.GetDirINT(), 2) << "he turns there";
    hud = {};

    hud.armedSkill = Rain;
    EXPECT_EQ(tap({23, 20}), "13568, 1001, 22, 0, 23, 20, 2");
    hud.armedSkill = Rain;
    EXPECT_EQ(tap({25, 20}), "walks");
    EXPECT_EQ(tap({22, 22}), "");
    hud = {};

    // The walls of the mines hold ore.
    table<_DBC_ITEM_TEMPLATE>(3000, {"325\t锄头\t1"});
    CObject_Bag::GetBag(BAG_Equipment)->AddItem(know(70, 325));
    EXPECT_EQ(tap({22, 22}), "");
    world.SetMapID(4);
    EXPECT_EQ(tap({22, 22}).substr(0, 24), "13568, 1001, 46, 0, 22, ");
    EXPECT_TRUE(hero.Does(DEED::Dig));
    EXPECT_EQ(heard([&] { pass(600); }).substr(0, 23), "13568, 1001, 46, 0, 0, ") << "and goes on";
    hero.m_nDigTime = 1'800'000;
    hero.EnterAutoDig();
    EXPECT_FALSE(hero.Does(DEED::Dig));
}

TEST_F(HeroDeeds, ABlowWaitsForHisMissile)
{
    constexpr int shot = 30, missile = 7, flash = 8;
    RegisterPictureCaches();
    Host::folders(SOURCE "Resources/", folder() + "own");
    table<_DBC_SKILL>(5029, {"30\t\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t3\t7\t8\t1"});
    const std::string ring = "ArtRes/effect/ring@2x.plist\tring@2x\t4\t100";
    table<_DBC_EFFECT>(
        5033, {std::to_string(missile) + "\t0\t3\t-1\t" + ring, std::to_string(flash) + "\t0\t4\t-1\t" + ring});
    CObject_PlayerNPC& wolf = creature(2, NPC_Monster, {26, 20});
    hero.GetSkillManager().AddSkill(shot, 0, 0);
    hero.RequestUseSkill(shot, 2, wolf.GetTile());
    EXPECT_EQ(hero.GetSurfaceMgr().Count(), 1);

    CObject_PlayerNPC& other = creature(3, NPC_Monster, {25, 20});
    other.GetSurfaceMgr().AddEffect({.type = SURFACE_Flying, .effect = missile, .target = 2, .flySpeed = 60});
    while (other.GetSurfaceMgr().Count() > 0) pass(25);
    EXPECT_EQ(wolf.GetSurfaceMgr().Count(), 0) << "not for another's";
    while (hero.GetSurfaceMgr().Count() > 0) pass(25);
    EXPECT_EQ(wolf.GetSurfaceMgr().Count(), 1);
}

TEST_F(HeroDeeds, PutBackByTheServerHeGoesOn)
{
    hero.m_nMapID = 1;
    world.SetMapID(1);
    const fVector2 goal = CentreOf({30, 20});
    hero.m_Actions.OnMsg({CActionMsg::GoTo, -1, int(goal.x), int(goal.y)});
    pass(1'000);
    for (const bool goesOn : {true, false}) { // once a second at most
        Reply(CMD_ResetPosition, 21, 20);
        EXPECT_EQ(hero.GetTile(), (tagPOINT{21, 20}));
        EXPECT_EQ(hero.CharacterLogic_Get() == LOGIC_Move, goesOn);
    }
    pass(3'000);
    Reply(CMD_ResetPosition, 20, 20);
    EXPECT_NE(hero.CharacterLogic_Get(), LOGIC_Move) << "he has long given it up";
}

TEST_F(HeroDeeds, PushedOnHisWayHeForgetsWhatForHeWent)
{
    creature(5, NPC_Talking, {40, 20}).SetCharName("村长");
    hero.m_nMapID = 1;
    world.SetMapID(1);
    EXPECT_EQ(heard([&] {
                  CQuestObj::Quest_MoveTo({.scene = 1, .tile = {39, 20}, .name = "村长"});
                  pass(1'000);
                  Reply(CMD_ServerMoveTo, int64_t(1001), hero.GetTile().x + (hero.GetTile().y + 2) * 0x10000, 4, 0);
                  pass(3'000);
              }).find("'main'"),
              std::string::npos);
}

TEST_F(HeroDeeds, FindsWhomAQuestMeansAmongPlayersOfThatName)
{
    hero.m_nMapID = 1;
    world.SetMapID(1);
    creature(2, NPC_Player, {22, 20}).SetCharName("村长");
    creature(3, NPC_Stall, {23, 20}).SetCharName("村长");
    creature(5, NPC_Talking, {26, 20}).SetCharName("村长");
    for (const char* where : {"far away", "beside him"}) {
        const std::string asked = heard([&] {
            CQuestObj::Quest_MoveTo({.scene = 1, .tile = {25, 20}, .name = "村长"});
            pass(5'000);
        });
        EXPECT_NE(asked.find("'main'"), std::string::npos) << where;
        EXPECT_EQ(hero.GetTargetID(), objects.FindServerObject(5)->GetID()) << where;
        EXPECT_EQ(hero.m_nHuntedMonster, -1) << where;
    }
}

TEST_F(HeroDeeds, HealsOutOfHisStoreWhileItLasts)
{
    hero.SetMaxHp(200);
    Reply(CMD_SysBloodPool, 500, 0);
    EXPECT_EQ(heard([&] { pass(5'000); }), "43; 43") << "each three seconds";
    hero.SetHp(200);
    EXPECT_EQ(heard([&] { pass(5'000); }), "");
    hero.SetHp(100);
    Reply(CMD_SysBloodPool, 0, 100);
    EXPECT_EQ(heard([&] { pass(5'000); }), "");
}

TEST_F(HeroDeeds, PutOffEveryMapHeStaysThere)
{
    hero.m_nMapID = 1;
    hero.m_Destination = {CentreOf({30, 20}), 1};
    Reply(CMD_ResetPosition, INT_MIN, INT_MAX);
    EXPECT_NE(hero.CharacterLogic_Get(), LOGIC_Move);
}
