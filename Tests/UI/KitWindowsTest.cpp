#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/SampleTooltipState.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/Magic/ModDiamond.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/Trade/StallData.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

TEST_F(KitTest, FriendsAreAskedOneByOneOrAllAtOnce)
{
    serve("case 2325, *_: pass", "self.send(2343, [('阿木', 1, 0, '35'), ('x}y', 2, 1, '12'), ('', 1, 1, '1')])");
    CUIState& friends = window(WND_AddFriendState);
    ASSERT_TRUE(comes([&] { return friends.IsFormShow(); }));
    settle();
    const CtrlRef list = friends.Ctrl("Member_List");
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 2); // nobody without a name
    EXPECT_EQ(list["1"]["Text_Name"].Caption(), "x}y");
    press(list["0"]["Button_Add"]);
    EXPECT_EQ(asked(), "2325, 0, 1, -1, '阿木'");
    EXPECT_FALSE(list["0"]["Button_Add"].Get<ATTR_ENABLED>());
    EXPECT_TRUE(list["1"]["Button_Add"].Get<ATTR_ENABLED>());
    press(friends.Ctrl("Button_OneKey"));
    EXPECT_EQ(asked(), "2325, 0, 1, -1, '阿木'");
    EXPECT_EQ(asked(), "2325, 0, 1, -1, 'x}y'");
    EXPECT_FALSE(friends.IsFormShow());

    reopen(WND_AddFriendState);
    EXPECT_EQ(friends.Ctrl("Member_List").Get<ATTR_LIST_NUM>(), 0);
}

TEST_F(KitTest, GuildEventsAreReadPageByPage)
{
    serve("case 2642, page, _: self.send(2642, page, 3, 0, [(1700000000, '阿木加入行会'), (-1, 'x}y')])");
    Open(WND_FactionEventState);
    settle();
    CUIState& events = window(WND_FactionEventState);
    const auto shows = [&](const char* counter) {
        return comes([&] { return events.Ctrl("Text_Counter").Caption() == counter; });
    };
    EXPECT_EQ(asked(), "2642, 1, 13");
    EXPECT_TRUE(shows("1/3"));
    press(events.Ctrl("Button_PrevPage"));
    press(events.Ctrl("Button_NextPage"));
    EXPECT_EQ(asked(), "2642, 2, 13");
    EXPECT_TRUE(shows("2/3"));
    reopen(WND_FactionEventState);
    EXPECT_EQ(asked(), "2642, 1, 13");
    EXPECT_TRUE(shows("1/3"));
}

TEST_F(KitTest, ARankingThatComesAnewIsAllOfIt)
{
    serve("case 2642, n, _: self.send(14432, 1, 1, [(i, f'侠客{i}', 1, 1000 - i, i) for i in range(1, n + 1)])",
          "self.answer(2642, 100, 0)");
    CUIState& ranking = window(WND_CombatRankState);
    Open(WND_CombatRankState);
    const CtrlRef table = ranking.Ctrl("Table_Rank");
    ASSERT_TRUE(comes([&] { return table.Get<ATTR_TABLE_CELLS>() == 100; }));
    settle();
    EXPECT_EQ(table["cell0"]["Static_Name"].Caption(), "侠客1");
    table.ToEnd();
    settle();
    EXPECT_EQ(table["cell99"]["Static_Power"].Caption(), "900");
    ModFaction()->Request_EventRecord(40, 0);
    EXPECT_TRUE(comes([&] { return table.Get<ATTR_TABLE_CELLS>() == 40; }));
    settle();
    EXPECT_EQ(table["cell0"]["Static_Power"].Caption(), "999");
    EXPECT_FALSE(table["cell99"]);
    reopen(WND_CombatRankState);
    EXPECT_EQ(ranking.Ctrl("Table_Rank", "cell0", "Static_Job").Caption(), "战士");
}

