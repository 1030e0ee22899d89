// Whoever taps what is lit sees or hears of it. In the town with all its features each lit control of the main screen
// and of every window is tapped, with those that other taps and scrolling bring into view. Nothing may leave him
// wondering. It takes some minutes, so it is for who asks: DEAD=all ./test DeadButtons, or with names of windows.
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/Unheard.h"
#include "ClientNet/Source/Wire.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/UI/Control/Button.h"
#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/Control/TableView.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/Skin.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState/Guild/FactionAccessState.h"
#include "Engine/UI/UIState/Guild/FactionToolTipState.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UIState/Screen/FindItemState.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Stage/Picture.h"
#include "Stage/TextBlock.h"
#include "Stage/Typing.h"
#include "Tests/Phone.h"
#include "Tests/World/FilledWindows.h"
#include "Tests/World/TownFixture.h"

using namespace test;
using stage::Touch;
using stage::Vec;

namespace {

// Unset it is a null pointer, and the test skips itself before anything reads the text.
const char* const s_Asked = getenv("DEAD");
// With DEAD=all the window counted n goes to share n % 8, so windows 0, 8 and 16 are tried by the
// first one. Names are looked for by share 0 alone.
constexpr int kShares = 8; // of the windows, side by side

// Such controls are tapped like the others, but a dead one isn't reported if its path contains the
// first text. So an entry also covers what lies below it. The second text is for the reader; the
// code doesn't compare it.
constexpr std::pair<const char*, const char*> kExplained[] = {
    {"/Button_Send", "nothing has been typed"},
    {"/Static_InputNum/Button_InSure", "nothing has been typed"},
    {"/Dialog_FactionEdit/Pic_Edit/Button_Save", "no name has been changed"},
    {"/Dialog_Remote/Static_RemoteMove/Button_CircleMin", "it is pushed"},
    {"/Dialog_AirPlane/Button_AirPlane", "it is pushed"},
    {"/Dialog_Main2/Skill_BackGround/Skill_Box", "an empty one asks at the second tap what shall lie there"},
    {"/Dialog_ActiveLeft/Button_Save", "the publisher's page needs a phone"},
    {"/Dialog_Mammon/Button_Start", "nobody sees the dice"},
    {"/Dialog_Mammon/Button_Refresh", "he stands where he would begin"},
    {"/Dialog_Map/Pic_ZoneMap/List_Obj", "no gate leads out of the town"},
};

// Pass moves this by 50'000 with each step of 0.05 seconds, so the clock and the loop agree. Loops
// that wait for the line move it themselves.
std::atomic<int64_t> s_Now; // microseconds: he needn't wait for the real clock
int s_Calls = 0;            // that the phone was asked for

// A tap may do nothing but ask the phone, which changes no window and sends nothing. The count
// goes into Look as "phone", so that such a tap still makes a difference.
class Phone : public CPlatformHelper {
    void copyStr2Clipboard(const std::string&) override { ++s_Calls; }
    std::string startRecording() override { return ++s_Calls, ""; }
    void call(const std::string& name) override { ++s_Calls, CPlatformHelper::call(name); }
    void call(const std::string&, const StringMap&) override { ++s_Calls; }
    void SendMsgByBox(const std::string&) override { ++s_Calls; }
};

// What there is to see, by its place in the tree.
using Sight = std::map<std::string, size_t>;

// Try opens a window again and again through Show, lets Next choose a control and Does tap it.
// Does compares two Looks and asks Requests what has been sent. What seems dead is tapped once
// more in a fresh window before it counts as a failure.
class DeadButtons : public TownTest, public testing::WithParamInterface<int> {
protected:
    static void Pass(double seconds)
    {
        // The slack of 0.01 keeps rounding from adding a step: Pass(0.1) makes two steps, at 0 and
        // 0.05, and stops at 0.1.
        for (double past = 0; past < seconds - 0.01; past += 0.05) {
            s_Now += 50'000;
            stage::Loop::step(0.05);
        }
    }

