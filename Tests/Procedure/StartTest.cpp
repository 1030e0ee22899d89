#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Game/Object/Login/LoginData.h"
#include "Host/Window/Window.h"
#include "Stage/Host.h"
#include "Stage/Loop.h"
#include "Stage/Screen.h"
#include "Tests/Stage/Speaker.h"

// The whole way from the host's first call to the end.
TEST(Start, RunsFromNativeInitToTheEnd)
{
    const test::Speaker speaker;
    stage::Host::folders(SOURCE "Resources/", test::folder());
    ASSERT_TRUE(host::Window::open(1280, 720));
    NativeInit(720, 1280); // the phone is still upright
    NativeInit(1280, 720);
    EXPECT_FLOAT_EQ(stage::Screen::design().w, 1280 * 600 / 720.F);
    EXPECT_EQ(theKernel().GetNode("bin/time"), TimeSystem());
    const auto* world = theKernel().GetNode("bin/world");
    EXPECT_NE(world, nullptr);
    NativeInit(1280, 720); // another surface, the same game
    EXPECT_EQ(theKernel().GetNode("bin/world"), world);

    EXPECT_EQ(CGameProcedure::s_pProcActive, CGameProcedure::s_pProcAssets);
    int64_t before = 0; // the last frame, from which on the next ones are due
    for (int i = 0; i < 3; ++i) {
        before = stage::Host::nowMs();
        EXPECT_TRUE(stage::Host::frame());
    }
    EXPECT_EQ(TimeSystem()->TickCount(), 3);
    EXPECT_FALSE(speaker.isOff());

    stage::Host::background();
    EXPECT_TRUE(CGameProcedure::IsBackGround());
    EXPECT_TRUE(speaker.isOff());
    for (int i = 0; i < 2; ++i) {
        stage::Host::lowMemory(); // which a phone says to whoever leaves
        EXPECT_TRUE(stage::Host::frame());
    }
    EXPECT_GT(stage::Host::nowMs() - before, 500); // three a second
    stage::Host::foreground();
    EXPECT_FALSE(CGameProcedure::IsBackGround());
    EXPECT_FALSE(speaker.isOff());
    CDataBaseSystem::ReLoadData(TBL_ClientGlobalParam, "INT\tINT\nid\tvalue\n1\t1\n", "param.txt");
    EXPECT_FALSE(SpriteBatchProcess()->IsCheckMemoryLimitWarning());

    size_t allocated = 0;
    for (int i = 0; i < 3; ++i) {
        allocated = test::allocations();
        stage::Loop::step(0.025);
    }
    EXPECT_EQ(test::allocations(), allocated); // nothing happens, nothing is allocated

    CDataBaseSystem::LoadDataAnsync(nullptr);
    constexpr int64_t pause = 60'000; // before the next attempt to come back
    const int64_t end = LoginData::s_LastAutoTime = stage::Host::nowMs() + pause;
    CGameProcedure::ReLoginStart();
    stage::Host::closed();
    while (stage::Host::frame()) {}
    EXPECT_LT(stage::Host::nowMs(), end) << "it hasn't waited for that";
    EXPECT_EQ(TimeSystem(), nullptr);
    EXPECT_EQ(theKernel().GetNode("bin"), nullptr);
}
