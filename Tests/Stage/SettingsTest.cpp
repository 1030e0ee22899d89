#include "Stage/Settings.h"

#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

#include <csignal>
#include <filesystem>
#include <sys/wait.h>
#include <unistd.h>

using namespace stage;

namespace {

// As after a new start: what was not written is gone.
void restart()
{
    Host::folders("", test::folder() + "elsewhere/");
    Settings::text("");
    Host::folders("", test::folder());
}

} // namespace

TEST(Settings, AnyBytesComeBack)
{
    restart();
    const std::string values[] = {"确定 Ab",  "half \xE7\xA1", "\"a=b\\x41\"\n\r\t", std::string("zero\0byte", 9),
                                  "\xFF\xFE", "\x7F",          "last \xF0"};
    for (const auto& value : values) Settings::text("key " + value, value);
    Settings::text("gone", "soon");
    Settings::text("gone", "");
    EXPECT_TRUE(Settings::flush());
    restart();
    for (const auto& value : values) EXPECT_EQ(Settings::text("key " + value), value);
    EXPECT_EQ(Settings::text("gone"), "");
    EXPECT_EQ(Settings::text("unknown"), "");
}

TEST(Settings, OnlyAChangeIsWritten)
{
    restart();
    Settings::text("a", "1");
    test::failCall(test::Call::Write, 1);
    test::expectLog("No space left on device");
    EXPECT_FALSE(Settings::flush());
    EXPECT_TRUE(Settings::flush()); // what failed is written the next time
    Settings::text("a", "1");
    test::failCall(test::Call::Any, 0);
    EXPECT_TRUE(Settings::flush());
    EXPECT_EQ(test::callsSeen(), 0);
    Host::folders("", "");
    Settings::text("a", "2");
    EXPECT_FALSE(Settings::flush()) << "into whatever folder it was started from";
}

TEST(Settings, ADamagedLineCostsItsOwnKey)
{
    ASSERT_TRUE(Files::replace(test::folder() + "settings.txt", "a=1\nno middle\nb=\\x4\nc=\\xZZ\n\nd=4"));
    for (const char* line : {"no middle", "b=\\x4", "c=\\xZZ"}) test::expectLog(line);
    restart();
    EXPECT_EQ(Settings::text("a") + Settings::text("b") + Settings::text("c") + Settings::text("d"), "14");
}

TEST(Settings, AKillLeavesTheOldOrTheNewFile)
{
    const std::string filler(20'000, 'x'), file = test::folder() + "settings.txt";
    for (int round = 0; round < 40; ++round) {
        const pid_t child = fork();
        ASSERT_GE(child, 0);
        if (child == 0) {
            restart();
            for (int i = 0;; ++i) {
                Settings::text("first", std::to_string(i));
                Settings::text("middle", filler);
                Settings::text("second", std::to_string(i));
                if (!Settings::flush()) _exit(1);
            }
        }
        while (!std::filesystem::exists(file)) std::this_thread::yield();
        std::this_thread::sleep_for(std::chrono::microseconds(10'000 + round * 211));
        kill(child, SIGKILL);
        int status = 0;
        waitpid(child, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status));
        restart();
        ASSERT_EQ(Settings::text("first"), Settings::text("second"));
        ASSERT_TRUE(Settings::text("middle").empty() || Settings::text("middle") == filler);
    }
    EXPECT_FALSE(Settings::text("first").empty());
}