    static void Look(stage::Node& node, const std::string& path, Sight& sight)
    {
        // What is hidden gets no entry, nor does anything below it. So showing or hiding a node
        // adds or removes paths, which Difference finds.
        if (!node.visible()) return;
        size_t seen = 7;
        // Everything is folded into one number in a fixed order, so two Looks can be compared
        // without keeping the values themselves.
        const auto add = [&](auto value) { seen = seen * 31 + std::hash<decltype(value)>()(value); };
        // Cut to whole numbers, a drift from 10.2 to 10.7 is no change.
        for (const float number : {node.position().x, node.position().y, node.scale().x, node.size().w})
            add(int(number));
        add(node.opacity());
        if (const auto* picture = dynamic_cast<stage::Picture*>(&node)) {
            // The address stands for the picture: another texture under the same node counts as a
            // change.
            add(picture->texture().get());
            const stage::Quad corners = picture->corners();
            for (const stage::Corner& corner : {corners[0], corners[3]})
                add(int(corner.place.x * 4096 + corner.place.y * 64));
        }
        if (auto* control = dynamic_cast<CUIObject*>(&node))
            add(control->OnGetCaption()), add(control->OnGetSelected()), add(control->OnGetEnabled());
        if (const auto* text = dynamic_cast<stage::TextBlock*>(&node)) add(text->text());
        add(node.children().size());
        sight[path] = seen;
        for (size_t i = 0; i < node.children().size(); ++i)
            Look(*node.children()[i], path + "/" + std::to_string(i), sight);
    }
    static Sight Look()
    {
        Sight sight;
        // The path begins with the number of the window's state, which Difference reads back to
        // know notices. Forms without an owner have no such number and are left out.
        for (CForm* form : CForm::Shown())
            if (form->Owner() && form->Visible()) Look(*form, std::to_string(form->Owner()->GetStateID()), sight);
        // His tile and his target share one number. On tile 24, 21 without a target (-1) it is (24
        // * 64 + 21) * 1000 - 1 = 1556999, so a step or a new target changes it.
        if (const auto* hero = GetHero())
            sight["hero"] = size_t(hero->GetTile().x * 64 + hero->GetTile().y) * 1000 + size_t(hero->GetTargetID());
        // A tap on an input field may change nothing but who receives the typing.
        sight["typing"] = size_t(stage::Typing::receiver());
        sight["phone"] = size_t(s_Calls);
        return sight;
    }
    // The first place that differs, but for those that move by themselves. Notices also go by themselves.
    std::string Difference(const Sight& before, const Sight& after) const
    {
        // A notice that vanishes proves nothing about the tap, but one that appears does: this
        // list is asked in the second loop alone.
        constexpr WND kNotices[] = {WND_HeadNoticeState, WND_UpNoticeState,     WND_SystemNoticeState,
                                    WND_TalkBarState,    WND_ScrollNoticeState, WND_MainSystemNoticeState};
        // What is new or has changed comes first, then what is gone. An empty answer means no
        // difference, which can't be mistaken for a path, as those begin with a number or are
        // words such as "hero".
        for (const auto& [path, seen] : after)
            if (const auto was = before.find(path); (was == before.end() || was->second != seen) && !IsRestless(path))
                return path;
        for (const auto& [path, seen] : before)
            if (!after.contains(path) && !IsRestless(path) &&
                std::ranges::find(kNotices, atoi(path.c_str())) == std::end(kNotices))
                return path;
        return "";
    }
    bool IsRestless(std::string path) const
    {
        // For "12/0/3" it asks for "12/0/3", "12/0" and "12". A restless node thus silences
        // everything below it, but not its neighbours.
        for (size_t end = path.size(); end != std::string::npos && end > 0; end = path.rfind('/', end - 1))
            if (m_Restless.contains(path.substr(0, end))) return true;
        return false;
    }
    // Nobody taps meanwhile, so whatever differs moves by itself and is left out of later
    // comparisons. Call it only when the effects of the last tap are over, or they would be
    // silenced, too.
    void Watch(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.1) {
            const Sight before = Look();
            Pass(0.1);
            const Sight now = Look();
            // Difference names one place at a time. Once that is in the set it isn't named again,
            // so the loop comes to an end.
            for (std::string path; !(path = Difference(before, now)).empty();) m_Restless.insert(path);
        }
    }
    void Settle()
    {
        Sight before = Look();
        // Two quiet comparisons in a row are needed, since an animation may pause for one. After
        // 40 steps, about four seconds, it gives up waiting.
        for (int still = 0, steps = 0; still < 2 && steps < 40; ++steps) {
            Pass(0.1);
            Sight now = Look();
            still = Difference(before, now).empty() ? still + 1 : 0;
            before = std::move(now);
        }
        // What still moves now, say something the tap has set going for good, is marked restless.
        // Otherwise the next tap would get the credit for it.
        Watch(0.1);
    }

