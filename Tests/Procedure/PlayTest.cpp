// Entering a scene, taps on it, and a connection that is lost there.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GamePro_CharCreate.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Screen/FindItemState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "GameFixture.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Picture.h"
#include "Stage/Workers.h"
#include "Tests/ClientNet/Messages.h"

using namespace std::chrono_literals;

namespace {

class Play : public test::GameTest {
protected:
    CObject_PlayerMySelf& MakeHero(tagPOINT tile)
    {
        CObject_PlayerMySelf* hero = CObjectManager::GetMe()->NewPlayerMySelf(1001);
        hero->SetActorID(70);
        hero->Initial(nullptr);
        hero->SetTilePosition(tile.x, tile.y);
        CWorldManager::GetMe()->SetMap("town", 64, 64);
        return *hero;
    }
    void Enter()
    {
        P::s_pProcEnter->EnterCity(1);
        ASSERT_TRUE(UntilActive(P::s_pProcMain));
        LoginData::s_UserName = "lin"; // with which he comes back after a lost line
        LoginData::s_Password = "secret1";
    }
    // The next request on his way into the world. What lies there asks for this and that, the more the longer it takes.
    std::string Enters()
    {
        std::string next;
        do next = server->Received();
        while (!next.empty() && !next.starts_with("1, ") && !next.starts_with("3, "));
        return next;
    }
    // Pauses between two attempts are over soon: time passes by a tenth of a second each frame.
    ~Play() override { stage::Host::clock(nullptr); }
    void Hurry()
    {
        stage::Workers::g_nHurry = 1'000;
        stage::Host::clock([] { return std::chrono::system_clock::now().time_since_epoch() / 1us + s_nAhead; });
    }
    bool IsHeard()
    {
        return Until([this] { return s_nAhead += 100'000, server->HasReceived(); });
    }
    static inline std::atomic<int64_t> s_nAhead = 0;
};

} // namespace

static const test::Alone alone("Play");

TEST_F(Play, ASceneIsEnteredOnceItIsLoaded)
{
    Serve();
    ReachLogin();
    P::s_pProcEnter->EnterCity(99); // there is none
    EXPECT_EQ(P::s_pProcActive, P::s_pProcLogIn);
    P::s_pProcEnter->EnterCity(1); // nobody to enter it
    Frames(20);
    EXPECT_EQ(P::s_pProcActive, P::s_pProcEnter);

    CObject_PlayerMySelf& hero = MakeHero({30, 30});
    CWorldManager::GetMe()->Tiles().Set({30, 30}, CTileGrid::Blocked); // of the map before
    hero.Begin(DEED::Travel);
    Enter();
    EXPECT_EQ(CWorldManager::GetMe()->GetMapID(), 1);
    EXPECT_TRUE(CWorldManager::GetMe()->Tiles().IsFree(tagPOINT{30, 30}));
    EXPECT_FALSE(CWorldManager::GetMe()->Tiles().IsFree(tagPOINT{20, 10}));
    for (int frame = 2; frame < 40; ++frame) stage::Loop::step(0.025);
    EXPECT_EQ(hero.m_nCrossMapTime, -1);
    stage::Loop::step(0.025);
    EXPECT_GT(hero.m_nCrossMapTime, 0) << "its windows are loaded in 40 frames";
}

TEST_F(Play, TablesAreReadAnewWhileTheirRowsAreInUse)
{
    Serve();
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    const auto* old = Row<_DBC_SCENE_CITY>(1);
    P::LoadTables();
    ASSERT_TRUE(Until([&] { return P::IsCanEnterGame() && Row<_DBC_SCENE_CITY>(1) != old; }));
    Frames(10);
    EXPECT_EQ(old->map, Row<_DBC_SCENE_CITY>(1)->map);
}

TEST_F(Play, ALostConnectionComesBackByItself)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        match request:
            case 1, *_: self.send(1, 0, 77, 0, '', [])
            case 3, 1, _: self.cut()
)");
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    LoginData::m_nSelectRoleID = 5;
    ASSERT_GE(Net()->Connect(LoginData::s_LoginIP, LoginData::s_LoginPort), 0);
    ModPlayer()->Request_EnterGame(1, 2);
    ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
    EXPECT_TRUE(Until([] { return !LoginData::m_bAutoLogin; }));
    EXPECT_EQ(Enters(), "3, 1, 2");
    EXPECT_EQ(Enters(), "1, 'lin', '***', 12, 12");
    EXPECT_EQ(Enters(), "3, 77, 5");
    EXPECT_EQ(P::s_pProcActive, P::s_pProcMain);
    EXPECT_TRUE(GetHero()) << "the scene stays";

    P::s_pProcEnter->EnterCity(1);
    Net()->ShutDown();
    EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); })) << "also one lost while the scene is loaded";
}

