// The login window as the player uses it, beside real servers.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/VersionCheck.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Login/LoginState.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Screen.h"
#include "Stage/Settings.h"
#include "Tests/Procedure/GameFixture.h"

using namespace std::chrono_literals;

namespace {

class LoginWindow : public test::GameTest {
protected:
    // The player has read the news, which come by themselves, and the way in is open.
    void Open()
    {
        Start();
        ASSERT_TRUE(Until([] { return IsThere("Static_ServerList_BG&Static_UpdateNotice"); }));
        Press("Static_ServerList_BG&Static_UpdateNotice&Button_Certain");
        ASSERT_TRUE(Until([] { return IsThere("Static_ServerList_BG&Static_FirstServer&Button_EnterGame"); }));
    }
    static CtrlRef At(const std::string& path) { return LoginState()->Ctrl(path); }
    void Answer(BOX question, const char* button)
    {
        ASSERT_TRUE(Until([&] { return IsShowing(question); }));
        Wait(); // he reads it
        Press(MsgBoxState()->Ctrl(button));
    }
    void Wait() // no two taps of a hurried finger
    {
        Until([end = GetMSTime() + 500] { return GetMSTime() >= end; });
    }
    static bool IsThere(const std::string& path)
    {
        CUIObject* control = At(path).Control();
        return control && control->isVisible();
    }
    void Press(const std::string& path) { Press(At(path)); }
    void Press(const CtrlRef& button)
    {
        CUIObject* control = button.Control();
        ASSERT_TRUE(control && control->isVisible());
        const stage::Vec at = control->toDesign({control->size().w / 2, control->size().h / 2});
        const float scale = stage::Screen::pixels().h / stage::Screen::design().h;
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up}) {
            stage::Host::touch(phase, 0, at.x * scale, (stage::Screen::design().h - at.y) * scale);
            Frames(1);
        }
    }
};

} // namespace

TEST(Versions, AreComparedPartByPart)
{
    const struct {
        const char *local, *remote;
        bool higher;
    } cases[] = {
        {"1.2.9", "1.2.10", true}, {"1.2.10", "1.2.9", false},
        {"1.2.3", "1.2.3", false}, {"1.0", "1.0.0", true},
        {"1.0.0", "1.0", false},   {"", "1", true},
        {"1", "", false},          {"", "", false},
        {"2", "1.9", false},
    };
    for (const auto& [local, remote, higher] : cases)
        EXPECT_EQ(checkVersionString(local, remote), higher) << local << " " << remote;
}

static const test::Alone alone("LoginWindow");

TEST_F(LoginWindow, LetsInWithATypedAccount)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        print(self._connection.arrived.hex())
        self.send(1, 1, 0, 0, '', [])
)");
    Open();
    Press("Static_ServerList_BG&Static_FirstServer&Button_ChangeAccount");
    Press("Static_BG&Button_EnterGame"); // without a name
    Wait();
    At("Static_BG&Edit_Name").Caption("lin");
    At("Static_BG&Edit_PassWord").Caption("secret1");
    Press("Static_BG&Button_EnterGame");
    Received();
    EXPECT_EQ(Received(), "30000000000000000000000001000000000000000000000003000000"
                          "6c696e000700000073656372657431000c0000000c000000");
    // Refused: the first page is back, without the news, and the next try begins there.
    EXPECT_TRUE(Until([] { return IsThere("Static_ServerList_BG&Static_FirstServer&Button_EnterGame"); }));
    EXPECT_FALSE(At("Ani_Wait").Get<ATTR_ANI_PLAY>());
    Press("Static_ServerList_BG&Static_FirstServer&Button_EnterGame");
    Received();
    EXPECT_EQ(Received().size(), 2 * 52);
}

