// The small windows of who and what goes with the player.
#include "Engine/UI/UIEvents.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class FollowersTest : public ItemWindowTest {
protected:
    template <class... V> void reply(CMD command, const V&... values) // and the windows look again
    {
        Reply(command, values...);
        Announce(UIEvent::Reply, int(command));
        settle();
    }
    std::string names(const CtrlRef& list)
    {
        std::string text;
        for (int row = 0; const CtrlSpot spot = list.Control()->RowAt(row); ++row) text += TextIn(*spot.control) + ";";
        return text;
    }
    void pressRow(const CtrlRef& list, int row, const char* button)
    {
        press(CtrlRef(list.Control()->RowAt(row))[button]);
    }
};

} // namespace

TEST_F(FollowersTest, ThePetsPanelIsThereAsLongAsThePet)
{
    constexpr uint32_t kHasPet = 1 << 25;
    manager.Initial(nullptr);
    CUIState& panel = window(WND_PetState);
    hero.SetState(kHasPet);
    settle();
    ASSERT_TRUE(panel.IsFormShow());
    std::vector<WND> kept;
    CUIObjectManager::GetAlwaysShowState(kept);
    manager.HideAllStateExceptWithParam(kept);
    EXPECT_TRUE(panel.IsFormShow()) << "a lesson closes other windows";
    const auto unfolded = [&] { return panel.Ctrl("Button_Upground").Get<ATTR_VISIBLE>(); };
    EXPECT_FALSE(unfolded());
    press(panel.Ctrl("Button_Mian"));
    EXPECT_TRUE(unfolded());
    EXPECT_EQ(outcome([&] { press(panel.Ctrl("Button_Change")); }), "12290");
    EXPECT_TRUE(unfolded());
    EXPECT_EQ(outcome([&] { press(panel.Ctrl("Button_Upground")); }), "要提升宠物的等级吗？");
    press(panel.Ctrl("Button_Mian"));
    tap(800, 100);
    EXPECT_FALSE(unfolded()) << "a touch beside it";
    hero.SetState(0);
    settle();
    EXPECT_FALSE(panel.IsFormShow());
}

TEST_F(FollowersTest, AGirlIsOrderedWhoseValuesAreShown)
{
    constexpr int kFirst = 80'000'001, kLast = 80'000'004, kUnknown = 90'000'001;
    Open(WND_GirlState);
    settle();
    CUIState& girls = window(WND_GirlState);
    EXPECT_EQ(asked().substr(0, 4), "72, ");
    EXPECT_EQ(outcome([&] { press(girls.Ctrl("Button_Use")); }), "");
    reply(CMD_SetGirlTID, std::vector{kUnknown, kLast, 10'000'000, kFirst});
    const CtrlRef list = girls.Ctrl("List_Girls");
    ASSERT_EQ(names(list), "独孤明月公主;绿珠;");
    EXPECT_EQ(outcome([&] { pressRow(list, 1, "BTN"); }), "71, 80000001");

    constexpr int kStored = 1;
    reply(CMD_SetGirlInfo, kStored, kFirst, 1, 2, 3, 4);
    EXPECT_EQ(girls.Ctrl("Static_JinGu").Caption(), "");
    reply(CMD_SetGirlInfo, 0, kFirst, 1, 2, 3, 4);
    EXPECT_EQ(girls.Ctrl("Static_JinGu").Caption(), "筋骨:2");
    const std::string ordered = outcome([&] { press(girls.Ctrl("Button_Sleep")); });
    EXPECT_TRUE(ordered.starts_with("70, ") && ordered.ends_with(", 80000001, 2")) << ordered;
    reply(CMD_SetGirlTID, std::vector{kLast});
    EXPECT_EQ(girls.Ctrl("Static_JinGu").Caption(), "") << "she has been sent away";
    EXPECT_EQ(outcome([&] { press(girls.Ctrl("Button_Sleep")); }), "");
}

TEST_F(FollowersTest, AClonesValuesAndItsWayToTheNextLevel)
{
    Open(WND_CloneState);
    settle();
    CUIState& clones = window(WND_CloneState);
    EXPECT_EQ(asked().substr(0, 4), "73, ");
    EXPECT_EQ(outcome([&] { press(clones.Ctrl("Button_Practice")); }), "") << "none is known yet";
    reply(CMD_CloneTID, std::vector{2, 99, 1});
    reply(CMD_SetCloneInfo, 2, 3, 4'500, 1, 2, 3, 4, 5, 6, 7, 8);
    reply(CMD_SetCloneInfo, 0, 9, 9, 9, 9, 9, 9, 9, 9, 9, 9);
    EXPECT_EQ(clones.Ctrl("Static_BG", "Static_Exp").Caption(), "经验:4500/6000");
    EXPECT_EQ(clones.Ctrl("Static_CD").Caption(), "CD时间:7");
    const CtrlRef list = clones.Ctrl("List_Clones");
    ASSERT_EQ(names(list), "贪狼;破军;");
    const auto practise = [&] { press(clones.Ctrl("Button_Practice")); };
    EXPECT_TRUE(outcome(practise).ends_with(", 2"));
    EXPECT_EQ(outcome([&] { pressRow(list, 1, "BTN"); }), "75, 1");
    EXPECT_EQ(outcome(practise), "") << "he means the other one";
    Announce(UIEvent::AskAgain); // the line was lost
    settle();
    EXPECT_EQ(asked(), "75, 1");
}

TEST_F(FollowersTest, SevenBallsOfWhichThreeAreHis)
{
    CUIState& balls = window(WND_DargonBallState);
    for (int opened = 0; opened < 2; ++opened) {
        reply(CMD_GetDargonBallInfo, 1 | 1 << 1 | 1 << 2 | 1 << 7 | 1 << 8);
        EXPECT_EQ(names(balls.Ctrl("Scroll_List")), "一星珠;二星珠;三星珠;四星珠;五星珠;六星珠;七星珠;");
        EXPECT_EQ(balls.Ctrl("Static_DargonBallNumText").Caption(), "您拥有了3颗龙珠");
    }
    const auto text = [&] { return TextIn(*balls.Ctrl("Static_DargonBallInfoText").Control()); };
    const std::string ofAll = text();
    pressRow(balls.Ctrl("Scroll_List"), 1, "Button_DargonBall");
    EXPECT_NE(text(), ofAll);
}

TEST_F(FollowersTest, AWomanChoosesAmongThreeJobs)
{
    hero.SetSex(1);
    Open(WND_ChangeJobState);
    settle();
    CUIState& jobs = window(WND_ChangeJobState);
    EXPECT_FALSE(jobs.Ctrl("Button_FaXiu_Nan").Get<ATTR_VISIBLE>());
    const auto change = [&] { press(jobs.Ctrl("Button_ChangeJob")); };
    EXPECT_EQ(outcome(change), "45, 1");
    press(jobs.Ctrl("Button_FaXiu_Nv"));
    EXPECT_TRUE(jobs.Ctrl("Button_FaXiu_Nv", "SelectFrame").Get<ATTR_VISIBLE>());
    EXPECT_EQ(outcome(change), "45, 2");
}
