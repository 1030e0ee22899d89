// A hero in a small town, with the game server of this machine: fingers on the screen, numbers over heads.
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Skill/ModSkill.h"
#include "Game/Object/Achieve/TitleData.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Mail/Mailbox.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/Surface.h"
#include "Stage/Batch.h"
#include "Stage/Screen.h"
#include "Stage/Settings.h"
#include "Tests/ClientNet/AnyMessage.h"
#include "Tests/World/TownFixture.h"

#include <filesystem>

using namespace test;

namespace {

using Town = TownTest;

void Comes(int role, int kind, int scene, int job, int sex)
{
    Reply(CMD_ActorEnterTown, int64_t(1), kind, role, job, "侠客", "town", "", 400, 21, 20, 0, 0, 0, 0, 200, 200, 0, 0,
          64, 64, scene, sex, 0, 0, 0, "");
}

} // namespace

static const test::Alone alone("Town");

TEST_F(Town, OneTapWalksAnotherTalksTwoFight)
{
    Enter();
    RoleData<HudData>().stickDirection = 2;
    Tap(CentreOf({24, 21}));
    EXPECT_EQ(RoleData<HudData>().stickDirection, -1) << "he goes where one taps, not where the stick leads";
    EXPECT_TRUE(Stands({24, 21}));

    Tap(*Find(kElder));
    EXPECT_TRUE(Until([] { return UIManager()->IsFormShow(WND_NpcTalkState); })) << "his words";
    UIManager()->HideState(WND_NpcTalkState);
    Frames(20);

    Tap(*Find(kWolf));
    Frames(20);
    EXPECT_EQ(GetHero()->GetTargetID(), Find(kWolf)->GetID());
    EXPECT_FALSE(GetHero()->IsAutoAttack());
    Tap(*Find(kWolf));
    EXPECT_TRUE(Until([] { return Find(kWolf)->GetHp() < 60; }));
    EXPECT_EQ(CWorldManager::GetPointDis(GetHero()->GetTile(), Find(kWolf)->GetTile()), 1) << "beside it";
    EXPECT_TRUE(Until([] { return Find(kWolf)->IsDie(); }));
    EXPECT_EQ(GetHero()->GetTargetID(), -1);
    EXPECT_TRUE(Until([&] { return Find(kWolf) && !Find(kWolf)->IsDie(); })) << "it comes again";
}

TEST_F(Town, TheElderSendsHimAfterTheWolfAndPraisesHim)
{
    Enter("import Quest\n");
    const auto answer = [this](WND window, const char* button) {
        ASSERT_TRUE(Until([window] { return UIManager()->IsFormShow(window); }));
        const CUIState& page = *UIManager()->GetDialog(window);
        ASSERT_TRUE(Until([&] { return GetMSTime() - page.ShownAt() > 400; })) << "he reads it";
        const stage::Box at = page.Ctrl(button).Get<ATTR_WORLD_RECT>();
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up})
            Finger(phase, {at.x + at.w / 2, at.y + at.h / 2});
    };
    EXPECT_TRUE(Until([] { return CQuestObj::GetCanAcceptQuest(1001); }));
    CQuestObj::OnGoTo(1001);
    answer(WND_NpcTalkState, "List_Quests&0&pic_Task1"); // a lesson points at something else
    answer(WND_NpcTalkState, "Button_Continue");
    answer(WND_NPCTalkSecond, "Button_1");
    EXPECT_TRUE(Until([] { return CQuestObj::GetHuntedMonster() == 1; })) << "he sets out";
    EXPECT_TRUE(Until([] { return GetHero()->GetWeaponActorID() > 0; })) << "the sword lay on his way";
    EXPECT_TRUE(Until([] { return CQuestObj::GetHuntedMonster() == -1; })) << "he has met the wolf";
    answer(WND_NpcTalkState, "Button_Continue"); // he has gone back
    answer(WND_NPCTalkSecond, "Button_1");
    EXPECT_TRUE(Until([] { return !CQuestObj::GetMainQuest(); }));
}

