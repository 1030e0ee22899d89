#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Records/Bonus.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/TableNames.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

namespace {

constexpr const char* kHead = "INT\tSTRING\tSTRING\nid\tfolder\tfile\n";

std::string Word(uint32_t word) { return {reinterpret_cast<const char*>(&word), 4}; }

std::string Binary(std::initializer_list<uint32_t> words, std::string_view texts)
{
    std::string bytes;
    for (const uint32_t word : words) bytes += Word(word);
    return bytes.append(texts);
}

const _DBC_SKILL_SOUND* Sound(const CDataBase& table, int64_t key)
{
    return Tables::As<_DBC_SKILL_SOUND>(table.Search_Index_EQU(key));
}

struct Table : CDataBase {
    explicit Table(std::string bytes) : CDataBase(5043, "test.txt", kColumns)
    {
        opened = OpenFromMemory(std::move(bytes));
    }
    static constexpr auto kColumns = ColumnsOf<_DBC_SKILL_SOUND>();
    bool opened;
};

} // namespace

static const test::Alone alone("Tables");

TEST(Tables, TheSameRowsInEveryForm)
{
    const std::string forms[] = {
        "\xEF\xBB\xBF" + std::string(kHead) + "7\t音\thit.mp3\n#9\tcomment\n\r\n\tno key\tx\n-8\t\tlast",
        std::string("INT\tSTRING\tSTRING\r\nid\ta\tb\r\n7\t\xD2\xF4\thit.mp3\r\n-8\t\tlast\r\n"),
        Binary({0xDDBBCC00, 3, 2, 18, 0, 2, 2, 7, 1, 4, uint32_t(-8), 0, 12},
               std::string("\0\xD2\xF4\0hit.mp3\0last\0", 18)),
    };
    for (const std::string& form : forms) {
        const Table table(form);
        ASSERT_EQ(table.GetRecordsNum(), 2);
        ASSERT_TRUE(Sound(table, 7));
        EXPECT_EQ(Sound(table, 7)->folder + "/" + Sound(table, 7)->file, "音/hit.mp3");
        EXPECT_EQ(Sound(table, -8)->id, -8);
        EXPECT_TRUE(Sound(table, -8)->folder.empty());
        EXPECT_EQ(Sound(table, 9), nullptr);
        EXPECT_EQ(table.Search_First_Column_Equ(2, "last"), table.Search_LineNum_EQU(1));
    }
}

TEST(Tables, BadFilesCostOneLine)
{
    const std::string binary = Binary({0xDDBBCC00, 3, 1, 4, 0, 2, 2, 7, 0, 0}, std::string("ab\0\0", 4));
    ASSERT_TRUE(Table(binary).opened);
    std::string badOffset = binary, badType = binary;
    badOffset[32] = 4;
    badType[16] = 4;
    const struct {
        std::string bytes;
        const char* line;
    } cases[] = {
        {"INT\tSTRING\tINTEGER\nid\ta\tb\n", "test.txt, column 2: unknown type INTEGER"},
        {"INT\tSTRING\nid\ta\n1\tx\n", "test.txt, column 2: missing"},
        {std::string(kHead) + "1\tx\ty\n2\tx", "the ConvertSize = 2 the field num =3 table = test.txt line = 2"},
        {std::string(kHead) + "1\tx\ty\tz\n", "the ConvertSize = 4 the field num =3"},
        {binary.substr(0, binary.size() - 1), "test.txt: shorter than it says"},
        {badOffset, "test.txt: a text lies outside"},
        {badType, "test.txt: unknown type 4"},
    };
    test::expectLog("表解析的列数与约定列数不同，请检查表:test.txt,行:2,解析列数:2，约定列数:3");
    test::expectLog("表解析的列数与约定列数不同，请检查表:test.txt,行:1");
    for (const auto& [bytes, line] : cases) {
        test::expectLog(line);
        const Table table(bytes);
        EXPECT_FALSE(table.opened) << line;
        EXPECT_EQ(table.GetRecordsNum(), 0);
        EXPECT_EQ(Sound(table, 1), nullptr);
    }
    EXPECT_TRUE(Table("INT\nid\n").opened); // without rows anything passes
}

