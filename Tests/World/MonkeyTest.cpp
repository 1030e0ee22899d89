// A monkey plays in the town: it touches what is really there, in no order, and nothing may last that mustn't.
// A minute of it runs under the sanitizers, else only for who asks: MONKEY=7 ./test Monkey, a number for other deeds.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Typing.h"
#include "Tests/World/TownFixture.h"

#include <sys/socket.h>

using namespace test;
using stage::Touch;
using stage::Vec;

namespace {

constexpr int kMinute = 60; // of the real clock
const char* const s_Seed = getenv("MONKEY");

std::atomic<int64_t> s_Now; // microseconds: a minute of his takes a second or two

// These come over whatever is open; in play a link, an NPC or a lesson brings them.
constexpr WND kWindows[] = {WND_BagState,   WND_RoleState,  WND_FriendState, WND_MapState,
                            WND_ChatState,  WND_QuestState, WND_SkillState,  WND_SystemState,
                            WND_PlayerTeam, WND_EMailState, WND_ExitBox,     WND_ECShop};

// All that the town has, not its people alone.
constexpr const char* kEverything = "import importlib, pathlib\n"
                                    "for file in sorted(pathlib.Path('LocalServer/Scripts').glob('*.py')):\n"
                                    "    importlib.import_module(file.stem)\n";

class Monkey : public TownTest {
protected:
    static bool Plays() { return P::s_pProcActive == P::s_pProcMain; }
    int Dice(int below) { return int(m_Dice() % unsigned(below)); }
    void Pass(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            s_Now += 50'000;
            stage::Loop::step(0.05);
            if (IsCutOff())
                std::this_thread::sleep_for(std::chrono::milliseconds(50)); // the way back has its own clock
        }
    }
    static bool IsCutOff() { return Plays() && Net()->Socket() < 0; }
    void Note(std::string deed)
    {
        m_Deeds.push_back(std::move(deed));
        if (m_Deeds.size() > 25) m_Deeds.pop_front();
    }

    std::string Deeds() const
    {
        std::string all = ", after he";
        for (const std::string& deed : m_Deeds) all += "\n  " + deed;
        return all;
    }

