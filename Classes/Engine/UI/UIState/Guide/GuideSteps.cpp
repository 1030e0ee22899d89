// What the steps of a guide do with the windows.
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Guide/GuidePlaces.h"
#include "Engine/UI/UIState/Guide/NoobGuideState.h"
#include "Engine/UI/UIState/Loading/NewManWelfareState.h"
#include "Engine/UI/UIState/Screen/ActiveLeftSwitchState.h"
#include "Engine/UI/UIState/Screen/AwardFunctionState.h"
#include "Engine/UI/UIState/Shop/RechargeFirstState.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"
#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// What stands in place of a control's name.
constexpr std::string_view kArrival = "@OnShow"; // the window has come
// Begin opens the window of such a step itself and finishes the step at once, without any touch.
constexpr std::string_view kOpens = "@ShowState";
constexpr std::string_view kGround = "@Pos"; // he is to go there

// Kinds 1 to 3 tie a step to one mode of the main screen. Kinds 8 to 10 turn the wheel to page 0,
// 1 or 2 as the step begins.
enum KIND { KIND_InSimple = 1, KIND_InFight, KIND_AmongFunctions, KIND_WheelPage = 8, KIND_LastWheelPage = 10 };

// An empty box away from the controls. It still counts as a light, so Point keeps the guide open
// while a shown window is moving in.
constexpr stage::Box kNowhere{0, -200, 0, 0};
constexpr Client_GlobalParamID kPatience{70}; // seconds for a step

// The path ends at the first empty or "NULL" entry. A placeholder that leads nowhere stays in the
// result as an empty name, so that IsTouched can refuse it.
std::vector<std::string> PathOf(const NoobGuideStep& step, GUIDE_NAME use)
{
    std::vector<std::string> names;
    for (const std::string_view name : step.event->path) {
        if (name.empty() || name == "NULL") break;
        names.push_back(getCtrl(step, name, use));
    }
    return names;
}

bool Is(const NoobGuideStep& step, std::string_view mark)
{
    return getCtrl(step, step.event->path[0], NAME_ToShow) == mark;
}

CUIState* ShownWindow(const NoobGuideStep& step)
{
    CUIState* window = UIManager()->GetDialog(WND(step.window));
    return window && window->IsFormShow() ? window : nullptr;
}

std::string WordsOf(const NoobGuideStep& step) { return strReplace(step.row->words, "%s", step.event->who); }

// The window for which the step waits.
bool HasArrived(const NoobGuideStep& step)
{
    const CUIState* window = ShownWindow(step);
    // A form that is still moving hasn't arrived, so the next step doesn't point at a control in
    // motion.
    return Is(step, kArrival) && window && !window->Form()->Moving();
}

// Where the light falls; nothing while there is nothing to point at.
std::optional<stage::Box> LightOf(const NoobGuideStep& step)
{
    // The ground needs no window, so this case comes before the check for one and always has a
    // light.
    if (Is(step, kGround)) {
        stage::Vec corner{410, 120};
        convertToScalePoint(corner);
        return stage::Box{corner.x, corner.y, 100, 100};
    }
    const CUIState* window = ShownWindow(step);
    if (!window) return {};
    if (Is(step, kArrival)) return kNowhere;
    CtrlRef control(CtrlSpot{window->Form()});
    const auto path = PathOf(step, NAME_ToShow);
    // Names are stored from the control outwards, but the search starts at the form, hence the
    // reversal: {"Button_Track", "Pic_Content"} looks up Pic_Content first and Button_Track inside
    // it.
    for (const std::string& name : path | std::views::reverse) control = control[name];
    CUIObject* shown = path.empty() ? nullptr : control.Control();
    if (!shown || !shown->isVisible()) return {};
    // The two corners may change sides on the way to design coordinates, so the box is built from
    // the smaller ones: x of 300 and 200 gives a box at 200, 100 wide.
    const stage::Vec low = shown->toDesign({}), high = shown->toDesign({shown->size().w, shown->size().h});
    const stage::Box light{std::min(low.x, high.x), std::min(low.y, high.y), std::abs(high.x - low.x),
                           std::abs(high.y - low.y)};
    if (!shown->isTouchInside({.at = (low + high) * 0.5f})) return {}; // its list has scrolled it away
    return light;
}

