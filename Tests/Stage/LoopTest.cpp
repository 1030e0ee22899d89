#include "Stage/Loop.h"

#include "Stage/Ticker.h"
#include "Tests/Stage/StageTest.h"

using namespace stage;

namespace {

// A game that only notes what reaches it, and its host.
struct Game : Application, HostCalls {
    explicit Game(Ref<Node> root) : root(root) {}
    bool launched() override
    {
        heard += "launched ";
        Loop::show(root);
        return true;
    }
    void toBackground() override { heard += "background "; }
    void toForeground() override { heard += "foreground "; }
    void finish() override { heard += "finish "; }
    Ref<Node> root;
    std::string heard;
};

struct Exit : Node {
    explicit Exit(std::string& heard) : heard(heard) {}
    void left() override { heard += "left "; }
    std::string& heard;
};

class LoopTest : public test::StageTest {
protected:
    LoopTest()
    {
        Host::clock([this] { return now; });
    }
    int64_t now = 5'000'000'000;
};

} // namespace

static const test::Alone alone("LoopTest");

TEST_F(LoopTest, StepsLastAsLongAsTheTimeSinceTheLastOne)
{
    Game game(root);
    Loop::start(game);
    std::vector<float> lengths;
    const Slot slot = Ticker::everyFrame([&](float seconds) { lengths.push_back(seconds); });
    for (const int64_t later : {7'000'000, 25'000, 26'000, 200'000'000, -1'000'000}) {
        now += later;
        EXPECT_TRUE(Host::frame());
    }
    EXPECT_EQ(lengths, std::vector<float>({0, 0.025f, 0.026f, 30, 0}));
}

TEST_F(LoopTest, WaitsUntilAStepIsDueAndCatchesNothingUp)
{
    Host::clock(nullptr);
    Game game(root);
    Loop::start(game);
    Loop::interval(0.01);
    int blocked = 0;
    const Slot slot = Ticker::everyFrame([&](float) {
        if (++blocked == 3) std::this_thread::sleep_for(std::chrono::milliseconds(100));
    });
    const int64_t begin = Host::nowMs();
    for (int i = 0; i < 13; ++i) Host::frame();
    EXPECT_GE(Host::nowMs() - begin, 20 + 100 + 9 * 10);
}

TEST_F(LoopTest, HearsOfTheBackgroundFromAnyThreadButStepsOnItsOwn)
{
    Game game(root);
    Loop::start(game);
    std::thread(Host::background).join();
    EXPECT_EQ(game.heard, "launched ");
    EXPECT_TRUE(Host::frame());
    EXPECT_EQ(game.heard, "launched background ");

    test::expectLog("another thread");
    std::thread([] { EXPECT_FALSE(Host::frame()); }).join();
    std::thread(Host::surfaceGone).join();
    EXPECT_TRUE(Host::frame());
}

TEST_F(LoopTest, EndsOnceAndForGood)
{
    Game game(nullptr);
    game.root = Ref<Exit>::make(game.heard);
    Host::use(game);
    Loop::start(game);
    Host::background();
    Host::foreground();
    const Slot first = Ticker::everyFrame([&](float) {
        Loop::quit();
        game.heard += "quit ";
    });
    Slot second = Ticker::everyFrame([&](float) { game.heard += "more "; });
    EXPECT_FALSE(Host::frame());
    EXPECT_FALSE(second);
    EXPECT_EQ(game.heard, "launched background foreground quit left finish ");

    Host::background();
    Host::touch(Touch::Down, 1, 0, 0);
    Host::surfaceGone();
    Screen::surface(10, 10);
    EXPECT_FALSE(Host::frame());
    EXPECT_FALSE(Screen::ready());
    EXPECT_EQ(game.heard, "launched background foreground quit left finish ");
}

TEST_F(LoopTest, NothingToShowIsTheEnd)
{
    test::expectLog("the game has nothing to show");
    Game game(nullptr);
    Host::use(game);
    EXPECT_FALSE(Loop::start(game));
    EXPECT_FALSE(Host::frame());
    EXPECT_EQ(game.heard, "launched finish ");
}
