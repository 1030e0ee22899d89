// The mailbox, and what players send each other: red packets and flowers.
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/Skin.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Mail/Mailbox.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class MailTest : public ItemWindowTest {
protected:
    void come(std::vector<EMail_Detail> mails, int isMore = 1) { reply(CMD_SendEmailMsg, isMore, mails); }
    void confirm(MAIL operation, std::vector<int64_t> ids)
    {
        reply(CMD_UpdataEmailOpFlag, int(operation), 0, ids);
        settle();
    }
    CtrlRef row(int n) { return CtrlRef(box.Ctrl("Static_Left", "EMail_List").Control()->RowAt(n))["EMail_Button"]; }
    std::string titles()
    {
        std::string all;
        for (int n = 0; n < box.Ctrl("Static_Left", "EMail_List").Get<ATTR_LIST_NUM>(); ++n)
            all += row(n)["EMail_Briefly"]["Text_Title"].Caption();
        return all;
    }
    std::string shown() { return box.Ctrl("Static_Right", "Text_Theme").Caption(); }

    CUIState& box = window(WND_EMailState);
};

} // namespace

TEST_F(MailTest, TheMailThatHeReadsStaysWhateverComes)
{
    come({{.id = 1, .title = "a", .state = EMail_Detail::Read}, {.id = 2, .title = "b"}, {.id = 3, .title = "c"}}, 0);
    come({{.id = 4, .title = "d"}});
    Open(WND_EMailState);
    settle();
    EXPECT_EQ(titles(), "dcba");
    EXPECT_EQ(shown(), "") << "until the server knows";
    EXPECT_EQ(asked(), "14478, 1, [4]");
    confirm(MAIL_Read, {4, 99});
    EXPECT_EQ(shown(), "d");
    reopen(WND_EMailState);
    EXPECT_EQ(titles(), "cbda");
    EXPECT_EQ(shown(), "d");
    come({{.id = 5, .title = "e"}});
    settle();
    EXPECT_EQ(titles(), "ecbda");
    EXPECT_EQ(shown(), "d");

    press(row(1)["EMail_Briefly"]);
    EXPECT_EQ(asked(), "14478, 1, [3]");
    come({{.id = 6, .title = "f"}});
    confirm(MAIL_Read, {3});
    EXPECT_EQ(shown(), "c");

    press(row(0)["EMail_Briefly"]);
    EXPECT_EQ(asked(), "14478, 1, [6]");
    AskAgain();
    come({{.id = 7, .title = "g"}});
    settle();
    EXPECT_EQ(asked("14478"), "14478, 1, [6]") << "it may have gone with the line";
}

TEST_F(MailTest, TheListStaysWhereHeLeftItUntilThereIsNews)
{
    std::vector<EMail_Detail> mails;
    for (int id = 1; id <= 12; ++id) mails.push_back({.id = id, .title = tostring(id), .state = EMail_Detail::Read});
    come(mails, 0);
    Open(WND_EMailState);
    settle();
    const auto offset = [&] { return box.Ctrl("Static_Left", "EMail_List").Get<ATTR_OFFSET_Y>(); };
    const float top = offset();
    box.Ctrl("Static_Left", "EMail_List").ToEnd();
    settle();
    const float end = offset();
    EXPECT_NE(top, end);
    press(row(11)["EMail_Briefly"]);
    reopen(WND_EMailState);
    EXPECT_EQ(shown(), "1");
    EXPECT_EQ(offset(), end);
    manager.HideState(WND_EMailState);
    settle();
    come({{.id = 20, .title = "new", .state = EMail_Detail::Read}});
    Open(WND_EMailState);
    settle();
    EXPECT_EQ(shown(), "new");
    EXPECT_LT(offset(), end) << "it is in view";
    box.Ctrl("Static_Left", "EMail_List").ToEnd();
    confirm(MAIL_Delete, {1});
    EXPECT_EQ(offset(), top);
}

