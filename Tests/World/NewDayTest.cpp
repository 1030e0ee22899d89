// What every window takes from a new day: left open over midnight, it says what it would say if he had come later.
#include "Engine/UI/AskAgain.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Tests/World/OpenWindows.h"

using namespace test;

namespace {

constexpr std::pair<WND, const char*> kExplained[] = {
    {WND_CombatPKState, "the fight goes on"},
    {WND_Pata2PKState, "likewise"},
    {WND_ChangeRoleWaitState, "it counts the seconds in dots"},
    {WND_PresentedState, "it proposes other words each time"},
    {WND_OtherPlayerState, "a ranking has looked at somebody else"},
};

// After midnight the server has other names for all and one more of everything, but for what a request was about.
constexpr char kDays[] = R"(
import time, Dungeons, Feature, Long
from datetime import datetime
def renamed(value):
    if isinstance(value, str) and Long.WORDS.fullmatch(value):
        Long.said.setdefault(value + '二', value)
        return value + '二'
    return type(value)(map(renamed, value)) if isinstance(value, (list, tuple)) else value
def counted(value):
    return value + 1 if type(value) is int and 1 < value < 1000 and value not in request else value
def changed(sent):
    is_time = sent == Dungeons.SysServerTime()
    return renamed(sent if is_time or not isinstance(sent, tuple) else tuple(map(counted, sent)))
Long.stretched, request, answer = changed, (), Feature.Everybody.answer
def heard(self, command, *values):
    global request
    request = values
    answer(self, command, *values)
Feature.Everybody.answer, opens = heard, Feature.answers['SendStringMsg']

@asked
def SendStringMsg(text, number):
    hero.long = text == 'midnight'
    if text == 'late':
        now = datetime.fromtimestamp(time.time() + Dungeons.ahead)
        Dungeons.ahead += (now.replace(hour=23, minute=58, second=0) - now).total_seconds()
        send('SysServerTime', *Dungeons.SysServerTime())
    elif text == 'midnight':
        Dungeons.ahead += 180
    else:
        opens(text, number)
)";

class NewDay : public OpenWindowsTest {
protected:
    void ItIs(const std::string& hour)
    {
        Tell(hour);
        BeAnswered();
    }
    void ItDawns()
    {
        ItIs("midnight");
        EXPECT_TRUE(Until([] { return s_Ahead += 3'000'000, IsToldAnew(); })) << "not all players ask at once";
        BeAnswered();
        Pass(6);
    }
};

} // namespace

static const test::Alone alone("NewDay");

TEST_F(NewDay, IsSeenInOpenWindows)
{
    Play(kDays);
    int changed = 0;
    const int64_t came = RoleData<LoginAwards>().loggedIn;
    for (const Group group : Groups()) {
        const auto openAnew = [&] {
            CloseAll();
            OpenPages(group);
            Pass(4);
            return Read(group);
        };
        ItIs("late");
        OpenPages(group, true);
        auto first = Read(group), second = openAnew();
        ItDawns();
        auto now = Read(group);
        Pass(2); // some move by themselves
        auto later = Read(group), anew = openAnew();
        for (const WND window : group) {
            if (std::ranges::count(kExplained, window, &std::pair<WND, const char*>::first) > 0) continue;
            bool differs = false;
            for (const auto& [path, text] : anew[window]) {
                if (first[window][path] != second[window][path] || now[window][path] != later[window][path]) continue;
                EXPECT_EQ(Timeless(now[window][path]), Timeless(text)) << NameOf(window) << path;
                differs |= text != second[window][path];
            }
            changed += differs && !second[window].empty();
        }
        CloseAll();
    }
    EXPECT_GT(changed, 25) << "windows have something new to say";
    EXPECT_NE(RoleData<LoginAwards>().loggedIn, came) << "he has come on these days, too";
}
