#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIResource.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Stage/Loop.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

class MsgBoxTest : public WindowTest {
protected:
    MsgBoxTest()
    {
        surface(1000, 600);
        CDataBaseSystem::OpenEarly();
        CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad();
        CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
        std::string rows;
        for (const auto& [id, kind, once] : {std::tuple{20001, 1, 0},
                                             {20002, 2, 0},
                                             {20003, 3, 0},
                                             {20004, 4, 0},
                                             {20005, 5, 0},
                                             {20008, 8, 0},
                                             {20009, 9, 0},
                                             {20010, 10, 0},
                                             {20011, 1, 1},
                                             {BOX_Wedding, 2, 0},
                                             {150, 1, 0}})
            rows += std::to_string(id) + "\t0\t" + std::to_string(kind) + "\t5\t0\t提示\t%s\tNULL\t500\tOnCloseGame\t" +
                    (id == 20002 ? "OnCloseGame" : "NULL") + "\t0\t0\t0\t1\t0\t" + std::to_string(once) + "\t0\t0\n";
        std::string types = "INT\tINT\tINT\tINT\tINT\tSTRING\tSTRING\tSTRING\tINT\tSTRING\tSTRING";
        for (int i = 0; i < 8; ++i) types += "\tINT";
        CDataBaseSystem::ReLoadData(TBL_MsgBoxInfo, types + "\n-\n" + rows, "MsgBoxInfo.txt");
    }
    ~MsgBoxTest() override { NGuideMgr()->Release(); }

    void frame(double seconds = 0.025)
    {
        NGuideMgr()->Logic();
        step(seconds);
    }
    void press(const char* button)
    {
        const CUIObject* control = MsgBoxState()->Ctrl(button).Control();
        ASSERT_TRUE(control) << button;
        const Vec middle = control->toDesign({control->size().w / 2, control->size().h / 2});
        tap(middle.x, middle.y);
    }
    // What is asked until nothing is left to ask.
    std::string asked()
    {
        std::string texts;
        for (int i = 0; i < 20; ++i) {
            frame(0.5);
            if (!MsgBoxState()->IsFormShow()) continue;
            texts += TextIn(*MsgBoxState()->Ctrl("View_Msg").Control()) + ";";
            press("Button_Close");
        }
        return texts;
    }
};

struct AnswerTest : MsgBoxTest, testing::WithParamInterface<std::pair<int, const char*>> {};

} // namespace

static const test::Alone alone("MsgBoxTest", "AnswerTest");

TEST_F(MsgBoxTest, QuestionsComeOneByOne)
{
    Ask(BOX(20001), {"first"});
    Ask(BOX(20002), {"second"});
    Ask(BOX(20001), {"instead of the first"});
    Ask(BOX(20012));           // there is no such question
    Ask(BOX(20010), {"ugly"}); // of no known kind
    Ask(BOX(150), {"window"}); // the number of a window
    Ask(BOX(20005), {"last"});
    EXPECT_EQ(asked(), "instead of the first;second;last;");
}

TEST_F(MsgBoxTest, WhatIsOnTheScreenStaysUntilItIsAnswered)
{
    Ask(BOX(20001), {"first"});
    frame();
    Ask(BOX(20001), {"the same"});
    for (const char* who : {"second", "third", "second"}) Ask(BOX(20002), {who}); // each waits for a yes or no
    for (const char* couple : {"fourth", "fifth"}) Ask(BOX_Wedding, {couple});
    frame();
    EXPECT_TRUE(IsShowing(BOX(20001)));
    manager.HideState(WND_MsgBoxState); // by somebody else
    EXPECT_EQ(asked(), "first;third;second;fourth;fifth;");
}

TEST_F(MsgBoxTest, SomeAreAskedOnlyOnceInAWorld)
{
    Ask(BOX(20011), {"once"});
    EXPECT_EQ(asked(), "once;");
    Ask(BOX(20011), {"once"});
    EXPECT_EQ(asked(), "");
    manager.ForgetAll();
    Ask(BOX(20011), {"once"});
    EXPECT_EQ(asked(), "once;");
    EXPECT_FALSE(Loop::quitting());
    Confirm(BOX(20011), {"once"}); // unasked, it does what the answer would do
    EXPECT_TRUE(Loop::quitting());
}

TEST_F(MsgBoxTest, ATickedQuestionIsNotAskedAgain)
{
    Ask(BOX(20005), {"sure?"});
    frame(0.5);
    press("Button_Check");
    press("Button_Check");
    press("Button_Check");
    press("Button_Enter");
    EXPECT_TRUE(IsNoShowAgain(BOX(20005)));
}

TEST_F(MsgBoxTest, TheLastValueIsWhatThePlayerTypedOrTicked)
{
    const struct {
        int box;
        const char* control;
        SParam answer;
    } cases[] = {{20002, nullptr, "asked"},        {20003, "Edit_Input", "lin"}, {20004, "Edit_Input", "lin"},
                 {20005, "Button_Check", "asked"}, {20009, nullptr, false},      {20009, "Button_Check", true}};
    for (const auto& [box, control, answer] : cases) {
        Ask(BOX(box), {"sure?"}, {1, 2, 3, "asked"});
        frame(0.5);
        ASSERT_TRUE(IsShowing(BOX(box)));
        if (control) press(control);
        Host::typed("lin");
        frame();
        EXPECT_TRUE(MsgBoxState()->Answer().IsEqual(answer)) << box;
        press("Button_Close");
        frame(0.5);
    }
}

// The game ends with it.
TEST_P(AnswerTest, CallsWhatTheTableNames)
{
    const auto [box, button] = GetParam();
    Ask(BOX(box), {"sure?"});
    frame(button ? 0.5 : 0.3);
    tap(5, 5); // beside it
    EXPECT_TRUE(IsShowing(BOX(box)));
    EXPECT_FALSE(Loop::quitting());
    if (button) press(button);
    for (int i = 0; i < 40 && !button; ++i) frame();
    EXPECT_TRUE(Loop::quitting());
}

INSTANTIATE_TEST_SUITE_P(, AnswerTest,
                         testing::Values(std::pair(20002, "Button_Enter"), std::pair(20002, "Button_Cancel"),
                                         std::pair(20008, nullptr))); // no answer is a yes
