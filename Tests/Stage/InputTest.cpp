#include "Stage/Input.h"

#include "Stage/Typing.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

std::string heard; // by all listeners of a test, in order

struct Ear : Shared, TouchListener {
    explicit Ear(char name, bool claims = true) : name(name), claims(claims) {}
    bool down(const Touch& touch) override
    {
        const Keep keep;
        note('d', touch);
        if (onDown) onDown();
        return claims;
    }
    void move(const Touch& touch) override { note('m', touch); }
    void up(const Touch& touch) override { note('u', touch); }
    void cancel(const Touch& touch) override { note('c', touch); }
    void note(char what, const Touch& touch)
    {
        heard += {name, what, char('0' + touch.id)};
        place = touch.at;
    }
    const char name;
    const bool claims;
    Vec place;
    std::function<void()> onDown;
};

class InputTest : public test::StageTest {
protected:
    InputTest() { heard.clear(); }

    std::string after(std::initializer_list<Touch> touches)
    {
        heard.clear();
        for (const Touch& t : touches) Host::touch(t.phase, t.id, t.at.x, t.at.y);
        step();
        return heard;
    }
    static constexpr auto Down = Touch::Down, Move = Touch::Move, Up = Touch::Up;
};

} // namespace

TEST_F(InputTest, EachFingerGoesItsOwnRoad)
{
    Ear back('b'), front('f'), watcher('w', false);
    Input::listen(back, 0, true);
    Input::listen(front, -129, true);
    Input::listen(watcher, -130, true);
    EXPECT_EQ(after({{1, Down, {10, 10}}, {1, Move}, {1, Move}, {1, Up}}), "wd1fd1fm1fm1fu1");
    EXPECT_EQ(after({{1, Down, {10, 10}}, {2, Down, {70, 20}}}), "wd1fd1wd2fd2");
    EXPECT_EQ(front.place, Vec(70, kHeight - 20));
    EXPECT_EQ(after({{1, Move, {-10, 10}}}), "fm1");
    EXPECT_EQ(front.place, Vec(-10, kHeight - 10));
    EXPECT_TRUE(Input::isDown(2));
    EXPECT_EQ(after({{2, Down}}), "fc2wd2fd2"); // its end was lost

    surface(kWidth, kHeight); // a new surface comes after the old one is gone
    Host::surfaceGone();
    EXPECT_EQ(after({{3, Down}}), "fc1fc2wd3fd3");
    EXPECT_FALSE(Input::isDown(2));
    EXPECT_EQ(after({{1, Move}, {1, Up}}), "");
}

TEST_F(InputTest, ListenersComeAndGoInTheirOwnCalls)
{
    auto first = Ref<Ear>::make('1', false), second = Ref<Ear>::make('2'), late = Ref<Ear>::make('3');
    Input::listen(*second, 5, false);
    Input::listen(*first, 5, false);
    first->onDown = [&] {
        second = nullptr;
        Input::listen(*late, 6, false);
    };
    EXPECT_EQ(after({{1, Down}, {1, Up}}), "1d1");
    first->onDown = [&] { first = nullptr; };
    EXPECT_EQ(after({{1, Down}}), "1d13d1");
    late = nullptr;
    EXPECT_EQ(after({{1, Up}, {1, Down}}), "");
}

TEST_F(InputTest, TouchesComeInOrderBeforeTheNextUpdates)
{
    // All while one step takes long, from a thread of the host's.
    Ear ear('e');
    Input::listen(ear, 0, true);
    int updates = 0, atDown = 0;
    Slot longTouch;
    ear.onDown = [&] {
        atDown = updates;
        longTouch = Ticker::once(0.5f, [] { heard += "long"; });
    };
    const Slot slot = Ticker::everyFrame([&](float) {
        if (++updates > 1) return;
        std::thread([] {
            Host::touch(Down, 1, 0, 0);
            Host::touch(Move, 1, 0, 0);
            Host::touch(Up, 1, 0, 0);
        }).join();
    });
    step();
    EXPECT_EQ(heard, "");
    step(1);
    EXPECT_EQ(heard, "ed1em1eu1");
    EXPECT_EQ(atDown, 1);
    step(0.45);
    EXPECT_EQ(heard.find("long"), std::string::npos);
    step(0.05);
    EXPECT_NE(heard.find("long"), std::string::npos);
}

namespace {

struct Keyboard : HostCalls {
    std::string calls;
    void keyboard(bool open, bool secret) override { calls += open ? secret ? 'S' : 'O' : 'C'; }
};

struct Entry : TextReceiver {
    explicit Entry(char name) : name(name) {}
    void insert(const std::string& text) override { heard += text; }
    void backspace() override { heard += '<'; }
    void keyboardShown() override { heard += {name, '+'}; }
    void keyboardHidden() override { heard += {name, '-'}; }
    bool canDetach() override { return !stubborn; }
    bool secret() override { return name == 's'; }
    Node& node() override { return *place; }
    const char name;
    bool stubborn = false;
    Ref<Node> place = Ref<Node>::make();
};

class TypingTest : public InputTest {
protected:
    TypingTest()
    {
        Host::use(keyboard);
        for (Entry* box : {&one, &other}) root->attach(box->place);
        Input::onKey([](Key) { heard += "key"; });
    }
    ~TypingTest() override { Host::use(window); }

    // What the boxes hear and what the host is asked for in one step.
    std::string next()
    {
        step();
        return std::exchange(heard, "") + " " + std::exchange(keyboard.calls, "");
    }
    HostCalls& window = Host::calls();
    Keyboard keyboard;
    Entry one{'1'}, other{'s'};
};

} // namespace

TEST_F(TypingTest, OneBoxHasTheKeyboard)
{
    EXPECT_TRUE(Typing::attach(one));
    Host::keyboard(KeyboardPhase::Shown, 120);
    Host::typed("中a");
    Host::typed("\n");
    Host::erased();
    EXPECT_EQ(next(), "1+中a\n< O");
    EXPECT_EQ(Typing::height(), 120);

    EXPECT_FALSE(Typing::detach(other)); // a finger slipped off another box
    one.stubborn = true;
    EXPECT_FALSE(Typing::attach(other));
    one.stubborn = false;
    EXPECT_TRUE(Typing::attach(other));
    EXPECT_EQ(next(), "1- S");
    for (const auto phase : {KeyboardPhase::Hidden, KeyboardPhase::Shown}) Host::keyboard(phase, 120); // another one
    EXPECT_EQ(next(), "s+ ");

    Host::key(Key::Back);
    Host::key(Key::Back);
    EXPECT_EQ(next(), "s-key C");

    // The end of the keyboard before comes late.
    Typing::attach(one);
    Host::keyboard(KeyboardPhase::Hidden, 0);
    Host::keyboard(KeyboardPhase::Shown, 120);
    EXPECT_EQ(next(), "1+ O");
    Host::keyboard(KeyboardPhase::Hidden, 0); // the system's own doing
    EXPECT_EQ(next(), "1- C");
    EXPECT_EQ(Typing::receiver(), nullptr);
}

TEST_F(TypingTest, EndsWhenItsBoxIsOutOfSight)
{
    Typing::attach(one);
    root->visible(false);
    EXPECT_EQ(next(), "1- OC");
    root->visible(true);
    Typing::attach(one);
    one.place->detachSelf();
    EXPECT_EQ(next(), "1- OC");
    {
        Entry brief('b');
        root->attach(brief.place);
        Typing::attach(brief);
    }
    EXPECT_EQ(next(), " OC");
}