TEST(Tables, ColumnsAreReadAsTheRecordSays)
{
    test::expectLog("test.txt, column 0: STRING, read as INT");
    test::expectLog("test.txt, line 2, column 0: \"two\" is no number");
    test::expectLog("test.txt is repeat data the id = 3");
    const Table table("STRING\tINT\tSTRING\tFLOAT\na\tb\tc\td\n3\t5\tfirst\t1\ntwo\t\tx\t1\n3\t\tsecond\t1.5\n");
    EXPECT_EQ(Sound(table, 3)->folder, "5");
    EXPECT_EQ(Sound(table, 3)->file, "first");
    EXPECT_EQ(Sound(table, 0)->file, "x");
    EXPECT_EQ(table.Search_First_Column_Equ(3, 1), table.Search_LineNum_EQU(0));
}

TEST(Tables, ColumnsWithoutAFixedPlaceAreFoundByTheirTypes)
{
    test::expectLog("bonus.txt, line 2, column 0: \"3000000000\" doesn't fit");
    for (const char* text :
         {"INT\tINT\tSTRING\n-\n4\t7\t5%\n3000000000\t7\t6%\n", "INT\tINT\tINT\tSTRING\n-\n401\t4\t7\t5%\n",
          "INT\tINT\tINT\tINT\tSTRING\tINT\n-\n401\t4\t1\t7\t5%\t0\n"}) {
        ASSERT_TRUE(CDataBaseSystem::ReLoadData(TBL_strongadd, text, "bonus.txt"));
        const auto* bonus = Line<_DBC_STRONGADD>(0);
        ASSERT_TRUE(bonus);
        EXPECT_EQ(bonus->tier * 10 + bonus->attribute, 47) << text;
        EXPECT_EQ(bonus->value, "5%");
    }
    EXPECT_TRUE(CDataBaseSystem::ReLoadData(TBL_DiamondConfigAttrib, "INT\tINT\tFLOAT\n-\n", "empty.txt"));
    ASSERT_TRUE(CDataBaseSystem::ReLoadData(TBL_DiamondConfigAttrib,
                                            "INT\tINT\tINT\tINT\tFLOAT\n-\n10002\t1\t2\t7\t1.5\n", "bonus.txt"));
    const auto* gives = Row<_DBC_DIAMOND_CONFIG_ATTRIB>(10002);
    ASSERT_TRUE(gives);
    EXPECT_EQ(gives->attribute * gives->value, 10.5F);
}

