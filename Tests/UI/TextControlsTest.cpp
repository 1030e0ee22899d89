#include "Engine/UI/Control/StrokeLabel.h"
#include "Tests/UI/TextFixture.h"

using namespace test;

struct TextControlsTest : TextTest {};

TEST_F(TextControlsTest, ATextThatIsSetAgainCostsNothing)
{
    const std::string digits = "1234567890123456";
    for (const std::string element : {"TextTTF", "Static", "Button", "TextBM", "TextAtlas", "EditBox"}) {
        const std::string font = element == "TextBM" ? "number" : element == "TextAtlas" ? "bagnum" : "";
        Show(element, "cx=\"300\" cy=\"40\" caption=\" \"/><Font FontName=\"" + font + "\"");
        const CtrlRef text = window.Ctrl("Text");
        text.Caption(digits);
        EXPECT_EQ(text.Caption(), digits) << element;
        const size_t before = allocations();
        text.Caption(digits);
        EXPECT_EQ(allocations(), before) << element;
    }
}

TEST_F(TextControlsTest, AnAmountWithoutRoomIsWrittenSmaller)
{
    Show("TextTTF", R"(cx="100" cy="30" caption="7"/><Font FontSize="22")");
    const CtrlRef text = window.Ctrl("Text");
    const auto sizeOf = [&](const char* caption) {
        text.Caption(caption);
        return dynamic_cast<const CStrokeLabel&>(*text.Control()->children()[0]).style().size;
    };
    const int usual = sizeOf("7");
    EXPECT_LT(sizeOf("9999999999"), usual);
    EXPECT_EQ(sizeOf("无"), usual);
}

TEST_F(TextControlsTest, TheNumberInACellMovesWithItsLength)
{
    Show("TextAtlas", R"(caption="1"/><Font FontName="bagnum")");
    const CtrlRef count = window.Ctrl("Text");
    const auto place = [&](const char* text) {
        count.Caption(text);
        const Node& label = *count.Control()->children()[0];
        return label.position().x - 5 + (4 - float(std::strlen(text))) * label.size().w / 4;
    };
    EXPECT_EQ(place("12"), 0);
    EXPECT_EQ(place("1234"), 0);
    EXPECT_EQ(place("5678"), 0);
}