TEST_F(Town, ASwipeUpwardsMountsAndOneDownwardsDismounts)
{
    constexpr unsigned afoot = 0, mounted = 1 << STATE_Mounted;
    Enter();
    const auto rideAsked = [&](stage::Vec by, unsigned state) {
        GetHero()->SetState(state);
        for (const auto& [phase, share] :
             {std::pair(stage::Touch::Down, 0), {stage::Touch::Move, 1}, {stage::Touch::Up, 1}}) {
            stage::Host::touch(phase, 0, 640 + by.x * share, 360 + by.y * share);
            Frames(1);
        }
        ModPlayer()->Request_MessageBox(0, 0, 0);
        std::string ride;
        for (std::string next; (next = server->Received()) != "91, 0, 0, 0";)
            if (next.starts_with("12288")) ride += next;
        return ride.substr(0, 8);
    };
    for (const float x : {-200.f, 0.f, 200.f}) {
        EXPECT_EQ(rideAsked({x, -200}, afoot), "12288, 1") << x;
        EXPECT_EQ(rideAsked({x, 200}, mounted), "12288, 2") << x;
        if (x == 0) continue;
        EXPECT_EQ(rideAsked({x, 0}, afoot) + rideAsked({x, 0}, mounted), "") << x;
    }
}

TEST_F(Town, EnteringItHeAsksOnceForAllThatHeNeedsToKnow)
{
    Enter();
    ModPlayer()->Request_MessageBox(0, 0, 0);
    std::map<std::string, int> asked;
    for (std::string next; (next = server->Received()) != "91, 0, 0, 0";) ++asked[next];
    for (const char* request : {"120", "2330", "14336, 0", "14341", "14397, -1", "14434", "14436, 1, 0, 0, 0",
                                "'strClientRequestPata2Op', 1, 0, 0, 0"})
        EXPECT_EQ(asked[request], 1) << request;
}

TEST_F(Town, TheSameSceneAgainOnlyPlacesHim)
{
    Enter();
    const auto ground = [] { return CRenderSystem::Layer(LAYER_SURFACE).children().size(); };
    const size_t before = ground();
    CRenderSystem::AddSenceChild(LAYER_CURSOR, stage::Ref<stage::Node>::make());
    CSurfaceMgr& surfaces = GetHero()->GetSurfaceMgr();
    const int glows = surfaces.Count();
    EXPECT_NE(surfaces.AddEffect({.type = SURFACE_Ground, .effect = 49}), -1);
    update->Put("/pt", "silent");
    const auto start = std::chrono::steady_clock::now();
    Comes(7, 0, 1, 1, 0);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5))
        << "whether or not the network answers";
    EXPECT_EQ(P::s_pProcActive, P::s_pProcMain);
    EXPECT_EQ(GetHero()->GetTile(), (tagPOINT{21, 20}));
    EXPECT_FALSE(Find(kWolf)) << "whoever is still there comes again";
    EXPECT_TRUE(CRenderSystem::Layer(LAYER_CURSOR).children().empty()) << "what flew over the screen";
    EXPECT_EQ(surfaces.Count(), glows) << "what he has set on fire stays behind";
    EXPECT_EQ(ground(), before);

    Comes(7, 1, 1, 1, 0);
    EXPECT_TRUE(UntilActive(P::s_pProcEnter));
    EXPECT_TRUE(UntilActive(P::s_pProcMain));
    EXPECT_EQ(ground(), before) << "the new map's";

    EXPECT_FALSE(RoleData<HudData>().showsKills) << "they stay behind";
    Comes(7, 0, 113, INT_MAX, INT_MAX);
    EXPECT_EQ(GetHero()->GetTile(), (tagPOINT{21, 20})) << "whatever he is";
}

