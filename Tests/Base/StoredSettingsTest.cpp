#include "Engine/Base/StoredSettings.h"

#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/Procedure/Chunk.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Settings.h"
#include "Tests/Phone.h"
#include "Tests/Support.h"

#include <csignal>
#include <sys/wait.h>

namespace {

struct Phone : CPlatformHelper {
    void keepPassword(const std::string& password) override { kept = password; }
    static inline std::string kept;
};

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
    test::playOn<Phone>();
    stage::Settings::text("UserLoginInfor", "lin secret1"); // as an old version left it
    CLoginInfor::ReadFromLoginInfor();
    EXPECT_EQ(CLoginInfor::account, "lin");
    EXPECT_EQ(stage::Settings::text("UserLoginInfor"), "lin ");
    for (const char* typed : {"lin ", "lin zhang"}) { // a phone's keyboard puts a blank behind a word
        CLoginInfor::account = typed;
        CLoginInfor::SaveLoginInfor();
        CLoginInfor::ReadFromLoginInfor();
        EXPECT_EQ(CLoginInfor::account, "lin");
        EXPECT_EQ(Phone::kept, "secret1") << typed;
    }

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

// The record of the servers and the installed package, each saved over and over until the process is killed.
TEST_F(StoredSettings, AKillLeavesTheOldOrTheNewValue)
{
    const strChunk chunk;
    stage::Files::makeFolder(chunk.getLocalSavePath());
    const auto textOf = [](int n) { return std::string(size_t(n % 9 + 1) * 100, 'x') + tostring(n); };
    const auto numberOf = [](const std::string& text) { return ToInt(text.substr(text.find_first_not_of('x'))); };
    std::mt19937 random(1);
    int server = 1, package = 1, started[2];
    ASSERT_EQ(pipe(started), 0);
    const auto saveForEver = [&](int n) {
        for (;; ++n) {
            CLoginServer::current = n;
            CLoginServer::name = textOf(n);
            CLoginServer::SaveLoginServer();
            chunk.setSubVersionLocalSave(textOf(n));
            if (n == std::max(server, package) + 1 && write(started[1], "", 1) != 1) _exit(1);
        }
    };
    const int rounds = test::sanitized() ? 40 : 200; // there a process takes long to copy
    for (int round = 0; round < rounds; ++round) {
        const pid_t child = fork();
        ASSERT_GE(child, 0);
        if (child == 0) saveForEver(std::max(server, package));
        char first; // one more is saved: on a busy machine the child may take its time
        ASSERT_EQ(read(started[0], &first, 1), 1);
        usleep(random() % 2000);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);

        stage::Host::folders("", test::folder() + "elsewhere/"); // as after a new start
        stage::Settings::text("");
        stage::Host::folders("", test::folder());
        CLoginServer::ReadFromLoginServer();
        const std::string installed = chunk.getSubVersionLocalSave();
        ASSERT_EQ(CLoginServer::name, textOf(CLoginServer::current));
        ASSERT_GE(CLoginServer::current, std::exchange(server, CLoginServer::current));
        ASSERT_EQ(installed, textOf(numberOf(installed)));
        ASSERT_GE(numberOf(installed), std::exchange(package, numberOf(installed)));
    }
    EXPECT_GT(package, 1); // some rounds came that far
    close(started[0]), close(started[1]);
}
