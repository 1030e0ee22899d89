// A private talk: whose lines are on screen, and whom the own ones reach.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/UI/UIState/Notice/NoticeAnswers.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Inside.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class SingleChatTest : public ItemWindowTest {
protected:
    SingleChatTest() { hero.SetCharName("侠客"); }

    static void says(int id, const char* name, const std::string& text)
    {
        Reply(CMD_DialogChat, id, name, text, 1, 0, 21, 2);
    }
    std::string shown() { return TextIn(*chat.Ctrl("Chat_Bar", "TXT_Message").Control()); }
    static std::string waiting() // who has written, and how often
    {
        std::string all;
        for (const auto& notice : RoleData<PendingNotices>().icons)
            all += notice.args[0].stdString() + std::to_string(notice.count) + " ";
        return all;
    }
    void type(const std::string& text)
    {
        press(chat.Ctrl("Static_Input"));
        Inside::typed(text);
        pass(0.1);
    }

    CUIState& chat = window(WND_SingleChatState);
};

} // namespace

TEST_F(SingleChatTest, EachTalkHasAllItsLines)
{
    std::string eighty;
    for (int i = 0; i < 80; ++i) eighty += "好";
    says(5, "阿木", "在}吗");
    says(6, "小青", eighty);
    says(5, "阿木", "在吗？");
    EXPECT_EQ(waiting(), "阿木2 小青1 ");
    for (const auto& [name, next] : {std::pair("阿木", "木头"), {"木头", "阿木"}}) {
        CObjectManager objects;
        objects.NewPlayerOther(5)->SetCharName(name);
        Reply(CMD_ChangeRoleName, int64_t(5), next);
        EXPECT_EQ(waiting(), std::string(next) + "2 小青1 ");
    }

    AnswerNotice(RoleData<PendingNotices>().icons[0].id);
    settle();
    EXPECT_EQ(shown(), "阿木 说: 在｝吗阿木 说: 在吗？");
    EXPECT_EQ(waiting(), "小青1 ");
    type("只告诉阿木");
    DoWithPlayer(BTN_Chat, {.name = "小青", .id = 6, .job = 2, .sex = 1, .level = 21});
    settle();
    EXPECT_EQ(shown(), "小青 说: " + eighty);
    EXPECT_EQ(waiting(), "");
    type("你好");
    for (const bool lost : {true, false}) {
        Net()->m_bMute = lost;
        press(chat.Ctrl("Button_Send"));
        pass(1);
        EXPECT_EQ(shown() == "小青 说: " + eighty, lost) << "what didn't go out is still to be sent";
    }
    EXPECT_EQ(asked(), "1552, 6, '小青', '你好'");
    says(5, "阿木", "人呢");
    says(6, "小青", "走吧");
    EXPECT_EQ(shown(), "小青 说: " + eighty + "侠客 说: 你好小青 说: 走吧");
    EXPECT_EQ(waiting(), "阿木1 ");
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_Private].lines.back().receiver, "小青");

    press(chat.Ctrl("Button_Close"));
    settle();
    Open(WND_SingleChatState, "小青");
    settle();
    EXPECT_EQ(shown(), "") << "closing has ended the talk";
    Open(WND_SingleChatState, "阿木");
    EXPECT_EQ(shown(), "阿木 说: 人呢");
}

// More than a chat holds: the newest are there, and can be scrolled to.
TEST_F(SingleChatTest, ALongTalkIsReadFromItsEnd)
{
    for (int i = 0; i < 302; ++i) says(5, "阿木", std::to_string(i) + "。");
    Open(WND_SingleChatState, "阿木");
    settle();
    EXPECT_TRUE(shown().ends_with("说: 300。阿木 说: 301。"));
    EXPECT_GT(chat.Ctrl("Chat_Bar", "TXT_Message").Get<ATTR_CY>(), 3'000);
}

TEST_F(SingleChatTest, HisPlaceIsSentAsALink)
{
    says(5, "阿木", "在哪");
    Open(WND_SingleChatState, "阿木");
    settle();
    const CtrlRef place = chat.Ctrl("Button_SendPos");
    hero.m_nMapID = 99'999; // there is no such place, but he must wait now
    EXPECT_EQ(outcome([&] { press(place), press(place); }), GetClientNotice(NOTICE{1}));
    press(chat.Ctrl("Button_Close"));
    settle();
    hero.m_nMapID = 1;
    DoWithPlayer(BTN_Chat, {.name = "阿木", .id = 5, .job = 2, .sex = 1, .level = 21});
    settle();
    EXPECT_EQ(outcome([&] { press(place); }), "1552, 5, '阿木', '我当前在{007#5(1.0.0),}点击前往！'");
}

TEST_F(SingleChatTest, WhatHeSaysToOneIsNotForTheNext)
{
    says(5, "阿木", "在吗");
    says(6, "小青", "在吗");
    Open(WND_SingleChatState, "阿木");
    settle();
    press(chat.Ctrl("Button_Voice"));
    const Box button = chat.Ctrl("Button_PressSpeak").Get<ATTR_WORLD_RECT>();
    touch(Touch::Down, button.x + 20, button.y + 20);
    pass(0.1);
    EXPECT_TRUE(GetChatSystem()->IsRecording());
    Open(WND_SingleChatState, "小青");
    EXPECT_FALSE(GetChatSystem()->IsRecording());
    EXPECT_EQ(outcome([&] { touch(Touch::Up, button.x + 20, button.y + 20); }), "");
}

TEST_F(SingleChatTest, ALayoutMayHaveNoPlaceForTheLine)
{
    layout("SingleChatForm.xml", R"(<Dialog><Attribute id="Dialog_SingleChat" cx="700" cy="400"/>
        <Button><Attribute id="Button_Send" x="500" cx="100" cy="100"/></Button></Dialog>)");
    DoWithPlayer(BTN_Chat, {.name = "小青", .id = 6, .job = 2, .sex = 1, .level = 21});
    settle();
    const Vec line = chat.Ctrl().Control()->toDesign({220, 52});
    for (const auto phase : {Touch::Down, Touch::Up}) touch(phase, line.x, line.y), step();
    Inside::typed("你好");
    press(chat.Ctrl("Button_Send"));
    EXPECT_EQ(asked(), "1552, 6, '小青', '你好'");
}
