#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Parts;

struct Leaf : CUIPage {
    Leaf(Parts& window, const char* panel, const char* tab);
    void Draw() override;
    bool MayOpen() override { return open; }
    void registerAllCallFunc() override { Bind({{UIEvent::UpdateItem, &Leaf::Draw}}); }
    Parts& parts;
    const char* const name;
    bool open = true;
};

// One of everything that no window of the game uses yet.
struct Parts : CUIState {
    Parts() : CUIState("Dialog_Parts") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override
    {
        Bind({
            {UI_SHOWN, &Parts::OnShow},
            {UIEvent::UpDateMoney, &Parts::Note, "money"},
            {UIEvent::UpdateRide, &Parts::OnEach},
            {Record<strCountDown>, &Parts::Note, "clock"},
            {Every(1000), &Parts::Note, "second"},
            {"List", UI_CLICK, &Parts::OnCell},
            {"Help", UI_CLICK, WND_SampleTooltipState, 8},
            {{"Guild", 1, 3, "Button_Apply"}, UI_CLICK, &Parts::OnValue},
            {{"Guild", 1, 3}, UI_CLICK, &Parts::OnCell},
        });
    }
    void OnShow(std::string_view subject) { Note(subject); }
    void OnEach(int value) { Note("ride" + std::to_string(value)); }
    void OnValue(int value) { Note(std::to_string(value)); }
    void OnCell(const Tap& tap) { Note("cell" + std::to_string(tap.index)); }
    void Note(std::string_view text) { log += std::string(text) + ";"; }
    std::string told() { return std::exchange(log, ""); }
    std::string log;

    Leaf first{*this, "Page1", "Tab1"}, second{*this, "Page2", "Tab2"};
    CAmount amount{*this, {"Edit", "Less", "More", "Most"}, &Parts::OnValue};
    CPager pager{*this, &Parts::OnValue, {"", "", "", "First", "Last", "Swipe"}};
    CChooser chooser{*this, {"Choose", "Choices", "Label"}, &Parts::OnValue};
    CChooser other{*this, {"Choose2", "Choices2", "Label"}, &Parts::OnValue};
};

Leaf::Leaf(Parts& window, const char* panel, const char* tab) : CUIPage(window, panel, tab), parts(window), name(panel)
{}
void Leaf::Draw() { parts.Note(name); }

constexpr const char* kLayout = R"(
    <Dialog><Attribute id="Dialog_Parts" visible="true" cx="400" cy="300"/>
        <Dialog><Attribute id="Page1" visible="true"/></Dialog>
        <Dialog><Attribute id="Page2" visible="true"/></Dialog>
        <Button><Attribute id="Tab1" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="Tab2" x="40" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="Less" x="80" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="More" x="120" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="Most" x="160" cx="40" cy="40" soundid="0"/></Button>
        <EditBox><Attribute id="Edit" x="200" cx="80" cy="40" edittype="1"/></EditBox>
        <Button><Attribute id="Choose" x="280" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="Help" x="360" cx="40" cy="40" soundid="0"/></Button>
        <Static><Attribute id="Label" x="320" cx="40" cy="40" caption=" "/></Static>
        <ScrollList><Attribute id="Choices" y="40" cx="100" cy="100"/>
            <ListItem><Attribute cx="100" cy="40"/>
                <Button><Attribute id="ButtonName" cx="100" cy="40" soundid="0"/></Button></ListItem></ScrollList>
        <Button><Attribute id="Choose2" x="340" y="100" cx="40" cy="40" soundid="0"/></Button>
        <ScrollList><Attribute id="Choices2" x="100" y="40" cx="100" cy="100"/>
            <ListItem><Attribute cx="100" cy="40"/>
                <Button><Attribute id="ButtonName" cx="100" cy="40" soundid="0"/></Button></ListItem></ScrollList>
        <ScrollList><Attribute id="List" x="200" y="100" cx="120" cy="100"/>
            <ListItem><Attribute cx="120" cy="40"/>
                <Button><Attribute id="Cell1" cx="40" cy="40" soundid="0"/></Button>
                <Button><Attribute id="Cell2" x="40" cx="40" cy="40" soundid="0"/></Button></ListItem></ScrollList>
        <Static><Attribute id="Guild1" y="250" cx="100" cy="40" caption=" "/>
            <Button><Attribute id="Button_Apply" cx="40" cy="40" soundid="0"/></Button></Static>
        <Static><Attribute id="Guild2" x="100" y="250" cx="100" cy="40" caption=" "/>
            <Button><Attribute id="Button_Apply" cx="40" cy="40" soundid="0"/></Button></Static>
        <Static><Attribute id="Guild3" x="200" y="250" cx="100" cy="40" caption=" "/></Static>
        <Button><Attribute id="First" x="320" y="250" cx="40" cy="40" soundid="0"/></Button>
        <Button><Attribute id="Last" x="360" y="250" cx="40" cy="40" soundid="0"/></Button>
        <DirSlider><Attribute id="Swipe" y="200" cx="400" cy="50" silderdis="20"/></DirSlider>
    </Dialog>)";