// Names from the touched control outwards. What lies in a row of a list is told by the event.
std::string TouchedPath(const NoobGuideStep& step, const UIEventEx& event, const CUIObject* control)
{
    constexpr std::string_view list = "<List>:";
    std::string path;
    if (!control)
        for (const std::string& name : CUIEventRecord::AnalyseCtrl(event)) path += name;
    // The loop stops at the control without a parent, so the outermost name is left out. The path
    // in the step's record must leave it out too.
    for (; control && control->Parent(); control = control->Parent()) path += control->Name();
    const std::string_view value = step.event->value;
    const size_t at = value.find(list);
    const UIEventEx* link = &event;
    // The number counts links beyond the event itself: "<List>:1" puts the event's control in
    // front, then that of its parameter before it. Without the mark it is -1 and nothing is added.
    for (int left = at == value.npos ? -1 : ToInt(value.substr(at + list.size())); left >= 0 && link; --left) {
        path.insert(0, link->getCtrlID());
        link = link->getParam();
    }
    return path;
}

bool IsTouched(const NoobGuideStep& step, const UIEventEx& event, const CUIObject* control)
{
    std::string path;
    for (const std::string& name : PathOf(step, NAME_ToMatch)) {
        // An unresolved placeholder must fail here; joined as an empty text it would let a shorter
        // path match.
        if (name.empty()) return false;
        path += name;
    }
    return !path.empty() && path == TouchedPath(step, event, control);
}

bool Ends(int wanted, int event)
{
    // The swipe cases take a range of event numbers, so they depend on the order in which the UI
    // events are declared. A wanted drop accepts any of four ways for the touch to end, and a
    // wanted value of 0 or less accepts every event.
    switch (wanted) {
    case UI_SWIPE_RIGHT:
        return event >= UI_SWIPE_UP && event <= UI_SWIPE_RIGHT;
    case UI_SWIPE_LEFT:
        return event >= UI_SWIPE_DOWN && event <= UI_SWIPE_LEFT;
    case UI_DROPPED:
        return event == UI_CLICK || event == UI_RELEASED || event == UI_CANCELLED || event == UI_DROPPED;
    default:
        return wanted <= 0 || event == wanted;
    }
}

void Dismiss(WND id)
{
    CUIState* window = UIManager()->GetDialog(id);
    if (window && window->IsFormShow()) window->OnClose();
}

// Of all other windows only those stay that the step names.
void MakeRoom(const std::vector<WND>& keeps)
{
    std::vector<WND> kept;
    CUIObjectManager::GetAlwaysShowState(kept);
    kept.insert(kept.end(), keeps.begin(), keeps.end());
    // These four are closed through their own OnClose before the general hiding, unless the step
    // or the always shown set keeps them.
    for (const WND window : {WND_FuBenAwardState, WND_ChatState, WND_FactionChatState, WND_SingleChatState})
        if (!std::ranges::count(kept, window)) Dismiss(window);
    UIManager()->HideAllStateExceptWithParam(kept);
}

// A scene with a showTime above 0 counts even when the hero isn't in a dungeon. The hero must
// exist, which Begin has checked before.
bool IsInDungeon()
{
    const auto* scene = GetSceneCity(GetHero()->m_nMapID);
    return scene && ((GetHero()->IsInDungeon() && scene->copy > 0) || scene->showTime > 0);
}

void TurnWheel(int page)
{
    CShortBoxUserDefault::value = page;
    CShortBoxUserDefault::SaveToSkillMove();
    SkillBoxBarState()->InitSkillBoxStatus();
}

// Some steps are for one mode of the main screen.
bool IsInMode(int kind)
{
    const HUD mode = RoleData<HudData>().mode;
    // Kinds outside 1 to 3 fit every mode. Any mode other than simple and fight counts as
    // KIND_AmongFunctions.
    return kind < KIND_InSimple || kind > KIND_AmongFunctions ||
           kind == (mode == HUD_Simple  ? KIND_InSimple
                    : mode == HUD_Fight ? KIND_InFight
                                        : KIND_AmongFunctions);
}

} // namespace