    // What the server has heard since the last time. Its answers have come, too.
    std::string Requests()
    {
        // The texts for a lost line aren't empty either, so Does takes a tap that cuts the line
        // for one that did something.
        if (Net()->Socket() < 0 || HasFatalFailure()) return "the line is cut";
        constexpr const char* kHeartbeat = "14400";
        // A request with a number of its own marks the end. What the server receives before it was
        // sent earlier, so nothing has to be guessed from waiting times.
        const std::string ours = "91, " + std::to_string(++m_nAsked) + ", 0, 0";
        std::string requests;
        const int64_t sent = Net()->BytesSent();
        ModPlayer()->Request_MessageBox(m_nAsked, 0, 0);
        // If the marker hasn't gone out, the loop below would wait for it in vain.
        if (Net()->BytesSent() == sent) return "the line comes back";
        Pass(0.05);
        if (Net()->Socket() < 0) return "he travels";
        // After a reconnection the socket may be open again but is another one. Comparing numbers
        // notices this, where asking for an open line wouldn't.
        const int line = Net()->Socket();
        const auto isLost = [&] { return Net()->Socket() != line; };
        // It starts empty, so the first pass adds nothing, and the loop ends at the marker before
        // that could be added. Heartbeats are dropped, as they come without a tap.
        for (std::string next; next != ours;) {
            if (!next.empty() && !next.starts_with(kHeartbeat)) requests += next + "; ";
            Until([&] { return server->HasReceived() || isLost(); });
            if (!server->HasReceived()) return "the line is cut";
            next = server->Received();
        }
        // The time is taken after the marker has reached the server, so the wait below is for
        // something heard since then. The two steps of Pass let the windows show it.
        const int64_t asked = GetMSTime();
        Unheard().Await();
        Until([&] { return Unheard().Heard() >= asked || isLost(); });
        Pass(0.1);
        return requests;
    }

    // What can be tapped

    static bool Shows(CUIObject& icon)
    {
        // Either a sprite or the name of a real picture will do; the name for nothing counts like
        // an empty one.
        return icon.OnGetSprite() || !(icon.OnGetPic().empty() || icon.OnGetPic() == Skin::kNothing);
    }
    static bool IsEmptyCell(CUIObject* cell)
    {
        // A cell is empty if it has at least one of these icons and none of them shows anything.
        // Without such an icon, or with a null cell, the answer is false, so ordinary buttons
        // pass.
        int icons = 0, shown = 0;
        for (const char* name : {"Static_Grid", "Pic_Grid", "Static_Pic", "Pic_GoodsIcon", "Pic", "MagicBreadModle"})
            if (CUIObject* icon = cell ? cell->Child(name) : nullptr) ++icons, shown += Shows(*icon);
        return icons > 0 && shown == 0;
    }
    static bool IsLit(CUIObject& part)
    {
        constexpr float kGround = 90'000; // points: what is larger is no button
        // The cell may be the part itself, may hold its icon in Button_Equip, or may be the parent
        // of the button that is tapped. An empty one has nothing to tell.
        const bool empty = IsEmptyCell(&part) || IsEmptyCell(part.Child("Button_Equip")) ||
                           ((part.Name() == "Button_Grid" || part.Name() == "Button") && IsEmptyCell(part.Parent()));
        // 300 by 300 points still pass; anything larger is taken for a background.
        if (!part.IsTouchEnable() || !part.OnGetEnabled() || empty || part.size().w * part.size().h > kGround)
            return false;
        if (dynamic_cast<CScrollView*>(&part) || dynamic_cast<CStaticText*>(&part)) return false; // rows and links
        return dynamic_cast<CButton*>(&part) || std::ranges::any_of(part.Bindings(), [](const CCallFunc& binding) {
                   return binding.eventCode == UI_CLICK || binding.eventCode == UI_DOWN;
               });
    }
    static bool IsTicked(CUIObject& part)
    {
        constexpr std::string_view kTicks[] = {"Pictrue_check", "Pic_Check", "SwitchOK", "SelectFrame"};
        // Try doesn't call a control dead if it was ticked before the tap: the chosen one of
        // several has no reason to change.
        return std::ranges::any_of(part.Children(), [&](CUIObject* child) {
            return child->visible() && std::ranges::find(kTicks, child->Name()) != std::end(kTicks);
        });
    }
    static bool IsInView(CUIObject& part, Vec at)
    {
        // The forms are asked from the top down, and the first that takes the point decides. One
        // that takes nothing but darkens hides those below.
        for (CForm* form : CForm::Shown()) {
            CUIObject* touched = form->Taker({.at = at});
            if (!touched) {
                if (form->Darkens()) return false;
                continue;
            }
            while (touched && touched != &part && !IsLit(*touched)) touched = touched->Parent();
            return touched == &part;
        }
        return false;
    }