    struct SPlace {
        Vec at;
        std::string name;
    };
    static bool EndsTheGame(Vec at)
    {
        for (CForm* form : CForm::Shown())
            if (const CUIObject* touched = form->GetTouchCtrl({.at = at}); touched && touched != form)
                return touched->Name() == "Button_Exit" || touched->Name() == "Button_Quit";
        return false;
    }
    static void Collect(CUIObject& part, std::vector<SPlace>& places) // whatever may be pressed
    {
        if (!part.isVisible()) return;
        const stage::Vec size{part.size().w, part.size().h};
        const Vec middle = part.toDesign({size.x / 2, size.y / 2});
        if (part.IsTouchEnable() && part.OnGetEnabled() && size.x * size.y < 40'000)
            places.push_back({middle, part.Name()});
        for (CUIObject* child : part.Children()) Collect(*child, places);
    }
    // Mostly on the window on top, seldom on nothing in particular.
    SPlace Choose()
    {
        std::vector<std::vector<SPlace>> windows;
        for (CForm* form : CForm::Shown())
            if (auto& places = windows.emplace_back(); Collect(*form, places), places.empty()) windows.pop_back();
        if (windows.empty() || Dice(10) == 0) return {{float(Dice(1066)), float(Dice(600))}, "anywhere"};
        const auto& places = windows[size_t(Dice(Dice(2) ? 1 : int(windows.size())))];
        return places[size_t(Dice(int(places.size())))];
    }

    void Touch(Touch::Phase phase, Vec at, int finger = 0)
    {
        const Vec pixel = at * stage::Screen::scale() + stage::Screen::border();
        stage::Host::touch(phase, finger, pixel.x, stage::Screen::pixels().h - pixel.y);
        Pass(0.05);
    }
    void Press()
    {
        const auto [at, name] = Choose();
        if (EndsTheGame(at)) return;
        const int way = Dice(10);
        Note((way == 0 ? "holds " : way == 1 ? "swipes from " : way == 2 ? "taps twice on " : "taps ") + name);
        Touch(Touch::Down, at);
        if (way == 0) Pass(1);
        const Vec by = way == 1 ? Vec{float(Dice(600) - 300), float(Dice(400) - 200)} : Vec();
        if (way == 1) Touch(Touch::Move, at + by);
        Touch(Touch::Up, at + by);
        for (const auto phase : {Touch::Down, Touch::Up})
            if (way == 2) Touch(phase, at);
    }
    // Two more fingers come down somewhere, stay for some deeds, and lift, or a call takes them.
    void Rest()
    {
        const int finger = 1 + Dice(2);
        if (const auto rests = m_Resting.extract(finger)) {
            const bool lifts = Dice(4) > 0;
            Note((lifts ? "lifts finger " : "loses finger ") + std::to_string(finger));
            return Touch(lifts ? Touch::Up : Touch::Cancel, rests.mapped(), finger);
        }
        const auto [at, name] = Choose();
        if (EndsTheGame(at)) return;
        Note("rests finger " + std::to_string(finger) + " on " + name);
        m_Resting[finger] = at;
        Touch(Touch::Down, at, finger);
    }
    void Type()
    {
        constexpr const char* kTexts[] = {"你好",     "{001红", "&100,&101,",     "99999999999",
                                          "|5,#42,}", "",       "@阿木 /M1:2:3>", "%s%n"};
        if (!stage::Typing::receiver()) return;
        const char* text = kTexts[Dice(int(std::size(kTexts)))];
        Note(std::string("types ") + text);
        stage::Host::typed(std::string(text) + (Dice(2) ? "\n" : ""));
    }
    void Act()
    {
        const int deed = Dice(100);
        if (deed < 3 && Plays()) {
            const WND window = kWindows[Dice(int(std::size(kWindows)))];
            Note("opens " + std::to_string(window));
            Open(window);
        } else if (deed < 5 && Plays()) { // at the login it asks whether the game shall end
            Note("presses a key");
            stage::Host::key(Dice(2) ? stage::Key::Back : stage::Key::Menu);
        } else if (deed < 6) {
            Note("looks at something else");
            stage::Host::background();
            if (!IsCutOff()) s_Now += Dice(30) * 1'000'000;
            stage::Host::foreground();
        } else if (deed < 7 && Plays() && Dice(4) == 0) {
            Note("loses the line");
            shutdown(Net()->Socket(), SHUT_RDWR);
        } else if (deed < 14) {
            Type();
        } else if (deed < 34) {
            Rest();
        } else {
            Press();
        }
        Pass(0.05 * Dice(30));
    }

    // What there is to see: controls, and where he stands.
    static size_t Seen(CUIObject& part)
    {
        size_t all = std::hash<std::string>()(part.Name());
        for (CUIObject* child : part.Children())
            if (child->visible()) all = all * 31 + Seen(*child);
        return all;
    }
    static size_t Seen()
    {
        size_t all = GetHero() ? size_t(GetHero()->GetTile().x * 64 + GetHero()->GetTile().y) : 0;
        for (CForm* form : CForm::Shown()) all = all * 31 + Seen(*form);
        return all;
    }
    // How long each of these has lasted, and how long it may, in his seconds.
    void Look()
    {
        const size_t seen = Seen();
        const bool still = std::exchange(m_nSeen, seen) == seen;
        const struct {
            const char* what;
            int seconds;
            bool now;
        } states[] = {
            {"nothing changes any more", 120, still},
            {"he waits for an answer", 60, IsShowing(WND_LoadingNotice)},
            {"the scene is loading", 60, Plays() && IsShowing(WND_LoadingState)},
            {"the line is lost", 60, IsCutOff()},
            {"he is dead and can't come back", 30,
             Plays() && GetHero() && GetHero()->GetHp() <= 0 && !IsShowing(WND_FuHuoState)},
        };
        for (const auto& [what, seconds, now] : states) {
            int64_t& since = m_Since[what];
            if (!now || since == 0) since = GetMSTime();
            if (GetMSTime() - since < seconds * 1'000) continue;
            FAIL() << what << Deeds();
        }
    }
    // He may leave; the world has him back.
    void ComeBack()
    {
        if (Plays() || Dice(40) > 0) return;
        Note("comes back");
        if (Net()->Socket() < 0) Net()->Connect("127.0.0.1", server->Port());
        ModPlayer()->Request_EnterGame(1, 1);
    }

    std::minstd_rand m_Dice{unsigned(s_Seed ? atoi(s_Seed) : 1)};
    std::deque<std::string> m_Deeds;
    std::map<int, Vec> m_Resting; // fingers
    std::map<std::string, int64_t> m_Since;
    size_t m_nSeen = 0;
};

} // namespace

static const test::Alone alone("Monkey");

TEST_F(Monkey, PlaysInTheTown)
{
    if (!__has_feature(address_sanitizer) && !s_Seed) GTEST_SKIP();
    Enter(kEverything);
    s_Now = GetMSTime() * 1'000;
    stage::Host::clock([] { return s_Now.load(); });
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(kMinute);
    while (std::chrono::steady_clock::now() < end && !HasFatalFailure() && !stage::Loop::quitting()) {
        Act();
        ComeBack();
        Look();
    }
    stage::Host::clock(nullptr);
}
