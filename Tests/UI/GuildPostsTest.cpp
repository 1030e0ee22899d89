// Titles and posts, and what members say to each other.
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Stage/Inside.h"
#include "Tests/UI/GuildWindows.h"

using namespace test;

namespace {

class GuildPostsTest : public GuildWindowTest {
protected:
    std::string titles() // that can be given now
    {
        std::string all;
        for (int n = 1; n <= 8; ++n)
            if (edits.Ctrl("Pic_Button", Numbered{"Button_Title"}[n]).Get<ATTR_ENABLED>()) all += std::to_string(n);
        return all;
    }
    void reopen(int member = 0)
    {
        Close(WND_FactionEditState);
        settle();
        Open(WND_FactionEditState, member);
        settle();
    }
    CUIState& edits = window(WND_FactionEditState);
};

} // namespace

TEST_F(GuildPostsTest, TitlesAreGivenToWhomTheyBelong)
{
    constexpr int himself = 1, another = 3;
    const struct {
        GUILD_POST post;
        int member;
        const char* titles;
    } cases[] = {{GUILD_Leader, himself, "1"},
                 {GUILD_Leader, another, "2345678"},
                 {GUILD_ViceLeader, himself, "2"},
                 {GUILD_ViceLeader, another, "345678"}};
    for (const auto& [post, member, which] : cases) {
        belong(post);
        reopen(member);
        EXPECT_EQ(titles(), which) << post << member;
    }
    const auto press = [&](const char* button) {
        return last([&] { GuildWindowTest::press(edits.Ctrl("Pic_Button", button)); });
    };
    belong(GUILD_Leader);
    reopen(himself);
    press("Button_Title1");
    reopen(another);
    EXPECT_EQ(press("Button_UseTitle"), "") << "the leader's own title was chosen for himself";
    press("Button_Title5");
    EXPECT_EQ(press("Button_UseTitle"), "2693, 3, 5");
    EXPECT_FALSE(edits.IsFormShow());
}

TEST_F(GuildPostsTest, TitlesAreNamedByTheGuild)
{
    belong(GUILD_Leader);
    reopen();
    const auto name = [&](int n) { return edits.Ctrl("Pic_Edit", Numbered{"Edit_Title"}[n]); };
    const auto save = [&] { return last([&] { press(edits.Ctrl("Pic_Edit", "Button_Save")); }); };
    EXPECT_EQ(save(), "") << "nothing has changed";
    name(3).Caption("青龙");
    const std::string all = "2694, [('掌门人', '副掌门', '青龙', '前军营', '中坚营', '后勤营', '援护营')]";
    EXPECT_EQ(save(), all);
    reply(CMD_GuildEditTitle, 0);
    EXPECT_EQ(notice(), "封号保存失败");
    EXPECT_EQ(name(3).Caption(), "青龙") << "for another try";
    EXPECT_EQ(save(), all);
    name(4).Caption("白虎");
    EXPECT_EQ(save(), "") << "it would take the place of the first answer";
    reply(CMD_GuildEditTitle, 1);
    pass(0.1);
    EXPECT_EQ(notice(), "封号保存成功");
    EXPECT_EQ(edits.Ctrl("Pic_Button", "Button_Title3").Caption(), "青龙");
    EXPECT_EQ(name(4).Caption(), "白虎") << "he has typed on";
}

TEST_F(GuildPostsTest, ARefusedPostOfAllServersIsAskedForOnceMore)
{
    belong(GUILD_Leader);
    CUIState& picks = window(WND_FactionMemberListState);
    Open(WND_FactionMemberListState, int(CASTLE_AllServers), 3);
    settle();
    const CtrlRef list = picks.Ctrl("Scroll_List"), set = picks.Ctrl("Button_SetPosition");
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 2) << "not he himself";
    EXPECT_FALSE(set.Get<ATTR_ENABLED>());
    press(CtrlRef(list.Control()->RowAt(1)));
    press(set);
    settle();
    EXPECT_EQ(last([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "27157, 3, 'c'");
    EXPECT_EQ(last([&] { reply(CMD_ClientGetSetPositionResult, 0); }), "27157, 3, 'c'");
    EXPECT_EQ(last([&] { reply(CMD_ClientGetSetPositionResult, 0); }), "");
    reply(CMD_ClientGetCrossServerFactionName, "青云会");
    EXPECT_TRUE(IsShowing(WND_FactionRuleState));
}

TEST_F(GuildPostsTest, WhatHeTypesStaysWhateverComes)
{
    belong(GUILD_Member);
    reply(CMD_GuildChat, "侠客", "再见");
    EXPECT_FALSE(IsPending(PENDING_GuildChat)) << "his own last words";
    reply(CMD_GuildChat, "b", "在吗");
    EXPECT_TRUE(IsPending(PENDING_GuildChat));
    Open(WND_FactionChatState);
    settle();
    EXPECT_FALSE(IsPending(PENDING_GuildChat));
    CUIState& chat = window(WND_FactionChatState);
    const auto lines = [&] { return TextIn(*chat.Ctrl("Chat_Bar", "TXT_Message").Control()); };
    EXPECT_FALSE(chat.Ctrl("Button_Edit").Get<ATTR_VISIBLE>());
    press(chat.Ctrl("Static_Input"));
    Inside::typed("你好");
    pass(0.1);
    reply(CMD_GetGuildInfo, SelfGuildInfo{.name = "青云会", .leaderName = "b", .chatNotice = "x}y"});
    reply(CMD_GuildChat, "b", "x}y");
    pass(0.1);
    EXPECT_NE(lines().find("在吗"), std::string::npos);
    EXPECT_EQ(GetChatSystem()->GetMsgCount(), 0) << "he has seen it";
    EXPECT_EQ(last([&] { press(chat.Ctrl("Button_Send")); }), "2628, '你好'");
    EXPECT_EQ(last([&] { press(chat.Ctrl("Button_Send")); }), "") << "nothing is left";
    press(CtrlRef(chat.Ctrl("Member_List").Control()->RowAt(1)));
    EXPECT_FALSE(IsShowing(WND_MenuState)) << "he himself";
    EXPECT_EQ(last([&] { press(chat.Ctrl("Button_Help")); }), "花费100金币，向行会成员求救吗？");
}
