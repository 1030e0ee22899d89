// What every window takes from a bad line, in the town with all its features: it is turned to each of its pages, he
// chooses something there and reads it, the line is lost and comes back, and it must show the same; and what it has
// asked doesn't open it when he has closed it.
#include "Tests/World/OpenWindows.h"

using namespace test;

namespace {

constexpr std::pair<WND, const char*> kExplained[] = {
    {WND_SmallBag, "the bag is sorted"},
    {WND_PetState, "this server tells of it once"},
    {WND_BuffState, "likewise"},
    {WND_OnlineAwardState, "likewise"},
    {WND_FuHuoState, "he lives"},
    {WND_FuBenAwardState, "its time is over"},
    {WND_ActivityBoradState, "likewise"},
    {WND_ActiveBeginBoxState, "likewise"},
    {WND_ServerMsgBoxState, "likewise"},
    {WND_ScrollNoticeState, "likewise"},
    {WND_SampleTooltipState, "it explained one of these"},
    {WND_SecondActivity, "this server sells him again what he has taken"},
    {WND_OtherPlayerState, "a ranking has looked at somebody else"},
    {WND_ChangeRoleWaitState, "he is back"},
    {WND_ChatState, "somebody has spoken"},
    {WND_SingleChatState, "likewise"},
    {WND_FactionChatState, "likewise"},
    {WND_FindItemState, "what lies there comes into view anew"},
};

class BadLine : public OpenWindowsTest {
protected:
    // One of each kind of rows, ticks and arrows. Whatever leads to another window is no choice.
    void ChooseIn(WND window)
    {
        std::map<std::string, std::vector<std::string>> kinds;
        for (const SButton& button : ButtonsOf(window))
            if (!button.Has("/tab@2x.png") && !button.Has("/push@2x.png") && !button.Has("/main@2x.png"))
                kinds[KindOf(button.path)].push_back(button.path);
        for (const auto& [kind, paths] : kinds) {
            if (paths.size() < 2 && kind.find("Next") == std::string::npos) continue;
            auto shown = Shown();
            Tap(window, paths.back());
            Pass(0.1);
            EndQuestion();
            if (!std::ranges::includes(shown, Shown())) UIManager()->HideAllStateExceptWithParam(shown);
        }
    }
};

} // namespace

static const test::Alone alone("BadLine");

TEST_F(BadLine, ALostOneChangesNothingThatHeSees)
{
    constexpr int64_t kPause = 40'000'000; // who is cut again at once is asked whether he wants to come back
    Play("", true);
    std::erase(windows, WND_GMState); // he isn't one who makes what he wants
    int compared = 0;
    for (size_t page = 0; !windows.empty(); ++page) { // from the last one on
        std::vector<WND> more;
        for (const Group group : Groups()) {
            std::ranges::copy(OpenPages(group, page == 0, page), std::back_inserter(more));
            for (const WND window : group) ChooseIn(window);
            BeAnswered();
            Pass(10); // some go by themselves, or play something first
            auto before = Read(group);
            Pass(3); // some move by themselves
            auto later = Read(group);
            ASSERT_NO_FATAL_FAILURE(LoseTheLine());
            for (const WND window : group) {
                if (std::ranges::count(kExplained, window, &std::pair<WND, const char*>::first) > 0) continue;
                const char* name = NameOf(window);
                EXPECT_TRUE(IsShowing(window) || later[window].empty()) << name << " has gone";
                Sight now = Read(window);
                compared += !now.empty() && !later[window].empty();
                for (const auto& [path, text] : before[window])
                    if (!now.empty() && later[window][path] == text && now[path] != text)
                        EXPECT_EQ(Timeless(now[path]), Timeless(text)) << name << path;
            }
            CloseAll();
            s_Ahead += kPause;
        }
        windows = std::move(more);
    }
    EXPECT_GT(compared, 100) << "windows have shown something";
}

TEST_F(BadLine, ALateAnswerOpensNothing)
{
    constexpr WND kComeByThemselves[] = {WND_NpcTalkState,        WND_NPCTalkSecond,       WND_MsgBoxState,
                                         WND_AttribChangeMessage, WND_ActiveBeginBoxState, WND_ActivityBoradState,
                                         WND_AcceptPresentState};
    Play("", true);
    int closed = 0;
    for (const Group group : Groups()) {
        for (const WND window : group) Announced(window);
        BeAnswered();
        CloseAll();
        for (const WND window : group) {
            if (std::ranges::count(kComeByThemselves, window) > 0) continue;
            const int64_t sent = Net()->BytesSent();
            OpenFilled(window);
            if (IsShowing(window)) {
                Close(window);
                closed += !IsShowing(window);
                if (Net()->BytesSent() > sent) BeAnswered();
                EXPECT_TRUE(!IsShowing(window) || UIManager()->GetDialog(window)->ComesBack()) << NameOf(window);
            }
            CloseAll();
        }
    }
    EXPECT_GT(closed, 100);
}
