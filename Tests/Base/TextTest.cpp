#include "Engine/Base/Text.h"

TEST(TextHelpers, WhatMayBeGbkBecomesUtf8)
{
    const std::string fighter = "战士", fighterGBK = "\xD5\xBD\xCA\xBF", either = "սʿ";
    ASSERT_EQ(fighterGBK, either);
    const struct {
        std::string bytes, asGBK, asUtf8;
    } cases[] = {
        {"abc", "abc", "abc"},
        {fighter, fighter, fighter},
        {fighter.substr(0, 5), fighter.substr(0, 5), fighter.substr(0, 5)}, // cut short
        {fighterGBK, fighter, either},
        {"\xC4\xE3\xBA\xC3", "你好", "你好"},
        {"\xC4\xE3\xFF!\xC4", "你\uFFFD!\uFFFD", "你\uFFFD!\uFFFD"},
        {std::string(20001, 'x') + "\xC4\xE3", std::string(20001, 'x') + "你", std::string(20001, 'x') + "你"},
    };
    for (const auto& [bytes, asGBK, asUtf8] : cases) {
        EXPECT_EQ(GBKToUtf8(bytes, Coding::GBK), asGBK);
        EXPECT_EQ(GBKToUtf8(bytes, Coding::UTF8), asUtf8);
    }
}

TEST(TextHelpers, NumbersStopAtTheirEnds)
{
    const struct {
        const char* text;
        int64_t number;
    } cases[] = {{"", 0},
                 {"abc", 0},
                 {" +12x", 12},
                 {"-7", -7},
                 {"3000000000", 3000000000},
                 {"99999999999999999999", INT64_MAX},
                 {"-99999999999999999999", INT64_MIN}};
    for (const auto& [text, number] : cases) {
        EXPECT_EQ(_atol(text), number) << text;
        EXPECT_EQ(ToInt(text), std::clamp<int64_t>(number, INT_MIN, INT_MAX)) << text;
    }
    for (const auto& [text, number] : std::map<const char*, float>{
             {"-12.5", -12.5F}, {"1.", 1}, {".5x", 0.5F}, {"1.2.3", 1.2F}, {"1e2", 100}, {"-.", 0}, {"-", 0}})
        EXPECT_EQ(ToFloat(text), number) << text;
    EXPECT_EQ(tostring(7, 3, '0'), "007");
    EXPECT_EQ(tostring(1234, 3), "1234");
    EXPECT_EQ(tofstring(1.239F), "1.24");
    EXPECT_EQ(BYTE2Int(255, 0, 1, 2), int(0xFF000102));
}

TEST(TextHelpers, IsCutAndReplaced)
{
    using Pieces = std::vector<std::string_view>;
    EXPECT_EQ(ZRU_ConvertStringToVector("a//b\\", "\\/"), (Pieces{"a", "b"}));
    EXPECT_EQ(ZRU_ConvertStringToVector("a//b", "\\/", true, false), (Pieces{"a", "", "b"}));
    EXPECT_EQ(split("a::b:c", "::"), (std::vector<std::string>{"a", "b:c"}));
    EXPECT_EQ(strReplace("aXbXc", "X", "--"), "a--b--c");
    EXPECT_EQ(strReplace("aXb", "", "--"), "aXb");

    std::string_view rest("one\r\n\n two\nlast\0behind", 23), line;
    std::vector<std::string> lines;
    while (ZRU_GetLineFromMemory(rest, line)) lines.emplace_back(line);
    EXPECT_EQ(lines, (std::vector<std::string>{"one", " two", "last"}));
}

TEST(TextHelpers, NamesBytesAndHashes)
{
    for (const char* good : {"阿木", "Wolf7", "桡"}) EXPECT_TRUE(ZRU_CheckStringValid(good)) << good;
    for (const char* bad : {"", "a b", "a.b", "阿　木", "a'"}) EXPECT_FALSE(ZRU_CheckStringValid(bad)) << bad;
    EXPECT_EQ(Binary2String("\x0F\xA0"), "0FA0");
    EXPECT_EQ(Ascii2Value('a'), 63);
    EXPECT_EQ(String2Binary(R"(a\"b\\''\0c)", 99), std::string("a\"b\\'\0c", 7));
    EXPECT_EQ(String2Binary("''''''", 2), "''");
    EXPECT_EQ(compute_value("sound/Hit.mp3"), compute_value("SOUND/hit.MP3"));
    EXPECT_EQ(get_file_path("a/", "b"), get_file_path("a", "b"));
}