TEST_F(LoginWindow, WhoTurnsAwayIsNotLoggedIn)
{
    Serve("from GameServer import *\nclass Script(Player):\n    def connected(self): print('came')");
    Open();
    static std::atomic<int64_t> ahead = 0;
    stage::Host::clock([] { return std::chrono::system_clock::now().time_since_epoch() / 1us + ahead; });
    Press("Static_ServerList_BG&Static_FirstServer&Button_ChangeAccount");
    for (const char* away : {"Static_BG&Button_Register", "Static_BG&Button_Close"}) {
        At("Static_BG&Edit_Name").Caption("lin");
        At("Static_BG&Edit_PassWord").Caption("secret1");
        Press("Static_BG&Button_EnterGame");
        Press(away);
        for (int check = 0; check < 5; ++check) {
            ahead += 6'000'000;
            Frames(2);
        }
        CPlatformHelper::sharedHelper()->callback(11, {}); // the publisher's answer, after all
        Frames(5);
        EXPECT_EQ(P::s_pProcLogIn->Status(), CGamePro_Login::None) << away;
        EXPECT_EQ(Net()->Socket(), -1) << away;
        if (IsThere("Static_BG1")) Press("Static_BG1&Button_Close_Register");
    }

    // Nobody answers. With another name he isn't let in as the first one, however late that answer comes.
    Press("Static_ServerList_BG&Static_FirstServer&Button_EnterGame");
    ASSERT_TRUE(Until([] { return Net()->Socket() >= 0; }));
    const auto comes = [&] { return server->HasReceived() && server->Received() == "came"; };
    EXPECT_TRUE(Until(comes));
    ahead += 16'000'000;
    EXPECT_TRUE(Until([] { return UIManager()->IsFormShow(WND_AlertState); })) << "he is told";
    EXPECT_EQ(P::s_pProcLogIn->Status(), CGamePro_Login::None);
    Press("Static_ServerList_BG&Static_FirstServer&Button_EnterGame");
    EXPECT_TRUE(Until(comes)) << "on a line of his own";
    stage::Host::clock(nullptr);
}

TEST_F(LoginWindow, ListsServersByAreaAndEntersTheOneThatIsTapped)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request): print(request[-1])
)");
    CGamePro_Assets::m_Account.userId = "u1";
    Open();
    Press("Button_CloseSound");
    EXPECT_EQ(stage::Settings::text("UserSound"), "0 0");
    Press("Button_OpenSound");
    EXPECT_EQ(stage::Settings::text("UserSound"), "1 1");
    Press("Static_ServerList_BG&Static_FirstServer&Button_ShowServerArea");
    const auto listed = [] {
        std::string ids;
        for (int i = 0; i < 6; ++i) {
            const CtrlRef list = At("Static_ServerList_BG&Server_List");
            const CtrlRef button =
                list["ButtonServer" + std::to_string(i / 3)]["Button_ServerName" + std::to_string(i % 3)];
            if (button.Get<ATTR_VISIBLE>()) ids += std::to_string(button.Get<ATTR_PARAM_INT64>()) + " ";
        }
        return ids;
    };
    EXPECT_EQ(At("Static_ServerList_BG&Area_List&AreaButton1&Button_Area&ServiceName").Caption(), "西山");
    EXPECT_EQ(listed(), "12 11 10 9 "); // where the latest server is
    Press("Static_ServerList_BG&Area_List&AreaButton1&Button_Area");
    EXPECT_EQ(listed(), "4 3 2 1 ");
    Press("Static_ServerList_BG&Server_List&ButtonServer0&Button_ServerName1");
    Received();
    EXPECT_EQ(Received(), "3");
    EXPECT_EQ(CLoginServer::name, "十区 明月");
    EXPECT_EQ(CLoginServer::last, 12);

    // Nobody has answered yet: another tap begins nothing anew, and chooses nothing else.
    stage::Host::clock([] { return (std::chrono::system_clock::now() + 5s).time_since_epoch() / 1us; });
    Frames(2);
    EXPECT_TRUE(At("Ani_Wait").Get<ATTR_ANI_PLAY>());
    Press("Static_ServerList_BG&Server_List&ButtonServer0&Button_ServerName0");
    EXPECT_EQ(CLoginServer::name, "十区 明月");
    EXPECT_EQ(P::s_pProcLogIn->Status(), CGamePro_Login::EnterGame);
    stage::Host::clock(nullptr);
}

