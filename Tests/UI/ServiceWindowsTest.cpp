// What players write to those who make the game, and what comes back.
#include "Game/Object/RoleData.h"
#include "Game/Object/Service/ServiceData.h"
#include "Stage/Inside.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

using ServiceWindowsTest = ItemWindowTest;

TEST_F(ServiceWindowsTest, ASuggestionLeavesWithoutItsFaces)
{
    CUIState& service = window(WND_CustomerServiceState);
    Open(WND_CustomerServiceState);
    settle();
    const auto say = [&](const char* text) {
        return outcome([&] {
            press(service.Ctrl("Edit_Input"));
            Inside::typed(text);
            press(service.Ctrl("Button_Send"));
        });
    };
    EXPECT_EQ(say("&104,"), GetClientNotice(NOTICE{44}));
    EXPECT_EQ(say("多&104,一些}地图"), "300, '多一些}地图'");
    EXPECT_EQ(TextIn(*service.Ctrl("All_Bar", "TXT_Message").Control()),
              "我：多一些｝地图GM:您的建议已经发送成功！谢谢亲哦！");
    EXPECT_EQ(say("  "), "300, '  '");
}

TEST_F(ServiceWindowsTest, AQuestionIsAsLongAsTheServerTakes)
{
    CUIState& help = window(WND_GMHelpState);
    Open(WND_GMHelpState);
    settle();
    const CtrlRef page = help.Ctrl("Tap_Commit"), box = page["EditBox_QuestionContent"];
    press(page["Switch_Advice"]);
    std::string longest = "x";
    for (int i = 0; i < 85; ++i) longest += "好";
    const std::string refused = GetClientNotice(NOTICE{184}), sent = GetClientNotice(NOTICE{185});
    for (const auto& [text, comes, stays] : std::initializer_list<std::array<std::string, 3>>{
             {"", refused, ""},
             {longest + "y", refused, longest + "y"},
             {longest, sent + "1545, 2, '" + longest + "'", ""},
         }) {
        box.Caption(text);
        EXPECT_EQ(outcome([&] { press(page["Button_Commit"]); }), comes);
        EXPECT_EQ(box.Caption(), stays);
    }
    box.Caption("好");
    manager.ForgetAll();
    Open(WND_GMHelpState);
    const CtrlRef anew = window(WND_GMHelpState).Ctrl("Tap_Commit", "EditBox_QuestionContent");
    EXPECT_EQ(anew.Caption(), "") << "another one plays now";
}

TEST_F(ServiceWindowsTest, AnAnswerIsReadOnceItIsOnScreen)
{
    CUIState& help = window(WND_GMHelpState);
    const auto answer = [&] { return TextIn(*help.Ctrl("Tap_MyResponse", "ResponseContent", "GMContent").Control()); };
    const auto arrives = [&](int64_t id, int read, const char* text) {
        reply(CMD_ResponseSingle, id, read, "标题", "问题", text);
    };
    arrives(3, 0, "");
    arrives(5, 0, "五");
    arrives(7, 1, "七");
    Open(WND_GMHelpState);
    settle();
    press(help.Ctrl("Button_Response"));
    const CtrlRef questions = help.Ctrl("Tap_MyResponse", "ResponseList");
    const Box list = questions.Get<ATTR_WORLD_RECT>();
    const auto open = [&](int row) { tap(list.x + 100, list.y + list.h - 40 - 80 * float(row)), pass(0.1); };
    EXPECT_TRUE(TextIn(*questions.Control()).ends_with("标题标题标题"));
    EXPECT_EQ(outcome([&] { open(0); }), "1547, 5");
    EXPECT_EQ(outcome([&] { open(0); }), "");
    EXPECT_EQ(outcome([&] { open(1); }), "1549, 3");
    EXPECT_EQ(outcome([&] { arrives(3, 0, ""), pass(0.1); }), "");
    EXPECT_EQ(answer(), "暂未回复……");
    press(help.Ctrl("Button_Commit"));
    EXPECT_EQ(outcome([&] { arrives(3, 0, "三"), pass(0.1); }), "") << "nobody sees it yet";
    EXPECT_EQ(outcome([&] { press(help.Ctrl("Button_Response")); }), "1547, 3");
    EXPECT_EQ(answer(), "三");
    EXPECT_EQ(outcome([&] { reply(CMD_GMResponse, int64_t(3), "四"), pass(0.1); }), "1547, 3");
    EXPECT_EQ(answer(), "四");
}