    struct SPlace {
        std::string path;
        Vec at;
        bool chosen, ticked; // the former does nothing, the latter only if it isn't one of several
    };
    static void Collect(CUIObject& part, std::string path, std::vector<SPlace>& places)
    {
        if (!part.isVisible()) return;
        // Names make the path, so it stays the same when the window is opened anew. Parts with the
        // same path can't be told apart; Find takes the first.
        path += "/" + part.Name();
        const Vec middle = part.toDesign({part.size().w / 2, part.size().h / 2});
        // These would close the window, so they aren't tapped.
        const bool ends = part.Name() == "Button_Exit" || part.Name() == "Button_Quit";
        if (!ends && IsLit(part) && IsInView(part, middle))
            places.push_back({path, middle, part.OnGetSelected(), IsTicked(part)});
        // The number is added after the part itself has been stored, so it marks those inside: a
        // button in row 12 gets "/List/Row#12/Button".
        if (part.OnGetParamINT64() > 0) path += "#" + std::to_string(part.OnGetParamINT64()); // whose row it is
        for (CUIObject* child : part.Children()) Collect(*child, path, places);
    }
    static CForm* FormOf(WND window) { return IsShowing(window) ? UIManager()->GetDialog(window)->Form() : nullptr; }
    static std::vector<SPlace> Lit(WND window)
    {
        std::vector<SPlace> places;
        if (CForm* form = FormOf(window))
            for (CUIObject* part : form->Children()) Collect(*part, "", places);
        return places;
    }

    // Lists by most of their height; false when all have come to their ends.
    static bool Scroll(CUIObject& part, bool toTop)
    {
        // With toTop it stays false, whatever has been scrolled.
        bool moved = false;
        if (auto* view = dynamic_cast<CScrollView*>(&part); view && toTop) {
            view->OnScrollToTop({});
        } else if (view && view->isVisible() && view->GetContentSize().h > view->size().h + 1) {
            const float before = view->OnGetOffSetY();
            // A table's offset rises to 0, that of a plain view towards the height of its content.
            const float end = dynamic_cast<CTableViewCtrl*>(view) ? 0 : view->GetContentSize().h;
            view->OnSetOffSetY(std::min(before + view->size().h * 0.7f, end));
            // The offset is read back, since the view may hold it at its end. Less than a point of
            // progress counts as none, or Anywhere would go on for ever.
            moved = view->OnGetOffSetY() > before + 1;
        }
        // The |= goes into the children even if something has moved already. The size is read anew
        // each time, in case scrolling changes the rows.
        for (size_t i = 0; i < part.Children().size(); ++i) moved |= Scroll(*part.Children()[i], toTop);
        return moved;
    }
    template <class Find> static std::optional<SPlace> Anywhere(WND window, Find find)
    {
        // What is in view now is preferred, without scrolling. Otherwise the lists go to their
        // tops and then down by steps, with a search after each, until something is found or
        // nothing moves.
        std::optional<SPlace> found = find();
        if (CForm* form = found ? nullptr : FormOf(window)) Scroll(*form, true);
        for (bool more = true; more && !found;) {
            Pass(0.2);
            found = find();
            more = !found && FormOf(window) && Scroll(*FormOf(window), false);
        }
        return found;
    }
    static std::optional<SPlace> Find(WND window, const std::string& path)
    {
        return Anywhere(window, [&] {
            const auto places = Lit(window);
            const auto found = std::ranges::find(places, path, &SPlace::path);
            return found == places.end() ? std::nullopt : std::optional(*found);
        });
    }

