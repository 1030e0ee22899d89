#include "Tests/UI/ItemWindows.h"

using namespace test;

using ChangeNameTest = ItemWindowTest;

TEST_F(ChangeNameTest, OnlyANameWithoutBlanksIsSentAndOnce)
{
    constexpr int64_t card = 5'000'000'001;
    CUIState& box = window(WND_ChangeName);
    Open(WND_ChangeName, card);
    settle();
    for (const char* refused : {"", " ", "Ann ", "An n"}) {
        box.Ctrl("Edit_Input").Caption(refused);
        EXPECT_NE(outcome([&] { press(box.Ctrl("Button_Enter")); }), "") << refused;
        EXPECT_EQ(box.Ctrl("Edit_Input").Caption(), "");
        EXPECT_TRUE(box.IsFormShow());
    }
    box.Ctrl("Edit_Input").Caption("安娜");
    press(box.Ctrl("Button_Enter"));
    EXPECT_FALSE(box.IsFormShow());
    EXPECT_EQ(asked(), "14375, 5000000001, '安娜'");
}