class PartsTest : public WindowTest {
protected:
    PartsTest()
    {
        layout("HelpForm.xml", kLayout);
        window.ShowFor({"about"});
        step();
        window.told();
    }
    std::string after(double seconds = 0.025)
    {
        step(seconds);
        window.Step();
        return window.told();
    }
    Parts window;
};

} // namespace

TEST_F(PartsTest, NewsCountOncePerStepWhileTheWindowIsShown)
{
    window.ShowFor({"again"});
    EXPECT_EQ(window.told(), "again;");
    const SParam values[kEventValues] = {7};
    for (int i = 0; i < 300; ++i) window.Hear(UIEvent::UpDateMoney, values);
    window.Hear(UIEvent::UpdateRide, values);
    window.Hear(UIEvent::UpdateRide, values);
    EXPECT_EQ(window.told(), "ride7;ride7;");
    EXPECT_EQ(after(), "money;");
    for (const int reply : {int(CMD_NetMsg), int(Record<strBuff>), int(Record<strCountDown>)})
        window.Hear(UIEvent::Reply, {reply, {}, {}, {}});
    EXPECT_EQ(after(), "clock;");
    EXPECT_EQ(after(), "");
    EXPECT_EQ(after(1.1), "second;");
    EXPECT_EQ(after(5), "second;"); // those that were missed don't come at once
    EXPECT_EQ(after(1), "second;");
    window.HideForm();
    window.Hear(UIEvent::UpDateMoney, values);
    EXPECT_EQ(after(2), "");
}

TEST_F(PartsTest, AButtonOpensAnotherWindow)
{
    tap(380, 20);
    EXPECT_TRUE(manager.IsFormShow(WND_SampleTooltipState));
}

TEST_F(PartsTest, APageHearsWhileItIsOpen)
{
    const SParam none[kEventValues];
    tap(20, 20);
    EXPECT_EQ(window.told(), "Page1;");
    EXPECT_TRUE(window.Ctrl("Tab1").Get<ATTR_SELECTED>() && window.Ctrl("Page1").Get<ATTR_VISIBLE>());
    EXPECT_FALSE(window.Ctrl("Tab2").Get<ATTR_SELECTED>() || window.Ctrl("Page2").Get<ATTR_VISIBLE>());
    tap(60, 20);
    EXPECT_EQ(window.told(), "Page2;");
    window.Hear(UIEvent::UpdateItem, none);
    EXPECT_EQ(after(), "Page2;");
}

TEST_F(PartsTest, APageMayRefuseToOpen)
{
    tap(20, 20);
    window.second.open = false;
    tap(60, 20);
    window.OnTurnPage(1);
    EXPECT_EQ(window.told(), "Page1;");
    window.second.open = true;
    window.OnTurnPage(1);
    window.OnTurnPage(1); // there is no third
    EXPECT_EQ(window.told(), "Page2;");
}