TEST_F(Town, EachComesWithHisOwnSettings)
{
    Enter();
    Settings().ShowHp = 0; // of who played before
    CShortBoxUserDefault::value = CDefaultCallHero::hero = CAttackInfor::mode = 1;
    stage::Settings::text("UserShortBoxDefault8", "2");
    stage::Settings::text("PlayerDefaultCallHeroID8", "9");
    constexpr int stage = 1, mage = 2;
    Comes(8, stage, 1, mage, 0);
    EXPECT_EQ(std::tuple(Settings().ShowHp, Settings().AutomaticDefence), std::tuple(1, 0));
    EXPECT_EQ(std::tuple(CShortBoxUserDefault::value, CDefaultCallHero::hero, CAttackInfor::mode), std::tuple(2, 9, 0));
    EXPECT_TRUE(UntilActive(P::s_pProcMain));

    Settings().ShowHp = 0;
    Comes(8, 0, 1, mage, 0);
    EXPECT_EQ(Settings().ShowHp, 0) << "another map is no reason to forget what he has changed";
    EXPECT_TRUE(UntilActive(P::s_pProcMain));
    EXPECT_EQ(stage::Settings::text("UserSystemDefault_8"), "");
    stage::Host::background(); // the phone may end it there
    EXPECT_NE(stage::Settings::text("UserSystemDefault_8"), "");
}

TEST_F(Town, AConnectionLostOnTheWayIntoTheSceneComesBack)
{
    Enter(R"(
hero.enter = lambda: (type(hero).enter(hero), hero.cut())
)");
    EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
}

// The server tells all of it again.
TEST_F(Town, WhatIsHisIsThereOnceAfterALostConnection)
{
    Enter(R"(
import Bag, Companion, Friend, Mail, Quest, Team, Titles
Town.wolf_comes = lambda: None # he would earn something meanwhile
Quest.wolf.state = Quest.TAKEN
Quest.found = True # the sword, or he would pick it up
@asked
def Login():
    return 0, 77, 0, '', []
@asked
def SetShortBox(*what): raise ValueError(f'nobody has changed the wheel: {what}')
)");
    const auto things = [] {
        return std::vector{RoleData<CQuestObj::SLists>().held.size(),
                           GetHeroSystem()->heroes.size(),
                           RoleData<TitleData>().owned.size(),
                           GetFriendSystem()->GetRelationVec(RELATION_Friend).size(),
                           GetPlayerTeamSystem()->GetMembers().size(),
                           RoleData<Mailbox>().size(),
                           ItemsOf(BAG_Main).size()};
    };
    ASSERT_TRUE(Until([&] { return std::ranges::count(things(), 0) == 0; }));
    Frames(30);
    constexpr int title = 3;
    ModPlayer()->Request_ChangeTitle(title);
    ASSERT_TRUE(Until([] { return GetHero()->GetTitle() == TitleName(title); }));
    const auto before = things();

    LoginData::s_LoginIP = "127.0.0.1";
    LoginData::s_LoginPort = server->Port();
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    Net()->ShutDown();
    ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
    EXPECT_TRUE(Until([&] { return !LoginData::m_bAutoLogin && things() == before; }));
    Frames(30);
    EXPECT_EQ(things(), before);
    EXPECT_EQ(RoleData<TitleData>().worn, title);
    EXPECT_EQ(GetHero()->GetTitle(), TitleName(title));
}

// A moment after he is back, the server tells again what they show.
TEST_F(Town, ListsStayWhereTheyWereOverALostConnection)
{
    Enter(R"(
import Diamond, Skill
from Hero import STONES, Item
@asked
def Login(): return 0, 77, 0, '', []
hero.bags[STONES] = [Item(9000 + n, 3206) for n in range(40)]
def buffs():
    for level in range(8): send('AddBuff', hero.id, 14, level, 3600, '狼牙之力', 0, 20, 0, 0, 0, 0, 0)
@entered
def late(): later(.5, buffs)
)");
    constexpr struct {
        WND window;
        const char* list;
    } lists[] = {
        {WND_BuffState, "ListBuff"}, {WND_SkillState, "SkillDetail&ListSkill_Info"}, {WND_StoneStore, "StoneBag_List"}};
    const auto list = [&](int n) { return UIManager()->GetDialog(lists[n].window)->Ctrl(lists[n].list); };
    ASSERT_TRUE(Until([] { return RoleData<Buffs>().size() > 8; }));
    for (const auto& each : lists) Open(each.window);
    Frames(60);
    std::vector<float> before;
    for (int n = 0; n < int(std::size(lists)); ++n) {
        const float top = list(n).Get<ATTR_OFFSET_Y>();
        list(n).Set<ATTR_OFFSET_Y>(top + 60);
        before.push_back(list(n).Get<ATTR_OFFSET_Y>());
        EXPECT_EQ(before.back(), top + 60) << lists[n].list;
    }
    LoginData::s_LoginIP = "127.0.0.1";
    LoginData::s_LoginPort = server->Port();
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    Net()->ShutDown();
    ASSERT_TRUE(Until([] { return RoleData<Buffs>().empty(); }));
    ASSERT_TRUE(Until([] { return RoleData<Buffs>().size() > 8; }));
    Frames(60);
    for (int n = 0; n < int(std::size(lists)); ++n)
        EXPECT_EQ(list(n).Get<ATTR_OFFSET_Y>(), before[size_t(n)]) << lists[n].list;
}

