// What every window takes from a bad line, in the town with all its features: it is turned to another page and read,
// the line is lost and comes back, and it must show the same; and what it has asked doesn't open it when he has closed
// it.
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
    {WND_ServerMsgBoxState, "likewise"},
    {WND_ScrollNoticeState, "likewise"},
    {WND_OtherPlayerState, "a ranking has looked at somebody else"},
    {WND_ChangeRoleWaitState, "he is back"},
    {WND_ChatState, "somebody has spoken"},
    {WND_SingleChatState, "likewise"},
};

class BadLine : public OpenWindowsTest {};

} // namespace

static const test::Alone alone("BadLine");

TEST_F(BadLine, ALostOneChangesNothingThatHeSees)
{
    constexpr double kMinute = 60; // who is cut again at once is asked whether he wants to come back
    Play();
    int compared = 0;
    for (const Group group : Groups()) {
        OpenPages(group, true);
        Pass(10); // some go by themselves, or play something first
        auto before = Read(group);
        Pass(3); // some move by themselves
        auto later = Read(group);
        LoseTheLine();
        for (const WND window : group) {
            if (std::ranges::count(kExplained, window, &std::pair<WND, const char*>::first) > 0) continue;
            const char* name = NameOf(window);
            EXPECT_TRUE(IsShowing(window) || later[window].empty()) << name << " has gone";
            Sight now = Read(window);
            compared += !now.empty() && !later[window].empty();
            for (const auto& [path, text] : before[window])
                if (later[window][path] == text && !now.empty())
                    EXPECT_EQ(Timeless(now[path]), Timeless(text)) << name << path;
        }
        CloseAll();
        Pass(kMinute);
    }
    EXPECT_GT(compared, 100) << "windows have shown something";
}

TEST_F(BadLine, ALateAnswerOpensNothing)
{
    constexpr WND kComeByThemselves[] = {WND_NpcTalkState,        WND_NPCTalkSecond,       WND_MsgBoxState,
                                         WND_AttribChangeMessage, WND_ActiveBeginBoxState, WND_ActivityBoradState,
                                         WND_AcceptPresentState};
    Play();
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
