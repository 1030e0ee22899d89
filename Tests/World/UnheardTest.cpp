// On a slow line a second tap pays nothing, nor does a yes to what was asked before the first one had been heard.
#include "ClientNet/Source/Unheard.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/Wire.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Notice/TextPlaces.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/World/TownFixture.h"

using namespace test;

namespace {

class UnheardTest : public TownTest {
protected:
    ~UnheardTest() override { stage::Host::clock(nullptr); }

    void Enter(const std::string& more)
    {
        s_Now = GetMSTime() * 1'000; // it stands while he enters, however long that takes
        stage::Host::clock([] { return s_Now.load(); });
        TownTest::Enter(more, {"--quiet", "--paced"});
    }
    void Pass(int64_t ms)
    {
        s_Now += ms * 1'000;
        server->CatchUp();
    }
    template <class C> bool Until(C condition)
    {
        return TownTest::Until([&] { return Pass(25), condition(); });
    }
    void Arrive()
    {
        Enter(R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
hero.lessons, Town.bite = -1, 0
import Feature
real, late, lines = Feature.Everybody.answer, 0, {'fast': 0, 'slow': 1.5, 'bad': 6.5}
def answer(self, command, *values):
    global late
    if values and values[0] in ('fast', 'slow', 'bad'):
        late = lines[values[0]]
    elif late:
        later(late, real, self, command, *values)
    else:
        real(self, command, *values)
Feature.Everybody.answer = answer
)");
        BeHeard();
        Wait(1);
    }
    void Say(const std::string& text)
    {
        FLASH_MSG message;
        ASSERT_TRUE(message.SetCMD(CMD_SendStringMsg, "%s%d", text, 0));
        Net()->SendCmdMsg(&message);
        Pass(0);
    }
    void Wait(double seconds)
    {
        const int64_t end = GetMSTime() + int64_t(seconds * 1000);
        Until([end] { return GetMSTime() >= end; });
    }
    void BeHeard() // what he has said by now
    {
        const int64_t said = Unheard().Await();
        ASSERT_TRUE(Until([said] { return Unheard().Heard() >= said; }));
    }
    void Press(WND window, const char* button)
    {
        ASSERT_TRUE(Until([window] { return IsShowing(window); }));
        const CUIState& page = *UIManager()->GetDialog(window);
        ASSERT_TRUE(Until([&] { return GetMSTime() - page.ShownAt() > 500; })) << "he reads it";
        const stage::Box at = page.Ctrl(button).Get<ATTR_WORLD_RECT>();
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up})
            Finger(phase, {at.x + at.w / 2, at.y + at.h / 2});
    }
    int Paid(const std::string& request) // since the last time
    {
        int times = 0;
        for (Pass(0); server->HasReceived();) times += server->Received() == request;
        return times;
    }

    static inline std::atomic<int64_t> s_Now; // microseconds
};

} // namespace

static const test::Alone alone("UnheardTest");

TEST_F(UnheardTest, ASecondTapPaysNothing)
{
    Arrive();
    constexpr struct {
        WND window;
        const char *button, *request;
    } kinds[] = {
        {WND_FactionBeastTabletState, "Button_PersonChallenge", "2654, 1, 0, 1"},
        {WND_TreasureHuntState, "Button_Hunt50", "149, 50"},
        {WND_BagState, "Button_Fix_Coins", "536, 0, 1"},
    };
    for (const auto& [window, button, request] : kinds) {
        Open(window);
        Wait(0.7);
        Say("slow");
        Press(window, button);
        Wait(0.4);
        Press(window, button);
        EXPECT_EQ(Paid(request), 1) << request;
        BeHeard();
        Press(window, button);
        EXPECT_EQ(Paid(request), 1) << request << ": it has been heard";
        Say("fast");
        BeHeard();
        Close(window);
    }

    Open(WND_WarehouseState);
    Say("bad");
    Press(WND_WarehouseState, "Button_Active_Gird");
    CUIObject& more = *UIManager()->GetDialog(WND_WarehouseState)->Ctrl("Button_Active_Gird").Control();
    Wait(5.5);
    EXPECT_FALSE(more.OnGetEnabled()) << "nobody has heard of it yet";
    EXPECT_TRUE(Until([&] { return more.OnGetEnabled(); }));
}

// What else is on its way doesn't matter.
TEST_F(UnheardTest, AnOldQuestionPaysNothing)
{
    Arrive();
    Open(WND_FactionAureoleState);
    Wait(0.7);
    Say("slow");
    ModActive()->Request_Invest(1); // costs, too, and is on its way
    for (const int paid : {1, 0, 1}) {
        Press(WND_FactionAureoleState, "Pic_Item1&Button_Open");
        ASSERT_TRUE(Until([] { return IsShowing(WND_MsgBoxState); }));
        if (paid == 0) BeHeard(); // what was asked while the first one was on its way
        Press(WND_MsgBoxState, "Button_Enter");
        EXPECT_EQ(Paid("2643, 1"), paid);
    }
    BeHeard();
    Press(WND_FactionAureoleState, "Pic_Item1&Button_Open");
    Press(WND_MsgBoxState, "Button_Check"); // don't ask again
    Press(WND_MsgBoxState, "Button_Enter");
    EXPECT_EQ(Paid("2643, 1"), 1);
    for (const char* line : {"slow", "fast"}) {
        BeHeard();
        Wait(1);
        Say(line);
        for (int taps = 0; taps < 2; ++taps, Wait(0.3)) Press(WND_FactionAureoleState, "Pic_Item1&Button_Open");
        EXPECT_EQ(Paid("2643, 1"), 1) << line << ": nothing has changed before his eyes";
    }
}

