// The first tower, the arena, and the way on which one may fly.
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/World/MovingState.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/Tower/TowerRules.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class TowerWindowsTest : public ItemWindowTest {
protected:
    static void climb(int floors)
    {
        for (int floor = 1; floor <= floors; ++floor) RoleData<AchieveBits>().Set(300 + floor, AchieveBits::Finished);
    }
    static std::string said(const CtrlRef& ctrl) { return TextIn(*ctrl.Control()); }
    CUIState &tower = window(WND_PataState), &sweep = window(WND_SaoDangState);
    CUIState& arena = window(WND_StrengthAthleticsState);
};

} // namespace

TEST(TowerRulesTest, APassedChapterOpensTheNextOne)
{
    for (const auto& [reached, floors, chapters] :
         {std::array{0, 0, 1}, {1, 30, 1}, {5, 30, 1}, {6, 30, 2}, {29, 30, 5}, {30, 30, 5}})
        EXPECT_EQ(OpenChapters(reached, floors), chapters) << reached;
}

TEST_F(TowerWindowsTest, AMasterIsChallengedWhereHeStandsAlone)
{
    climb(7);
    Open(WND_PataState);
    settle();
    const CtrlRef challenge = tower.Ctrl("LouZhu", "Button_Challenge");
    EXPECT_EQ(said(tower.Ctrl("LouZhu", "name")), "-") << "the server has told nothing yet";
    const auto tell = [&] {
        reply(CMD_PataInitData, -1, -1, 5, 5, std::vector<strPataFbInfo>{{7, "阿木"}}, std::vector<strPataRankItem>{});
    };
    tell();
    settle();
    EXPECT_EQ(said(tower.Ctrl("ZhuMo", "myrank")), "0");
    EXPECT_FALSE(challenge.Get<ATTR_ENABLED>()) << "the eighth floor has none";
    EXPECT_EQ(outcome([&] { press(tower.Ctrl("FuBen", "item2", "attack")); }), "今天的次数已经用完了");
    EXPECT_FALSE(IsShowing(WND_ToolTipOtherState)) << "he wants to enter, not to read";
    press(tower.Ctrl("FuBen", "item1"));
    EXPECT_EQ(said(tower.Ctrl("LouZhu", "name")), "阿木");
    EXPECT_EQ(outcome([&] { press(challenge); }), "14436, 3, 6, 7, 0");
    EXPECT_EQ(outcome([&] { press(challenge); }), "太快了，请稍等片刻") << "he is on his way";
    EXPECT_EQ(outcome([&] {
                  for (int taps = 0; taps < 2; ++taps) press(tower.Ctrl("Button_AddTimes")), tell(), settle();
              }),
              "14436, 3, 3, 1, 0")
        << "nothing has told him yet whether he has them";
}

