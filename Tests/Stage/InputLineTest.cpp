#include "Stage/InputLine.h"

#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

class InputLineTest : public test::StageTest {
protected:
    InputLineTest()
    {
        line->position({200, 20});
        root->attach(line);
        Input::listen(*line, -130, true);
        line->begun = [this] { heard += "begun "; };
        line->changed = [this] {
            heard += "changed ";
            line->text(line->text() + "*"); // no second call
        };
        line->done = [this] { heard += "done "; };
        line->ended = [this] { heard += "ended "; };
    }
    std::string tap(float x, float y)
    {
        for (const auto phase : {Touch::Down, Touch::Up}) Host::touch(phase, 1, x, kHeight - y);
        step();
        return std::exchange(heard, "");
    }
    std::string type(const std::string& text)
    {
        text == "<" ? Host::erased() : Host::typed(text);
        step();
        return std::exchange(heard, "") + line->text();
    }
    Ref<InputLine> line = InputLine::make({100, 30}, SOURCE "Tests/Stage/Pictures/white.png", "", 18);
    std::string heard;
};

} // namespace

TEST_F(InputLineTest, TakesWhatIsTypedWhileItHasTheKeyboard)
{
    EXPECT_EQ(type("a"), "");
    EXPECT_EQ(tap(200, 20), "begun ");
    EXPECT_EQ(type("中a"), "changed 中a*");
    line->changed = nullptr;
    EXPECT_EQ(type("<"), "中a");
    EXPECT_EQ(type("<"), "中");
    EXPECT_EQ(type("<"), "");
    line->limit = 3;
    EXPECT_EQ(type("中文字多\n"), "done ended 中文字");
    EXPECT_EQ(type("a"), "中文字");

    // A touch elsewhere ends it and goes on to whoever is there.
    struct Button : TouchListener {
        int hits = 0;
        bool down(const Touch&) override { return ++hits; }
    } button;
    Input::listen(button, -129, true);
    EXPECT_EQ(tap(200, 20), "begun ");
    EXPECT_EQ(tap(10, 290), "ended ");
    EXPECT_EQ(button.hits, 1);
    root->visible(false);
    EXPECT_EQ(tap(200, 20), "");
    EXPECT_EQ(button.hits, 2);
    root->visible(true);

    EXPECT_EQ(tap(200, 20), "begun ");
    line->detachSelf();
    EXPECT_EQ(type("a"), "中文字");
    EXPECT_EQ(Typing::receiver(), nullptr);
}

TEST_F(InputLineTest, StandsAboveTheKeyboardWhileTyping)
{
    step();
    EXPECT_NE(at(155, 10), 0u);
    tap(200, 20);
    Host::keyboard(KeyboardPhase::Shown, 100);
    step();
    EXPECT_EQ(at(155, 10), 0u);
    EXPECT_NE(at(155, 101), 0u);
    EXPECT_EQ(line->position(), Vec(200, 20));
    EXPECT_EQ(tap(200, 110), ""); // still the same line
    tap(200, 20);
    EXPECT_EQ(Typing::receiver(), nullptr);
    step();
    EXPECT_NE(at(155, 10), 0u);

    Screen::design({kWidth, kHeight - 100}); // ends 50 pixels above the screen's foot
    tap(200, 70);
    for (const auto& [covered, foot] : {std::pair(40, 55), std::pair(100, 100)}) {
        Host::keyboard(KeyboardPhase::Shown, float(covered));
        step();
        EXPECT_EQ(at(155, float(foot - 1)), 0u) << covered;
        EXPECT_NE(at(155, float(foot + 1)), 0u) << covered;
    }
}
