// From the start to the character, beside real servers.
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingAssetsState.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "GameFixture.h"

#include <filesystem>
#include <fstream>
#include <random>
#include <sys/wait.h>

using namespace std::chrono_literals;

namespace {

class RoadToLogin : public test::GameTest {
protected:
    bool StartsAndEnds() // in a process of its own
    {
        const pid_t process = fork();
        if (process == 0) {
            ReachLogin();
            stage::Host::closed();
            while (stage::Host::frame()) {}
            _exit(HasFailure());
        }
        int status = 1;
        return waitpid(process, &status, 0) == process && status == 0;
    }
};

} // namespace

static const test::Alone alone("RoadToLogin");

TEST_F(RoadToLogin, InstallsWhatIsNewAndHandsOver)
{
    Package("first");
    Package("second");
    stage::Files::makeFolder(source + "UI");
    stage::Files::replace(source + "UI/DefCtrl.xml", "<T><DefCtrl id=\"New\"><Static/></DefCtrl></T>");
    Serve();
    update->Put("/res/version.txt", "times=1&status=500"); // asked for again, soon by this clock
    CPlatformHelper::sharedHelper()->callback(201, {});    // his account was logged out meanwhile
    stage::Host::clock([] { return std::chrono::steady_clock::now().time_since_epoch() / 50ns; });
    ReachLogin();
    stage::Host::clock(nullptr);
    const std::string asked = update->Asked();
    const auto place = [&](const char* name) { return asked.find(name); };
    EXPECT_LT(place("first.zip"), place("second.zip"));
    EXPECT_LT(place("second.zip"), place("updatapacket.zip"));
    EXPECT_EQ(asked.find("start.zip"), asked.npos);
    EXPECT_EQ(stage::Files::read("Data/second.txt"), "second");
    EXPECT_TRUE(CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrlDef("New")); // new layouts are made of it
    EXPECT_EQ(CFileInterFace::getStringForKey(client + "chunk_001/version.txt", "chunk_001_subversion"), "second");
}

TEST_F(RoadToLogin, GoesOnOrTriesAgainAfterADamagedPackage)
{
    test::expectLog("zip file");
    Package("first");
    Package("second");
    Serve();
    update->Put("/res/chunk_001/1.0.0/second.zip", "archive=checksum");
    Start();
    const auto installed = [&] {
        return CFileInterFace::getStringForKey(client + "chunk_001/version.txt", "chunk_001_subversion");
    };
    const auto asks = [] { return IsShowing(BOX_DamagedPackage); };
    const auto answer = [&](const char* button) {
        ASSERT_TRUE(Until(asks));
        MsgBoxState()->Ctrl(button).Control()->Send(UI_CLICK);
    };
    ASSERT_TRUE(Until(asks));
    Frames(5);
    EXPECT_EQ(LoadingAssetsState()->Ctrl("Text").Caption(), "资源下载失败,请重新启动游戏！");
    EXPECT_EQ(installed(), "first");
    EXPECT_EQ(P::s_pProcAssets->Status(), CGamePro_Assets::SubPackage);
    EXPECT_EQ(P::s_pProcActive, P::s_pProcAssets);

    update->Asked();
    answer("Button_Enter");
    answer("Button_Cancel");
    EXPECT_NE(update->Asked().find("second.zip"), std::string::npos);
    EXPECT_TRUE(Until([] { return P::s_pProcActive == P::s_pProcLogIn && P::IsCanEnterGame(); }));
    EXPECT_EQ(installed(), "first");

    update->Put("/res/chunk_001/1.0.0/second.zip"); // it is whole now, and he asks for it later
    P::ReLoginStart();                              // even while his line is lost
    Callbacks::OnUpdateMapChunk(1, 0, 0, 0);
    Frames(1);
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    EXPECT_EQ(installed(), "second");
}

