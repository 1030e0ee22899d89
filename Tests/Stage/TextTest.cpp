#include "Host/Window/Window.h"
#include "Stage/Face.h"
#include "Stage/Fonts.h"
#include "Stage/TextLines.h"
#include "Stage/Utf8.h"
#include "Tests/Support.h"

using namespace stage;

namespace {

class Text : public testing::Test {
protected:
    static void SetUpTestSuite() { ASSERT_TRUE(host::Window::open(1280, 720)); }
    static float width(std::string_view text) { return Fonts::measure("", 20, text).w; }
};

} // namespace

TEST(Utf8, SkipsWhatIsBroken)
{
    const struct {
        std::string_view text;
        std::u32string characters;
    } cases[] = {
        {"a\xC3\xA9中\xF0\x9F\x98\x80", U"aé中😀"},
        {"确\xE7\xA1", U"确"}, // cut inside a character
        {"\xE7\xA1"
         "b\x80\xFF"
         "c",
         U"bc"},
        {"\xC0\x80\xE0\x80\x80\xED\xA0\x80\xF4\x90\x80\x80z", U"z"}, // too long, half a pair, beyond the last
        {{"a\0b", 3}, U"ab"},
    };
    std::string written;
    for (const char32_t character : cases[0].characters) Utf8::append(written, character);
    EXPECT_EQ(written, cases[0].text);
    for (const auto& c : cases) {
        std::u32string read;
        for (auto rest = c.text; const char32_t character = Utf8::take(rest);) read += character;
        EXPECT_TRUE(read == c.characters) << c.text;
    }
}

TEST_F(Text, IsAsWideAsItsCharactersTogether)
{
    EXPECT_EQ(width("确定Ab"), width("确") + width("定") + width("A") + width("b"));
    EXPECT_EQ(width("确"), 20);
    EXPECT_EQ(width("\t\n\x7F"
                    "\xE7\xA1"),
              0);
    EXPECT_GT(width("😀"), 0); // no font has it: a box
    EXPECT_EQ(Fonts::measure("", 0, "确"), Fonts::measure("", 14, "确"));
    EXPECT_NEAR(Fonts::lineHeight("", 20), 24, 1);

    test::expectLog("Arial");
    EXPECT_EQ(Fonts::measure("Arial", 20, "Ab"), Fonts::measure("", 20, "Ab"));
    const size_t before = test::allocations();
    Fonts::measure("Arial", 20, "确定Ab");
    EXPECT_EQ(test::allocations(), before);
}

TEST_F(Text, BreaksWhereItMay)
{
    const struct {
        std::string_view text;
        float room; // in widths of one ideograph
        std::vector<std::string_view> lines;
    } cases[] = {
        {"确定确定", 4, {"确定确定"}},
        {"确定确定", 3.9, {"确定确", "定"}},
        {"确定确定", 0, {"确定确定"}},
        {"go to Hainan", 4, {"go to", "Hainan"}},
        {"go  to", 1.5, {"go", "to"}}, // the blanks stay at the end, unseen
        {"goes中to", 3.5, {"goes中", "to"}},
        {"确定", 0.2, {"确", "定"}}, // one character always fits
        {"a\n\nb\n", 4, {"a", "", "b", ""}},
        {"", 4, {}},
        {"确定，确（定）", 2, {"确", "定，", "确", "（定", "）"}},
    };
    for (const auto& c : cases) {
        std::vector<TextLine> lines;
        breakLines(Face::of(""), 20, c.text, c.room * 20, lines);
        std::vector<std::string_view> texts;
        for (const auto& line : lines) texts.push_back(line.text);
        EXPECT_EQ(texts, c.lines) << c.text;
    }
    std::vector<TextLine> lines;
    breakLines(Face::of(""), 20, "Hainanhainan", 60, lines); // a word wider than the room
    EXPECT_GT(lines.size(), 1u);
    EXPECT_LE(lines[0].width, 60);
}
