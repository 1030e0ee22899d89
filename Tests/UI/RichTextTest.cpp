#include "Engine/UI/RichText.h"

#include "Tests/Support.h"

namespace {

// The runs in short: colour, "_" when underlined, then the text; "Pic" and "Ani" with their id.
std::string Runs(std::string_view markup, Markup kind = Markup::Full)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs, kind);
    std::string all;
    for (const auto& run : runs)
        all += run.type == "Text" ? (run.underline == "true" ? "_" : ":") + run.text : run.type + " " + run.id + " ";
    return all;
}

} // namespace

TEST(RichText, MarkupBecomesRuns)
{
    const struct {
        std::string_view markup, runs, caption;
    } cases[] = {
        {"", ":", ":"},
        {"ab{255cd}ef", ":ab:cd:ef", ":ab:cd:ef"},
        {"[255Go]", ":_Go:", ":_Go:"},
        {"x}y", ":xy", ":xy"}, // one mark too many ends it; what was read stays
        {"x}y|5,z", ":xy", ":xy"},
        {"see #46x, now", ":see _x now", ":see 46x, now"},
        {"a<(hidden)b", ":ab", ":a(hidden)b"},
        {"a/@cmd>b/Mcmd>c/d", ":abc/d", ":a@cmdbMcmdcd"},
        {"a>b^c<d", ":abcd", ":abcd"},
        {"|V12,7,|30,", ":Pic V12 :Pic 30 :", ":Pic V12 :7,Pic 30 :"},
        {"hi&12, you", ":hiAni 12 : you", ":hiAni 12 : you"},
        {"hi&12", ":hiAni 12 :", ":hiAni 12 :"},
        {"a{", ":a:", ":a:"},
        {"a{2", ":a:", ":a:"},
        {"#", ":_", ":"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Runs(c.markup), c.runs) << c.markup;
        EXPECT_EQ(Runs(c.markup, Markup::Caption), c.caption) << c.markup;
    }
}

TEST(RichText, AForeignNameIsOneRun)
{
    for (const auto& [name, shown] : {std::pair("阿木 7", "阿木 7"),
                                      {"a}b]{001c", "a｝b］｛001c"},
                                      {"[255", "［255"},
                                      {"|30,&12,#46x,", "｜30,＆12,＃46x,"},
                                      {"<(b)/@c>^", "＜(b)／@c＞＾"},
                                      {"狼\\n王", "狼＼n王"}})
        EXPECT_EQ(Runs("{002" + PlainText(name) + "}!"), "::" + std::string(shown) + ":!") << name;
}

TEST(RichText, WhatHasNoRoomIsCut)
{
    const std::string fits = "{002一二}三四", emptied = "|30,一二三四";
    for (const auto& [markup, text] : {std::pair(fits, fits),
                                       {"{002一二}三四五", "一二三…"},
                                       {"{002一二三}四五", "一二三…"},
                                       {"{002一二三四五}a", "一二三…"},
                                       {"一\\n二三四五", "一 二…"},
                                       {emptied, "一二三四"}})
        EXPECT_EQ(ShortText(markup, 8), text) << markup;
}

TEST(RichText, NoTextBecomesAnElement)
{
    CTextLable text, empty, picture;
    text.type = empty.type = "Text";
    text.text = R"(a"/><Pic id="1)";
    picture.type = "Pic";
    picture.pic = "p.png";
    picture.height = "20";
    EXPECT_EQ(_FormatString(std::array{text, empty, picture}),
              R"(<Text id=""color="0"size="0"name=""underline="false"text="a&quot;/&gt;&lt;Pic id=&quot;1"/> )"
              R"(<Pic id="" pic="p.png" height="20" />)");
}
