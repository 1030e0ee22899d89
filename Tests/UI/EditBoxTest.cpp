#include "Engine/UI/Control/EditBox.h"

#include "Engine/UI/Control/EditBoxNew.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIState/Settings/InputState.h"
#include "Stage/Inside.h"
#include "Tests/UI/TextFixture.h"

using namespace test;

TEST(TextType, CharactersAreOfTypes)
{
    const struct {
        std::string_view text;
        bool number, english, chineseToo, chinese, shown;
        std::string_view replaced;
        int length;
    } cases[] = {
        {"", 1, 1, 1, 1, 1, "", 0},
        {"07", 1, 1, 1, 0, 1, "07", 2},
        {"a_Z9", 0, 1, 1, 0, 1, "a_Z9", 4},
        {"中a", 0, 0, 1, 0, 1, "中a", 3},
        {"中文", 0, 0, 1, 1, 1, "中文", 4},
        {"é，。！…", 0, 0, 0, 0, 1, "é，。！…", 10},
        {"aか中", 0, 0, 0, 0, 0, "a*中", 5},
        {"😀", 0, 0, 0, 0, 0, "*", 2},
        {"a\xE4\xB8", 0, 0, 0, 0, 0, "a*", 3}, // half a character
    };
    for (const auto& c : cases) {
        EXPECT_EQ(IsTextNum(c.text), c.number) << c.text;
        EXPECT_EQ(IsTextNumOrEnglish(c.text), c.english) << c.text;
        EXPECT_EQ(IsChinaEnglishNumber(c.text), c.chineseToo) << c.text;
        EXPECT_EQ(IsChinaText(c.text), c.chinese) << c.text;
        EXPECT_EQ(IsChinaOrASCIIText(c.text), c.shown) << c.text;
        EXPECT_EQ(CheckAndReplaceChina(c.text), c.replaced);
        EXPECT_EQ(LogicCharCount(c.text), c.length) << c.text;
    }
}

TEST(TextType, WhatIsTooLongEndsInDots)
{
    const struct {
        std::string_view text;
        int room;
        std::string_view shown;
    } cases[] = {
        {"中文字", 6, "中文字"}, {"中文字", 5, "中…"}, {"a中文", 4, "a…"}, {"中文\xE4", 5, "中…"}, {"中", 0, "…"}};
    for (const auto& [text, room, shown] : cases) EXPECT_EQ(Shortened(text, room), shown) << room;
}

struct EditBoxTest : TextTest {
    CEditBox& NewBox(const std::string& keys)
    {
        window.log.clear();
        return static_cast<CEditBox&>(Show("EditBox", "cx=\"300\" cy=\"40\" " + keys));
    }
    // What the box shows, not what it holds.
    static std::string Shown(const CEditBox& box)
    {
        std::string all;
        for (CUIObject* paragraph : box.Children())
            for (CUIObject* line : paragraph->Children())
                for (CUIObject* run : line->Children()) all += run->OnGetCaption();
        return all;
    }
};

TEST_F(EditBoxTest, TakesWhatItIsFor)
{
    const std::string tooLong = "超过了最大长度限制！;", illegal = "字符非法;";
    const struct {
        const char* keys;
        std::vector<std::string> typed; // "<" is the backspace key
        const char* shown;
        std::string log;
    } cases[] = {
        {"", {"abcdefghijklmnop", "q"}, "abcdefghijklmnop", "changed;" + tooLong},
        {"", {"一二三四五六七八", "q"}, "一二三四五六七八", "changed;" + tooLong},
        {"", {"中", "a", "<", "<", "<"}, "", "changed;changed;changed;changed;"},
        {"", {"a#", "{", "\"", ""}, "", illegal + illegal + illegal},
        {"", {"か"}, "*", "changed;"},
        {"edittype=\"1\"", {"a", "0"}, "0", illegal + "changed;"},
        {"edittype=\"1\"", {"0", "0", "5"}, "5", "changed;changed;changed;"},
        {"edittype=\"1\"", {"3000000000"}, "3000000000", "changed;"},
        {"edittype=\"2\"", {"a", "中"}, "中", illegal + "changed;"},
        {"isstar=\"true\"", {"中文a"}, "*****", "changed;"},
        {"singleline=\"true\" cx=\"70\"", {"一二三四五"}, "三四五", "changed;"}, // the end
    };
    for (const auto& [keys, typed, shown, log] : cases) {
        CEditBox& box = NewBox(keys);
        for (const auto& text : typed) text == "<" ? box.backspace() : box.insert(text);
        EXPECT_EQ(Shown(box), shown);
        EXPECT_EQ(window.log, log) << typed[0];
    }
}

TEST_F(EditBoxTest, WhatItRefusesMayBeASecret)
{
    testing::internal::CaptureStderr();
    NewBox("").insert("myMother#1");
    NewBox("edittype=\"1\"").insert("myMother");
    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_NE(log.find("Invalid input text"), std::string::npos);
    EXPECT_EQ(log.find("myMother"), std::string::npos) << log;
}