    // Windows

    static std::vector<WND> Windows()
    {
        // The order is that of AllWindows, so two such lists can be compared with ==.
        std::vector<WND> windows;
        for (const CWindow& window : AllWindows())
            if (IsShowing(window.id)) windows.push_back(window.id);
        return windows;
    }
    static void EndQuestions()
    {
        if (!IsShowing(WND_MsgBoxState)) return;
        UIManager()->GetState(WND_MsgBoxState)->OnClose();
        UIManager()->ReleaseState(WND_MsgBoxState); // it remembers what he doesn't want to hear again
    }
    // Whatever a tap has brought up goes.
    static void GoBackTo(std::vector<WND> windows)
    {
        if (Windows() == windows) return;
        EndQuestions();
        UIManager()->HideAllStateExceptWithParam(windows);
        Pass(0.5);
    }
    static bool IsCovered(WND window) // by something that has come by itself, which closes
    {
        // From the top down: reaching the window itself, or a form without an owner, means nothing
        // covers it. One cover is closed per call, so Show calls it repeatedly.
        for (CForm* form : CForm::Shown()) {
            const WND above = form->Owner() ? form->Owner()->GetStateID() : window;
            if (above == window) return false;
            if (!form->Visible() || !form->Darkens()) continue;
            Close(above);
            return true;
        }
        return false;
    }
    void ComeBack() // if the line is lost
    {
        const auto isBack = [] { return Net()->Socket() >= 0 && !LoginData::m_bAutoLogin && !LoginData::m_IsReLogin; };
        if (isBack()) return;
        Pass(0.5);
        if (!LoginData::m_bAutoLogin) P::ReLoginStart(); // who is cut again and again is asked: he wants to
        // Each look moves the clock by 50 ms, or whatever waits for its time to come would stand
        // still.
        ASSERT_TRUE(Until([&] { return s_Now += 50'000, isBack(); }));
    }
    void Show(WND window)
    {
        const auto hasArrived = [] { return s_Now += 50'000, !GetCrossServerMgr()->IsSwitching(); };
        Until(hasArrived); // a tap may have sent him to another server
        // In the town a lost line is mended by logging in again. Outside it he has to connect and
        // enter the game from the beginning.
        if (P::s_pProcActive == P::s_pProcMain) {
            if (GetHero()->GetHp() <= 0) Net()->ShutDown(), Pass(0.5); // he comes back alive
            ComeBack();
        } else {
            Net()->Connect("127.0.0.1", server->Port());
            ModPlayer()->Request_EnterGame(1, 1);
            Until([] { return s_Now += 50'000, IsShowing(WND_GroundState); });
        }
        CMainState::SetMode(HUD_Fight);
        GetHero()->CharacterStop_AllCommand();
        // His walking may have marked him restless. Now that he stands, a tap that moves him must
        // count again.
        m_Restless.erase("hero");
        GoBackTo(m_MainScreen);
        Announced(window);
        // Requests comes first in each attempt, as its answers may already have opened the window.
        for (int i = 0; i < 3 && (Requests(), !IsShowing(window)); ++i) OpenFilled(window);
        Pass(0.5);
        if (window != WND_MsgBoxState) EndQuestions();
        for (int i = 0; i < 30 && IsCovered(window); ++i) Requests(), Pass(0.5);
        for (int i = 0; i < 30 && IsShowing(window) && Lit(window).empty(); ++i) Pass(1); // it plays something first
    }

    bool Does(Vec at) // anything
    {
        // This takes away what was sent before the tap, so that the requests below are the tap's
        // own.
        Requests();
        NGuideMgr()->StopAllNoobGuide(); // a lesson lets nobody tap anything else
        const Sight before = Look();
        Finger(Touch::Down, at);
        Pass(0.05);
        Finger(Touch::Up, at);
        // A request settles it at once. Otherwise the windows get up to four looks, 0.2 seconds
        // apart, for what begins late.
        bool does = !Requests().empty();
        for (int i = 0; !does && i < 4; ++i) {
            does = !Difference(before, Look()).empty();
            if (!does) Pass(0.2);
        }
        // Asked even if the answer is known, so that late requests aren't counted for the next
        // tap.
        does |= !Requests().empty();
        Settle();
        return does;
    }

    // A control of the window, as far as one knows it.
    struct SControl {
        // The paths of the taps, the first sight in front. An empty one means it was there as soon
        // as the window opened.
        std::vector<std::string> by; // after whose taps it was in view
        // How many of these ways Try has used up to reach it while it was hidden.
        size_t waysTried = 0;
        // again: it has been tapped at least twice. dead: its last tap did nothing, so a later one
        // can clear it.
        bool tapped = false, again = false, dead = false;
    };
    static std::string Row(std::string path) // rows and cells are alike
    {
        // "/List/Row#12/Button" and "/List/Row#7/Button" both become "/List/Row#/Button" and share
        // one count.
        std::erase_if(path, [](char c) { return std::isdigit(uint8_t(c)); });
        return path;
    }
    bool IsOpen(const std::string& path) // some stand for all
    {
        const bool cell = std::ranges::any_of(std::array{"Grid", "Item", "Award"}, [&](const char* name) {
            // The search starts at the last slash, so the control's own name decides and not that
            // of a list around it. Two cells of a row are enough; of other controls up to 20 are
            // tapped.
            return path.find(name, path.rfind('/')) != std::string::npos;
        });
        return !m_Known[path].tapped && m_Tapped[Row(path)] < (cell ? 2 : 20);
    }
    // What comes next after a tap. What did nothing may have been the chosen one, so it comes again after its
    // neighbour.
    std::optional<SPlace> Next(WND window, const std::string& by)
    {
        constexpr size_t kWays = 6;
        return Anywhere(window, [&] {
            std::optional<SPlace> next, other;
            for (const SPlace& place : Lit(window)) {
                // Whatever is lit gets an entry, tapped or not. Try later finds there what was
                // seen once and is hidden now.
                SControl& control = m_Known[place.path];
                if (control.by.size() < kWays && std::ranges::find(control.by, by) == control.by.end())
                    control.by.push_back(by);
                // If A was chosen, its tap did nothing. After B of the same row has been tapped, A
                // is no longer chosen and gets its second chance, before anything new.
                if (control.dead && !control.again && by != place.path && Row(by) == Row(place.path))
                    return std::optional(place);
                auto& found = control.by.front() == by ? next : other; // what has just come is tapped first
                if (!found && !place.chosen && IsOpen(place.path)) found = place;
            }
            return next ? next : other;
        });
    }
    std::optional<SPlace> Reach(WND window, const std::string& path, std::string by)
    {
        const auto windows = Windows();
        std::vector<std::string> steps;
        // From the last tap back to the first: if C came after B, and B after A, the steps are C,
        // B, A, and they are tapped in reverse. Six at most, as the ways may form a circle.
        for (; !by.empty() && steps.size() < 6; by = m_Known[by].by.front()) steps.push_back(by);
        for (const std::string& step : steps | std::views::reverse)
            if (const auto place = Find(window, step)) {
                Does(place->at);
                if (IsShowing(window)) GoBackTo(windows);
            }
        return Find(window, path);
    }

    void Try(const CWindow& window)
    {
        // A tap may close the window or cut the line, which ends the round; the next one opens the
        // window again. The bound ends this even if new controls keep coming.
        constexpr int kRounds = 120;
        m_Known.clear(), m_Tapped.clear(), m_Restless.clear();
        for (int round = 0; round < kRounds && !HasFatalFailure(); ++round) {
            Show(window.id);
            if (!IsShowing(window.id)) return;
            // Long enough to catch what changes once a second.
            if (round == 0) Watch(1.1);
            const auto windows = Windows();
            // Nothing has been tapped yet, so what is in view gets the empty way.
            auto place = Next(window.id, "");
            if (!place) { // what another tap brings
                const auto hidden = std::ranges::find_if(m_Known, [&](const auto& known) {
                    return IsOpen(known.first) && known.second.waysTried < known.second.by.size();
                });
                if (hidden == m_Known.end()) break;
                // The way is used up before it is known to work, so a control that can't be
                // reached doesn't hold the search for ever.
                place = Reach(window.id, hidden->first, hidden->second.by[hidden->second.waysTried++]);
                if (place && place->chosen) place.reset();
            }
            while (place) {
                SControl& control = m_Known[place->path];
                if (!control.tapped) ++m_Tapped[Row(place->path)];
                // exchange gives the old value: false at the first tap, true at the second.
                control.again = std::exchange(control.tapped, true);
                control.dead = !Does(place->at) && !place->ticked;
                if (!IsShowing(window.id) || Net()->Socket() < 0) break;
                GoBackTo(windows);
                place = Next(window.id, place->path);
            }
        }
        for (const auto& [path, control] : m_Known) {
            const auto explains = [&](const auto& row) { return path.find(row.first) != std::string::npos; };
            if (!control.dead || std::ranges::any_of(kExplained, explains)) continue;
            Show(window.id); // another one may have been in its way
            // Only what stays dead here is reported. If it can't be reached or is the chosen one
            // now, there is nothing to tell.
            const auto place = Reach(window.id, path, control.by.front());
            if (place && !place->chosen && !Does(place->at))
                ADD_FAILURE() << window.name << path
                              << (control.by.front().empty() ? "" : " after " + control.by.front());
        }
    }

    // It grows with each marker, so an old one can't be taken for the new.
    int m_nAsked = 0;
    // What shows after entering; Show returns to it before opening a window.
    std::vector<WND> m_MainScreen;
    std::set<std::string> m_Restless;
    std::map<std::string, SControl> m_Known;
    std::map<std::string, int> m_Tapped; // of each row
};

} // namespace

static const test::Alone alone("Town/DeadButtons");

TEST_P(DeadButtons, EachTapDoesSomething)
{
    if (!s_Asked) GTEST_SKIP();
    test::playOn<Phone>();
    Enter(R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
hero.lessons, Town.bite = -1, 0
)");
    // Set before the clock is handed over, so that time goes on from the present and doesn't jump.
    s_Now = GetMSTime() * 1'000;
    stage::Host::clock([] { return s_Now.load(); });
    LoginData::s_UserName = "lin";
    LoginData::s_Password = "secret1";
    stage::Host::surfaceGone(); // drawing takes the most time
    // What comes up by itself on entering has time to do so before the main screen is written
    // down.
    Pass(3);
    m_MainScreen = Windows();
    const bool all = s_Asked == std::string_view("all");
    const std::string asked = " " + std::string(s_Asked) + " ";
    int tried = 0;
    for (int n = 0; const CWindow& window : AllWindows()) {
        if (std::ranges::find(kBeforeTheTown, window.id) != std::end(kBeforeTheTown)) continue;
        // n counts only windows of the town, as the others have been passed over already.
        const bool mine = all ? n++ % kShares == GetParam() : GetParam() == 0;
        // The spaces on both sides keep a name from being found within a longer one.
        if (mine && (all || asked.find(" " + std::string(window.name) + " ") != std::string::npos))
            Try(window), ++tried;
    }
    EXPECT_TRUE(tried > 0 || GetParam() > 0) << "no window is called " << s_Asked;
    stage::Host::clock(nullptr);
}

INSTANTIATE_TEST_SUITE_P(Town, DeadButtons, testing::Range(0, kShares));