TEST_F(PartsTest, TabsMayShareAPanel)
{
    const auto choose = [&](int n) { window.Choose(n, {{"Tab1", "Page1"}, {"Tab2", "Page1"}, {"Less", "Page2"}}); };
    choose(0);
    EXPECT_TRUE(window.Ctrl("Page1").Get<ATTR_VISIBLE>());
    choose(2);
    EXPECT_FALSE(window.Ctrl("Page1").Get<ATTR_VISIBLE>());
}

TEST_F(PartsTest, PagesTurnByButtonsAndSwipes)
{
    const auto swipe = [&](float from, float to) {
        touch(Touch::Down, from, 225);
        step();
        touch(Touch::Move, to, 225);
        touch(Touch::Up, to, 225);
        step();
        return window.told();
    };
    window.pager.Set(2, 5);
    EXPECT_EQ(swipe(200, 100), "3;");
    EXPECT_EQ(swipe(100, 200), "2;");
    tap(380, 270); // to the last
    EXPECT_EQ(swipe(200, 100), "5;");
    tap(340, 270); // to the first
    EXPECT_EQ(swipe(100, 200), "1;");
}

TEST_F(PartsTest, RowsMayLieInTheLayout)
{
    for (auto [row, name] : window.Ctrl().Fill(std::vector<std::string>{"a", "b"}, {"Guild", 1, 3})) row.Caption(name);
    EXPECT_EQ(window.Ctrl("Guild2").Caption(), "b");
    EXPECT_FALSE(window.Ctrl("Guild3").Get<ATTR_VISIBLE>());
    tap(120, 270);
    EXPECT_EQ(window.told(), "2;cell1;");
    for (auto [row, name] : window.Ctrl().Fill(std::vector<std::string>{"a", "c"}, {"Guild", 1, 3})) row.Caption(name);
    for (const char* told : {"", "cell1;"}) {
        tap(190, 285);
        EXPECT_EQ(window.told(), told) << "it must have been read";
        step(0.5);
    }
}

TEST_F(PartsTest, WhatAControlCannotShowStandsInTheLog)
{
    expectLog("Dialog_Parts&Page1 can't show a choice");
    CUIAttribs::s_bTellsUnheard = true;
    window.Ctrl("Page1").Selected(true);
    CUIAttribs::s_bTellsUnheard = false;
}

TEST_F(PartsTest, AnAmountStaysBetweenItsLimits)
{
    window.amount.Start(100, 1050, 100);
    EXPECT_EQ(window.told(), "100;");
    tap(100, 20); // less
    tap(140, 20); // more
    tap(180, 20); // the most
    EXPECT_EQ(window.told(), "200;1050;");
    tap(240, 20);
    window.Ctrl("Edit").Caption("");
    Host::typed("9");
    step();
    EXPECT_EQ(window.amount.Value(), 100); // a beginning
    EXPECT_EQ(window.Ctrl("Edit").Caption(), "9");
    Host::typed("999");
    step();
    EXPECT_EQ(window.Ctrl("Edit").Caption(), "1050");
    window.Ctrl("Edit").Caption("");
    Host::typed("5\n");
    step();
    EXPECT_EQ(window.Ctrl("Edit").Caption(), "100");
}

TEST_F(PartsTest, AChoiceStandsOnItsButton)
{
    window.chooser.Clear();
    window.chooser.Add("one", 10);
    window.chooser.Add("two", 20);
    EXPECT_FALSE(window.Ctrl("Choices").Get<ATTR_VISIBLE>());
    tap(300, 20);
    EXPECT_TRUE(window.Ctrl("Choices").Get<ATTR_VISIBLE>());
    tap(50, 80); // the second row
    EXPECT_EQ(window.told(), "20;");
    EXPECT_EQ(window.Ctrl("Label").Caption(), "two");
    EXPECT_FALSE(window.Ctrl("Choices").Get<ATTR_VISIBLE>());
    window.chooser.Choose(30);
    EXPECT_EQ(window.chooser.Value(), 20);

    // Each of several closes with a tap anywhere else, also on another one's button.
    window.other.Add("three", 30);
    const auto open = [&] {
        return std::pair(window.Ctrl("Choices").Get<ATTR_VISIBLE>(), window.Ctrl("Choices2").Get<ATTR_VISIBLE>());
    };
    step(0.5);
    tap(360, 120);
    EXPECT_EQ(open(), std::pair(false, true));
    tap(300, 20);
    EXPECT_EQ(open(), std::pair(true, false));
    tap(360, 120);
    EXPECT_EQ(open(), std::pair(false, true));
    tap(20, 20);
    EXPECT_EQ(open(), std::pair(false, false));
}

