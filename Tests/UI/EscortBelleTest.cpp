#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Quest/EscortBelleState.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr const char *kFirst = "水琉璃", *kSecond = "清雅妃", *kFourth = "霓裳公主", *kBest = "金翼艳后";

class EscortBelleTest : public ItemWindowTest {
protected:
    EscortBelleTest()
    {
        offer(kFirst);
        settle();
    }

    template <class... V> void reply(CMD command, const V&... values) // and the window looks again
    {
        Reply(command, values...);
        Announce(UIEvent::Reply, int(command));
    }
    void offer(const std::string& belle, int done = 0)
    {
        const std::vector<std::array<int, 3>> awards(40, {2, 0, 900});
        reply(CMD_OpenDartUI, 0, 0, 1, belle, 3, 5, 2, done, awards, 1, "农夫", 0);
    }
    std::string click(const char* button)
    {
        return outcome([&] { press(escort.Ctrl(button)); });
    }
    std::string answers(int result, const char* belle) // the answer comes before her
    {
        return outcome([&] {
            reply(CMD_FreshDartResult, result);
            offer(belle);
        });
    }

    CUIState& escort = window(WND_EscortBelleState);
};

} // namespace

TEST_F(EscortBelleTest, OthersComeByThemselvesUntilOneIsFairEnough)
{
    EXPECT_EQ(TextIn(*escort.Ctrl("TTF_Award1").Control()), "经验: X900");
    EXPECT_EQ(click("Button_Refresh"), "783, 145, 3, 0, 1, 2") << "one, fairer than she";
    EXPECT_EQ(click("Button_Refresh"), "") << "he hasn't seen her yet";
    EXPECT_EQ(answers(1, kSecond), "");
    press(escort.Ctrl("Button_Sift"));
    press(escort.Ctrl("Button_Pull"));
    press(escort.Ctrl("Pic_Menu", "Button_Name4"));
    const std::string untilFourth = "783, 145, 3, 0, 2, 4";
    EXPECT_EQ(click("Button_Refresh"), untilFourth);
    EXPECT_EQ(answers(1, kFirst), untilFourth);
    EXPECT_EQ(answers(2, kFourth), "");
    EXPECT_EQ(click("Button_Refresh"), untilFourth) << "the menu still names her";
    EXPECT_EQ(answers(1, kBest), "已经是最美的一位了") << "none is fairer: no further one is paid for";
}

TEST_F(EscortBelleTest, WhoStartsOrTakesTheTickAwayPaysNoMore)
{
    press(escort.Ctrl("Button_Sift"));
    EXPECT_NE(click("Button_Refresh"), "");
    press(escort.Ctrl("Button_Sift"));
    EXPECT_EQ(answers(1, kSecond), "");
    press(escort.Ctrl("Button_Sift"));
    press(escort.Ctrl("Button_Refresh"));
    EXPECT_EQ(asked(), "783, 145, 3, 0, 2, 5");
    reply(CMD_FreshDartResult, 1);
    EXPECT_EQ(click("Button_Start"), "正在换人，请稍候") << "she comes after the result";
    EXPECT_EQ(outcome([&] { offer(kFirst); }), "") << "he wants to start: no other one is paid for";
    EXPECT_EQ(click("Button_Start"), "使用一张双倍经验卡，护送的经验会更多。要使用吗？");
    EXPECT_FALSE(escort.IsFormShow());
    EXPECT_EQ(outcome([&] { reply(CMD_FreshDartResult, 1); }), "");
    constexpr int kAllDone = 2; // the server says so
    offer(kSecond, kAllDone);
    settle();
    EXPECT_EQ(click("Button_Start"), "781, 145, 4, 0, 0");
}

TEST_F(EscortBelleTest, ASearchGoesOnHoweverSlowTheLineIs)
{
    const auto canRefresh = [&] { return escort.Ctrl("Button_Refresh").Get<ATTR_ENABLED>(); };
    press(escort.Ctrl("Button_Sift"));
    EXPECT_NE(click("Button_Refresh"), "");
    pass(4);
    EXPECT_FALSE(canRefresh()) << "or there were two";
    EXPECT_NE(answers(1, kSecond), "");
    Close(WND_EscortBelleState);
    offer(kFourth);
    EXPECT_FALSE(escort.IsFormShow()) << "she answers him, but he has gone";
    offer(kFourth);
    EXPECT_TRUE(escort.IsFormShow());
    pass(1);
    click("Button_Refresh");
    EXPECT_FALSE(canRefresh());
    ReleaseLineData();
    pass(1);
    EXPECT_TRUE(canRefresh()) << "a lost line has taken the answer along";
    click("Button_Refresh");
    pass(7);
    EXPECT_TRUE(canRefresh()) << "the server has heard him, and says nothing";
}

TEST_F(EscortBelleTest, DoubleTimeEndsWithItsLastSecond)
{
    const struct {
        int hour, minute, second;
        bool in;
    } cases[] = {{17, 59, 59, false}, {18, 0, 0, true}, {18, 30, 0, true}, {18, 30, 1, false}};
    for (const auto& [hour, minute, second, in] : cases)
        EXPECT_EQ(IsInDoubleTime({.hour = hour, .minute = minute, .second = second}, 1800, 1830), in) << hour << minute;
}

TEST_F(EscortBelleTest, APrincessTravelsForTheGuild)
{
    CUIState& princess = window(WND_FactionEscortBelleState);
    const auto offered = [&](const char* name) {
        reply(CMD_DartAdvUIInfo, 1, 0, 1, name, 0, 5, 2, 0, std::vector<std::array<int, 3>>{{2, 0, 900}}, 1, "农夫", 0,
              0, 0);
        settle();
    };
    const auto tapped = [&](const char* button) { return outcome([&] { press(princess.Ctrl(button)); }); };
    offered("尊皇公主");
    EXPECT_EQ(tapped("Button_Refresh"), "783, 145, 3, 1, 1, 4");
    EXPECT_EQ(tapped("Button_Start"), "正在换人，请稍候");
    offered("尊皇公主");
    press(princess.Ctrl("Button_Sift"));
    EXPECT_EQ(tapped("Button_Refresh"), "783, 145, 3, 1, 2, 5");
    reply(CMD_DartAdvResult, 1);
    EXPECT_EQ(outcome([&] { offered("尊皇公主"); }), "783, 145, 3, 1, 2, 5");
    EXPECT_EQ(outcome([&] { reply(CMD_DartAdvResult, 3); }), "护送对象没能刷新");
    pass(1);
    EXPECT_EQ(tapped("Button_Start"), "781, 145, 4, 1, 0");
    EXPECT_FALSE(princess.IsFormShow());
}