TEST_F(Town, WhoFightsGoesOnAfterALostConnection)
{
    Enter("import Login\n");
    LoginData::s_LoginIP = "127.0.0.1";
    LoginData::s_LoginPort = server->Port();
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    const auto byHand = [this] {
        OnChangeAttackState(); // no longer by himself
        ASSERT_TRUE(Until([] { return Find(kWolf) && !Find(kWolf)->IsDie(); }));
        Tap(*Find(kWolf));
        Frames(20);
        Tap(*Find(kWolf));
    };
    for (const std::function<void()>& fights : {std::function<void()>(OnChangeAttackState), {byHand}}) {
        fights();
        ASSERT_TRUE(GetHero()->IsAutoAttack());
        const auto before = GetHero()->m_Attrib.lExp; // his last blow may be on its way
        LoginData::s_LastAutoTime = 0;                // the next attempt is due
        Net()->ShutDown();
        ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        ASSERT_TRUE(Until([] { return !LoginData::m_bAutoLogin; }));
        EXPECT_TRUE(Until([&] { return GetHero()->m_Attrib.lExp != before; })) << "another wolf";
    }
}

TEST_F(Town, WhereHeIsSentWithoutALineHeGoesOnceHeIsBack)
{
    constexpr tagPOINT meant{24, 22};
    Enter(R"(
import Skill
Town.goes = lambda x, y: None # none of his steps is heard
@asked
def Login(): later(.3, send, 'Login', 0, 77, 0, '', [])
)");
    const CSkillManager& skills = GetHero()->GetSkillManager();
    ASSERT_TRUE(Until([&] { return skills.IsLearn(SKILL_Shove); }));
    LoginData::s_LoginIP = "127.0.0.1";
    LoginData::s_LoginPort = server->Port();
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    const tagPOINT before = GetHero()->GetTile();
    Net()->ShutDown();
    ASSERT_TRUE(Until([] { return LoginData::m_IsReLogin; }));
    Tap(CentreOf(meant));
    const SkillBar::Cell& placed = RoleData<SkillBar>().cells[1];
    ASSERT_NE(placed.id, SKILL_Shove);
    SkillBoxBarState()->SetShortBoxIndex(1, {SkillBar::Skill, SKILL_Shove});
    {
        const CTapped tap;
        ModSkill()->Request_Skill_Use({.caster = GetHero()->GetServerID(), .skill = SKILL_Transfer});
    }
    EXPECT_EQ(GetHero()->GetCanUseSkill(SKILL_Transfer, false), CObject_Skill::CoolingDown);
    skills.GetSkillByID(SKILL_Shove)->SetLastUseTime(GetMSTime());
    skills.GetSkillByID(SKILL_Shove)->SetSkillExp(1);
    ASSERT_TRUE(Until([&] { return GetHero()->GetTile() != before || !LoginData::m_IsReLogin; }));
    EXPECT_EQ(GetHero()->GetTile(), before) << "nobody would hear his steps";
    ASSERT_TRUE(Until([&] { return skills.GetSkillByID(SKILL_Shove)->GetSkillExp() == 0; })) << "it is told again";
    EXPECT_EQ(GetHero()->GetCanUseSkill(SKILL_Shove, false), CObject_Skill::CoolingDown);
    EXPECT_EQ(GetHero()->GetCanUseSkill(SKILL_Transfer, false), CObject_Skill::Usable) << "nobody has heard of it";
    EXPECT_TRUE(Stands(meant));
    EXPECT_EQ(placed.id, SKILL_Shove) << "on his wheel, as the server hears now";

    LoginData::s_LastAutoTime = 0; // the next attempt is due
    Net()->ShutDown();
    EXPECT_TRUE(Until([&] { return GetHero()->GetTile() == before; })) << "the server has him there";
    EXPECT_TRUE(Stands(meant)) << "he goes again";

    auto& questions = RoleData<NpcQuestions>().waiting;
    questions.push_back({}); // goes with the line
    LoginData::s_LastAutoTime = 0;
    Net()->ShutDown();
    ASSERT_TRUE(Until([&] { return questions.empty(); }));
    Tap(*Find(kElder));
    EXPECT_TRUE(Until([] { return IsShowing(WND_NpcTalkState); })) << "he is asked once somebody hears it";
}

