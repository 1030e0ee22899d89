#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Game/Object/Login/LoginData.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/Support.h"

namespace {

template <class Done> bool Until(Done done)
{
    return test::until(done, [] { GetCallBackFunctionMgr()->Tick(); });
}

} // namespace

TEST(ReLogin, ComesBackByItselfUnlessThePlayerLeaves)
{
    GameServer server("from GameServer import *\nclass Script(Player): pass");
    Net()->Begin();
    LoginData::s_LoginIP = "127.0.0.1";
    LoginData::s_LoginPort = server.Port();
    ASSERT_GE(Net()->Connect(LoginData::s_LoginIP, LoginData::s_LoginPort), 0);

    CGameProcedure::ReLoginStart();
    CGameProcedure::ReLoginStart(); // one is enough
    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_FALSE(SOCKET_BREAK_FLAG);
    EXPECT_TRUE(Until([] { return Net()->Socket() >= 0; }));
    EXPECT_EQ(LoginData::testNum, 1);
    EXPECT_FALSE(SOCKET_BREAK_FLAG);
    CGameProcedure::ReLoginEnd();
    EXPECT_FALSE(LoginData::m_bAutoLogin);

    LoginData::s_LastAutoTime = 0;
    CGameProcedure::ReLoginStart(); // goes out at once
    Until([] { return LoginData::testNum > 1; });
    CGameProcedure::ReLoginEnd(); // whatever it has reached by now
    for (int i = 0; i < 50; ++i) GetCallBackFunctionMgr()->Tick();
    EXPECT_EQ(Net()->Socket(), -1);

    const int64_t turn = LoginData::s_LastAutoTime = stage::Host::nowMs() + 60'000;
    CGameProcedure::ReLoginStart(); // waits for its turn, but not when it is stopped
    CGameProcedure::ReLoginEnd();
    EXPECT_LT(stage::Host::nowMs(), turn);
    Net()->End();
}
