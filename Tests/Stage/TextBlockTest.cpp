#include "Stage/TextBlock.h"

#include "Stage/Files.h"
#include "Stage/Fonts.h"
#include "Stage/GlyphRow.h"
#include "Stage/Utf8.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

class TextBlockTest : public test::StageTest {
protected:
    Ref<TextBlock> add(const std::string& text, const TextStyle& style, Size room = {})
    {
        auto block = TextBlock::make(text, style, {255, 255, 255}, room);
        block->position({200, 150});
        root->attach(block);
        return block;
    }

    // What the next step draws, as the smallest box round all that isn't black.
    Box ink()
    {
        step();
        const auto picture = shot();
        int left = picture->width, right = 0, bottom = picture->height, top = 0;
        for (int i = 0; i < picture->width * picture->height; ++i) {
            if (picture->rgba.compare(size_t(i) * 4, 3, std::string(3, '\0')) == 0) continue;
            const int x = i % picture->width, y = picture->height - 1 - i / picture->width;
            left = std::min(left, x), right = std::max(right, x + 1);
            bottom = std::min(bottom, y), top = std::max(top, y + 1);
        }
        return right == 0 ? Box() : Box(float(left), float(bottom), float(right - left), float(top - bottom));
    }
};

} // namespace

TEST_F(TextBlockTest, TakesItsPlaceInItsRoom)
{
    const float line = float(Fonts::lineHeight("", 20));
    const struct {
        const char* text;
        int horizontal, vertical;
        Size room, size;
        Vec middle; // of what is seen, from the middle of the room
    } cases[] = {
        {"口口", 0, 2, {}, {40, line}, {0, 0}},
        {"口口", 1, 2, {34, line}, {34, line}, {0, 0}}, // 3 points out on each side
        {"口口", 0, 1, {100, 100}, {100, 100}, {-30, 0}},
        {"口口", 2, 0, {100, 100}, {100, 100}, {30, 50 - line / 2}},
        {"口口", 0, 2, {30, 0}, {30, 2 * line}, {-5, 0}}, // wraps
        {"口\n口口", 1, 2, {}, {40, 2 * line}, {0, 0}},
        {"：", 0, 2, {}, {20, line}, {-5, 0}}, // as China writes it: Japan's is in the middle
    };
    for (const auto& c : cases) {
        const auto block = add(c.text, {.size = 20, .horizontal = c.horizontal, .vertical = c.vertical}, c.room);
        EXPECT_EQ(block->size(), c.size) << c.text;
        const Box seen = ink();
        EXPECT_NEAR(seen.x + seen.w / 2 - 200, c.middle.x, 1.5) << c.text;
        EXPECT_NEAR(seen.y + seen.h / 2 - 150, c.middle.y, 3) << c.text;
        block->detachSelf();
    }
}

TEST_F(TextBlockTest, ALineWithoutRoomEndsInDots)
{
    const float line = float(Fonts::lineHeight("", 20)), room = 100;
    for (const char* name : {"WWWWWWWWWWWWWW", "七个汉字的名字", "写\n成\n一\n行\n的\n名\n字"}) {
        const auto block = add(name, {.size = 20, .cuts = true}, {room, line});
        const Box seen = ink();
        EXPECT_TRUE(seen.x >= 150 && seen.x + seen.w <= 250 && seen.w > 70) << name << seen.x << " " << seen.w;
        EXPECT_LE(seen.h, line) << name;
        EXPECT_EQ(block->text(), name);
        block->detachSelf();
    }
}

TEST_F(TextBlockTest, ItsEdgeGoesRoundTheSameLetters)
{
    const auto block = add("", {.size = 20, .edge = {255, 0, 0}, .edgeWidth = 2});
    EXPECT_EQ(block->size(), Size());
    EXPECT_EQ(ink(), Box());
    block->text("口\xE5\x8F"); // half a character at the end
    EXPECT_EQ(block->size().w, 20);
    const Box outlined = ink();
    block->style({.size = 20});
    const Box plain = ink();
    EXPECT_EQ(outlined, Box(plain.x - 2, plain.y - 2, plain.w + 4, plain.h + 4));
}

TEST_F(TextBlockTest, IsSharpWhereverItStands)
{
    Screen::design({float(kWidth) / 1.2f, float(kHeight) / 1.2f});
    const auto block = add("确定Ab", {.size = 14, .edge = {99, 0, 0}, .edgeWidth = 1});
    block->anchor({0, 0});
    block->position({50, 50});
    step();
    const auto there = shot()->rgba;
    for (const Vec at : {Vec{50.2f, 50.1f}, Vec{49.8f, 50.3f}}) {
        block->position(at);
        step();
        EXPECT_TRUE(shot()->rgba == there) << at.x;
    }
}

