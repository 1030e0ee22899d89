#include "Stage/Files.h"

#include "Stage/Host.h"
#include "Tests/Support.h"

#include <filesystem>

using namespace stage;

TEST(Files, TheFirstFolderThatHoldsAFileNow)
{
    const std::string own = test::folder() + "own/", root = test::folder() + "installed/";
    Host::folders(root, own.substr(0, own.size() - 1));
    EXPECT_EQ(Files::writable(), own);
    EXPECT_EQ(std::filesystem::status(own).permissions(), std::filesystem::perms::owner_all);

    Files::searchFirst(own + "Resources");
    Files::searchLast(own + "MyRecording/");
    for (int i = 0; i < 100; ++i) Files::searchFirst(own + "chunk");
    Files::searchLast(own + "chunk/"); // stays where it is

    for (const char* folder : {"own/Resources/sub", "own/MyRecording", "own/chunk", "installed"})
        ASSERT_TRUE(Files::makeFolder(test::folder() + folder));
    EXPECT_EQ(Files::full("sub/a"), "sub/a");
    EXPECT_EQ(Files::read("sub/a"), "");
    EXPECT_EQ(Files::read("sub"), "");

    // Written from the last place to the first, each is found at once.
    ASSERT_TRUE(Files::replace(own + "MyRecording/a", "recorded"));
    EXPECT_EQ(Files::read("a"), "recorded");
    ASSERT_TRUE(Files::replace(root + "a", "installed"));
    EXPECT_EQ(Files::read("a"), "installed");
    ASSERT_TRUE(Files::replace(own + "Resources/a", Bytes("one\0two", 7)));
    EXPECT_EQ(Files::read("a"), Bytes("one\0two", 7));
    ASSERT_TRUE(Files::replace(own + "chunk/a", "fetched"));
    EXPECT_EQ(Files::full("a"), own + "chunk/a");
    EXPECT_EQ(Files::read(root + "a"), "installed"); // a whole name means that very file

    Host::folders(root, own); // the phone has made the activity anew, and the game goes on
    EXPECT_EQ(Files::full("a"), own + "chunk/a");
}

TEST(Files, AFailedWriteLeavesTheOldFile)
{
    const std::string path = test::folder() + "index", beside = path + ".new";
    ASSERT_TRUE(Files::replace(path, "old"));
    for (const auto call : {test::Call::Open, test::Call::Write, test::Call::Flush, test::Call::Rename}) {
        test::expectLog("No space left on device");
        test::failCall(call, 1);
        EXPECT_FALSE(Files::replace(path, "new")) << int(call);
        EXPECT_EQ(Files::read(path), "old") << int(call);
        EXPECT_FALSE(std::filesystem::exists(beside)) << int(call);
    }
}

TEST(Files, NamesFromOutsideStayInTheirFolder)
{
    for (const char* name : {"", "../a", "/a", "a/../../b", "a/..", "a\nb", "a\x7f"})
        EXPECT_EQ(Files::join("folder", name), std::nullopt) << name;
    EXPECT_EQ(Files::join("folder", "a/b..png"), "folder/a/b..png");
    EXPECT_EQ(Files::join("folder/", "图.png"), "folder/图.png");
}