TEST_F(KitTest, AQuestionOfTheServerHasTheButtonsThatItNeeds)
{
    struct Case {
        const char* answers;
        bool shown[3];
        int pressed; // a button
        const char* caption;
        const char* answer; // or null: none
    };
    constexpr Case cases[] = {
        {"'a/', 'b/', 'c/', 'd/', 'e/'", {true, true, true}, 3, "c", "91, 7, 2, 3"},
        {"'', 'b/x', ''", {false, true, false}, 2, "b", "91, 7, 1, 3"},
        {"'a/', '', 'c'", {true, false, true}, 3, "取消", "91, 7, 2, 3"},
        {"", {false, true, false}, 2, "关闭", nullptr},
    };
    CUIState& box = window(WND_ServerMsgBoxState);
    for (const Case& c : cases) {
        serve("case 91, *_: pass",
              std::string("self.send(91, 7, '继续吗？' * 60, [") + c.answers + "], 0, 3, 0, '', 0, 0, 0, 0)");
        ASSERT_TRUE(comes([&] { return box.IsFormShow(); })) << c.answers;
        settle();
        EXPECT_GT(box.Ctrl("Static_Content").Get<ATTR_CY>(), 200) << "all of it can be read";
        for (int n = 1; n <= 3; ++n)
            EXPECT_EQ(box.Ctrl(Numbered{"Button"}[n]).Get<ATTR_VISIBLE>(), c.shown[n - 1]) << c.answers << n;
        EXPECT_EQ(box.Ctrl(Numbered{"Button"}[c.pressed]).Caption(), c.caption); // the layout's own without a "/"
        press(box.Ctrl(Numbered{"Button"}[c.pressed]));
        if (c.answer) EXPECT_EQ(asked(), c.answer);
        EXPECT_FALSE(box.IsFormShow());
        settle();
    }
}

TEST_F(KitTest, AQuestionOfTheServerIsReplacedAndRunsOut)
{
    serve("case 91, *_: pass", "for n in (1, 2): self.send(91, n, '', ['a/'], n, 0, 0, '', 0, 0, 0, 0)");
    CUIState& box = window(WND_ServerMsgBoxState);
    ShowWaiting(true); // for an NPC, who answers with the question
    ASSERT_TRUE(comes([&] { return box.IsFormShow(); }));
    pass(1);
    EXPECT_TRUE(box.IsFormShow());
    pass(2);
    EXPECT_FALSE(box.IsFormShow());
    EXPECT_FALSE(manager.IsFormShow(WND_LoadingNotice));
}

TEST_F(KitTest, TheWarehouseTakesChosenAndTypedAmounts)
{
    struct Case {
        WND id;
        const char *button, *typed, *request; // null: refused
    };
    constexpr Case cases[] = {
        {WND_SaveCoinState, "Button_check2", "5", "557, 1, 1, 10000"},
        {WND_SaveCoinState, "Button_check5", "2000000000", "557, 1, 1, 2000000000"},
        {WND_SaveCoinState, "Button_check5", "4294967301", nullptr},
        {WND_SaveIngotState, "Button_check5", "750", nullptr},
        {WND_SaveIngotState, "Button_Out", "", "557, 2, 3, 0"},
        {WND_SaveIngotState, "Button_check1", "750", "557, 1, 3, 500"},
    };
    serve("case 557, *_: self.send(557)");
    for (const Case& c : cases) {
        Open(c.id);
        settle();
        CUIState& save = window(c.id);
        EXPECT_TRUE(save.Ctrl("Button_In").Get<ATTR_SELECTED>() && save.Ctrl("Button_check5").Get<ATTR_SELECTED>());
        save.Ctrl(c.id == WND_SaveCoinState ? "Edit_Coin" : "Edit_Ingot").Caption(c.typed);
        press(save.Ctrl(c.button));
        press(save.Ctrl("Button_OK"));
        EXPECT_EQ(save.IsFormShow(), !c.request) << c.typed;
        if (c.request) EXPECT_EQ(asked(), c.request);
        save.HideForm();
        settle();
    }
}

