// What is asked belongs to what is chosen, in every window where he can choose among rows, cells or tabs: as long as
// the answer is on its way, nothing of what he chose before stands beside his choice, and nothing can be started.
#include "Tests/World/OpenWindows.h"

using namespace test;

namespace {

constexpr std::pair<std::string_view, const char*> kExplained[] = {
    {"/Button_Provide", "whichever red packet he reads about, he may give one"},
};

// The server can hold its answers back, and give them up to a mark.
constexpr char kHolds[] = R"(
import Dungeons, Feature
real, held = Feature.Everybody.answer, None
def answer(self, command, *values):
    global held
    order = values[0] if values else None
    if order == 'hold':
        held = []
    elif order in ('some', 'all'):
        while held and 'mark' not in (request := held.pop(0)) or held and order == 'all':
            if 'mark' not in request: real(self, *request)
        held = None if order == 'all' else held
        send('SysServerTime', *Dungeons.SysServerTime()) # in any case something comes
    elif held is None or Feature.NAMES.get(command) == "NetCheck": # that it answers at once
        real(self, command, *values)
    else:
        held.append((command, *values))
Feature.Everybody.answer = answer
)";

class Choice : public OpenWindowsTest {
protected:
    Sight After(WND window, const std::string& path)
    {
        Tap(window, path);
        BeAnswered();
        return Read(window);
    }
    void Show(WND window) // alone
    {
        if (window != WND_MsgBoxState) EndQuestion();
        auto stay = ground;
        stay.push_back(window);
        UIManager()->HideAllStateExceptWithParam(stay);
        if (IsShowing(window)) return;
        const int64_t sent = Net()->BytesSent();
        OpenFilled(window);
        Net()->BytesSent() > sent ? BeAnswered() : Pass(0.1);
        NGuideMgr()->StopAllNoobGuide(); // a lesson lets nobody tap anything else
    }

    // Two of each kind that ask something.
    void Try(WND window)
    {
        constexpr size_t most = 5;
        std::map<std::string, std::vector<std::string>> kinds;
        for (const SButton& button : ButtonsOf(window)) {
            auto& paths = kinds[KindOf(button.path)];
            if (paths.size() < most) paths.push_back(button.path);
        }
        for (const auto& [kind, paths] : kinds) {
            if (paths.size() < 2 || m_Tried.contains(kind)) continue;
            std::vector<std::string> ask;
            for (const std::string& path : paths) {
                if (ask.size() < 2 && Tap(window, path)) ask.push_back(path);
                Show(window);
            }
            if (ask.empty()) continue;
            if (ask.size() == 1) ask.push_back(ask[0] == paths[0] ? paths[1] : paths[0]); // one was chosen already
            m_Tried.insert(kind);
            Compare(window, ask[0], ask[1]);
            Show(window);
        }
    }
    void Compare(WND window, const std::string& one, const std::string& other)
    {
        BeAnswered();
        Sight first = After(window, one), second = After(window, other);
        if (first == second) return;
        Sight again = After(window, one);
        std::vector<std::string> places; // that belong to the choice
        for (const auto& [path, text] : first)
            if (Timeless(text) != Timeless(second[path]) && text == again[path] && !text.empty())
                places.push_back(path);
        if (places.empty()) return;
        ++m_nCompared;
        const auto isOlder = [&](const char* when) {
            Sight now = Read(window);
            const auto like = [&](Sight& sight) {
                return std::ranges::count_if(places, [&](const auto& path) { return now[path] == sight[path]; });
            };
            const auto all = std::ssize(places), older = like(first);
            if (older == all || like(second) == all) return; // the choice itself waits, or is known already
            for (const std::string& path : places)
                EXPECT_TRUE(older == 0 || now[path] != first[path]) << NameOf(window) << path << when << now[path];
            for (const SButton& button : ButtonsOf(window)) {
                const auto explains = [&](const auto& row) { return button.path.ends_with(row.first); };
                EXPECT_TRUE(!button.Has("/main@2x.png") || std::ranges::any_of(kExplained, explains))
                    << NameOf(window) << button.path << when;
            }
        };
        const auto isRight = [&] {
            Tell("all");
            BeAnswered();
            Sight now = Read(window);
            for (const std::string& path : places) EXPECT_EQ(now[path], second[path]) << NameOf(window) << path;
        };
        Tell("hold");
        Tap(window, other);
        Pass(0.2);
        isOlder(" before the answer: ");
        isRight();
        Tell("hold");
        Tap(window, one);
        Tell("mark");
        Tap(window, other);
        const int64_t received = Net()->BytesReceived();
        Tell("some");
        Until([&] { return Net()->BytesReceived() > received; });
        Pass(0.2);
        isOlder(" when only the one before is answered: ");
        isRight();
    }

    std::set<std::string> m_Tried;
    int m_nCompared = 0;
};

} // namespace

static const test::Alone alone("Choice");

TEST_F(Choice, IsAnsweredBeforeAnythingStandsBesideIt)
{
    Play(kHolds);
    std::erase(windows, WND_GMState);  // he isn't one who makes what he wants
    std::erase(windows, WND_MapState); // there a tap sends him on his way
    for (const Group group : Groups()) {
        for (const WND window : group) Announced(window);
        BeAnswered();
        CloseAll();
        for (const WND window : group) {
            Show(window);
            const auto tabs = TabsOf(window);
            Try(window);
            for (const std::string& tab : tabs) {
                if (Tap(window, tab)) BeAnswered();
                Try(window);
            }
        }
        CloseAll();
    }
    EXPECT_GT(m_nCompared, 10) << "he has chosen";
}