TEST_F(Town, AWolfThatLeavesAndComesInTheMiddleOfABlowStays)
{
    Enter(R"(
hit = Town.hit
def again(who, whom, *values):
    if whom == Town.WOLF:
        send('ViewRemoveSorvanObj', Town.WOLF)
        Town.wolf_comes()
    hit(who, whom, *values)
Town.hit = again
)");
    SetAttackState(1);
    for (int blow = 1; blow <= 3; ++blow) {
        Find(kWolf)->SetHp(60);
        ASSERT_TRUE(Until([] { return Find(kWolf) && Find(kWolf)->GetHp() == 40; })) << blow;
    }
}

TEST_F(Town, AWolfThatIsHitStandsAgain)
{
    Enter();
    Reply(CMD_Skill_Hit_Action, int64_t(kWolf));
    EXPECT_EQ(Find(kWolf)->GetCurrentAction(), ACTION_BeAttacked);
    EXPECT_TRUE(Until([] { return Find(kWolf)->GetCurrentAction() == ACTION_Idle; }));
}

TEST_F(Town, AWolfWithoutItsPictureIsFoughtAllTheSame)
{
    resources = test::folder() + "resources/";
    std::filesystem::copy(SOURCE "Resources", resources, std::filesystem::copy_options::recursive);
    ASSERT_TRUE(std::filesystem::remove(resources + "ArtRes/Monster/wolf@2x.png"));
    test::expectLog("can not load ArtRes/Monster/wolf@2x.png");
    Enter();
    ASSERT_TRUE(Until([] { return Find(kWolf); }));
    SetAttackState(1);
    EXPECT_TRUE(Until([] { return Find(kWolf)->IsDie(); }));
}

// Every reply and record with values from everywhere, in a town with all features.
TEST_F(Town, WhateverTheServerSaysTheGameGoesOn)
{
    constexpr int rounds = 2;
    test::expectLog(""); // it may complain
    Enter();
    std::minstd_rand dice;
    const auto choose = [&dice](size_t below) { return dice() % below; };
    for (int i = 0; i < rounds; ++i)
        for (const AnySource& what : AnySources()) {
            EXPECT_TRUE(ReplyAnything(what, choose)) << what.reply;
            if (dice() % 20 == 0) Frames(1);
        }
    Frames(20);
}

