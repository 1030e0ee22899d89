// A tap counts for what the player saw when his finger came down.
#include "Engine/UI/UIEvents.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

struct Person {
    std::string name;
};

// Rows of people, each with a button; below them one for all, and under that one another.
struct People : CUIState {
    People() : CUIState("People") {}
    void registerAllCallFunc() override
    {
        Bind({
            {UI_SHOWN, &People::Draw},
            {UIEvent::ChangeArea, &People::Draw},
            {"List", UI_CLICK, &People::OnPerson},
            {"Button_All", UI_CLICK, &People::OnAll},
            {"Button_Next", UI_CLICK, &People::OnNext},
            {UI_KEY_BACK, &People::OnBack},
        });
    }
    void Draw()
    {
        for (auto [row, person] : Ctrl("List").Fill(people)) row["Button_Call"].Caption(person.name);
    }
    void OnPerson(const Tap& tap) { log += people.at(size_t(tap.index)).name + ";"; }
    void OnAll() { log += "all;"; }
    void OnNext() { log += "next;"; }
    void OnBack() { log += "back;"; }
    std::vector<Person> people{{"lin"}, {"mei"}, {"an"}};
    std::string log;
};

struct Notice : People {
    bool OnlyTells() const override { return true; }
};

struct Question : CUIState {
    Question() : CUIState("Question") {}
    void registerAllCallFunc() override { Bind({{"Button_Yes", UI_CLICK, &Question::OnYes}}); }
    bool MustBeRead() const override { return true; }
    void OnYes()
    {
        ++answers;
        HideForm();
    }
    int answers = 0;
};

class TapsTest : public WindowTest {
protected:
    static constexpr float kX = 50;
    static constexpr float kAll = 20; // the rows are 40 high, the first one at the top

    TapsTest()
    {
        const std::string frame = R"(<Attribute visible="true" cx="200" cy="300" id=)";
        layout("HelpForm.xml", "<Dialog>" + frame + R"("People"/>
            <ScrollList><Attribute id="List" y="100" cx="100" cy="200"/>
                <ListItem><Attribute cx="100" cy="40"/>
                    <Button><Attribute id="Button_Call" cx="100" cy="40" soundid="0"/></Button>
                </ListItem>
            </ScrollList>
            <Button><Attribute id="Button_Next" cx="100" cy="40" soundid="0"/></Button>
            <Button><Attribute id="Button_All" cx="100" cy="40" soundid="0"/></Button></Dialog>)");
        layout("MsgBoxEnterCancelForm.xml", R"(<Attribute layer="65"/><Dialog>)" + frame + R"("Question"/>
            <Button><Attribute id="Button_Yes" cx="100" cy="40" soundid="0"/></Button></Dialog>)");
        window.Initial(WND_HelpState, FORM_Help);
        other.Initial(WND_SystemState, FORM_Help);
        question.Initial(WND_MsgBoxState, FORM_MsgBoxEnterCancel);
        window.ShowForm();
        step(1);
    }
    static float Row(int n) { return 280 - 40 * float(n); }
    People window, other; // of the same looks
    Question question;
};

} // namespace

TEST_F(TapsTest, WhoMovesUnderTheFingerIsntMeant)
{
    struct Case {
        std::vector<Person> after;
        const char* called;
    };
    const Case cases[] = {
        {{{"lin"}, {"mei"}, {"an"}}, "mei;"},
        {{{"lin"}, {"mei"}}, "mei;"},
        {{{"mei"}, {"an"}}, ""},
        {{{"new"}, {"lin"}, {"mei"}, {"an"}}, ""},
        {{}, ""},
    };
    for (const bool drawn : {true, false}) // or the news have come since the last frame
        for (const Case& c : cases) {
            SCOPED_TRACE(&c - cases);
            window.people = cases[0].after;
            window.Draw();
            window.log.clear();
            touch(Touch::Down, kX, Row(1));
            step(0.1);
            window.people = c.after;
            if (drawn)
                window.Draw();
            else
                window.Hear(UIEvent::ChangeArea, {"", 0, 0, 0});
            touch(Touch::Up, kX, Row(1));
            step();
            EXPECT_EQ(window.log, c.called);
            step(1);
        }
}

