#include "Engine/Procedure/CrossServer.h"

#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Game/GameModule/Castle/ModCrossServer.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Stage/Host.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/Support.h"

namespace {

int64_t seconds = 1'000'000;

class CrossServerTest : public testing::Test {
protected:
    CrossServerTest()
    {
        StartModules();
        stage::Host::clock([] { return seconds * 1'000'000; });
        EXPECT_EQ(Net()->Begin(), 1);
    }
    ~CrossServerTest() override
    {
        Net()->End();
        stage::Host::clock(nullptr);
    }
    void HandleNext()
    {
        FLASH_MSG* message = nullptr;
        while (!message) message = BaseModuleMgr()->GetFlashMsg();
        BaseModuleMgr()->OnCMD(message);
        g_FreeClientMsg(message);
    }
    void Pass(int count) // seconds
    {
        for (; count > 0; --count, ++seconds) GetCrossServerMgr()->Tick();
        GetCrossServerMgr()->Tick();
    }
    void Arrive() // or not
    {
        while (GetCrossServerMgr()->IsSwitching()) GetCallBackFunctionMgr()->Tick();
    }
};

} // namespace

TEST_F(CrossServerTest, SendsThePlayerToAnotherServerAndBack)
{
    GameServer other(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        if request[0] == 3: self.send(27143, 'home key', 77, 5 << 21 | 101)
)");
    GameServer home("from GameServer import *\nclass Script(Player):\n    def answer(self, *request):\n"
                    "        if request[0] == 27145: self.send(27139, '127.0.0.1', " +
                    std::to_string(other.Port()) + ", 'key', 77, 101, 0, 0, 0)");
    CDataBaseSystem::ReLoadData(TBL_server,
                                "INT\tINT\tSTRING\tINT\tSTRING\tINT\tINT\tINT\tSTRING\tINT\n"
                                "a\tb\tc\td\te\tf\tg\th\ti\tj\n"
                                "1\t4\t\t0\t\t1\t0\t0\t\t0\n"
                                "2\t5\t\t0\t127.0.0.1\t" +
                                    std::to_string(home.Port()) + "\t0\t0\t\t0\n",
                                "server.txt");
    Net()->Connect("127.0.0.1", home.Port());
    ModActive()->Request_NetCheck();
    Unheard().OnChecked();
    ModPlayer()->Request_SetTitle(1);
    ModCrossServer()->Request_ClientAskCrossServer(1);
    for (int before = 0; before < 2; ++before) home.Received();
    EXPECT_EQ(home.Received(), "27145, 1");
    HandleNext();
    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_FALSE(SOCKET_BREAK_FLAG) << "no loss that a re-login would heal";
    Pass(2);
    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_TRUE(GetCrossServerMgr()->IsSwitching());
    Pass(1);
    Arrive();
    EXPECT_EQ(other.Received(), "167, 'key', 77");
    EXPECT_EQ(other.Received(), "3, 77, 101");
    Requests().OnBack(0);
    ModPlayer()->Request_SetTitle(2);
    EXPECT_EQ(other.Received(), "103, 2") << "what he has said at home isn't for this one";

    HandleNext();
    Pass(3);
    Arrive();
    EXPECT_EQ(home.Received(), "167, 'home key', 77");
    EXPECT_EQ(home.Received(), "3, 77, " + std::to_string(5 << 21 | 101));
}

TEST_F(CrossServerTest, WhoLeavesMeanwhileIsNotPulledBack)
{
    GameServer other("from GameServer import *\nclass Script(Player): pass");
    for (const int step : {1, 3}) { // the last one connects
        GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", other.Port(), {"key", 77, 101});
        Pass(step);
        LeaveWorld();
        Pass(3);
        for (int i = 0; i < 50; ++i) GetCallBackFunctionMgr()->Tick();
        EXPECT_EQ(Net()->Socket(), -1);
    }
}

TEST_F(CrossServerTest, ASwitchWithoutAnAnswerLeadsBackToTheLogin)
{
    SYSTEM_STATE_BREAK_FLAG = false;
    GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", 1, {"key", 77, 101});
    Pass(3);
    Arrive();
    EXPECT_TRUE(SYSTEM_STATE_BREAK_FLAG);
}
