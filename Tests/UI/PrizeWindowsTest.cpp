// Worship, what begins, what a recharge after a merger brings, and the board game.
#include "Engine/UI/UIState/Reward/MammonState.h"
#include "Game/Object/Activity/WorldCup.h"
#include "Game/Object/Reward/Worship.h"
#include "Tests/UI/ClockWindows.h"

using namespace test;

namespace {

using PrizeWindowsTest = ClockWindowTest;

constexpr int kWolfKing = 3;

} // namespace

TEST_F(PrizeWindowsTest, TheRateOfWorshipIsLitAndRefreshed)
{
    CUIState& worship = window(WND_WorshipState);
    const struct {
        int rate, cell;
        const char *text, *exp;
    } cases[] = {{5, 4, "5倍", "经验:10000000000"},
                 {4, 1, "4倍", "经验:8000000000"},
                 {11, 1, "1倍", "经验:2000000000"},
                 {0, 1, "1倍", "经验:2000000000"}};
    for (const auto& [rate, cell, text, exp] : cases) {
        reply(CMD_MoBaiUIInfo, WorshipData{.exp = 2'000'000'000, .rate = rate});
        run(0.5);
        EXPECT_EQ(worship.Ctrl("TTF_Rate").Caption(), text);
        EXPECT_EQ(worship.Ctrl("TTF_Award").Caption(), exp) << rate;
        for (int n = 1; n <= 5; ++n)
            EXPECT_EQ(worship.Ctrl(Numbered{"Pic_Award"}[n], "Button_Award", "Ani_Grid").Get<ATTR_ANI_PLAY>(),
                      n == cell);
    }
    const auto twice = [&](const char* button) {
        return outcome([&] {
            for (int taps = 0; taps < 2; ++taps) press(worship.Ctrl(button));
        });
    };
    EXPECT_EQ(twice("Button_Refresh"), "2701, 1, 10") << "until he sees the next rate";
    reply(CMD_MoBaiRefreshResult, 1, 10, 0);
    settle();
    press(worship.Ctrl("Button_Sift"));
    press(worship.Ctrl("Pic_Rate", "Button_Unfold"));
    press(worship.Ctrl("View_Rate", "Button_Rate4"));
    EXPECT_EQ(twice("Button_Refresh"), "2701, 2, 5");
    reply(CMD_MoBaiRefreshResult, 2, 5, 1);
    settle();
    EXPECT_EQ(twice("Button_Refresh"), "2701, 2, 5") << "it goes on by itself";
    reply(CMD_MoBaiRefreshResult, 2, 5, 0);
    settle();
    EXPECT_EQ(twice("Button_Worship"), "14376, 1") << "the second time it would count once";
    reply(CMD_ReFreshMoBaiCount, 1);
    settle();
    EXPECT_EQ(twice("Button_AddTimes"), "2700") << "the next one may cost more";
    reply(CMD_AddMoBaiCountResult, 21, 1, 5);
    EXPECT_EQ(twice("Button_AddTimes"), "") << "and he hasn't read how much";
    settle();
    press(worship.Ctrl("Button_Refresh"));
    Close(WND_WorshipState);
    reply(CMD_MoBaiUIInfo, WorshipData{.rate = 2});
    EXPECT_EQ(outcome([&] { reply(CMD_MoBaiRefreshResult, 2, 5, 1); }), "2701, 2, 5") << "nothing follows unseen";
    EXPECT_FALSE(worship.IsFormShow()) << "he has closed it before the new rate came";
    reply(CMD_MoBaiUIInfo, WorshipData{.rate = 2});
    EXPECT_TRUE(worship.IsFormShow());
}

TEST_F(PrizeWindowsTest, WhatBeginsIsShownForAMinute)
{
    CUIState& box = window(WND_ActiveBeginBoxState);
    struct Boss {
        int id;
        std::string a;
        int b = 0;
        std::string c;
        int d = 0, e = 0;
        std::string f, g;
        int h = 0, i = 0, j = 0;
    };
    const auto activity = [&](const char* name, int tip) { reply(CMD_ActiveTispBox, name, 0, tip, 0, 0), settle(); };
    const auto boss = [&](int id) { reply(CMD_GetBossInfo, 1, std::vector<Boss>{{id}}), settle(); };
    activity("村口打狼", 2);
    EXPECT_FALSE(box.IsFormShow()) << "nobody knows it";
    activity("村口打狼", 1);
    EXPECT_EQ(said(box.Ctrl("StaticText_Name")), "村口打狼");
    run(30);
    activity("沙场守卫军", 5);
    boss(999);
    EXPECT_EQ(said(box.Ctrl("StaticText_Name")), "村口打狼");
    EXPECT_EQ(box.Ctrl("Static_Battle").Caption(), "30") << "its minute goes on";
    boss(kWolfKing);
    EXPECT_EQ(said(box.Ctrl("StaticText_Time")), "狼王");
    EXPECT_FALSE(box.Ctrl("Button_Look").Get<ATTR_VISIBLE>());
    hero.SetLevel(1);
    run(1); // he has seen what it is
    press(box.Ctrl("Button_GO"));
    EXPECT_EQ(notice(), "30级或转生之后才能前往");
    Close(WND_ActiveBeginBoxState); // a lesson, another scene
    run(1);
    EXPECT_TRUE(box.IsFormShow());
    run(60);
    EXPECT_FALSE(box.IsFormShow());
    boss(kWolfKing);
    run(0.5);
    press(box.Ctrl("Button_Close"));
    run(1);
    EXPECT_FALSE(box.IsFormShow()) << "he doesn't want to see it";
}

TEST_F(PrizeWindowsTest, ARechargeAfterAMergerSaysHowLongItCounts)
{
    Open(WND_MergeActivityState);
    CUIState& merged = window(WND_MergeActivityState);
    const std::pair<int, const char*> times[] = {{90'061, "1天01小时01分钟"}, {86'400, "1天00分钟00秒"},
                                                 {3'601, "01小时00分钟"},     {3'600, "60分钟00秒"},
                                                 {59, "00分钟59秒"},          {0, "00分钟00秒"}};
    for (const auto& [seconds, text] : times) {
        reply(CMD_CombineFirstRechargeFlag, 50, 0, 100, 0, seconds, 1);
        settle();
        EXPECT_EQ(merged.Ctrl("Text_SurplusTime").Caption(), std::string("剩余时间：") + text);
    }
    struct Award {
        int item, count, unread;
    };
    reply(CMD_CombineFirstRechargeAwardList, 3, std::vector<Award>{{Potion, 1, 1}, {Ruby, 2, 1}});
    settle();
    EXPECT_EQ(merged.Ctrl("Button_ItemImportant", "Text_Num").Caption(), "1");
    EXPECT_EQ(merged.Ctrl("AwardItem", "AwardButton1", "Button_Item", "Text_Num").Caption(), "2");
    reply(CMD_CombineFirstRechargeAwardList, 0, std::vector<Award>());
    settle();
    EXPECT_EQ(merged.Ctrl("Button_ItemImportant", "Text_Num").Caption(), "");
}

TEST_F(PrizeWindowsTest, AWayOverTheBoardEndsWhereItsTableEnds)
{
    for (const auto& [row, column, cell] : {std::array{0, 0, 1}, {11, 10, 132}, {12, 0, -1}, {0, 11, -1}, {-1, 5, -1}})
        EXPECT_EQ(GetIndexByRowCol(row, column), cell);
    for (const int way : {0, 4}) EXPECT_TRUE(CreatePath(way).empty());
    for (const int way : {1, 2, 3}) {
        const MammonWay steps = CreatePath(way);
        ASSERT_GT(steps.size(), 20);
        EXPECT_LE(steps.size(), 45);
        EXPECT_EQ(GetModelDir(steps, int(steps.size()) - 1), -1);
    }
    const MammonWay way{{1}, {2}, {3}, {14}, {13}, {2}};
    EXPECT_EQ(GetMovePath(way, 0, 5), (std::vector<ModelPath>{{2, 2}, {1, 4}, {1, 6}, {1, 0}}));

    CMammonDice dice;
    dice.Roll();
    int steps = 0;
    for (int64_t time = 0; dice.Rolls() && steps < 10'000; time += 10, ++steps) dice.Step(time);
    EXPECT_EQ(dice.Point(), 5);

    Open(WND_MammonState);
    settle();
    const CtrlRef man = MammonState()->Ctrl("Pic_Man");
    const Vec start = man.Get<ATTR_POS>();
    MammonState()->Walk();
    run(100);
    const Vec end = man.Get<ATTR_POS>();
    EXPECT_FALSE(end == start);
    run(2);
    EXPECT_EQ(man.Get<ATTR_POS>(), end);
    press(MammonState()->Ctrl("Button_Refresh"));
    EXPECT_EQ(man.Get<ATTR_POS>(), start);
}

TEST_F(PrizeWindowsTest, TheWifiAwardIsTakenOnce)
{
    Open(WND_WifiState);
    settle();
    CUIState& wifi = window(WND_WifiState);
    EXPECT_EQ(outcome([&] { press(wifi.Ctrl("Pic_Wifi", "Button_GetAward")); }), "2612, 4, 'wifi'");
    EXPECT_TRUE(wifi.IsFormShow());
    reply(CMD_ValidateCardFlag, 1 << 4);
    settle();
    EXPECT_FALSE(wifi.IsFormShow());
}

TEST_F(PrizeWindowsTest, TheWorldCupHasNoMoreTeamsThanThereAre)
{
    std::vector<int> teams(40);
    std::iota(teams.begin(), teams.end(), 100);
    reply(CMD_GetAllWorldCupInfo, teams);
    reply(CMD_GetMyWorldCupInfo, std::vector{7, 8});
    const WorldCup& cup = RoleData<WorldCup>();
    EXPECT_EQ(cup.teams.back().place, 32);
    EXPECT_EQ(cup.teams.back().value, 131);
    EXPECT_EQ(cup.own[1], 8);
    EXPECT_EQ(cup.own[2], -1);
}
