// The guild's windows: what its members see and may do, by their posts.
#include "Tests/UI/GuildWindows.h"

#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Guild/FactionDetailState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Notice/PendingNotices.h"

using namespace test;

namespace {

class GuildWindowsTest : public GuildWindowTest {
protected:
    void tab(int n)
    {
        press(guild.Ctrl(Numbered{"Button_Type"}[n]));
        settle();
    }
    std::string names()
    {
        std::string all;
        for (int n = 0; n < 5; ++n)
            if (const CtrlRef row = guild.Ctrl("Dialog_FactionMember", Numbered{"Member_Item"}[n]);
                row.Get<ATTR_VISIBLE>())
                all += row["Text_Name"].Caption();
        return all + " " + guild.Ctrl("Dialog_FactionMember", "Text_Counter").Caption();
    }
    CUIState& guild = window(WND_FactionDetailState);
};

} // namespace

TEST_F(GuildWindowsTest, ShowsEachPostWhatItMayDo)
{
    const struct {
        GUILD_POST post;
        const char *buttons, *leaves, *signsUp, *title;
    } cases[] = {
        {GUILD_Leader, "edit expand set invite names review raise union war ", "首领不能退出行会，请先转让首领",
         "'strSignUpGuildWar', 47", ""},
        {GUILD_ViceLeader, "union war ", "确定要退出行会吗？你的贡献会清零。", "'strSignUpGuildWar', 47", ""},
        {GUILD_HallMaster, "", "确定要退出行会吗？你的贡献会清零。", "只有首领和副首领才能这样做",
         "只有首领和副首领才能这样做"},
        {GUILD_Member, "", "确定要退出行会吗？你的贡献会清零。", "只有首领和副首领才能这样做",
         "只有首领和副首领才能这样做"},
    };
    const std::pair<CtrlPath, const char*> buttons[] = {
        {"Dialog_FactionInfo&Button_Edit", "edit"},
        {"Dialog_FactionInfo&Static_LeftUp&Button_ExpandFlushesTheGuild", "expand"},
        {"Dialog_FactionMember&Button_SetLeader", "set"},
        {"Dialog_FactionMember&Button_AddMember", "invite"},
        {"Dialog_FactionMember&Static_Top&Button_Edit", "names"},
        {"Dialog_FactionMember&Static_Top&Button_Review", "review"},
        {"Dialog_FactionBrowse&Button_Raise", "raise"},
        {"Dialog_FactionBrowse&Button_Union", "union"},
        {"Dialog_FactionBrowse&Button_DeclareWar", "war"},
    };
    for (const auto& [post, mayDo, leaves, signsUp, title] : cases) {
        belong(post);
        guilds({{.id = 10, .name = "白虎堂"}});
        Open(WND_FactionDetailState, 1);
        settle();
        std::string shown;
        for (const int n : {2, 1, 3, 4}) {
            tab(n);
            for (const auto& [button, name] : buttons)
                if (guild.Ctrl()[button].Get<ATTR_VISIBLE>()) shown += std::string(name) + " ";
        }
        EXPECT_EQ(shown, mayDo) << post;
        tab(1);
        const CtrlRef info = guild.Ctrl("Dialog_FactionInfo");
        EXPECT_EQ(last([&] { press(info["Static_LeftDown"]["Button_Exit"]); }), leaves);
        EXPECT_EQ(last([&] { press(info["Static_RightDown"]["Button_Attack"]); }), signsUp);
        tab(3);
        EXPECT_EQ(last([&] { press(guild.Ctrl("Dialog_FactionMember", "Button_Title1")); }), title);
        Close(WND_FactionEditState);
        Close(WND_FactionDetailState);
        settle();
    }
}

// The server confirms only behind its question that it has heard what led to that.
TEST_F(GuildWindowsTest, WhoIsAskedWhetherItGrowsMayAgreeAtOnce)
{
    belong(GUILD_Leader);
    reply(CMD_UpgradeOver, 50);
    Open(WND_FactionDetailState, 1);
    settle();
    press(guild.Ctrl("Dialog_FactionInfo", "Static_LeftUp", "Button_ExpandFlushesTheGuild"));
    ModActive()->Request_NetCheck();
    reply(CMD_UpdateGuildInfo, 50, 60);
    pass(0.5);
    Reply(CMD_NetCheck, 1);
    EXPECT_EQ(last([&] { press(window(WND_MsgBoxState).Ctrl("Button_Enter")); }), "2638, 2");
    Unheard() = {};
}

