// What he taps while nobody hears him is said again when the line is back, or he can tap again: then the window, if the
// tap hasn't closed it, looks as it did before. In each window one button is tapped, that for which it is there if it
// has one; all of them for who asks: SAID=all ./test SaidAgain
#include "Tests/World/OpenWindows.h"

using namespace test;

namespace {

const bool s_All = getenv("SAID") != nullptr;

constexpr std::pair<WND, const char*> kExplained[] = {
    {WND_ExitBox, "there he leaves"},
    {WND_MainState, "likewise"},
    {WND_SystemState, "likewise"},
    {WND_BanRoleState, "likewise"},
    {WND_SecondActivity, "after a claim none is chosen, or the next tap would take another one"},
    {WND_AirPlane, "its questions go with their answers, and come again"},
    {WND_StrengthAthleticsState, "he has won a fight"},
    {WND_SingleChatState, "somebody has spoken"},
    {WND_ConsignState, "what he has touched glints no longer"},
};

constexpr char kDeaf[] = R"(
import Feature
real, deaf = Feature.Everybody.answer, None
def answer(self, command, *values):
    global deaf
    if 'deaf' in values:
        deaf = self._connection
    if self._connection is not deaf:
        real(self, command, *values)
Feature.Everybody.answer = answer
)";

class SaidAgain : public OpenWindowsTest {
protected:
    struct SDeed {
        std::string button;
        Sight before;
        std::set<std::string> said;
    };

    std::set<std::string> Heard() // by the server since the last time, also while it is deaf
    {
        std::set<std::string> all;
        const std::string last = "'" + std::to_string(++m_nAsked) + "'";
        Tell(std::to_string(m_nAsked));
        // The game stands still meanwhile: none of his steps is taken for what a tap has said.
        for (std::string next; (next = server->Received()).find(last) == std::string::npos && !next.empty();)
            if (!next.starts_with("14400")) all.insert(next); // a check of the line
        return all;
    }
    static Sight Look(WND window)
    {
        Sight sight = Read(window);
        for (const SButton& button : ButtonsOf(window)) sight[button.path + " is lit"];
        return sight;
    }
    // Whatever leads to another window is no deed.
    std::optional<SDeed> Act(WND window)
    {
        auto lit = ButtonsOf(window);
        std::ranges::partition(lit, [](const SButton& button) { return button.Has("/main@2x.png"); });
        for (const auto& [path, button] : lit) {
            if (!m_Tried.insert({window, KindOf(path)}).second) continue;
            Heard();
            auto shown = Shown();
            const Sight before = Look(window);
            const bool asks = Tap(window, path);
            EndQuestion();
            const auto now = Shown();
            const bool leads = !std::ranges::includes(shown, now);
            if (asks && !leads) return SDeed{path, before, Heard()};
            if (leads) UIManager()->HideAllStateExceptWithParam(shown);
            return IsShowing(window) ? Act(window) : std::nullopt;
        }
        return {};
    }
    static void Check(WND window, const SDeed& deed, const std::set<std::string>& heard)
    {
        if (std::ranges::includes(heard, deed.said)) return;
        if (!IsShowing(window)) return; // it has gone with his tap: he opens it anew
        Sight now = Look(window);
        for (const auto& [path, text] : deed.before)
            EXPECT_TRUE(now.contains(path) && Timeless(now[path]) == Timeless(text))
                << NameOf(window) << path << " said " << text << " before he tapped " << deed.button << ", and now "
                << now[path];
    }

    int m_nAsked = 0;
    std::set<std::pair<WND, std::string>> m_Tried;
};

} // namespace

static const test::Alone alone("SaidAgain");

TEST_F(SaidAgain, OrCanBeTappedAgain)
{
    constexpr double kMinute = 60; // who is cut again at once is asked whether he wants to come back
    Play(kDeaf);
    std::erase(windows, WND_GMState); // he isn't one who makes what he wants
    int tapped = 0;
    for (const Group group : Groups(30))
        for (bool more = true; more && !HasFatalFailure();) {
            OpenPages(group, true);
            Tell("deaf");
            std::map<WND, SDeed> deeds;
            for (const WND window : group)
                if (std::ranges::count(kExplained, window, &std::pair<WND, const char*>::first) == 0)
                    if (auto deed = Act(window)) deeds[window] = std::move(*deed);
            tapped += int(deeds.size());
            LoseTheLine();
            const auto heard = Heard();
            for (auto& [window, deed] : deeds) Check(window, deed, heard);
            CloseAll();
            Pass(kMinute);
            more = s_All && !deeds.empty();
        }
    EXPECT_GT(tapped, 50);
}