TEST_F(TextBlockTest, CostsNothingUnlessItChanges)
{
    const std::string text = "一个很长很长的名字 with words", other = "字名";
    const auto block = add(text, {.size = 16, .edgeWidth = 1}, {100, 0});
    const auto second = add(other, {.size = 16});
    for (int i = 0; i < 5; ++i) step();
    const size_t before = test::allocations();
    block->text(text);
    block->style({.size = 16, .edgeWidth = 1});
    step();
    second->text("名字"); // its glyphs are known
    step();
    EXPECT_EQ(test::allocations(), before);
    EXPECT_EQ(Loop::counts().uploads, 0);
    EXPECT_EQ(Loop::counts().drawCalls, 1);
}

TEST_F(TextBlockTest, AThousandNamesShareOnePage)
{
    const auto name = [](int i) {
        std::string text;
        for (int place = 0; place < 8; ++place) Utf8::append(text, char32_t(U'一' + (i >> place) % 40));
        return text;
    };
    std::vector<Ref<TextBlock>> names;
    const int before = Loop::counts().textures;
    for (int i = 0; i < 1000; ++i) names.push_back(add(name(i), {.size = 14, .edgeWidth = 1}));
    step();
    EXPECT_LE(Loop::counts().textures, before + 1);
    for (int i = 0; i < 1000; ++i) names[size_t(i)]->text(name(i + 1000));
    step();
    EXPECT_EQ(Loop::counts().uploads, 0);
    EXPECT_LE(Loop::counts().drawCalls, 2);
}

TEST_F(TextBlockTest, ComesBackWithANewSurface)
{
    const auto block = add("口", {.size = 20});
    const Box seen = ink();
    Host::surfaceGone();
    block->text("口口");
    step();
    surface(kWidth, kHeight);
    EXPECT_EQ(ink().w, seen.w + 20);
    Host::lowMemory();
    EXPECT_EQ(ink().w, seen.w + 20);
}

TEST_F(TextBlockTest, StatisticsStandInTheCornerWhenAskedFor)
{
    EXPECT_EQ(ink(), Box());
    Loop::statistics(true);
    const Box seen = ink();
    EXPECT_LT(seen.x + seen.w, 150);
    EXPECT_LT(seen.y + seen.h, 100);
    EXPECT_GT(seen.h, 50);
    Loop::statistics(false);
    EXPECT_EQ(ink(), Box());
}

TEST_F(TextBlockTest, RowsOfPicturesStandForTheirBytes)
{
    const std::string folder = test::folder();
    Files::replace(folder + "frame.png", Files::read(SOURCE "Tests/Stage/Pictures/frame.png"));
    const std::pair<const char*, std::vector<std::pair<const char*, const char*>>> atlases[] = {
        {"digits", {{"picture", "frame.png"}, {"cellWidth", "10"}, {"cellHeight", "10"}, {"firstCode", "45"}}},
        {"more",
         {{"version", "2"},
          {"file", "frame.png"},
          {"fileWidth", "60"},
          {"width", "10"},
          {"height", "10"},
          {"begin", "-"},
          {"end", "90"},
          {"fontSize", "40"},
          {"text", "-./012"}}},
        {"frame", {{"PIC", "renamed.PNG"}, {"CHAR_WIDTH", "10.0"}, {"CHAR_HEIGHT", "10.0"}, {"CODE", "45"}}}};
    for (const auto& [name, values] : atlases) { // each tool has its own keys
        SCOPED_TRACE(name);
        std::string text;
        for (const auto& [key, value] : values)
            text += "<key>" + std::string(key) + "</key><string>" + value + "</string>";
        Files::replace(folder + name + ".plist", "<plist><dict>" + text + "</dict></plist>");
        const auto row = GlyphRow::atlas(folder + name + ".plist", "+-2");
        ASSERT_TRUE(row);
        EXPECT_EQ(row->size(), Size(30, 10));
        row->position({200, 150});
        root->attach(row);
        step();
        EXPECT_EQ(at(190, 150), 0u); // there is no plus
        EXPECT_EQ(at(200, 150), 0xFF0000u);
        EXPECT_EQ(at(210, 150), 0x00FF00u);
        row->text("");
        EXPECT_EQ(row->size().w, 0);
    }

    for (const char* font :
         {"common lineHeight=12 base=9\r\npage id=0 file=\"frame.png\"\r\n"
          "char id=20013 x=10 y=0 width=10 height=10 xoffset=1 yoffset=2 xadvance=13 page=0\n"
          "char id=65 x=0 y=0 width=10 height=10 xadvance=10 page=7",
          "<font><common lineHeight=\"12\" base=\"9\"/><pages>\n  <page id=\"0\" file=\"frame.png\"/>"
          "</pages><chars count=\"1\"><char id=\"20013\" x=\"10\" y=\"0\" width=\"10\" height=\"10\" "
          "xoffset=\"1\" yoffset=\"2\" xadvance=\"13\" page=\"0\"/></chars></font>"}) {
        const std::string name = folder + std::to_string(std::strlen(font)) + ".fnt";
        Files::replace(name, font);
        const auto words = GlyphRow::font(name, "A中中\n中", 2);
        ASSERT_TRUE(words);
        EXPECT_EQ(words->size(), Size(26, 24));
    }
    EXPECT_FALSE(GlyphRow::font(folder + "none.fnt", "1"));
}
