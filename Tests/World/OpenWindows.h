// A player who has all windows open, some at a time, each turned to a page, in the town with all its features.
#pragma once
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Control/Button.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Stage/TextBlock.h"
#include "Tests/World/FilledWindows.h"
#include "Tests/World/TownFixture.h"

#include <regex>
#include <sys/socket.h>

namespace test {

using Sight = std::map<std::string, std::string>; // what can be read, by place

inline void Read(stage::Node& node, std::string path, Sight& sight)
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
inline std::string Timeless(const std::string& text)
{
    static const std::regex times("[0-9]+(天|小时|时|分钟|分|秒|(:[0-9]+)+)");
    return std::regex_replace(text, times, "");
}

inline const char* NameOf(WND window) { return std::ranges::find(AllWindows(), window, &CWindow::id)->name; }

struct SButton {
    std::string path;
    CUIObject* control;
    bool Has(const char* picture) const { return control->OnGetPic().ends_with(picture); }
};

inline void Collect(CUIObject& part, std::string path, std::vector<SButton>& lit)
{
    if (!part.isVisible()) return;
    path += "/" + part.Name();
    const bool isButton =
        dynamic_cast<CButton*>(&part) || std::ranges::count(part.Bindings(), UI_CLICK, &CCallFunc::eventCode) > 0;
    if (isButton && part.OnGetEnabled() && part.Name() != "Button_Close") lit.push_back({path, &part});
    for (CUIObject* child : part.Children()) Collect(*child, path, lit);
}

inline std::string KindOf(std::string path) // rows and cells are alike
{
    std::erase_if(path, [](char c) { return std::isdigit(uint8_t(c)); });
    return path;
}

class OpenWindowsTest : public TownTest {
protected:
    using Group = std::span<const WND>;

    ~OpenWindowsTest() override { stage::Host::clock(nullptr); }
    void GoOn() // a late server hears him twice a second
    {
        s_Ahead += 100'000;
        if (m_bLate && s_Ahead % 500'000 == 0) server->CatchUp();
    }
    void Pass(double seconds)
    {
        for (double past = 0; past < seconds - 0.01; past += 0.1) {
            GoOn();
            stage::Loop::step(0.1F);
        }
    }
    template <class C> bool Until(C condition)
    {
        return TownTest::Until([&] {
            if (m_bLate) GoOn();
            return condition();
        });
    }
    void BeAnswered()
    {
        const int rounds = m_bLate ? 1 : 2; // an answer may ask for more, some half a second later
        for (int i = 0; i < rounds; ++i) {
            const int64_t asked = Unheard().Await();
            EXPECT_TRUE(Until([&] { return Unheard().Heard() >= asked; }));
            Pass(m_bLate ? 3.5 : 1);
        }
    }
    static std::vector<WND> Shown()
    {
        std::vector<WND> shown;
        for (const CWindow& window : AllWindows())
            if (IsShowing(window.id)) shown.push_back(window.id);
        std::ranges::sort(shown);
        return shown;
    }
    static CForm* FormOf(WND window) { return IsShowing(window) ? UIManager()->GetDialog(window)->Form() : nullptr; }
    static std::vector<SButton> ButtonsOf(WND window)
    {
        std::vector<SButton> lit;
        if (CForm* form = FormOf(window)) Collect(*form, "", lit);
        return lit;
    }
    static std::vector<std::string> TabsOf(WND window)
    {
        std::vector<std::string> tabs;
        for (const SButton& button : ButtonsOf(window))
            if (button.Has("/tab@2x.png")) tabs.push_back(button.path);
        return tabs;
    }
    static bool Tap(WND window, const std::string& path) // whether something is asked
    {
        const CTapped tapped;
        const auto lit = ButtonsOf(window);
        const auto button = std::ranges::find(lit, path, &SButton::path);
        const int64_t sent = Net()->BytesSent();
        if (button != lit.end()) button->control->Send(UI_CLICK);
        return Net()->BytesSent() > sent;
    }
    static Sight Read(WND window)
    {
        Sight sight;
        if (CForm* form = FormOf(window)) test::Read(*form, "", sight);
        return sight;
    }
    static std::map<WND, Sight> Read(Group group)
    {
        std::map<WND, Sight> all;
        for (const WND window : group) all[window] = Read(window);
        return all;
    }
    // A late server answers checks of the line at once and all else up to 3 seconds later, in any order.
    void Play(const std::string& more = "", bool isLate = false)
    {
        std::vector<std::string> options{"--quiet"};
        if (isLate) options.insert(options.end(), {"--paced", "--manner", "late"});
        Enter(R"(
import importlib, pathlib, time
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
hero.lessons, Town.bite = -1, 0
import Dungeons
Dungeons.ahead = (12 - time.localtime().tm_hour) * 3600  # whatever the hour, it is noon
)" + more,
              options);
        m_bLate = isLate;
        LoginData::s_UserName = "lin";
        LoginData::s_Password = "secret1";
        stage::Host::clock([isLate, start = stage::Host::nowMs() * 1'000] {
            const auto now = std::chrono::system_clock::now().time_since_epoch();
            return (isLate ? start : std::chrono::duration_cast<std::chrono::microseconds>(now).count()) + s_Ahead;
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
    std::vector<Group> Groups(size_t most = 12) const // of as many as are open at once
    {
        std::vector<Group> groups;
        for (Group rest = windows; !rest.empty(); rest = rest.subspan(groups.back().size()))
            groups.push_back(rest.first(std::min(most, rest.size())));
        return groups;
    }
    static void Tell(const std::string& order) // the test's own script
    {
        FLASH_MSG message;
        if (message.SetCMD(CMD_SendStringMsg, "%s%d", order, 0)) Net()->SendCmdMsg(&message);
    }
    void LoseTheLine()
    {
        constexpr int64_t untilNextAttempt = 11'000'000;
        if (m_bLate) server->CatchUp(); // or chance would say what goes with the line
        shutdown(Net()->Socket(), SHUT_RDWR);
        ASSERT_TRUE(Until([] { return LoginData::m_bAutoLogin.load(); }));
        s_Ahead += untilNextAttempt;
        ASSERT_TRUE(Until([] { return !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; }));
        Pass(2);
        BeAnswered();
        Pass(6);
    }
    static void EndQuestion()
    {
        if (!IsShowing(WND_MsgBoxState)) return;
        UIManager()->GetState(WND_MsgBoxState)->OnClose();
        UIManager()->ReleaseState(WND_MsgBoxState); // it remembers what he doesn't want to hear again
    }
    // Each is turned to its last page, or to one before: gives those that have another one before that.
    std::vector<WND> OpenPages(Group group, bool announced = false, size_t before = 0)
    {
        if (announced) {
            for (const WND window : group) Announced(window);
            BeAnswered();
        }
        for (const WND window : group) OpenFilled(window);
        BeAnswered();
        NGuideMgr()->StopAllNoobGuide(); // a lesson lets nobody tap anything else
        std::vector<WND> more;
        for (const WND window : group) {
            const auto tabs = TabsOf(window);
            if (tabs.size() > before) Tap(window, tabs[tabs.size() - 1 - before]);
            if (tabs.size() > before + 1) more.push_back(window);
        }
        BeAnswered();
        return more;
    }

    std::vector<WND> ground, windows;           // the main screen, and all others
    bool m_bLate = false;                       // the server
    static inline std::atomic<int64_t> s_Ahead; // microseconds: he needn't wait for the real clock
};

} // namespace test
