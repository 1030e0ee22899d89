#include "Engine/UI/Callbacks.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

using ChangeNameTest = ItemWindowTest;

TEST_F(ChangeNameTest, OnlyANameWithoutBlanksIsSentAndOnce)
{
    CUIState& box = window(WND_ChangeName);
    const auto open = [&] {
        Callbacks::OnSpecialItemChangeName(0, int64_t{5'000'000'001}, 0, 0);
        settle();
    };
    const auto name = [&](const char* typed, const char* button = "Button_Enter") {
        box.Ctrl("Edit_Input").Caption(typed);
        return outcome([&] { press(box.Ctrl(button)); });
    };
    for (const char* button : {"Button_Cancel", "Button_Close"}) {
        open();
        EXPECT_EQ(name("安娜", button), "");
        EXPECT_FALSE(box.IsFormShow());
    }
    open();
    EXPECT_EQ(name(""), "请输入名称");
    for (const char* refused : {" ", "Ann ", "An n"}) {
        EXPECT_EQ(name(refused), "这里不能有空格");
        EXPECT_EQ(box.Ctrl("Edit_Input").Caption(), "");
    }
    EXPECT_TRUE(box.IsFormShow());
    box.Ctrl("Edit_Input").Caption("安娜");
    const auto tapTwice = [&] {
        for (int taps = 0; taps < 2 && box.IsExistForm(); ++taps) press(box.Ctrl("Button_Enter"));
    };
    EXPECT_EQ(outcome(tapTwice), "14375, 5000000001, '安娜'");
    EXPECT_FALSE(box.IsFormShow());
}