// At night nobody says whether he may attack a city's guard.
TEST_F(Town, WhileHeIsAskedAboutAGuardHisAutomaticFightGoesOn)
{
    constexpr int other = 3002;
    Enter(R"(
@entered
def another():
    send('ViewAddSorvanMonster', 0, 3002, '狼', '狼', 30, 27, 1, 4, 3, 60, 0, 60, 0, 800, 0, 0, 0, 0xff0000, 0, 0, 0, -1, -1)
)");
    static std::atomic<int64_t> now;
    now = GetMSTime() * 1'000;
    stage::Host::clock([] { return now.load(); });
    const auto until = [this](auto condition) {
        return Until([&condition] {
            now += 50'000;
            return condition();
        });
    };
    stage::Host::surfaceGone(); // drawing takes the most time
    ASSERT_TRUE(until([] { return Find(kWolf) && Find(other); }));
    Find(kWolf)->SetTemplateID(187);
    const auto strikes = [&until](int whom) {
        const int64_t since = GetMSTime();
        return until(
            [=] { return GetHero()->GetTargetID() == Find(whom)->GetID() && GetHero()->m_nLastStrike > since; });
    };
    NGuideMgr()->StopAllNoobGuide(); // or it would come first
    for (const auto& [answer, next] : {std::pair("Button_Cancel", other), {"Button_Enter", kWolf}}) {
        GetHero()->SetTilePosition(25, 20); // the guard is nearer
        OnChangeAttackState();
        ASSERT_TRUE(until([] { return MsgBoxState()->IsFormShow(); }));
        EXPECT_TRUE(strikes(other));
        ASSERT_TRUE(IsAsked(BOX_AttackGuard)) << "he may look up later";
        MsgBoxState()->Ctrl(answer).Control()->Send(UI_CLICK);
        EXPECT_TRUE(strikes(next));
        const int64_t told = GetMSTime();
        until([told] { return IsAsked(BOX_AttackGuard) || GetMSTime() - told > 40'000; });
        EXPECT_FALSE(IsAsked(BOX_AttackGuard)) << answer;
        OnChangeAttackState();
    }
    stage::Host::clock(nullptr);
}

// Five minutes that pass in seconds. The elder calls the next wolf.
TEST_F(Town, FightingByHimselfLeavesNothingBehind)
{
    Enter(R"(
Town.later, Town.LEARNT = lambda *_: None, 0
@asked
def NpcTalk(): Town.wolf_comes()
)");
    static std::atomic<int64_t> now;
    now = GetMSTime() * 1'000;
    stage::Host::clock([] { return now.load(); });
    const auto until = [this](auto condition) {
        return Until([&condition] { // which takes a step, too
            now += 75'000;
            stage::Loop::step(0.05);
            return condition();
        });
    };
    stage::Host::surfaceGone(); // drawing takes the most time
    SetAttackState(1);
    const int64_t end = GetMSTime() + 300'000;
    std::set<std::array<int, 5>> counts; // objects, ids on tiles, surfaces, nodes, textures
    for (int wolves = 0; GetMSTime() < end; ++wolves) {
        ASSERT_TRUE(until([] { return Find(kWolf); })) << wolves;
        ASSERT_TRUE(until([] { return !Find(kWolf); })) << wolves;
        GetHero()->SetTilePosition(20, 20); // where he sees the same ground
        const int64_t gone = GetMSTime();
        until([gone] { return GetMSTime() - gone > 3'000; }); // the last numbers have flown
        int ids = 0, surfaces = 0;
        for (int tile = 0; tile < 64 * 64; ++tile)
            for (int list = 0; list < LIST_Count; ++list)
                ids += int(CWorldManager::GetMe()->Standing().On({tile % 64, tile / 64}, TILE_LIST(list)).size());
        CObjectManager::GetMe()->ForEach<CObject_PlayerNPC>(
            [&](CObject_PlayerNPC& who) { surfaces += who.GetSurfaceMgr().Count(); });
        const auto [draws, uploads, nodes, textures] = stage::Loop::counts();
        int idle = 0; // kept for the next sprites of their picture
        for (int layer = 0; layer < LAYER_COUNT; ++layer)
            for (const auto& node : CRenderSystem::Layer(SENCELAYER(layer)).children())
                idle += dynamic_cast<stage::Batch*>(node.get()) && node->children().empty();
        counts.insert({CObjectManager::GetMe()->Count(), ids, surfaces, nodes - idle, textures});
        ModPlayer()->RequestNPCTalk(kElder, "main");
    }
    stage::Host::clock(nullptr);
    EXPECT_EQ(counts.size(), 1u) << testing::PrintToString(counts);
}