TEST_F(PartsTest, ListsAreFilledByRowsOrByCells)
{
    const std::vector<std::string> names = {"a", "b", "c", "d", "e"};
    const CtrlRef list = window.Ctrl("List");
    for (auto [cell, name] : list.Fill(names, {"Row"}, {"Cell", 1, 2})) cell.Caption(name);
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 3);
    EXPECT_EQ(list["Row1"]["Cell2"].Caption(), "d");
    EXPECT_FALSE(list["Row2"]["Cell2"].Get<ATTR_VISIBLE>());
    step();
    tap(260, 140);
    EXPECT_EQ(window.told(), "cell3;");
    for (auto [row, name] : list.Fill(std::vector<int>{1, 2})) EXPECT_EQ(row.index + 1, name);
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 2);
}

TEST_F(PartsTest, AListThatIsDrawnAgainCostsNothing)
{
    const std::vector<std::string> names(1000, "a name that is longer than a short text");
    const auto draw = [&] {
        const size_t before = allocations();
        for (auto [row, name] : window.Ctrl("List").Fill(names, {"A long name of rows "})) row["Cell1"].Caption(name);
        return allocations() - before;
    };
    EXPECT_GT(draw(), 0);
    step();
    EXPECT_EQ(draw(), 0);
}

TEST_F(PartsTest, AnsweredQuestionsAndCodes)
{
    CDataBaseSystem::ReLoadData(TBL_ClientNotice, "INT\tSTRING\nid\ttext\n1\tno\n5\tfive\n", "ClientNotice.txt");
    EXPECT_TRUE(Accepted(TBL_ClientNotice, 1));
    EXPECT_FALSE(Accepted(TBL_ClientNotice, 5));
    EXPECT_FALSE(RefusedOnCrossServer());
    EXPECT_EQ(Coloured(2, "a"), "{002a}");
    EXPECT_EQ(StepState(0b110, 0b010, 2), STEP_Taken);
    EXPECT_EQ(StepState(0b110, 0b010, 3), STEP_Ready);
    EXPECT_EQ(StepState(0b110, 0b010, 1), STEP_Closed);
    EXPECT_EQ(StepState(-1, 0, 100), STEP_Ready);
    EXPECT_TRUE(ForHero(0, 2));
    EXPECT_FALSE(ForHero(1, 2)); // there is no hero
}

TEST(Texts, Durations)
{
    struct Case {
        int64_t seconds;
        const char *pattern, *text;
    };
    constexpr Case cases[] = {
        {3661, "hh:mm:ss", "01:01:01"},
        {360000, "hh:mm:ss", "100:00:00"},
        {-5, "hh:mm:ss", "00:00:00"},
        {90061, "[d天][h小时][m分][s秒]", "1天1小时1分1秒"},
        {90060, "[d天][h小时][m分][s秒]", "1天1小时1分"},
        {86400, "[d天][h小时]m分", "1天0分"},
        {3600, "mm分钟ss秒", "60分钟00秒"},
        {3601, "hh小时mm分钟", "01小时00分钟"},
        {59, "[mm分]ss秒", "59秒"},
        {7205, "[mm分]ss秒", "120分05秒"},
        {45, "[d天][h小时][m分钟]", ""},
    };
    for (const Case& c : cases) EXPECT_EQ(TimeText(c.seconds, c.pattern), c.text) << c.seconds << c.pattern;
}
