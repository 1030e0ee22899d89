#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/UIResource.h"
#include "Engine/UI/UITexts.h"
#include "Tests/Support.h"

TEST(Texts, ValuesTakeTheirPlaces)
{
    const struct {
        std::string_view format;
        Values values;
        std::string text;
    } cases[] = {
        {"%d/%d 100%%", {3, int64_t(10'000'000'000)}, "3/10000000000 100%"},
        {"%s +%f %d", {"%d", 1.5f}, "%d +1.50 0"}, // a value is no format; a missing one is 0
        {"", {1}, ""},
        {"ends in %", {1}, ""},
        {"%d%d%d%d%d%d%d%d%d%d%%", {}, ""}, // ten values are all there are
    };
    for (const auto& c : cases) EXPECT_EQ(FormatClientString(c.format, c.values), c.text) << c.format;

    test::expectLog("不匹配");
    test::expectLog("未知");
    EXPECT_EQ(FormatClientString("a%d", {"x"}), "");
    EXPECT_EQ(FormatClientString("%x", {1}), "");
}

TEST(Texts, TablesGiveNoticesBoxesAndColours)
{
    CDataBaseSystem::ReLoadData(5229, "INT\tSTRING\nid\ttext\n7\t%s来了\n", "ClientNotice.txt");
    CDataBaseSystem::ReLoadData(5277, "INT\tINT\tINT\tINT\nid\tr\tg\tb\n7\t255\t0\t9\n8\t255\t0\t9\n", "fontcolor.txt");
    EXPECT_EQ(GetClientNotice(NOTICE(7), {"龙"}), "龙来了");
    EXPECT_EQ(GetClientNotice(NOTICE(0), {"100%d"}), "100%d");
    EXPECT_EQ(GetClientNotice(NOTICE(9)), "");
    test::expectLog("Read MsgInfo.txt fail");
    EXPECT_EQ(GetMsgBoxPrice(BOX(20001)), -1);

    EXPECT_EQ(_getColor(7), "255000009");
    EXPECT_EQ(_getColor("8"), "255255255"); // the first number of a colour counts
    EXPECT_EQ(_getColorID("255000009"), "007");
    EXPECT_EQ(_getColorID("001002003"), "999");
    CDataBaseSystem::ReLoadData(5277, "INT\tINT\tINT\tINT\nid\tr\tg\tb\n8\t255\t0\t9\n", "fontcolor.txt");
    EXPECT_EQ(_getColor(8), "255000009"); // read anew
}

TEST(Texts, DatesAreTheCalendars)
{
    EXPECT_EQ(ParseTime(0), "1970-01-01 08:00");
    EXPECT_EQ(ParseTime(-1), "");
    EXPECT_EQ(ParseTime(std::numeric_limits<int64_t>::max()), "");
    CDateTime date{1, 2, 3};
    getDate(std::numeric_limits<int64_t>::max(), date);
    EXPECT_EQ(date.year, 1);
    getDate(1'330'444'800, date); // 2012-02-29, local
    EXPECT_EQ(date.day, 29);
    EXPECT_EQ(GetNumberOfDaysBetweenTwoDates({2012, 2, 28}, {2012, 3, 1}), 2);
    EXPECT_EQ(GetNumberOfDaysBetweenTwoDates({2013, 3, 1}, {2011, 12, 31}), 426);
}

TEST(Texts, OneCharacterInAnotherCoding)
{
    char bytes[2] = {'x', 'x'};
    EXPECT_EQ(TextCodingChange("中", bytes, "UTF-8", "GBK"), 1);
    EXPECT_EQ(std::string_view(bytes, 2), "\xD6\xD0");
    EXPECT_EQ(TextCodingChange("\xD6\xD0", bytes, "GBK", "UCS-2"), 1); // the codings of this call, not the first one's
    EXPECT_EQ(std::bit_cast<uint16_t>(bytes), u'中');
    EXPECT_EQ(TextCodingChange("\xE4\xB8", bytes, "UTF-8", "GBK"), 0);
    EXPECT_EQ(TextCodingChange("a", bytes, "UTF-8", "ASCII//TRANSLIT"), 0);
    EXPECT_EQ(std::bit_cast<uint16_t>(bytes), u'中');
}

TEST(Texts, SystemNoticesTakeTwoNumbers)
{
    CDataBaseSystem::ReLoadData(928, "INT\tSTRING\nid\ttext\n1\t%d%\n2\t%d/%d\n3\t%d%d%d\n", "notices.txt");
    test::expectLog("read table[928] failed");
    const char* shown[] = {"50%", "50/7", "", ""};
    for (int key = 1; key <= 4; ++key) EXPECT_EQ(ShowSysNotice(928, key, 50, 7), shown[key - 1]);
}