TEST_F(RoadToLogin, SendsTheLoginAndHearsTheAnswer)
{
    Serve(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        print(request[1:])
        print(self._connection.arrived.hex())
        match request:
            case 1, _, 'wrong', *_: self.send(1, 1, 0, 0, '', [])
            case 1, *_: self.send(1, 0, 77, 0, '', [[0, '无', 0, 0, 0, 0, 0], [5, '阿木', 0, 1, 0, 2, 3], [6, '', 0, 0, 1, 1, 0],
                                                    [7, 'b', 0, 0, 9, 1, 0], [8, 'c', 0, 0, 9, 1, 0], [9, 'd', 0, 0, 9, 1, 0]])
            case 161, *_: self.send(1, 2, 77, 0, '', [])
)");
    ReachLogin();

    // The publisher's account, signed.
    CPlatformHelper::sharedHelper()->callback(
        200, {{"data_userid", "u1"}, {"data_channelid", "local"}, {"data_token", "t"}});
    Frames(1);
    CGamePro_Assets::m_Account.deviceId = std::string(65, 'd');
    stage::Host::clock([] { return 1'700'000'000'000'000; });
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    Received(); // without what is secret
    EXPECT_EQ(Received(), "('u1_local', 'local', 'u1', 't', '', '1.0.0', 12, 1700000000, 0, 0, "
                          "'ce94aeb863eeff65f7ffc100fca9d6d7', '02:02:02:02:02', '', '', '', '', 12)");
    Received();
    EXPECT_TRUE(UntilActive(P::s_pProcCharSel));
    EXPECT_EQ(CGamePro_CharSel::m_nLoginState, CGamePro_CharSel::HasNone);

    const auto sent = [this] { // the line may be checked before it
        for (std::string line = "-"; !line.empty() && !line.starts_with("1, 'lin'");) line = Received();
        return Received();
    };

    // A typed one is refused: back to the login, for the next try.
    CDataBaseSystem::ReLoadData(TBL_ClientNotice, "INT\tSTRING\nid\ttext\n230\t密码错误\n", "a test's");
    OnHeroLoginBack();
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    stage::Host::clock(nullptr); // a long sleep, before there is a line to doubt
    Frames(2);
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "wrong";
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    SYSTEM_STATE_BREAK_FLAG = false;
    EXPECT_TRUE(Until([] { return SYSTEM_STATE_BREAK_FLAG; }));
    EXPECT_TRUE(UntilActive(P::s_pProcLogIn));
    EXPECT_TRUE(Until([] { return UIManager()->IsFormShow(WND_AlertState); })) << "he reads why";
    EXPECT_EQ(sent(), "('lin', 'wrong', 12, 12)");

    LoginData::s_Password = "secret1";
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    EXPECT_EQ(sent(), "('lin', 'secret1', 12, 12)");
    EXPECT_EQ(Received(), "30000000000000000000000001000000000000000000000003000000"
                          "6c696e000700000073656372657431000c0000000c000000");
    EXPECT_TRUE(UntilActive(P::s_pProcCharSel));
    const auto& account = RoleData<AccountRoles>();
    EXPECT_EQ(account.user, 77);
    ASSERT_EQ(account.roles.size(), 3);
    EXPECT_EQ(account.roles[0].m_szName, "阿木");
    EXPECT_EQ(account.roles[0].m_nLevel, 1);
    EXPECT_EQ(account.roles[2].m_nID, 8);
}

// With the server that ./run starts: as one of the account's characters, then as a new one.
TEST_F(RoadToLogin, LeadsOverTheCharactersIntoTheVillage)
{
    Serve("");
    CPlatformHelper::sharedHelper()->callback(200, {{"data_userid", "u1"}});
    ReachLogin();
    EXPECT_EQ(CGamePro_Assets::m_Account.channel, "")
        << "the login's, not that of the update server, which comes later";
    const auto enter = [&](WND window, const char* button) {
        ASSERT_TRUE(Until([&] { return UIManager()->IsFormShow(window); }));
        Frames(20);
        UIManager()->GetState(window)->Ctrl(button).Control()->Send(UI_CLICK);
        ASSERT_TRUE(UntilActive(P::s_pProcMain));
    };
    P::s_pProcLogIn->SetStatus(CGamePro_Login::EnterGame);
    enter(WND_CharSelectState, "Button_EnterGame");
    EXPECT_EQ(GetHero()->GetCharName(), "云飞");
    EXPECT_EQ(GetHero()->GetLevel(), 40);

    P::s_pProcAssets->SetStatus(CGamePro_Assets::LoadingServerList); // the publisher has logged him in once more
    EXPECT_TRUE(Until([] { return P::s_pProcAssets->Status() == CGamePro_Assets::None; }));
    Frames(2);
    EXPECT_EQ(P::s_pProcActive, P::s_pProcMain);

    LeaveWorld();
    ModPlayer()->Request_BackSelectRole();
    ASSERT_TRUE(UntilActive(P::s_pProcCharSel));
    Open(WND_CharCreateState);
    Frames(20);
    const std::string name = UIManager()->GetState(WND_CharCreateState)->Ctrl("EditBox_CharName").Caption();
    enter(WND_CharCreateState, "Button_Create");
    EXPECT_EQ(GetHero()->GetCharName(), name);

    LeaveWorld();
    ModPlayer()->Request_BackSelectRole();
    ASSERT_TRUE(UntilActive(P::s_pProcCharSel));
    EXPECT_EQ(RoleData<AccountRoles>().roles.front().m_szName, name) << "who played last stands in front";
}

TEST_F(RoadToLogin, EndsAtOnceInTheMiddleOfAPackage)
{
    Package("first");
    Serve();
    update->Put("/res/chunk_001/1.0.0/first.zip", "silent");
    Start();
    ASSERT_TRUE(Until([] { return P::s_pProcAssets->Status() == CGamePro_Assets::SubPackage; }));
    Frames(20);
    AssetsManager::s_nSilence = 60'000; // milliseconds, which the end doesn't wait for
    const int64_t patience = stage::Host::nowMs() + AssetsManager::s_nSilence;
    stage::Host::closed();
    while (stage::Host::frame()) {}
    EXPECT_LT(stage::Host::nowMs(), patience);
}

// What came the last time does.
TEST_F(RoadToLogin, ASilentServerKeepsNobodyOutWhoHasPlayed)
{
    Serve();
    ASSERT_TRUE(StartsAndEnds());
    AssetsManager::s_nSilence = 300;
    for (const char* file : {"updatapacket.zip", "server_chunk_version.xml"})
        update->Put(std::string("/chunk/") + file, "silent");
    test::expectLog("error when download package");
    ReachLogin();
    AssetsManager::s_nSilence = 15'000;
    const auto* old = Row<_DBC_SCENE_CITY>(1);
    update->Put("/chunk/updatapacket.zip");
    P::s_pProcAssets->SetStatus(CGamePro_Assets::LoadingServerList);
    EXPECT_TRUE(Until([&] { return Row<_DBC_SCENE_CITY>(1) != old; })) << "they are those of the new package";
}

// The disk was full, or the battery empty.
TEST_F(RoadToLogin, DamagedFilesAreWholeAgainAfterTheNextStart)
{
    Package("first");
    for (const char* picture : {"ArtRes/UI/new.png", "map/new/0.jpg"}) { // one in each list of what may be fetched
        stage::Files::makeFolder(std::filesystem::path(source + picture).parent_path().string() + "/");
        ASSERT_TRUE(stage::Files::replace(source + picture, stage::Files::read(SOURCE "Host/town.jpg")));
    }
    Serve();
    const auto files = [&] {
        std::map<std::string, std::string> all;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(client))
            if (entry.is_regular_file() && entry.path().string().starts_with(client + "chunk"))
                all[entry.path()] = stage::Files::read(entry.path());
        return all;
    };
    ASSERT_TRUE(StartsAndEnds());
    const auto whole = files();
    std::mt19937 random(33);
    for (int round = 0; round < 4; ++round) {
        std::string done;
        for (auto [path, text] : whole) {
            const int how = int(random() % 4);
            done += path.substr(client.size()) + " " + std::to_string(how) + "\n";
            if (how == 0) text.clear();
            if (how == 1) text.resize(text.size() / 2);
            if (how == 2 && !text.empty()) text[random() % text.size()] ^= 0x55;
            std::filesystem::remove(path);
            if (how < 3) std::ofstream(path) << text;
        }
        SCOPED_TRACE(done);
        ASSERT_TRUE(StartsAndEnds());
        for (const auto& [path, text] : whole)
            if (path.ends_with(".txt") && path.find("/Data/") != path.npos)
                ASSERT_EQ(stage::Files::read(path), text) << path;
    }

    // Lists without their text, beside a version that says that all is there
    const std::string lists[] = {client + "chunk_res/resimageinfo.txt", client + "chunk_res/mapimageinfo.txt"};
    for (const std::string& emptied : lists) {
        std::ofstream(emptied).close();
        ASSERT_TRUE(StartsAndEnds());
        for (const std::string& list : lists) EXPECT_EQ(stage::Files::read(list), whole.at(list)) << list;
    }
}