TEST_F(TowerWindowsTest, WhatASweepBroughtStaysUntilTheNextOne)
{
    Open(WND_GroundState);
    const auto isMarked = [&] { return settle(), window(WND_GroundState).Ctrl("sd").Get<ATTR_ANI_PLAY>(); };
    climb(3);
    RoleData<CPataData>() = {.usedTimes = 2, .allTimes = 5};
    auto& data = RoleData<CSaoDangData>();
    data.Init(3, RoleData<CPataData>());
    Open(WND_SaoDangState);
    settle();
    const CtrlRef start = sweep.Ctrl("bg", "other", "bt_startpass");
    press(sweep.Ctrl("bg", "set", "uparrow"));
    EXPECT_EQ(outcome([&] { press(start), pass(0.6), press(start); }), "14436, 3, 2, 3, 3") << "no more than are left";
    reply(CMD_PaTaOptToClient, 2, 900, 0);
    reply(CMD_PataOneAward, 1, std::vector<strPataFbAwardItem>{{2, 0, 50}});
    sweep.OnClose();
    EXPECT_TRUE(isMarked()) << "on the ground";
    reply(CMD_PaTaOptToClient, 3, 0, 0);
    EXPECT_FALSE(isMarked());
    data.Init(1, RoleData<CPataData>()); // he is about to sweep another one
    Open(WND_SaoDangState);
    settle();
    const std::string told = said(sweep.Ctrl("bg", "leftbg", "scrolllog"));
    EXPECT_NE(told.find("经验：50"), std::string::npos);
    EXPECT_NE(told.find("本次扫荡结束"), std::string::npos);
    reply(CMD_PaTaOptToClient, 2, 900, 0);
    EXPECT_TRUE(data.awards.empty());
    EXPECT_EQ(data.floor, 1);
    pass(0.2);
    const CtrlRef finish = sweep.Ctrl("bg", "other", "bt_impass");
    press(finish);
    EXPECT_FALSE(IsAsked(BOX_FinishSweep)) << "he may have meant the start, which lay there";
    settle();
    press(finish);
    EXPECT_TRUE(IsAsked(BOX_FinishSweep));
    reply(CMD_PaTaOptToClient, 3, 0, 0);
    settle();
    EXPECT_FALSE(IsAsked(BOX_FinishSweep)) << "it is over by itself";
    data.Init(1, RoleData<CPataData>());
    reply(CMD_PaTaOptToClient, 2, 900, 0);
    settle();
    EXPECT_EQ(outcome([&] { press(sweep.Ctrl("bg", "other", "bt_overpass")); }), "14436, 3, 4, 0, 0");
    EXPECT_FALSE(isMarked()) << "he has ended it";
    data.Init(2, RoleData<CPataData>());
    reply(CMD_PaTaOptToClient, 3, 0, 0);
    EXPECT_EQ(data.nextFloor, 2) << "the server says so late, and he has chosen another one";
    Reply(strPataSetState{1, 5, 0, {}});
    EXPECT_EQ(data.nextFloor, 2) << "nor does a lost line change that";
    for (const bool isNews : {true, false}) {
        Reply(strPataSetState{1, 5, 900, {}});
        EXPECT_EQ(sweep.IsFormShow(), isNews) << "after a lost line he does something else";
        EXPECT_TRUE(isMarked());
        sweep.OnClose();
    }
}