// The window that comes may change the line, so the step isn't touched any more.
void CNGuideMgr::DoStep(NoobGuideStep& step)
{
    if (&step == &m_GuideList.front().steps.front()) Dismiss(WND_NotifyWinState);
    // Status and start time are set before Begin, which may finish the step at once; set later,
    // they would undo that.
    step.status = NoobGuideStep::Running;
    step.since = GetMSTime();
    if (step.row) {
        Begin(step);
        // Begin may have finished the step or changed the line, so the running step is asked for
        // anew; there may be none, or one without a row.
        if (const NoobGuideStep* now = Running(); now && now->row) Point(*now);
    } else if (GetDoingGuide() == GUIDE_MsgBox) {
        // Steps without a row belong to no lesson. Their window field then holds the number of a
        // question or of a window to open.
        AskNow(BOX(step.window));
    } else {
        UIManager()->ShowState(WND(step.window));
    }
}

void CNGuideMgr::Begin(NoobGuideStep& step)
{
    constexpr int goOn = 2, download = 141; // steps
    const NoobGuide& guide = m_GuideList.front();
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    stage::Log::line("Doing Noob Guide step ID:%d step description:%s", int(step.event->id), WordsOf(step).c_str());
    if (&step == &guide.steps.front()) {
        hero->CharacterStop_AllCommand();
        if (guide.row->trigger == TRIGGER_NewSkill) {
            hero->SetTargetID(-1);
            hero->m_Destination.name.clear();
        }
    }
    if (step.event->id == download) {
        NewManWelfareState()->PlayAniHand(true);
        ActiveLeftSwitchState()->PlayAniHand(true);
    }
    // Two lists in a row can end and begin with this same step. The second time it is skipped and
    // the hero goes on with his main quest.
    if (step.event->id == goOn && m_nLastStep == goOn) { // he has just been shown
        FinishStep(step);
        // This has to follow FinishStep, which stores the step's number again if it is the last of
        // its list.
        m_nLastStep = -1;
        if (const CQuestObj* quest = CQuestObj::GetMainQuest()) CQuestObj::OnGoTo(quest->m_nID);
        return;
    }
    const int kind = step.row->kind;
    // Steps that can't be done here, or whose window already stands open, are finished without
    // being shown.
    const bool inVain = (step.event->id == goOn && IsInDungeon()) || !IsInMode(kind) || HasArrived(step);
    if (inVain) return FinishStep(step);
    if (kind >= KIND_WheelPage && kind <= KIND_LastWheelPage) TurnWheel(kind - KIND_WheelPage);
    if (Is(step, kGround)) hero->SetTargetID(-1);
    if (!Is(step, kOpens)) return;
    // The window and the skill are read before the step is finished and the window shown, since
    // either may change the line and leave step and guide invalid.
    const auto window = WND(step.window);
    if (guide.row->trigger == TRIGGER_NewSkill) SkillNoticeState()->m_nSkillID = guide.row->a;
    FinishStep(step);
    UIManager()->ShowState(window);
}

