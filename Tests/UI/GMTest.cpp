// The orders of game masters.
#include "Engine/Base/TimeSystem.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class GMTest : public ItemWindowTest {
protected:
    GMTest()
    {
        tTimeSystem::SetServerTime({{2015, 3, 6, 7, 12}});
        Open(WND_GMState);
        settle();
        EXPECT_EQ(asked("1550"), "1550, 4, '@setgmlevel 5'");
    }
    template <class... N> void click(const N&... names)
    {
        panel.Ctrl(names...).Control()->Send(UI_CLICK);
        pass(0.1);
    }
    CUIState& panel = window(WND_GMState);
};

} // namespace

TEST_F(GMTest, TheLevelIsThatOfTheMoment)
{
    hero.SetLevel(45);
    click("ScrollView1", "Button_LvUp10");
    EXPECT_EQ(asked(), "1550, 1, '@Level 55'");
    hero.SetLevel(55);
    click("ScrollView1", "Button_LvUp1");
    EXPECT_EQ(asked(), "1550, 1, '@Level 56'");
}

TEST_F(GMTest, EachRowSendsWhatIsTypedInIt)
{
    const struct {
        const char *row, *button, *order;
    } cases[] = {
        {"AcceptQuest", "ButtonAcceptQuest", "1550, 1, '@acceptquest 0'"},
        {"CompleteQuest", "ButtonCompleteQuest", "1550, 1, '@tofinishquest 1'"},
        {"CommitQuest", "ButtonCompleteQuest", "1550, 1, '@tofinishquest 2'"},
        {"DeleteQuest", "ButtonDeleteQuest", "1550, 1, '@deletequest 3'"},
        {"Additem", "Button_Additem", "1550, 4, '@additem 4'"},
        {"Move", "ButtonCommitQuest", "1550, 1, '@Move 5'"},
    };
    for (int typed = 0; const auto& c : cases) panel.Ctrl("ScrollView3", c.row, "QuestID").Caption(typed++);
    for (const auto& c : cases) {
        click("ScrollView3", c.row, c.button);
        EXPECT_EQ(asked(), c.order);
    }
}

TEST_F(GMTest, OnlyWhatWasSentIsTold)
{
    click("ScrollView3", "Additem", "Button_Additem");
    EXPECT_EQ(notice(), "指令已发出");
    Net()->End();
    click("ScrollView3", "Additem", "Button_Additem");
    EXPECT_EQ(notice(), "");
}

TEST_F(GMTest, ANewTimeIsOfTheServersDay)
{
    click("ScrollView2", "Button_Time2359");
    EXPECT_EQ(asked(), "1550, 4, '@time 2015 3 7 23 59 58'");
    EXPECT_EQ(asked(), "295");
}