TEST_F(LoginWindow, AsksAgainForTheListOfServers)
{
    Serve();
    update->Put("/servers", "times=1&status=500");
    stage::Host::clock(
        [] { return std::chrono::steady_clock::now().time_since_epoch() / std::chrono::nanoseconds(50); });
    Start();
    ASSERT_TRUE(Until([] { return IsThere("Static_ServerList_BG&Static_UpdateNotice"); }));
    Press("Static_ServerList_BG&Static_UpdateNotice&Button_Certain"); // then he has to choose a server
    EXPECT_TRUE(Until([] {
        return At("Static_ServerList_BG&Server_List&ButtonServer0&Button_ServerName0&ServiceName").Caption() ==
               "一区 春风";
    }));
    stage::Host::clock(nullptr);
}

TEST_F(LoginWindow, WaitsForNoSilentHost)
{
    Serve();
    AssetsManager::s_nSilence = 3'600'000; // whoever waits for one never goes on
    update->Put("/servers", "times=1&silent");
    Start();
    EXPECT_TRUE(Until([] { return IsThere("Static_ServerList_BG&Static_UpdateNotice"); }));
}

TEST_F(LoginWindow, CostsNothingWhileItIsLookedAt)
{
    Serve();
    Open();
    EXPECT_TRUE(Until([] { // what happens now and then may cost something
        const size_t before = test::allocations();
        for (int i = 0; i < 5; ++i) stage::Loop::step(0.025);
        return test::allocations() == before;
    }));
}

TEST_F(LoginWindow, AsksForANewerClientInPlaceOfTheLogin)
{
    Serve();
    Open();
    update->Put("/pt", "", R"({"clientVersion": "1.0.1"})");
    Press("Static_ServerList_BG&Static_FirstServer&Button_EnterGame");
    EXPECT_TRUE(Until([] { return IsShowing(BOX_NewVersion); }));
    EXPECT_EQ(Net()->Socket(), -1);
}

TEST_F(LoginWindow, RegistersAnAccountAndLogsInWithIt)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        if request[0] == 53: self.send(53, 2)
)");
    Open();
    Press("Static_ServerList_BG&Static_FirstServer&Button_ChangeAccount");
    Press("Static_BG&Button_Register");
    Press("Static_BG1&Edit_Name");
    stage::Host::typed("li n"); // a blank empties the box
    Frames(1);
    EXPECT_EQ(At("Static_BG1&Edit_Name").Caption(), "");
    stage::Host::typed("lin");
    At("Static_BG1&Edit_PassWord").Caption("secret1");
    Press("Static_BG1&Button_Register_Remenber"); // not agreed: nothing is sent
    Press("Static_BG1&Button_Register");
    Wait();
    EXPECT_EQ(Net()->Socket(), -1);
    Press("Static_BG1&Button_Register_Remenber");
    Press("Static_BG1&Button_Register");
    At("Static_BG1&Edit_Name").Caption("linger"); // he types on: it's no longer his account
    EXPECT_EQ(Received(), "53, 'lin', '***'");
    EXPECT_TRUE(Until([] { return LoginData::s_UserName == "lin"; }));
    EXPECT_EQ(Received(), "1, 'lin', '***', 12, 12");
}

TEST_F(LoginWindow, ComesAlsoWithoutADamagedPackage)
{
    test::expectLog("zip file");
    Package("first");
    Serve();
    update->Put("/res/chunk_001/1.0.0/first.zip", "archive=checksum");
    Start();
    Answer(BOX_DamagedPackage, "Button_Enter");
    Until([this] { return update->Asked().find("first.zip") != std::string::npos; });
    Answer(BOX_DamagedPackage, "Button_Cancel");
    EXPECT_TRUE(Until([] { return IsThere("Static_ServerList_BG") && P::IsCanEnterGame(); }));

    stage::Host::key(stage::Key::Back);
    EXPECT_FALSE(stage::Loop::quitting());
    Answer(BOX_Exit, "Button_Enter");
    EXPECT_TRUE(stage::Loop::quitting());
}