TEST_F(GuildWindowsTest, MembersStandFiveAPageByTheirTitles)
{
    belong(GUILD_Leader, 11);
    Open(WND_FactionDetailState, 3);
    settle();
    const CtrlRef members = guild.Ctrl("Dialog_FactionMember");
    const auto filter = [&](int title) {
        press(members["Pic_Item"]["Button_Unfold"]);
        press(members["View_Item"][Numbered{"Button_Item"}[title]]);
    };
    EXPECT_EQ(names(), "侠客bcde 1/3");
    press(members["Button_TailPage"]);
    EXPECT_EQ(names(), "k 3/3");
    filter(3);
    EXPECT_EQ(names(), "b 1/1");
    filter(0);
    press(members["Button_PrevPage"]);
    reply(CMD_AddOrLeaveGuild, 1, 12, "l", 0, 0, 0, 0);
    EXPECT_EQ(names(), "fghij 2/3") << "who joins moves nobody";
    reply(CMD_AddOrLeaveGuild, 2, 6, "f", 0, 0, 0, 0);
    EXPECT_EQ(notice(), "f离开了行会");
    EXPECT_EQ(names(), "ghijk 2/2") << "nor does who leaves";
    press(members["Button_HeadPage"]);

    EXPECT_EQ(last([&] { press(members["Static_Top"]["Button_Call"]); }), "请先选择一位其他成员");
    press(members["Member_Item0"]);
    EXPECT_FALSE(IsShowing(WND_MenuState)) << "he himself";
    EXPECT_EQ(last([&] { press(members["Button_SetLeader"]); }), "请先选择一位其他成员");
    press(members["Member_Item1"]);
    EXPECT_TRUE(IsShowing(WND_MenuState));
    manager.HideState(WND_MenuState);
    settle();
    EXPECT_EQ(last([&] { press(members["Static_Top"]["Button_Call"]); }), "2632, 'b'");
    GetGuildSystem()->Release(); // the line was lost
    pass(0.1);
    belong(GUILD_Leader, 10);
    pass(0.1);
    EXPECT_EQ(last([&] { press(members["Button_SetLeader"]); }), "确定要把首领转让给b吗？");

    EXPECT_FALSE(members["Button_Num_Value0"].Get<ATTR_ENABLED>()) << "his own part";
    EXPECT_EQ(last([&] { press(members["Box_Num_Sub1"]); }), "2705, 2, 0") << "never less than nothing";
    reply(CMD_SetSbkRewardRate, 2, 1'000);
    pass(0.1);
    EXPECT_EQ(last([&] { press(members["Box_Num_Add1"]); }), "2705, 2, 1000");
    EXPECT_EQ(last([&] { press(members["Box_Num_Sub1"]); }), "2705, 2, 999");
    EXPECT_EQ(last([&] { press(members["Box_Num_Sub1"]); }), "2705, 2, 998") << "before any answer";
    Unheard().OnLost();
    press(members["Box_Num_Sub1"]);
    Unheard().OnBack();
    EXPECT_EQ(last([&] { press(members["Box_Num_Sub1"]); }), "2705, 2, 997") << "nobody has heard the last one";
    press(members["Button_Num_Value1"]);
    settle();
    const CtrlRef box = guild.Ctrl("ChangeRateBox");
    EXPECT_EQ(box["Box_Num_Value"].Number(), 1'000);
    press(box["Box_Num_Sub"]);
    Unheard().OnLost();
    press(box["Change_OK"]);
    Unheard().OnBack();
    settle();
    EXPECT_EQ(last([&] { press(box["Change_OK"]); }), "2705, 2, 999") << "it is still open";
    EXPECT_FALSE(box.Get<ATTR_VISIBLE>());
}

TEST_F(GuildWindowsTest, AlliesAndEnemiesAreFoundAmongAllGuilds)
{
    belong(GUILD_ViceLeader);
    Open(WND_FactionDetailState, 4);
    settle();
    const CtrlRef all = guild.Ctrl("Dialog_FactionBrowse"), unite = all["Button_Union"],
                  fight = all["Button_DeclareWar"];
    const auto may = [&] { return std::pair(unite.Get<ATTR_VISIBLE>(), fight.Get<ATTR_VISIBLE>()); };
    const auto chosen = [&] {
        for (int n = 1; n <= 5; ++n)
            if (all[Numbered{"Static_Item"}[n]]["Pic_Select"].Get<ATTR_VISIBLE>()) return n;
        return 0;
    };
    const std::vector<GuildRow> rows{{.id = 3, .name = "青云会"},
                                     {.id = 10, .relation = 1, .name = "白虎堂"},
                                     {.id = 11, .relation = 2, .atWar = 1, .seconds = 20, .name = "飞雪阁"},
                                     {.id = 12, .name = "x}y"}};
    guilds(rows);
    pass(0.1);
    EXPECT_EQ(chosen(), 1);
    EXPECT_EQ(may(), std::pair(false, false)) << "his own guild";
    press(all["Static_Item2"]);
    EXPECT_EQ(may(), std::pair(true, false));
    EXPECT_EQ(last([&] { press(unite); }), "确定要解除与白虎堂的联盟吗？");
    press(all["Static_Item3"]);
    EXPECT_EQ(may(), std::pair(false, false)) << "while the war goes on";
    pass(21);
    EXPECT_EQ(may(), std::pair(false, true));
    press(all["Static_Item4"]);
    EXPECT_EQ(last([&] { press(unite); }), "2690, 12");
    EXPECT_EQ(last([&] { press(fight); }), "宣战需要50000行会资金，资金不足。");
    GetGuildSystem()->self.money = 50'000;
    EXPECT_EQ(last([&] { press(fight); }), "向x｝y宣战需要50000行会资金，确定要宣战吗？");

    EXPECT_EQ(last([&] { reply(CMD_GuildAgreeRelationship, "x}y", 1), pass(0.1); }), "我们与x｝y结为联盟2621, 2, 5, 0");
    guilds({rows[3], rows[0]});
    pass(0.1);
    EXPECT_EQ(chosen(), 1) << "it has moved";
    auto& browser = static_cast<CFactionDetailState&>(guild);
    EXPECT_EQ(browser.Browser_HandleSearchFaction("青云会"), 1);
    EXPECT_EQ(chosen(), 2);
    EXPECT_EQ(browser.Browser_HandleSearchFaction("铁剑门"), -1);
    press(all["Pic_Item"]["Button_Unfold"]);
    EXPECT_EQ(last([&] { press(all["View_Item"]["Button_Item1"]); }), "2621, 2, 5, 1") << "the same page of the allies";
    guilds({});
    pass(0.1);
    EXPECT_TRUE(all["Text_NoData"].Get<ATTR_VISIBLE>());
}

TEST_F(GuildWindowsTest, WhatHeHasFoundStaysInSight)
{
    const auto lastAsked = [&](auto action) {
        last([] {});
        action();
        pass(0.1);
        ModItem()->Request_OneKeyReEquip();
        std::string request;
        for (std::string next = asked(); next != "610"; next = asked())
            if (next.starts_with("2621") || next.starts_with("2624")) request = next;
        return request;
    };
    const auto find = [&] {
        ModFaction()->Request_FindGuild("铁剑门");
        reply(CMD_FindGuild, 12, 1, 3, 50, 0, 0, 0, "铁剑门", "甲");
        pass(0.1);
    };
    belong(GUILD_ViceLeader);
    Open(WND_FactionDetailState, 4);
    settle();
    const CtrlRef all = guild.Ctrl("Dialog_FactionBrowse");
    press(all["Pic_Item"]["Button_Unfold"]);
    press(all["View_Item"]["Button_Item1"]);
    guilds({{.id = 10, .relation = 1, .name = "白虎堂"}});
    EXPECT_EQ(lastAsked(AskAgain), "2621, 2, 5, 1") << "the allies";
    find();
    EXPECT_EQ(lastAsked(AskAgain), "2624, '铁剑门'");
    EXPECT_EQ(lastAsked([&] { reply(CMD_GuildDeclareWar, "铁剑门"); }), "2624, '铁剑门'");
    press(all["Pic_Item"]["Button_Unfold"]);
    press(all["View_Item"]["Button_Item0"]);
    EXPECT_EQ(lastAsked(AskAgain), "2621, 1, 5, 0");
    Close(WND_FactionDetailState);
    settle();
    Open(WND_FactionState);
    settle();
    find();
    EXPECT_EQ(lastAsked(AskAgain), "2624, '铁剑门'");
}

TEST_F(GuildWindowsTest, HoldersOfPostsTakeTheirAwards)
{
    belong(GUILD_Member);
    Open(WND_FactionDetailState, 2);
    settle();
    reply(CMD_SBKBaseInfo, std::vector<strSBKBaseItemInfo>{{1, "[1]b", 3}, {2, "侠客", 2}});
    pass(0.1);
    const auto post = [&](int n) { return guild.Ctrl("Dialog_FactionAttack", "F_View", Numbered{"Master"}[n]); };
    EXPECT_EQ(TextIn(*post(1)["Static_Name"].Control()), "［1］b");
    EXPECT_EQ(post(1)["Static_Count"].Caption() + post(2)["Static_Count"].Caption(), "X3X2");
    EXPECT_FALSE(post(1)["Button_Get"].Get<ATTR_ENABLED>());
    EXPECT_EQ(last([&] { press(post(2)["Button_Get"]); }), "'strGetSbkWeal'");
}

TEST_F(GuildWindowsTest, WhoeverLeavesSeesTheOtherGuilds)
{
    belong(GUILD_Member);
    Open(WND_FactionDetailState, 4);
    settle();
    last([] {});
    AskAgain();
    pass(0.1);
    for (std::string next; !next.starts_with("2621"); next = asked()) // that of the page, too
        ASSERT_FALSE(HasFailure());
    Open(WND_FactionDetailState, 2);
    Open(WND_FactionEventState);
    settle();
    Close(WND_FactionDetailState);
    settle();
    Open(WND_FactionDetailState);
    settle();
    EXPECT_TRUE(guild.Ctrl("Dialog_FactionAttack").Get<ATTR_VISIBLE>()) << "the last tab";

    tab(3);
    last([] {});
    GetGuildSystem()->Release(); // the line was lost
    AskAgain();
    pass(0.1);
    EXPECT_EQ(asked(), "2619");
    EXPECT_EQ(asked(), "2614");
    EXPECT_TRUE(guild.Ctrl("Dialog_FactionMember").Get<ATTR_VISIBLE>());
    Reply(CMD_NoGuild);
    settle();
    EXPECT_FALSE(IsShowing(WND_FactionDetailState) || IsShowing(WND_FactionEventState));
    EXPECT_TRUE(IsShowing(WND_FactionState));
}

TEST_F(GuildWindowsTest, WhoeverHasNoneLooksForOne)
{
    CUIState& list = window(WND_FactionState);
    const auto names = [&] {
        std::string all;
        for (int n = 1; n <= 5; ++n)
            if (const CtrlRef row = list.Ctrl(Numbered{"Guild"}[n]); row.Get<ATTR_VISIBLE>())
                all += row["Static_FactionName"].Caption();
        return all;
    };
    Open(WND_FactionState);
    settle();
    EXPECT_EQ(asked(), "2621, 1, 5, 0");
    guilds({});
    pass(0.1);
    EXPECT_TRUE(list.Ctrl("Text_NoData").Get<ATTR_VISIBLE>());
    guilds({{.id = 1, .name = "a"},
            {.id = 2, .name = "b"},
            {.id = 3, .name = "c"},
            {.id = 4, .name = "d"},
            {.id = 5, .name = "e"},
            {.id = 6, .name = "f"}});
    pass(0.1);
    EXPECT_EQ(names() + list.Ctrl("Button_PageNum").Caption(), "abcde2/7");
    EXPECT_FALSE(list.Ctrl("Text_NoData").Get<ATTR_VISIBLE>());
    const auto applyTwice = [&] {
        for (const char* guild : {"Guild2", "Guild3"}) press(list.Ctrl(guild, "Static_FactionApply"));
    };
    EXPECT_EQ(last(applyTwice), "申请已经送出，请等待会长同意2617, 2") << "the second comes too soon";

    reply(CMD_NoGuild); // of his own
    press(list.Ctrl("Guild4", "Static_FactionCat"));
    settle();
    CUIState& card = window(WND_FactionCardState);
    reply(CMD_FindGuild, 9, 1, 0, 50, 0, 0, 0, "g", "甲");
    pass(0.1);
    EXPECT_EQ(names(), "") << "nobody is in it";
    EXPECT_EQ(card.Ctrl("Text_Name").Caption(), "d");
    EXPECT_EQ(last([&] { press(card.Ctrl("Button_ApplyJoin")); }), "申请已经送出，请等待会长同意2617, 4");
    press(card.Ctrl("Button_Close"));
    Open(WND_FactionCardState);
    settle();
    EXPECT_FALSE(IsShowing(WND_FactionCardState)) << "of none";
    reply(CMD_JoinGuildResult, 1, 3);
    settle();
    EXPECT_TRUE(IsShowing(WND_FactionDetailState) && !IsShowing(WND_FactionState)) << "he has one now";
}

TEST_F(GuildWindowsTest, AGuildIsFoundedWithItsToken)
{
    constexpr int token = 314;
    CUIState& founds = window(WND_FactionCreateState);
    Open(WND_FactionCreateState);
    settle();
    const CtrlRef name = founds.Ctrl("Edit_Input");
    const auto create = [&](const char* typed) {
        name.Caption(typed);
        return last([&] { press(founds.Ctrl("Button_Create")); });
    };
    hero.SetLevel(1);
    EXPECT_EQ(create(""), "请输入名称");
    EXPECT_EQ(create("青 云"), "这个名字不能用，请换一个");
    EXPECT_EQ(create("青云"), "你的等级还不能创建行会");
    hero.SetLevel(35);
    EXPECT_EQ(create("青云"), "");
    EXPECT_EQ(name.Caption(), "青云") << "he buys one first";
    EXPECT_EQ(window(WND_MaterialsNotice).Ctrl("Static_Read").Caption(), "【建会令】不足!");
    window(WND_MaterialsNotice).OnClose();
    settle();
    put(1, token);
    Net()->m_bMute = true; // the line is lost
    press(founds.Ctrl("Button_Create"));
    pass(1);
    Net()->m_bMute = false;
    EXPECT_TRUE(founds.IsFormShow()) << "for another try";
    EXPECT_EQ(create("青云"), "2613, '青云'");
    EXPECT_FALSE(founds.IsFormShow());
}

TEST_F(GuildWindowsTest, ApplicantsAreAnsweredOneByOneOrAtOnce)
{
    belong(GUILD_Leader);
    reply(CMD_ApplyJoin);
    EXPECT_TRUE(IsPending(PENDING_GuildApplicants));
    Open(WND_FactionReviewListState);
    settle();
    CUIState& review = window(WND_FactionReviewListState);
    const CtrlRef list = review.Ctrl("Member_List");
    const auto row = [&](int n) { return CtrlRef(list.Control()->RowAt(n)); };
    const auto come = [&](std::vector<ReviewListInfo> who) {
        reply(CMD_ApplyMsg_List, who);
        pass(0.1);
    };
    EXPECT_FALSE(IsPending(PENDING_GuildApplicants));
    come({{.id = 5, .actorHandle = 50, .name = "a", .online = 1},
          {.id = 6, .actorHandle = 60, .name = "b"},
          {.id = 7, .actorHandle = 70, .name = "c", .online = 1}});
    EXPECT_FALSE(review.Ctrl("Button_OneKey").Get<ATTR_ENABLED>());
    EXPECT_FALSE(row(1)["Button_Agree"].Get<ATTR_ENABLED>()) << "he is away";
    EXPECT_EQ(last([&] { press(row(0)["Text_Name"]); }), "");
    ModItem()->Request_OneKeyReEquip();
    while (asked() != "610") {}
    press(row(1)["Button_Refuse"]);
    EXPECT_EQ(row(1)["Text_Name"].Caption(), "c");
    EXPECT_EQ(asked(), "2629, 60, 0, 6");
    EXPECT_EQ(asked(), "2618") << "a list on its way may still have him";
    press(review.Ctrl("Button_OneKey"));
    EXPECT_EQ(asked(), "2629, 50, 1, 5");
    EXPECT_EQ(asked(), "2629, 70, 1, 7");
    EXPECT_EQ(list.Get<ATTR_LIST_NUM>(), 0);
}
