#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GameApplication.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Game/Object/Login/LoginData.h"
#include "Host/Window/Window.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Tests/Support.h"

// What the host reports changes the running game, from one frame to the next.
TEST(PlatformResults, ReachTheGame)
{
    test::expectLog("updatapacket.zip"); // of an update server that nobody has named yet
    stage::Host::folders(SOURCE "Resources/", test::folder());
    ASSERT_TRUE(host::Window::open(1280, 720));
    NativeInit(1280, 720);
    const auto result = [](int code, const StringMap& values) {
        CPlatformHelper::sharedHelper()->callback(code, values);
        return stage::Host::frame();
    };

    LoginData::s_UserName = "typed";
    EXPECT_TRUE(result(200, {{"data_userid", "u1"}, {"data_channelid", "local"}, {"data_token", "secret"}}));
    const PlatformAccount& account = CGamePro_Assets::m_Account;
    EXPECT_EQ(account.userId + "|" + account.channel + "|" + account.token, "u1|local|secret");
    EXPECT_EQ(LoginData::s_UserName, "");

    EXPECT_TRUE(result(3, {{"server_list_data", "INT\tINT\tSTRING\tINT\tSTRING\tINT\tINT\tINT\tSTRING\tINT\n-\n"
                                                "1\t12\t春风\t0\tip\t7\t0\t1\t东方\t12\n"}}));
    EXPECT_EQ(First<_DBC_SERVER>(&_DBC_SERVER::id, 12)->name, "春风");

    AssetsManager::s_bIsLoadRes = true;
    EXPECT_TRUE(result(5, {{"net_type", "3G"}}));
    EXPECT_FALSE(AssetsManager::s_bIsAutoDownLoadRes);
    // A fetch that begins meanwhile takes it back.
    for (int i = 0; i < 100 && !AssetsManager::s_bIsAutoDownLoadRes; ++i)
        EXPECT_TRUE(result(5, {{"net_type", "UN_CON"}}));
    EXPECT_TRUE(AssetsManager::s_bIsAutoDownLoadRes);

    StringMap values{{"servername", "12"}};
    EXPECT_TRUE(CPlatformHelper::sharedHelper()->getParam("selectServer", values));
    EXPECT_EQ(values["servername"], "S12");

    EXPECT_TRUE(result(201, {{"uid", "u0"}})); // of whom he has taken the place
    EXPECT_EQ(account.userId, "u1");
    EXPECT_TRUE(result(201, {{"uid", "u1"}})); // he has logged out on the publisher's page
    EXPECT_EQ(account.userId + account.token, "");

    EXPECT_FALSE(result(6, {})); // exit: this frame still ends in order
}
