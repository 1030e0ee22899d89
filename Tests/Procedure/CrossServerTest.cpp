#include "Engine/Procedure/CrossServer.h"

#include "ClientNet/Source/ServerNet.h"
#include "Game/GameModule/ModCrossServer.h"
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
    void Pass(int count)
    {
        for (; count > 0; --count, ++seconds) GetCrossServerMgr()->Tick();
        GetCrossServerMgr()->Tick();
    }
};

} // namespace

TEST_F(CrossServerTest, SendsThePlayerToAnotherServer)
{
    GameServer other("from GameServer import *\nclass Script(Player): pass");
    GameServer home("from GameServer import *\nclass Script(Player):\n    def answer(self, *request):\n"
                    "        self.send(27139, '127.0.0.1', " +
                    std::to_string(other.Port()) + ", 'key', 77, 101, 0, 0, 0)");
    Net()->Connect("127.0.0.1", home.Port());
    ModCrossServer()->Request_ClientAskCrossServer(1);
    EXPECT_EQ(home.Received(), "27145, 1");
    std::unique_ptr<FLASH_MSG, decltype(&g_FreeClientMsg)> reply(nullptr, g_FreeClientMsg);
    while (!reply) reply.reset(BaseModuleMgr()->GetFlashMsg());
    BaseModuleMgr()->OnCMD(reply.get());

    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_FALSE(SOCKET_BREAK_FLAG) << "no loss that a re-login would heal";
    Pass(2);
    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_TRUE(GetCrossServerMgr()->IsSwitching());
    Pass(1);
    EXPECT_EQ(other.Received(), "167, 'key', 77");
    EXPECT_EQ(other.Received(), "3, 77, 101");
    EXPECT_FALSE(GetCrossServerMgr()->IsSwitching());
}

TEST_F(CrossServerTest, ASwitchWithoutAnAnswerLeadsBackToTheLogin)
{
    test::expectLog("OnHeroLoginBack");
    GetCrossServerMgr()->StartCrossServerLogic("127.0.0.1", 1, {"key", 77, 101});
    Pass(3);
    EXPECT_FALSE(GetCrossServerMgr()->IsSwitching());
}