TEST(Tables, LoadFromTheResources)
{
    const std::string key = "0123456789abcdefghijklmnopqrstuv";
    std::string enciphered = std::string(kHead) + "1\tsecret\tx\n2\tb\tlonger than the key\n";
    for (size_t i = 0; i < enciphered.size(); ++i) enciphered[i] ^= key[i % key.size()];
    const std::string config = test::folder() + "Config";
    ASSERT_TRUE(CFileInterFace::CreateFileDir(config));
    CFileInterFace::SaveFile(config + "/sound.txt", "tpwxencrypt" + enciphered);
    CFileInterFace::SaveFile(config + "/skillsound.txt",
                             std::string(kHead) + "20001\ta\tb\n20002\ta\tc\n20004\ta\td\n");
    CFileInterFace::setStringForKey(test::folder() + "config_sorvan.xml", "ResourceKey", key);
    stage::Host::folders(test::folder(), test::folder() + "writable");

    CDataBaseSystem::ReLoadData(TBL_UIPicture, "INT\tSTRING\nid\tfile\n5\ta.png\n",
                                "given.txt"); // comes before the tables, and stays
    CDataBaseSystem::OpenAllDataSync();
    EXPECT_EQ(Row<_DBC_SOUND>(1)->folder, "secret");
    EXPECT_EQ(Row<_DBC_SPECIAL_SOUND>(1), nullptr);
    EXPECT_TRUE(CDataBaseSystem::GetTableDataByIndex(TBL_UIPicture, 5));

    bool told = false;
    CDataBaseSystem::LoadDataAnsync([&] { told = CDataBaseSystem::IsAllLoadOver(); });
    EXPECT_EQ(Row<_DBC_SKILL_SOUND>(20001), nullptr); // still loading
    while (!told) GetCallBackFunctionMgr()->Tick();
    EXPECT_EQ(First<_DBC_SKILL_SOUND>(&_DBC_SKILL_SOUND::file, "c")->id, 20002);
    EXPECT_EQ(Series<_DBC_SKILL_SOUND>(2, 10000).size(), 2);
    EXPECT_EQ(Series<_DBC_SKILL_SOUND>(2, 10000, 1, 35).size(), 3);
    EXPECT_EQ(Line<_DBC_SKILL_SOUND>(3), nullptr);

    const auto* old = Row<_DBC_SKILL_SOUND>(20001);
    test::expectLog("column 0: no types");
    test::expectLog("***********Reload load table:5043");
    EXPECT_FALSE(CDataBaseSystem::ReLoadData(TBL_skillsound, "", "bad.txt"));
    EXPECT_EQ(Row<_DBC_SKILL_SOUND>(20001), old);
    CDataBaseSystem::LoadDataAnsync(nullptr);
    CDataBaseSystem::CloseAllDataBase(); // in the middle of it
    GetCallBackFunctionMgr()->Tick();
    EXPECT_EQ(Row<_DBC_SKILL_SOUND>(20001), nullptr);
    EXPECT_EQ(old->file, "b");
}

TEST(Tables, AnEncipheredOneNeedsItsKey)
{
    CFileInterFace::CreateFileDir(test::folder() + "Config");
    CFileInterFace::SaveFile(test::folder() + "Config/sound.txt", "tpwxencrypt" + std::string(100, 'x'));
    CFileInterFace::setStringForKey(test::folder() + "config_sorvan.xml", "ResourceKey", "short");
    stage::Host::folders(test::folder(), test::folder() + "writable");
    test::expectLog("\"ResourceKey\" is not 32 characters long");
    CDataBaseSystem::OpenAllDataSync();
    EXPECT_EQ(CDataBaseSystem::GetDataBase(TBL_sound), nullptr);
}

TEST(WorkerCalls, RunInOrderWithinTheirTime)
{
    int64_t now = 0;
    stage::Host::clock([&] { return now; });
    CCallBackFucntionMgr manager;
    std::vector<int> done;
    for (int i = 0; i < 100; ++i)
        manager.AddCallBackInfo([&, i] {
            done.push_back(i);
            now += 10'000;
        });
    manager.Tick();
    EXPECT_EQ(done.size(), 30);
    while (done.size() < 100) manager.Tick();
    EXPECT_TRUE(std::ranges::is_sorted(done));

    static std::vector<int64_t> calls;
    static CCallBackFucntionMgr* again = &manager;
    static constexpr CallBackFunction kAsk = [](int64_t key, int64_t value) {
        calls.push_back(key * value);
        again->AddCallBackInfoEx("picture", kAsk, 9, 9); // for the next frame
    };
    manager.AddCallBackInfoEx("nothing", nullptr, 1, 1);
    manager.AddCallBackInfoEx("picture", kAsk, 2, 10);
    manager.AddCallBackInfoEx("picture", kAsk, 1, 10);
    manager.AddCallBackInfoEx("picture", kAsk, 1, 77);
    manager.Tick();
    EXPECT_EQ(calls, (std::vector<int64_t>{10, 20}));
    stage::Host::clock(nullptr);
}