TEST_F(TowerWindowsTest, WhoHasLeftTheArenaCanNotBeChallenged)
{
    auto& rivals = RoleData<CCombatData>().rivals;
    rivals.resize(6);
    for (int n = 0; n < 6; ++n) rivals[size_t(n)].nId = 500 + n;
    Open(WND_StrengthAthleticsState);
    settle();
    const CtrlRef last = arena.Ctrl("Node_Role_4", "Button_PK");
    EXPECT_EQ(outcome([&] { press(last); }), "14420, 503");
    struct {
        int id = 500, rank = 1, level = 1;
        std::string name = "阿木";
        int icon = 1, sex = 0, body = 70, weapon = 1;
    } alone;
    reply(CMD_ChallageMemInfoList, std::vector{alone});
    settle();
    EXPECT_FALSE(last.Get<ATTR_VISIBLE>());
    RoleData<CCombatData>().previousRank = {{.szName = "{木"}};
    press(arena.Ctrl("Button_AwardBox_1"));
    const std::string tip = said(window(WND_SampleTooltipState).Ctrl());
    EXPECT_NE(tip.find("九点"), std::string::npos) << "when it is given";
    EXPECT_NE(tip.find("｛木"), std::string::npos) << tip;
    RoleData<CCombatData>().rest.Start(61);
    settle();
    EXPECT_EQ(said(arena.Ctrl("Node_Role_0", "Static_CD")), "1分1秒");
    RoleData<CCombatData>().rest = {};
    pass(0.6);
    EXPECT_FALSE(arena.Ctrl("Button_CD").Get<ATTR_ENABLED>());
    Reply(strSendCombatBaseInfo{.nRank = 1'001});
    pass(0.6);
    EXPECT_TRUE(arena.Ctrl("Button_CD").Get<ATTR_ENABLED>()) << "nobody tells him how long he rests";

    for (int taps = 0; taps < 2; ++taps) press(arena.Ctrl("Button_CombatRank"));
    for (const bool opens : {true, false}) { // his second tap opens nothing
        Reply(strSendCombatTankingList{});
        Announce(UIEvent::Reply, int(Record<strSendCombatTankingList>));
        settle();
        EXPECT_EQ(IsShowing(WND_CombatRankState), opens);
        Close(WND_CombatRankState);
    }
}

TEST_F(TowerWindowsTest, PowerIsDrawnAgainWhenHeHasSeenTheLast)
{
    RoleData<CCombatData>().rest.Start(61);
    Open(WND_StrengthAthleticsState);
    settle();
    press(arena.Ctrl("Button_JinBi"));
    settle();
    press(MsgBoxState()->Ctrl("Button_Check")); // don't ask again
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "14416, 1");
    const auto twice = [&](const char* button) {
        return outcome([&] {
            for (int taps = 0; taps < 2; ++taps) press(arena.Ctrl(button));
        });
    };
    EXPECT_EQ(twice("Button_JinBi"), "");
    reply(CMD_SendRefreshCombatPower, 0, 2, 100);
    pass(0.1);
    EXPECT_EQ(twice("Button_JinBi"), "") << "he hasn't read what it has brought";
    settle();
    EXPECT_EQ(twice("Button_JinBi"), "14416, 1");
    reply(CMD_OnClearCD);
    reply(CMD_SendCombatBaseInfo, 1'200, 0, 0, 0, 0, 0, 0, 0, 0); // as often as he comes
    settle();
    EXPECT_EQ(twice("Button_CD"), "") << "he has rested";
    Ask(BOX{20066});
    settle();
    press(MsgBoxState()->Ctrl("Button_Check"));
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "14414");
    EXPECT_EQ(twice("Button_AddTimes"), "") << "they are on their way";
}

TEST_F(TowerWindowsTest, AFightWithoutBlowsEndsAtOnceAndAHiddenOneIsOver)
{
    static int64_t now;
    now = GetMSTime() * 1'000;
    Host::clock([] { return now; });
    CUIState& fight = window(WND_CombatPKState);
    const auto after = [&](int milliseconds) { now += milliseconds * 1'000, KitTest::pass(0.1); };
    const auto isOver = [&] { return fight.Ctrl("Button_Replay").Get<ATTR_VISIBLE>(); };
    for (const size_t blows : {0u, 2u}) {
        RoleData<CCombatPKResult>() = {.own = {.nModelId = 70, .nBlood = 100},
                                       .rival = {.nModelId = 72, .nBlood = 100}};
        RoleData<CCombatPKResult>().blows.assign(blows, {.nHurtNum = 40});
        Open(WND_CombatPKState);
        settle();
        after(4'001), after(800), after(1);
        EXPECT_EQ(isOver(), blows == 0);
        after(501);
        EXPECT_TRUE(isOver());
        EXPECT_EQ(said(fight.Ctrl("TarInfo", "Progress", "HpValue")), blows == 0 ? "100/100" : "20/100");
    }
    press(fight.Ctrl("Button_Replay"));
    EXPECT_FALSE(isOver());
    fight.HideForm();
    after(9'000);
    EXPECT_EQ(notice(), "") << "nothing goes on unseen";
    Host::clock(nullptr);
}

TEST_F(TowerWindowsTest, HeFliesWhereThatIsAllowed)
{
    auto& way = RoleData<CQuestObj::SWay>();
    const auto offers = [&](CQuestObj::SWay to) { return way = std::move(to), CMovingState::IsShowFly(); };
    EXPECT_TRUE(offers({.scene = 2}));
    EXPECT_FALSE(offers({.scene = 2, .mayFly = false}));
    EXPECT_FALSE(offers({.scene = 2, .quest = 332}));
    EXPECT_FALSE(offers({})) << "nowhere";
    way = {.scene = 2, .tile = {5, 6}, .name = "猎户"};
    Open(WND_MovingState);
    settle();
    EXPECT_EQ(outcome([&] { press(window(WND_MovingState).Ctrl("Button_Fly")); }), "790, 2, 5, 6, '猎户', -1, 0");
    RoleData<LimitedActivity>() = {.way = {.name = "村长"}};
    RoleData<LimitedActivity>().left.Start(60);
    settle();
    EXPECT_FALSE(window(WND_MovingState).Ctrl("Button_Fly").Get<ATTR_VISIBLE>()) << "an escort has begun";
}