TEST_F(MailTest, WhatCameAlongIsExplainedAndTaken)
{
    constexpr int coins = 5;
    come({{.id = 1,
           .title = "a",
           .hasAttachments = 1,
           .state = EMail_Detail::Read,
           .attachments = {{0, Potion, 2}, {coins, 0, 800}, {-1, 0, 1}, {0, 99999, 1}},
           .items = {{.id = 70, .tid = Ring, .count = 1}}}});
    Open(WND_EMailState);
    settle();
    const CtrlRef full = box.Ctrl("Static_Right", "Static_ModeTwo");
    const auto thing = [&](int n) { return CtrlRef(full["Annex_List"].Control()->RowAt(n))["Item_Button"]; };
    const struct {
        int cell;
        bool isThere;
        const char* count;
        WND tip;
    } cells[] = {
        {0, true, "2", WND_ToolTipOtherState},
        {1, true, "", WND_SampleTooltipState},
        {2, false, "", WND()},
        {3, false, "", WND()},
        {4, true, "", WND_ToolTipOtherState},
    };
    for (const auto& [cell, isThere, count, tip] : cells) {
        EXPECT_EQ(thing(cell)["Pic_Grid"].Get<ATTR_PIC>() != Skin::kNothing, isThere) << cell;
        EXPECT_EQ(thing(cell)["Text_Num"].Caption(), count) << cell;
        press(thing(cell));
        settle();
        for (const WND each : {WND_ToolTipOtherState, WND_SampleTooltipState}) {
            EXPECT_EQ(window(each).IsFormShow(), each == tip) << cell;
            manager.HideState(each);
        }
    }
    press(thing(1));
    Close(WND_EMailState);
    manager.removeAllHideStateEx(); // as it happens each second
    EXPECT_FALSE(manager.IsExistForm(WND_EMailState));
    settle();
    EXPECT_FALSE(IsShowing(WND_SampleTooltipState)) << "it goes with what it explains";
    Open(WND_EMailState);
    settle();
    const CtrlRef take = box.Ctrl("Static_Right", "Static_ModeTwo", "Button_GetItem"); // of the layout built anew
    press(take);
    EXPECT_EQ(asked(), "14478, 2, [1]");
    confirm(MAIL_TakeItems, {1});
    EXPECT_FALSE(take.Get<ATTR_ENABLED>());
}

TEST_F(MailTest, TickedMailsAreDeletedAndTheTopOneIsShown)
{
    come({{.id = 9, .title = "z", .state = EMail_Detail::Read},
          {.id = 1, .title = "a", .state = EMail_Detail::Read},
          {.id = 2, .title = "b", .state = EMail_Detail::Read},
          {.id = 3, .title = "c", .state = EMail_Detail::Read}});
    Open(WND_EMailState);
    settle();
    const CtrlRef left = box.Ctrl("Static_Left");
    press(left["Button_Delete"]);
    EXPECT_EQ(asked(), "14478, 3, []");
    press(row(3)["Check_Button"]);
    press(left["Button_Delete"]);
    EXPECT_EQ(asked(), "14478, 3, [9]");
    press(row(2)["EMail_Briefly"]);
    confirm(MAIL_Delete, {9});
    EXPECT_EQ(shown(), "a") << "he has turned to it since";
    press(row(1)["Check_Button"]);
    come({{.id = 4, .title = "d"}});
    settle();
    press(left["Button_Delete"]);
    EXPECT_EQ(asked(), "14478, 3, [2]") << "a new one has moved it";
    confirm(MAIL_Delete, {2});
    EXPECT_EQ(asked(), "14478, 1, [4]");
    confirm(MAIL_Read, {4});
    EXPECT_EQ(shown(), "d");
    reply(CMD_UpdataEmailOpFlag, int(MAIL_Delete), 0, std::vector<int64_t>{4});
    come({{.id = 5, .title = "e", .state = EMail_Detail::Read}});
    settle();
    EXPECT_EQ(shown(), "e") << "both at once";
    come({{.id = 6, .title = "f", .hasAttachments = 1, .state = EMail_Detail::Read}});
    press(left["Button_SelectAll"]);
    EXPECT_EQ(outcome([&] { press(left["Button_Delete"]); }), "请先领取附件14478, 3, [1, 3, 5]");
    confirm(MAIL_Delete, {1, 3, 5});
    confirm(MAIL_TakeItems, {6});
    press(left["Button_Delete"]);
    EXPECT_EQ(asked(), "14478, 3, [6]");
    confirm(MAIL_Delete, {6});
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(left["Pic_NumBG"]["Text_Des"].Caption(), "0/20");
    EXPECT_FALSE(left["Button_Delete"].Get<ATTR_ENABLED>());
}