TEST(CheckTest, AnAnswerProvesNoMoreThanItMay)
{
    int64_t now = 1'000'000;
    stage::Host::clock([&now] { return now * 1'000; });
    CUnheard line;
    const int64_t refused = line.Await();
    line.OnNotice();
    const int64_t next = line.Await(); // in the same millisecond
    line.OnCheck();
    line.OnChecked();
    EXPECT_TRUE(line.IsRefused(refused));
    EXPECT_FALSE(line.IsRefused(next));

    line.OnCheck();
    now += 16'000;
    const int64_t later = line.Await();
    line.OnCheck();
    now += 4'000;
    line.OnChecked(); // the first one, after 20 seconds
    EXPECT_LT(line.Heard(), later);
    stage::Host::clock(nullptr);
}

// A server refuses most requests with a notice alone, and answers others later than the check of the line.
TEST_F(UnheardTest, OnlyANoticeRefuses)
{
    Enter("@asked\ndef NetCheck(value): return value\n");
    for (const int place : {0, int(TEXT_Bar), int(TEXT_FloatsToo)}) {
        Waiting answer;
        answer.Begin();
        if (place > 0) Reply(CMD_ShowTipMsg, place, "元宝不足");
        BeHeard();
        EXPECT_EQ(bool(answer), place != TEXT_FloatsToo) << "what runs by is told to everybody";
    }
}

// A second tap pays nothing before any check has been answered either, nor when few are. Where none ever is, he may do
// as he likes.
TEST_F(UnheardTest, AServerMayAnswerFewChecks)
{
    Enter(R"(
import Login, Reward
checks, few = 0, 0
@asked
def SendStringMsg(text):
    global few
    few = int(text)
@asked
def NetCheck(value):
    global checks
    checks += 1
    if few and checks % few == 0: return value
)");
    const auto pays = [](bool forMore = false) {
        CTapped tap;
        forMore ? ModItem()->Request_ActiveWareHouse() : ModItem()->Request_FixAllEquip(0, 1);
        return tap.Refusal() == REFUSAL::None;
    };
    const auto play = [&](int seconds) {
        while (seconds-- > 0) {
            Unheard().Await(); // an answer, each second
            Frames(3);
            Pass(1'000);
        }
    };
    EXPECT_TRUE(pays());
    EXPECT_FALSE(pays());
    play(21);
    EXPECT_TRUE(pays());
    EXPECT_TRUE(pays());
    EXPECT_TRUE(pays(true));
    EXPECT_FALSE(pays(true)) << "he has seen nothing yet";

    Say("3");
    play(60);
    EXPECT_TRUE(pays());
    EXPECT_FALSE(pays());
    play(30);
    EXPECT_TRUE(pays());
    EXPECT_LT(Unheard().Silence(), 20'000);
}

// While the phone slept the line may have died, but a slow server is none, nor one that answers few checks.
TEST_F(UnheardTest, ALineThatLivesOutlastsHisSleep)
{
    constexpr int64_t night = 30'000'000;
    Enter(R"(
import Login, Reward
line, checks = '', 0
@asked
def SendStringMsg(text):
    global line
    line = text
@asked
def NetCheck(value):
    global checks
    checks += 1
    if line == 'slow':
        later(3, send, 'NetCheck', value)
    elif checks % 2:
        return value
)");
    LoginData::s_LoginPort = 1; // there is no way back
    for (const char* line : {"slow", "seldom"}) {
        Say(line);
        for (int checks = 0; checks < 3; ++checks) BeHeard();
        Pass(night);
        Wait(20);
        ASSERT_FALSE(LoginData::m_IsReLogin) << line;
    }
}

// Else what waits would do so until the next check, some ten seconds.
TEST_F(UnheardTest, ACheckIsBehindWhatIsAwaitedAlsoWithinAMillisecond)
{
    Enter("@asked\ndef NetCheck(value): return value\n");
    ASSERT_TRUE(Until([] { return Unheard().Silence() == 0; }));
    const int64_t now = GetMSTime();
    Waiting().Begin();
    ModActive()->Request_NetCheck();
    EXPECT_GT(Unheard().Silence(), 0) << "its answer is waited for";
    ASSERT_TRUE(Until([now] { return Unheard().Heard() >= now; }));
    EXPECT_GT(Unheard().Heard(), now);
}