TEST_F(KitTest, TheHelpTurnsToWhatItIsAskedFor)
{
    CUIState& help = window(WND_HelpState);
    const auto title = [&] { return help.Ctrl("Pic_Title").Get<ATTR_PIC>(); };
    Open(WND_HelpState, 8);
    settle();
    EXPECT_EQ(title(), "ArtRes/UI/help/title_friends@2x.png");
    Open(WND_HelpState, 6);
    EXPECT_EQ(title(), "ArtRes/UI/help/title_team@2x.png");
    EXPECT_TRUE(help.Ctrl("View_Menu", "DownBox_Menu", "Button_Help1", "6").Get<ATTR_SELECTED>());
    press(help.Ctrl("View_Menu", "DownBox_Menu", "Button_Help2", "Button_Help2"));
    EXPECT_EQ(title(), "ArtRes/UI/help/title_stall@2x.png");
    reopen(WND_HelpState);
    EXPECT_EQ(title(), "ArtRes/UI/help/title_first_steps@2x.png");
    EXPECT_EQ(help.Ctrl("List_Show").Get<ATTR_LIST_NUM>(), 1);
}

TEST_F(KitTest, WhatHappensAtTheStallIsWrittenDownWhileTheJournalIsClosed)
{
    serve("case _: pass", "for n in (1, 2, 3): self.send(603, '木剑已售出', n, 1500000000)\n"
                          "        self.send(602, '阿木', '太贵了}')");
    ASSERT_TRUE(comes([] { return !RoleData<StallRecord>().messages.empty(); }));
    Open(WND_StallJournal);
    settle();
    CUIState& journal = window(WND_StallJournal);
    const auto shown = [&] {
        return journal.Ctrl("CoinNum").Caption() + tostring(int(journal.Ctrl("Static_Red1", "Infor1").Get<ATTR_CY>()));
    };
    const std::string before = shown();
    EXPECT_TRUE(before.starts_with("本次摆摊总共收入：3000000000元宝1500000000金币"));
    EXPECT_GT(journal.Ctrl("Static_Red1", "Infor1").Get<ATTR_CY>(), 60); // three lines
    reopen(WND_StallJournal);
    EXPECT_EQ(shown(), before);
}

TEST_F(KitTest, TimeOnlineBringsAwards)
{
    struct Main : CUIState { // hears of it whichever windows are open
        Main()
        {
            Initial(WND_MainState, FORM_None);
            OnEvent({{UIEvent::UpdateAwardEffect, &Main::OnEffect}});
        }
        void OnEffect() { ++effects; }
        int effects = 0;
    } main;
    manager.Listen(UIEvent::UpdateAwardEffect, main);
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56);
    serve("case 113, *_: self.send(114, 2)", "self.send(113, 40); self.send(115, 1, 50)");
    const auto& online = RoleData<COnlineAward>();
    ASSERT_TRUE(comes([&] { return online.Step() == 1; }));
    EXPECT_EQ(online.Left(), 10);
    pass(9);
    EXPECT_EQ(main.effects, 0);
    pass(2);
    EXPECT_EQ(main.effects, 1);

    Open(WND_OnlineAwardState);
    settle();
    CUIState& awards = window(WND_OnlineAwardState);
    const CtrlRef first = awards.Ctrl("Award_list", "OnlineButton0", "Button_Item");
    EXPECT_EQ(first["Button_Award1"]["Text_Num"].Caption(), "5");
    EXPECT_EQ(first["Button_Award3"].Get<ATTR_PARAM_INT64>(), -1);
    press(first["Button_Award1"]);
    EXPECT_TRUE(manager.IsFormShow(WND_ToolTipOtherState));
    manager.HideState(WND_SampleTooltipState);
    settle();
    press(first["Button_GetAward"]);
    EXPECT_EQ(asked(), "113");
    EXPECT_TRUE(comes([&] { return !awards.IsFormShow(); }));
    EXPECT_EQ(online.Step(), 2);
    reopen(WND_OnlineAwardState);
    EXPECT_FALSE(awards.Ctrl("Award_list", "OnlineButton0", "Button_Item", "Button_GetAward").Get<ATTR_VISIBLE>());
    EXPECT_FALSE(awards.Ctrl("Button_GetAward").Get<ATTR_ENABLED>()) << "too early";
    EXPECT_GT(online.Left(), 50);
    CObject_Bag::Release();
}