TEST_F(Play, ALineLostBehindANewSceneComesBackToo)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        if request[0] == 3:
            self.send(302, 1001, 0, 5, 1, 'lin', 'wood', '', 100, 30, 30, 70, 0, 0, 0, *[9] * 4, 64, 64, 2, 0, 0, 0, 0, '')
            self.cut()
)");
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    ASSERT_GE(Net()->Connect(LoginData::s_LoginIP, LoginData::s_LoginPort), 0);
    ModPlayer()->Request_EnterGame(1, 2);
    EXPECT_EQ(server->Received(), "3, 1, 2");
    std::this_thread::sleep_for(100ms); // both come in one frame
    EXPECT_TRUE(Until([] { return LoginData::m_bAutoLogin && GetHero()->m_nMapID == 2; }));
}

// Perhaps somebody else plays with his account, whose client does the same.
TEST_F(Play, WhoIsCutAgainAndAgainIsAsked)
{
    constexpr BOX comesBack{20175};
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        match request:
            case 1, *_: self.send(1, 0, 77, 0, '', [])
            case 3, *_: self.cut()
)");
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    stage::Workers::g_nHurry = 1'000;
    P::ReLoginStart();
    EXPECT_TRUE(Until([] { return IsShowing(comesBack); }));
    for (int times = 0; times < 3; ++times) {
        EXPECT_EQ(Enters(), "1, 'lin', '***', 12, 12");
        EXPECT_TRUE(Enters().starts_with("3, 77, "));
    }
    while (server->HasReceived()) EXPECT_FALSE(server->Received().starts_with("1, "));
}

TEST_F(Play, WhoseOtherServerHasClosedComesHome)
{
    Serve("from GameServer import *\nclass Script(Player): pass");
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    Hurry();
    for (const int port : {1, server->Port()}) { // or it doesn't know him
        GetHero()->m_bCrossServer = true;
        LoginData::s_LoginPort = port;
        P::ReLoginStart();
        ASSERT_TRUE(IsHeard()) << port;
        EXPECT_EQ(server->Received(), "1, 'lin', '***', 12, 12") << port;
        P::ReLoginEnd();
        Net()->ShutDown();
    }
}

TEST_F(Play, WhomTheOtherServerDoesNotTakeComesHome)
{
    Serve("from GameServer import *\nclass Script(Player): pass"); // an answer would come into the second case
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    Hurry();
    for (const char* deed : {"self.cut()", "pass"}) {
        GameServer other("from GameServer import *\nclass Script(Player):\n    def answer(self, *request):\n"
                         "        if request[0] == 3: " +
                         std::string(deed));
        GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", other.Port(), {"key", 77, 101});
        ASSERT_TRUE(IsHeard()) << deed;
        EXPECT_EQ(server->Received(), "1, 'lin', '***', 12, 12") << deed;
        int times = 0;
        while (other.HasReceived()) times += other.Received() == "167, 'key', 77";
        EXPECT_EQ(times, 7) << deed;
        P::ReLoginEnd();
        Net()->ShutDown();
        while (server->HasReceived()) server->Received();
    }
}

TEST_F(Play, WhoLosesTheLineAsHeArrivesOnAnotherServerComesBackThere)
{
    constexpr const char* cuts = R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        if request[0] == 3:
            self.send(302, 1001, 0, 5, 1, 'lin', 'wood', '', 100, 30, 30, 70, 0, 0, 0, *[9] * 4, 64, 64, 2, 0, 0, 0, 0, '')
            self.cut()
)";
    Serve(cuts);
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    Hurry();
    GameServer other(cuts);
    Reply(CMD_EnterCrossServer, "127.0.0.1", other.Port(), "key", 77, 101, 0, 0, 0);
    for (int times = 0; times < 2; ++times) {
        ASSERT_TRUE(Until([&] { return s_nAhead += 100'000, other.HasReceived(); }));
        EXPECT_EQ(other.Received(), "167, 'key', 77");
        EXPECT_EQ(other.Received(), "3, 77, 101");
    }
    Reply(CMD_ReturnNormalServer, "home", 78, 12 << 21);
    for (const char* heard : {"167, 'home', 78", "3, 78, 25165824", "1, 'lin', '***', 12, 12"}) {
        ASSERT_TRUE(IsHeard()) << heard;
        EXPECT_EQ(server->Received(), heard);
    }
    P::ReLoginEnd();
    Net()->ShutDown();
}

TEST_F(Play, WhoHasLeftHisCharacterDoesNotComeBackAsHim)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request): self.cut()
)");
    ReachLogin();
    MakeHero({30, 30});
    Enter();
    ASSERT_GE(Net()->Connect(LoginData::s_LoginIP, LoginData::s_LoginPort), 0);
    LeaveWorld();
    Open(WND_ChangeRoleWaitState);
    ModPlayer()->Request_BackSelectRole();
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    EXPECT_FALSE(LoginData::m_bAutoLogin);
    EXPECT_FALSE(UIManager()->IsFormShow(WND_ChangeRoleWaitState));
    EXPECT_TRUE(Until([] { return UIManager()->IsFormShow(WND_AlertState); })) << "he is told why";
}