TEST_F(EditBoxTest, WindowsFillAndReadIt)
{
    CEditBox& box = NewBox("textlimit=\"20\" caption=\"{255ab}|7,\"");
    EXPECT_EQ(box.OnGetCaption(), "ab");
    box.insert("c");
    EXPECT_EQ(box.OnGetFormatContent(), "{999ab|07,c}");
    std::vector<CTextLable> runs;
    FormatString("x#41屠龙,", runs);
    for (const auto& run : runs) box.OnAppendEditBoxText(&run);
    EXPECT_EQ(box.OnGetCaption(), "abcx屠龙");
    box.backspace(); // the whole link
    EXPECT_EQ(box.OnGetCaption(), "abcx");
    box.OnSetCaption("a{b}");
    EXPECT_EQ(Shown(box), "a{b}");
    box.OnSetCaption("123456789012345678901"); // too long: the content stays
    EXPECT_EQ(box.OnGetCaption(), "a{b}");
    box.OnSetCaption("");
    EXPECT_TRUE(box.Children().empty());
}

TEST_F(EditBoxTest, ATapInsideOpensTheKeyboardAndOneElsewhereClosesIt)
{
    CEditBox& box = NewBox("");
    tap(100, 20);
    EXPECT_EQ(Typing::receiver(), &box);
    Inside::typed("中文\n");
    EXPECT_EQ(Typing::receiver(), nullptr);
    EXPECT_EQ(window.log, "focus;changed;hidden;");
    tap(100, 20);
    tap(100, 100);
    EXPECT_EQ(Typing::receiver(), nullptr);
    EXPECT_EQ(Shown(box), "中文");
}

TEST_F(EditBoxTest, TheInputWindowShowsWhatIsTyped)
{
    surface(800, 600);
    CEditBox& box = NewBox("isstar=\"true\" textlimit=\"6\"");
    const auto mirrored = [] { return Shown(*dynamic_cast<CEditBox*>(InputState()->Ctrl("Edit_Input").Control())); };
    const auto tapOn = [&](const char* control) {
        const Box at = InputState()->Ctrl(control).Get<ATTR_WORLD_RECT>();
        tap(at.x + at.w / 2, at.y + at.h / 2);
    };
    tap(100, 20);
    step(1);
    EXPECT_TRUE(InputState()->IsFormShow());
    Inside::typed("中文");
    EXPECT_EQ(mirrored(), "****");
    tapOn("Edit_Input"); // the keyboard stays with the source
    EXPECT_EQ(Typing::receiver(), &box);
    Inside::erased();
    EXPECT_EQ(mirrored(), "**");
    tapOn("Button_Finish");
    EXPECT_FALSE(InputState()->IsFormShow());
    EXPECT_EQ(Typing::receiver(), nullptr);
    EXPECT_EQ(box.OnGetCaption(), "中");

    tap(100, 20);
    step(1);
    window.log.clear();
    tapOn("Button_Cannel");
    EXPECT_EQ(box.OnGetCaption(), "");
    EXPECT_EQ(window.log, "changed;hidden;") << "nobody buys what he has cancelled";

    tap(100, 20);
    window.RemoveForm();
    step();
    manager.Tick();
    EXPECT_FALSE(InputState()->IsFormShow());
}

TEST_F(EditBoxTest, TheChatLineIsTouchedOnlyWhereNoWindowCoversIt)
{
    Show("Static", "cx=\"10\" cy=\"10\"");
    const auto line = CEditBoxNew::CreateBox(200, 100, 300, 40);
    window.Ctrl().Control()->attach(line);
    std::string done;
    line->done = [&] { done = line->text(); };
    tap(200, 100);
    Inside::typed("中か\n");
    EXPECT_EQ(done, "中*");
    EXPECT_EQ(Typing::receiver(), nullptr);

    struct Cover : CUIState {
        Cover() { Initial(WND_BagState, FORM_Bag); }
    } cover;
    layout("BagForm.xml", R"(<Dialog><Attribute id="Cover" visible="true" x="150" cx="250" cy="300"
        pic="ArtRes/UI/share/stencil.png"/></Dialog>)");
    cover.ShowForm();
    step(1); // the line is back from above the keyboard
    tap(200, 100);
    EXPECT_EQ(Typing::receiver(), nullptr);
    tap(100, 100);
    EXPECT_EQ(Typing::receiver(), line.get());
}

TEST_F(EditBoxTest, NothingShowsThroughTheChatLineAboveAKeyboard)
{
    const auto others = Picture::make(painted(1, 1, [](int, int) { return 0xffffff; }));
    others->stretch({800, 600});
    root->attach(others);
    const auto line = CEditBoxNew::CreateBox(200, 50, 300, 40);
    root->attach(line);
    tap(200, 50);
    Host::keyboard(KeyboardPhase::Shown, 150);
    step();
    const unsigned seen = at(300, 170);
    others->visible(false);
    step();
    EXPECT_EQ(at(300, 170), seen);
}