TEST_F(KitTest, GemsAreKnownByTheirHoles)
{
    serve("case 52996, *_: self.send(52996, 5, [(2, 360, 0, 0, 0, 0)])",
          "self.send(52997, 0, [(1, 360, 40000, 0, 0, 0), (40, 1, 1, 1, 1, 1)])");
    const auto& gems = *GetDiamondSystem();
    ASSERT_TRUE(comes([&] { return gems.GetDiamond(0, 1, 0) == 360; }));
    EXPECT_EQ(gems.GetDiamond(0, 1, 1), 40000 & 0x7FFF);
    EXPECT_EQ(gems.GetValidSlot(0, 1), 2);
    EXPECT_EQ(gems.GetDiamond(0, 40, 0), 0);
    EXPECT_EQ(gems.GetValidSlot(0, 40), -1);
    EXPECT_EQ(ModDiamond()->Request_GetOtherDiamondData("", 0), -1);
    ModDiamond()->Request_GetOtherDiamondData("阿木", 0);
    EXPECT_TRUE(comes([] { return RoleData<OtherDiamonds>().value == 5; }));
    ReleaseRoleData();
    EXPECT_EQ(gems.GetDiamond(0, 1, 0), 0); // the next character has none of them
}

TEST_F(KitTest, ATextStandsWhereItWasAskedForAndOnTheScreen)
{
    CSampleTooltipState& tip = *SampleTooltipState();
    const auto placeOf = [&](Vec at, const std::string& text, CSampleTooltipState::SHIFT shift) {
        tip.ShowTips(at, text, shift);
        settle();
        return tip.Ctrl().Get<ATTR_LOCAL_RECT>();
    };
    std::string page;
    for (int line = 0; line < 60; ++line) page += "规则\\n";
    const Box low = placeOf({-50, -20}, "规则", CSampleTooltipState::SHIFT_None);
    EXPECT_EQ(low.x, -50);
    EXPECT_EQ(low.y, 0);
    EXPECT_EQ(placeOf({-50, -20}, "规则", CSampleTooltipState::SHIFT_Far).y, -100);
    const Box high = placeOf({900, 590}, "规则", CSampleTooltipState::SHIFT_Near);
    EXPECT_EQ(high.x + high.w, 1000);
    EXPECT_EQ(high.y + high.h, 580 - 30);
    EXPECT_EQ(placeOf({0, 0}, page, CSampleTooltipState::SHIFT_None).h, 520);
    press(tip.Ctrl("Button_Close"));
    EXPECT_FALSE(tip.IsFormShow());
}

// Also of one that does nothing when it is shown, and not of each of its pages.
TEST_F(KitTest, TheGuideHearsOnceOfEachWindowThatComes)
{
    struct : CUIEventRecordDelegate {
        std::vector<WND> shown;
        void OnShown(CState& window) override { shown.push_back(window.GetStateID()); }
        bool OnEvent(const UIEventEx&, CState&, CUIObject*) override { return true; }
        void OnSystemKeyBoardShowOrHide(const UIEventEx&, CState&) override {}
    } guide;
    CState::setEventRecordDelegate(&guide);
    for (const WND window : {WND_SaveCoinState, WND_HelpState}) {
        guide.shown.clear();
        for (const int page : {1, 2}) Open(window, page);
        settle();
        EXPECT_EQ(guide.shown, std::vector{window});
        manager.HideState(window);
        settle();
        Open(window, 1);
        EXPECT_EQ(guide.shown.size(), 2u);
    }
    CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
}