TEST_F(TapsTest, TheSecondTapOfADoubleTapIsForTheSameWindowOrForNone)
{
    tap(kX, kAll);
    tap(kX, kAll);
    EXPECT_EQ(window.log, "all;all;") << "nothing has come between";
    question.ShowForm();
    tap(kX, kAll);
    EXPECT_EQ(question.answers, 0) << "it was for the window below";
    step(0.5);
    tap(kX, kAll);
    tap(kX, kAll);
    EXPECT_EQ(question.answers, 1);
    EXPECT_EQ(window.log, "all;all;") << "it was for the question";
    tap(kX, Row(0));
    EXPECT_EQ(window.log, "all;all;lin;") << "elsewhere he means it";
    step(0.5);
    tap(kX, kAll);
    EXPECT_EQ(window.log, "all;all;lin;all;");
}

TEST_F(TapsTest, TheSecondTapOfADoubleTapIsntForWhatHasTakenItsButtonsPlace)
{
    tap(kX, kAll);
    window.Ctrl("Button_All").Visible(false);
    tap(kX, kAll);
    EXPECT_EQ(window.log, "all;");
    step(0.5);
    tap(kX, kAll);
    EXPECT_EQ(window.log, "all;next;");
}

TEST_F(TapsTest, ASecondThumbDoesntHideADoubleTap)
{
    tap(kX, kAll);
    window.HideForm();
    window.RemoveForm(); // as each second
    other.ShowForm();
    tap(150, 150);
    tap(kX, kAll);
    EXPECT_EQ(other.log, "") << "it has come up under the finger";
}

TEST_F(TapsTest, WhatOnlyTellsSomethingLiesInNobodysWay)
{
    Notice notice;
    notice.Initial(WND_ChangeHPState, FORM_Help);
    notice.ShowForm();
    tap(kX, kAll);
    TouchDispatcher().OnKeyBack();
    EXPECT_EQ(window.log, "all;back;");
    notice.RemoveForm();
}

TEST_F(TapsTest, WhatCantBeTouchedAnyMoreHasLostItsFinger)
{
    const std::pair<const char*, std::function<void(bool)>> ways[] = {
        {"seen", [this](bool on) { window.Ctrl("Button_All").Visible(on); }},
        {"lit", [this](bool on) { window.Ctrl("Button_All").Enabled(on); }},
        {"open", [this](bool on) { on ? window.ShowForm() : window.HideForm(); }},
    };
    for (const auto& [what, turn] : ways)
        for (const bool again : {false, true}) { // before he lifts it
            touch(Touch::Down, kX, kAll);
            step();
            turn(false);
            step();
            if (again) turn(true);
            touch(Touch::Up, kX, kAll);
            step();
            EXPECT_EQ(window.log, "") << what << ' ' << again;
            turn(true);
            step(1);
        }
}

TEST_F(TapsTest, WhatTheOtherThumbHasDoneMeanwhileChangesWhatHeMeant)
{
    for (const auto& [first, taps, why] : {std::tuple{1, "lin;", "it may be about somebody else now"},
                                           {0, "all;lin;", "in turns he taps as fast as he can"}}) {
        window.log.clear();
        touch(Touch::Down, kX, kAll);
        touch(Touch::Down, kX, Row(0), 1);
        step();
        for (const int finger : {first, 1 - first}) touch(Touch::Up, kX, finger ? Row(0) : kAll, finger);
        step();
        EXPECT_EQ(window.log, taps) << why;
    }
}

TEST_F(TapsTest, AButtonFollowsOneFinger)
{
    for (const auto phase : {Touch::Down, Touch::Up}) {
        for (const int finger : {0, 1}) touch(phase, kX, kAll, finger);
        step();
    }
    EXPECT_EQ(window.log, "all;");
}

TEST_F(TapsTest, AQuestionIsReadBeforeItIsAnswered)
{
    const std::pair<double, int> cases[] = {{0.1, 0}, {0.3, 0}, {0.5, 1}}; // seconds after it has come
    for (const auto& [after, answers] : cases) {
        question.answers = 0;
        question.ShowForm();
        step(after);
        touch(Touch::Down, kX, kAll);
        step();
        step(0.5); // however long he holds it
        touch(Touch::Up, kX, kAll);
        step();
        EXPECT_EQ(question.answers, answers) << after;
        question.HideForm();
        step(1);
    }
}
