// What every window takes from a bad line, in the town with all its features: it is turned to another page and read,
// the line is lost and comes back, and it must show the same; and what it has asked doesn't open it when he has closed
// it.
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Control/Button.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/TextBlock.h"
#include "Tests/World/FilledWindows.h"
#include "Tests/World/TownFixture.h"

#include <regex>
#include <sys/socket.h>

using namespace test;

namespace {

constexpr std::pair<WND, const char*> kExplained[] = {
    {WND_SmallBag, "the bag is sorted"},
    {WND_PetState, "this server tells of it once"},
    {WND_BuffState, "likewise"},
    {WND_TinyRankingState, "likewise"},
    {WND_OnlineAwardState, "likewise"},
    {WND_FactionState, "he has a guild"},
    {WND_FactionCardState, "it belongs to that"},
    {WND_ServerMsgBoxState, "its time is over"},
    {WND_ScrollNoticeState, "likewise"},
    {WND_OtherPlayerState, "a ranking has looked at somebody else"},
    {WND_ChangeRoleWaitState, "he is back"},
    {WND_ChatState, "somebody has spoken"},
    {WND_SingleChatState, "likewise"},
    {WND_FactionChatState, "likewise"},
};

std::atomic<int64_t> s_Ahead; // microseconds: he needn't wait for the real clock

using Sight = std::map<std::string, std::string>; // what can be read, by place

void Read(stage::Node& node, std::string path, Sight& sight)
{
    if (!node.visible()) return;
    if (auto* control = dynamic_cast<CUIObject*>(&node)) {
        path += "/" + control->Name();
        if (control->OnGetSelected()) sight[path] += "(chosen)";
    }
    if (const auto* text = dynamic_cast<stage::TextBlock*>(&node)) sight[path] += text->text();
    for (const auto& child : node.children()) Read(*child, path, sight);
}

// Time goes on.
std::string Timeless(const std::string& text)
{
    static const std::regex times("[0-9]+(天|小时|时|分钟|分|秒|:[0-9]+)");
    return std::regex_replace(text, times, "");
}

const char* NameOf(WND window) { return std::ranges::find(AllWindows(), window, &CWindow::id)->name; }

CUIObject* LastTab(CUIObject& part)
{
    CUIObject* last = nullptr;
    for (CUIObject* child : part.Children()) {
        if (!child->isVisible()) continue;
        const bool isTab = dynamic_cast<CButton*>(child) && child->OnGetPic() == "ArtRes/UI/skin/tab@2x.png";
        if (isTab && child->OnGetEnabled()) last = child;
        if (CUIObject* inside = isTab ? nullptr : LastTab(*child); inside && !last) last = inside;
    }
    return last;
}

class BadLine : public TownTest {
protected:
    ~BadLine() override { stage::Host::clock(nullptr); }
    void Pass(double seconds)
    {
        for (double past = 0; past < seconds - 0.01; past += 0.05) {
            s_Ahead += 50'000;
            stage::Loop::step(0.05);
        }
    }
    void BeAnswered()
    {
        const int64_t asked = GetMSTime();
        Unheard().Await();
        EXPECT_TRUE(Until([&] { return Unheard().Heard() >= asked; }));
        Pass(0.5);
    }
    static CForm* FormOf(WND window) { return IsShowing(window) ? UIManager()->GetDialog(window)->Form() : nullptr; }
    static Sight Read(WND window)
    {
        Sight sight;
        if (CForm* form = FormOf(window)) ::Read(*form, "", sight);
        return sight;
    }
    void Play()
    {
        Enter(R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
hero.lessons, Town.bite = -1, 0
)");
        LoginData::s_UserName = "lin";
        LoginData::s_Password = "secret1";
        stage::Host::clock([] {
            const auto now = std::chrono::system_clock::now().time_since_epoch();
            return std::chrono::duration_cast<std::chrono::microseconds>(now).count() + s_Ahead;
        });
        stage::Host::surfaceGone(); // drawing takes the most time
        Pass(3);
        for (const CWindow& window : AllWindows())
            if (IsShowing(window.id))
                ground.push_back(window.id);
            else if (std::ranges::count(kBeforeTheTown, window.id) == 0)
                windows.push_back(window.id);
    }
    void CloseAll()
    {
        auto stay = ground;
        UIManager()->HideAllStateExceptWithParam(stay);
    }
    void OpenSomePage(WND window)
    {
        Announced(window);
        BeAnswered();
        OpenFilled(window);
        BeAnswered();
        NGuideMgr()->StopAllNoobGuide(); // a lesson lets nobody tap anything else
        CUIObject* tab = FormOf(window) ? LastTab(*FormOf(window)) : nullptr;
        if (!tab) return;
        tab->Send(UI_CLICK);
        BeAnswered();
    }
    void LoseTheLine()
    {
        constexpr int64_t untilNextAttempt = 11'000'000;
        shutdown(Net()->Socket(), SHUT_RDWR);
        ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        s_Ahead += untilNextAttempt;
        ASSERT_TRUE(Until([] { return !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; }));
        Pass(2);
        BeAnswered();
        Pass(6);
    }

    std::vector<WND> ground, windows; // the main screen, and all others
};

} // namespace

static const test::Alone alone("BadLine");

TEST_F(BadLine, ALostOneChangesNothingThatHeSees)
{
    constexpr size_t kAtOnce = 12;
    constexpr double kMinute = 60; // who is cut again at once is asked whether he wants to come back
    Play();
    int compared = 0;
    for (size_t first = 0; first < windows.size(); first += kAtOnce) {
        const auto group = std::span(windows).subspan(first, std::min(kAtOnce, windows.size() - first));
        for (const WND window : group) OpenSomePage(window);
        std::map<WND, Sight> before, later;
        for (const WND window : group) before[window] = Read(window);
        Pass(3); // some move by themselves
        for (const WND window : group) later[window] = Read(window);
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
    for (const WND window : windows) {
        if (std::ranges::count(kComeByThemselves, window) > 0) continue;
        Announced(window);
        BeAnswered();
        OpenFilled(window);
        if (IsShowing(window)) {
            Close(window);
            closed += !IsShowing(window);
            BeAnswered();
            EXPECT_TRUE(!IsShowing(window) || UIManager()->GetDialog(window)->ComesBack()) << NameOf(window);
        }
        CloseAll();
    }
    EXPECT_GT(closed, 100);
}
