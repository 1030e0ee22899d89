#include "Engine/Base/FileInterFace.h"

#include "Engine/Base/ExcuteTime.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

#include <filesystem>

TEST(FileInterFace, FoldersAreEmptiedAndStay)
{
    const std::string top = test::folder() + "top";
    EXPECT_TRUE(CFileInterFace::CreateFileDir(top));
    EXPECT_TRUE(CFileInterFace::CreateFileDir(top));
    EXPECT_FALSE(CFileInterFace::CreateFileDir(test::folder() + "missing/below"));
    CFileInterFace::CreateFileDir(top + "/a");
    CFileInterFace::CreateFileDir(top + "/a/b");
    CFileInterFace::SaveFile(top + "/a/b/file", "one");
    CFileInterFace::SaveAddFile(top + "/a/b/file", " two");
    EXPECT_EQ(stage::Files::read(top + "/a/b/file"), "one two");
    const std::string outside = test::folder() + "outside";
    CFileInterFace::SaveFile(outside, "stays");
    std::filesystem::create_symlink(outside, top + "/link");
    EXPECT_FALSE(CFileInterFace::IsFile(top + "/link"));
    CFileInterFace::DeleteFileEx(top);
    EXPECT_TRUE(CFileInterFace::IsDir(top));
    EXPECT_TRUE(std::filesystem::is_empty(top));
    EXPECT_TRUE(CFileInterFace::IsFile(outside));
}

TEST(FileInterFace, KeysOfAnXmlFile)
{
    const std::string file = test::folder() + "version.txt";
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "a", "usual"), "usual");
    CFileInterFace::setStringForKey(file, "a", "1 < 2");
    CFileInterFace::setStringForKey(file, "b", "");
    CFileInterFace::setStringForKey(file, "a", "2");
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "a"), "2");
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "b", "usual"), "usual");
    EXPECT_NE(stage::Files::read(file).find("<version>"), std::string::npos);

    stage::Host::folders(test::folder(), test::folder() + "writable");
    CFileInterFace::SetXMLNodeValue("version.txt", "a", "3"); // a changed one lies below the writable folder
    EXPECT_EQ(CFileInterFace::getStringForKey(test::folder() + "writable/Resources/version.txt", "a"), "3");
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "a"), "2");

    CFileInterFace::SaveFile(
        file, "<config><b>\xB4\xBA\xB7\xE7</b>\r\n  <a>\r\n    http://host/a?b=1&amp;c=2\r\n  </a>\r\n</config>");
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "a"), "http://host/a?b=1&c=2"); // as editors leave it
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "b"), "春风");
    test::expectLog("version.txt:2: XML_ERROR_");
    CFileInterFace::SaveFile(file, "<config>\n<a></b></config>");
    EXPECT_EQ(CFileInterFace::getStringForKey(file, "a", "usual"), "usual");
}

TEST(ExcuteTime, ShowsWhereItBroke)
{
    stage::Host::folders(test::folder(), test::folder());
    ExcuteTime::InitThread();
    ExcuteTime::SetPrintLog(true);
    try {
        ExcuteTime outer("outer", 1);
        {
            ExcuteTime over("over", 2);
        }
        ExcuteTime inner("inner", 3);
        throw 1;
    } catch (int) {
        ExcuteTime::Report();
    }
    EXPECT_EQ(stage::Files::read(test::folder() + "dump.txt"), "outer\ninner\n\n");

    ExcuteTime::SetPrintLog(true);
    ExcuteTime::SetSimpleStack(false);
    ExcuteTime::SetdelayTime(1000);
    {
        ExcuteTime outer("outer", 1);
        {
            ExcuteTime quick("quick", 2);
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    ExcuteTime::Report();
    const std::string dump = stage::Files::read(test::folder() + "dump.txt");
    EXPECT_TRUE(dump.starts_with("\touter\t1\t")) << dump;
    EXPECT_EQ(dump.size(), std::string("\touter\t1\t").size() + 11 + 2);
}
