#include "Engine/Base/StoredSettings.h"

#include "Engine/Base/SystemSetting.h"
#include "Stage/Host.h"
#include "Stage/Settings.h"
#include "Tests/Support.h"

namespace {

class StoredSettings : public testing::Test {
protected:
    void SetUp() override { stage::Host::folders("", test::folder()); }
};

} // namespace

TEST_F(StoredSettings, RecentServers)
{
    const struct {
        int current, start, last, before;
        const char* stored;
    } cases[] = {{5, 0, 5, 9, "5 9 0 Lin an 1"},
                 {5, 7, 3, 0, "5 7 3 Lin an 1"},
                 {5, 7, 0, 5, "5 7 0 Lin an 1"},
                 {5, 3, 3, 8, "5 3 8 Lin an 1"}};
    for (const auto& c : cases) {
        CLoginServer::current = c.current, CLoginServer::start = c.start;
        CLoginServer::last = c.last, CLoginServer::before = c.before;
        CLoginServer::name = "Lin an 1";
        CLoginServer::SaveLoginServer();
        EXPECT_EQ(stage::Settings::text("UserLoginServer"), c.stored);
    }
    CLoginServer::current = CLoginServer::last = CLoginServer::before = 0;
    CLoginServer::name = "";
    CLoginServer::ReadFromLoginServer();
    EXPECT_EQ(CLoginServer::current + CLoginServer::last + CLoginServer::before, 16);
    EXPECT_EQ(CLoginServer::name, "Lin an 1"); // a name may have blanks

    CServerRoleNum::servers = {12, 15};
    CServerRoleNum::SaveServerRoleNum();
    CServerRoleNum::servers = {1};
    CServerRoleNum::ReadServerRoleNum();
    EXPECT_EQ(CServerRoleNum::servers, (std::vector{12, 15}));
}

TEST_F(StoredSettings, NoPasswordAndNoWrongNumbers)
{
    stage::Settings::text("UserLoginInfor", "lin secret1"); // as an old version left it
    CLoginInfor::ReadFromLoginInfor();
    EXPECT_EQ(CLoginInfor::account, "lin");
    CLoginInfor::SaveLoginInfor();
    EXPECT_EQ(stage::Settings::text("UserLoginInfor"), "lin ");

    CSoundInfor::ReadFromCSoundInfor(); // never saved: both on
    EXPECT_EQ(CSoundInfor::music + CSoundInfor::effects, 2);
    stage::Settings::text("UserSound", "0 broken");
    CSoundInfor::ReadFromCSoundInfor();
    EXPECT_EQ(CSoundInfor::music, 0);
    EXPECT_EQ(CSoundInfor::effects, 1);

    EXPECT_EQ(CChoseRoleInfor::ReadFromChoseRoleInfor(2), 0);
    CChoseRoleInfor::SaveChoseRoleInfor(2, 77);
    EXPECT_EQ(CChoseRoleInfor::ReadFromChoseRoleInfor(2), 77);
}