// Each frame while a step of a lesson runs. Nobody waits for a window once the next step can begin.
void CNGuideMgr::CheckStepSuccess(NoobGuideStep& step)
{
    constexpr int64_t moment = 1'000, longest = 5'000; // for a window to come
    const int64_t runs = GetMSTime() - step.since;
    if (HasArrived(step)) return FinishStep(step);
    if (Is(step, kArrival) && !ShownWindow(step)) {
        const bool isLast = &step == &m_GuideList.front().steps.back();
        // The next step is reached by pointer, so steps must lie side by side in memory; isLast
        // keeps it from running past the end.
        if (runs > moment && !isLast && ShownWindow(*(&step + 1))) return FinishStep(step);
        // After five seconds without the window the whole lesson is marked done. The longer
        // patience below takes the lesson out of the line instead.
        if (runs > longest) return CompleteImmediatelyGuide();
    }
    if (runs >= int64_t(GetParamByType(kPatience)) * 1'000) return Drop();
    Point(step);
}

// The light follows its control. While there is none the game goes on.
void CNGuideMgr::Point(const NoobGuideStep& step)
{
    constexpr int boardLeft = 94; // a step
    const auto light = LightOf(step);
    if (!light) return Close(WND_NoobGuideState);
    // The guide's window is filled once, when it opens. The light and the hero's halt below are
    // renewed at each call.
    if (!IsShowing(WND_NoobGuideState)) {
        MakeRoom(step.keeps);
        // Hiding other windows can move the line on; the step is then no longer the running one
        // and must not be used.
        if (Running() != &step) return;
        UIManager()->ShowState(WND_NoobGuideState);
        const CUIState* window = ShownWindow(step);
        if (CForm* guide = NoobGuideState()->Form()) guide->Explain(window ? window->Form()->CtrlId() : 0);
        const _DBC_NOOBGUIDESYS& lesson = *m_GuideList.front().row;
        NoobGuideState()->SetRectTouchVisible(lesson.rectTouch != 0);
        NoobGuideState()->SetBillboardType(Is(step, kArrival) ? 0 : int(lesson.billboard));
        NoobGuideState()->OnSetDesc(WordsOf(step));
    }
    NoobGuideState()->SetRectTouchPositionAndSize(*light, step.row->stencil, step.event->id == boardLeft);
    if (GetHero() && GetHero()->CharacterLogic_Get() == LOGIC_Move) GetHero()->CharacterStop_AllCommand();
}

void CNGuideMgr::FinishStep(NoobGuideStep& step)
{
    constexpr int questLesson = 2, trackerStep = 121;
    const NoobGuide& guide = m_GuideList.front();
    step.status = NoobGuideStep::Done;
    // Only the end of a list is remembered, for Begin to compare with the first step of what
    // follows.
    if (&step == &guide.steps.back()) m_nLastStep = step.event->id;
    if (guide.id == questLesson && step.event->id == trackerStep) Dismiss(WND_NotifyWinState);
    Close(WND_NoobGuideState);
}

void CNGuideMgr::CompleteImmediatelyGuide()
{
    const auto begun = [](const NoobGuide& guide) {
        return guide.IsLesson() && !guide.steps.empty() && guide.steps.front().status != NoobGuideStep::Waiting;
    };
    // The lessons behind the front are marked without FinishStep, which always looks at the front
    // guide and closes the guide's window.
    for (NoobGuide& guide : m_GuideList | std::views::drop(1) | std::views::filter(begun)) // a question came before it
        for (NoobGuideStep& step : guide.steps) step.status = NoobGuideStep::Done;
    if (IsDoingGuide() < 0) return;
    for (NoobGuideStep& step : m_GuideList.front().steps) FinishStep(step);
}

void CNGuideMgr::Drop()
{
    // This destroys the guide with its steps, so a caller must not use a reference to them
    // afterwards.
    m_GuideList.pop_front();
    Close(WND_NoobGuideState);
}

// Gives true when no step points, in the loading window, and for the touch that ends the step. A
// touch elsewhere gives false, and so does the right control with the wrong event, except for the
// press that starts a drag.
bool CNGuideMgr::OnEvent(const UIEventEx& event, CState& window, CUIObject* control)
{
    if (!IsPointing() || window.GetStateID() == WND_LoadingState) return true;
    NoobGuideStep& step = *Running();
    if (!IsTouched(step, event, control)) return false;
    const int wanted = step.row->finish, id = event.getEventID();
    if (!Ends(wanted, id)) return wanted == UI_DROPPED && id == UI_DOWN; // he takes it up
    FinishStep(step);
    return true;
}

void CNGuideMgr::OnHitGroundEvent()
{
    constexpr int firstRecharge = 41; // a lesson
    if (!IsPointing() || !GetHero()) return;
    // In this lesson a tap on the ground ends it whatever the step, and the recharge window opens
    // instead.
    if (GetDoingGuide() == firstRecharge) {
        Drop();
        Open(WND_RechargeFirstState);
        RechargeFirstState()->PlayAniHand(true);
        ActiveLeftSwitchState()->PlayAniHand(true);
        return;
    }
    NoobGuideStep& step = *Running();
    if (!Is(step, kGround)) return;
    // A ground step always has a light, so the optional is never empty here. The hero is sent to
    // its middle, 50 from each edge of the 100 wide box.
    const stage::Box light = *LightOf(step);
    FinishStep(step);
    GetHero()->m_Actions.OnMsg({.kind = CActionMsg::GoTo,
                                .x = CWorldManager::ViewToMap_X(int(light.x + light.w / 2)),
                                .y = CWorldManager::ViewToMap_Y(int(light.y + light.h / 2))});
}

void CNGuideMgr::LeaveFBScene()
{
    constexpr int usual = 10; // seconds
    if (!GetHero() || !GetHero()->IsInDungeon()) return;
    AwardFunctionState()->ShowWayOut();
    const auto* row = Row<_DBC_LEAVE_SCENE_COPY_WAIT_TIME>(GetHero()->m_nMapID);
    // A point in time, not a span: without a row for the map, a call at 50'000 ms gives 60'000.
    m_nLeaves = GetMSTime() + int64_t(row ? int(row->seconds) : usual) * 1'000;
}
