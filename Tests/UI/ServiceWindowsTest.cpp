// What players write to those who make the game, and what comes back.
#include "Game/Object/RoleData.h"
#include "Game/Object/ServiceData.h"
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
}
