#include "Engine/UI/Control/StaticText.h"

#include "Engine/UI/RichText.h"
#include "Tests/UI/TextFixture.h"

using namespace test;

namespace {

std::string Runs(std::string_view markup)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs);
    return _FormatString(runs);
}

// The lines of a paragraph from the top, runs parted by "|".
std::string Lines(const CUIObject& paragraph)
{
    std::string all;
    for (CUIObject* line : paragraph.Children()) {
        all += all.empty() ? "" : "/";
        for (CUIObject* run : line->Children()) all += (run == line->Children()[0] ? "" : "|") + run->OnGetCaption();
    }
    return all;
}

// All paragraphs from the top, with the places of their lower edges.
std::string Paragraphs(const CUIObject& text)
{
    std::string all;
    for (CUIObject* paragraph : text.Children())
        all += Lines(*paragraph) + " " + std::to_string(int(paragraph->position().y)) + ", ";
    return all;
}

} // namespace

struct StaticTextTest : TextTest {};

TEST_F(StaticTextTest, BreaksIntoLines)
{
    const struct {
        const char *keys, *text, *lines;
        float width;
    } cases[] = {
        {"", "一二三四五六七", "一二三四五/六七", 100},
        {"", "一二三{255四五六}七", "一二三|四五/六|七", 100},
        {"", "一\n二\\n三\n\n四", "一/二/三//四", 100},
        {"", "一二三四五\n六", "一二三四五/六", 100},
        {"singleline=\"true\"", "一二\n三四五六七", "一二|三四五六七", 100},
        {"growright=\"true\" maxwidth=\"120\"", "一二三四五六七", "一二三四五六/七", 120},
        {"growright=\"true\"", "一二三四五六七", "一二三四五/六七", 100},
        {"textalignmentH=\"1\"", "一二三四五六", "一二三四五/六", 100},
        {"", "一二三四五，六", "一二三四/五，六", 100},
        {"", "一二三四150%五", "一二三四/150%五", 100},
        {"", "一二三{255四150}%", "一二三|四/150|%", 100},
        {"", "一\xE4二\xE4", "一\xE4二\xE4", 100}, // half a character
    };
    for (const auto& [keys, markup, lines, width] : cases) {
        CUIObject& text = Show("StaticText", std::string("cx=\"100\" cy=\"200\" ") + keys);
        text.OnSetText(Runs(markup));
        ASSERT_EQ(text.Children().size(), 1u) << markup;
        EXPECT_EQ(Lines(*text.Children()[0]), lines) << keys;
        EXPECT_EQ(text.size().w, width) << keys;
        const CUIObject& last = *text.Children()[0]->Children().back();
        EXPECT_EQ(last.position().y, 0) << markup;
        if (text.OnGetTextAlignmentH()) EXPECT_EQ(last.position().x, 40);
    }
    CUIObject& narrow = Show("StaticText", "cx=\"10\" cy=\"200\"");
    narrow.OnSetText(Runs("一二"));
    EXPECT_EQ(Lines(*narrow.Children()[0]), "一/二");
}

TEST_F(StaticTextTest, NewLinesPushOldOnesOutOrMakeItGrow)
{
    const float line = Line();
    const std::string height = std::to_string(int(3 * line + 8));
    CUIObject& chat = Show("StaticText", "y=\"100\" cx=\"100\" cy=\"" + height + "\"");
    const auto at = [&](int lines) { return " " + std::to_string(int(float(lines) * (line + 4))) + ", "; };
    for (const char* text : {"一", "二", "三"}) chat.OnAppendText(Runs(text));
    EXPECT_EQ(Paragraphs(chat), "一" + at(2) + "二" + at(1) + "三" + at(0));
    chat.OnAppendText(Runs("四"));
    EXPECT_EQ(Paragraphs(chat), "二" + at(2) + "三" + at(1) + "四" + at(0));
    chat.OnAppendText(Runs("一\n二\n三\n四\n五"));
    EXPECT_EQ(Paragraphs(chat), "一/二/三/四/五 0, ");
    chat.OnSetText("");
    EXPECT_TRUE(chat.Children().empty());

    const std::string most = std::to_string(int(3 * line + 8));
    CUIObject& news = Show("StaticText", "y=\"100\" cx=\"100\" cy=\"10\" growdown=\"true\" maxheight=\"" + most + "\"");
    for (const char* text : {"一", "二", "三"}) news.OnAppendText(Runs(text));
    EXPECT_EQ(news.size().h, 3 * line + 8);
    EXPECT_EQ(news.position().y + news.size().h, 110);
    news.OnAppendText(Runs("四"));
    EXPECT_EQ(Paragraphs(news), "二" + at(2) + "三" + at(1) + "四" + at(0));
    news.OnSetText(Runs("五"));
    EXPECT_EQ(news.position().y + news.size().h, 110);
    news.OnAppendText(Runs("六"));
    news.OnSetText(Runs("五")); // what was appended goes
    EXPECT_EQ(news.Children().size(), 1u);
}

TEST_F(StaticTextTest, StandsInTheMiddle)
{
    CUIObject& text = Show("StaticText", "cx=\"100\" cy=\"200\" textalignmentV=\"1\"");
    for (const char* line : {"一", "二"}) text.OnAppendText(Runs(line));
    const CUIObject &first = *text.Children()[0], &last = *text.Children()[1];
    EXPECT_EQ(last.position().y, 200 - first.position().y - first.size().h);
    EXPECT_EQ(first.position().y - last.position().y, Line() + 4);
    text.OnSetText(Runs("一\n二\n三\n四\n五\n六\n七\n八\n九"));
    const auto& lines = text.Children()[0]->Children();
    EXPECT_FALSE(lines[0]->visible()); // it would stand above the control
    EXPECT_TRUE(lines[8]->visible());

    CUIObject& question = Show("StaticText", "y=\"100\" cx=\"100\" cy=\"10\" growdown=\"true\" textalignmentV=\"1\"");
    question.OnSetText(Runs("一\n二\n三"));
    EXPECT_TRUE(question.Children()[0]->Children()[0]->visible());
    EXPECT_EQ(question.position().y + question.size().h, 110);
}

TEST_F(StaticTextTest, ATouchedLinkSpeaksForItself)
{
    CUIObject& text = Show("StaticText", "cx=\"200\" cy=\"100\"");
    text.OnSetText(Runs("一#42剑,二\n三"));
    const float y = 100 - Line() / 2;
    tap(10, y);
    tap(30, y);
    EXPECT_EQ(window.clicked, "Text;42剑;");
}

TEST_F(StaticTextTest, WhatCannotBeReadLeavesTheOtherLines)
{
    CUIObject& text = Show("StaticText", "cx=\"200\" cy=\"100\"");
    text.OnSetText(Runs("一"));
    text.OnAppendText("<Text text=\"");
    text.OnAppendText("");
    text.OnAppendText(Runs("#4\"/><Pic id=\"1"));
    text.OnAppendText(Runs("|5,&5,二")); // neither is in the tables
    std::string deep, closed;
    for (int i = 0; i < 100'000; ++i) {
        deep += "<a>";
        closed += "</a>";
    }
    text.OnAppendText(deep);
    text.OnAppendText("<![CDATA[>" + closed + "]]>" + deep);
    EXPECT_EQ(text.Children().size(), 3u);
}