TEST_F(Play, WhoLeavesTakesOnlyHisSettingsAlong)
{
    Serve();
    ReachLogin();
    MakeHero({30, 30}).m_nRoleID = 5;
    LoadUserDefualtInfo();
    Enter();
    Settings().ShowHp = 0;
    RoleData<HudData>().armedSkill = 7;
    ShowClientNotice("小心狼！");
    ASSERT_TRUE(Until([] { return UIManager()->IsFormShow(WND_AlertState); }));

    OnHeroLoginBack();
    EXPECT_EQ(GetHero(), nullptr);
    EXPECT_EQ(RoleData<HudData>().armedSkill, -1);
    EXPECT_FALSE(UIManager()->IsFormShow(WND_AlertState));
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    EXPECT_FALSE(UIManager()->IsFormShow(WND_AlertState));

    Settings() = {};
    MakeHero({30, 30}).m_nRoleID = 5;
    CSysTemUserDefault::ReadFromUserDefault();
    EXPECT_EQ(Settings().ShowHp, 0);
}

TEST_F(Play, ANewCharacterHasAGoodNameAndEachTouchItsTrail)
{
    Serve();
    ReachLogin();
    P::SetActiveProc(P::s_pProcCharCreate);
    ASSERT_TRUE(UntilActive(P::s_pProcCharCreate));

    static std::string said;
    for (const GAME_EVENT_ID id :
         {GAME_EVENT_ID::GAMELOGIN_SHOW_SYSTEM_INFO, GAME_EVENT_ID::GAMELOGIN_SHOW_SYSTEM_INFO_NO_BUTTON})
        EventSystem()->RegisterEventHandle(id, [](const EVENT& event) { said = event.arguments[0]; });
    const std::pair<const char*, const char*> names[] = {{"", "名字不能为空"},
                                                         {"阿 木", "ERRORSpecialString"},
                                                         {"阿　木", "ERRORSpecialString"},
                                                         {"桡夫", "正在操作中"}};
    for (const auto& [name, answer] : names) {
        P::s_pProcCharCreate->m_strName = name;
        P::s_pProcCharCreate->CreateRole();
        Frames(1);
        EXPECT_EQ(said, answer) << name;
    }

    const auto& trails = CRenderSystem::Layer(LAYER_CURSOR).children();
    const size_t before = trails.size();
    for (const float x : {100.F, 300.F}) {
        InputSystem()->OnTouchDown({1, stage::Touch::Down, {x, 50}});
        stage::Loop::step(0.025);
        InputSystem()->OnTouchMove({1, stage::Touch::Move, {x + 10, 50}});
        stage::Loop::step(0.025);
    }
    ASSERT_EQ(trails.size(), before + 2);
    EXPECT_EQ(trails[before]->position(), (stage::Vec{110, 50}));
    EXPECT_EQ(trails[before + 1]->position(), (stage::Vec{310, 50}));
}

TEST_F(Play, ATapInACrowdAsksWhoIsMeant)
{
    Serve();
    ReachLogin();
    CWorldManager::m_nViewRightY = 64 * kTileHeight; // the map's upper edge
    MakeHero({30, 30});
    Enter();
    const auto wolf = [](int64_t id, int x) {
        CObject_PlayerNPC* made = CObjectManager::GetMe()->NewPlayerNPC(id, {.templateID = 1, .hp = 60});
        made->SetHp(60);
        made->SetTilePosition(x, 28);
        return made;
    };
    const auto tap = [&](const CObject_Map& object) {
        const stage::Picture& body = *object.GetRenderInterface()->GetSprite();
        const stage::Box seen = body.seen();
        const stage::Vec at = body.toDesign({seen.x + seen.w / 2, seen.y + seen.h / 2});
        InputSystem()->OnTouchDown({1, stage::Touch::Down, at});
        InputSystem()->OnTouchUp({1, stage::Touch::Up, at});
        stage::Loop::step(0.025);
        return std::exchange(FindItemState()->m_nFocusObjID, 0);
    };
    const CObject_PlayerNPC* alone = wolf(3001, 25);
    const CObject_PlayerNPC* first = wolf(3002, 35);
    wolf(3003, 36);
    ASSERT_TRUE(
        Until([&] { return alone->GetRenderInterface()->GetSprite() && first->GetRenderInterface()->GetSprite(); }));
    EXPECT_EQ(tap(*alone), 0);
    EXPECT_EQ(tap(*first), first->GetID());
}
