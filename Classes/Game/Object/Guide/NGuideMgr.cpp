#include "NGuideMgr.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/Fight/DeathNews.h"
#include "Game/Object/Guide/NGuideRules.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

// The first lessons need the room of the strip of awards; later ones may lead there.
void FoldAwards(bool fold)
{
    RoleData<HudData>().awardsFolded = fold;
    Announce(UIEvent::UpdateSubMenu);
}

bool MayWaitTwice(int guide) { return guide == GUIDE_Flowers || guide == GUIDE_MsgBox; }

// What anybody may send him. A call is urgent, and comes from his own people.
bool IsFromOthers(const NoobGuide& guide)
{
    constexpr BOX boxes[] = {BOX_Proposal, BOX_Wedding, BOX_Union};
    if (guide.id != GUIDE_MsgBox) return guide.id == GUIDE_Flowers;
    return std::ranges::count(boxes, BOX(guide.steps.front().window)) > 0;
}

std::vector<NoobGuideStep> StepsOf(const _DBC_NOOBGUIDESYS& lesson)
{
    std::vector<NoobGuideStep> steps;
    for (const auto& row : lesson.steps) {
        if (row.event < 0) break;
        const auto* event = Row<_DBC_NOOB_GUIDE_EVENT>(row.event);
        if (event) steps.push_back({event->window, &row, event, AnalyseExceptState(row.keeps)});
    }
    return steps;
}

} // namespace

CNGuideMgr* NGuideMgr()
{
    static auto& one = *new CNGuideMgr;
    return &one;
}

void CNGuideMgr::Release()
{
    m_GuideList.clear();
    m_FinishMask = 0;
    m_CloseNoobFlag = false;
    m_nLastStep = -1;
    m_nLeaves = 0;
    Close(WND_NoobGuideState);
}

int CNGuideMgr::GetDoingGuide() const { return m_GuideList.empty() ? -1 : m_GuideList.front().id; }
int CNGuideMgr::IsDoingGuide() const { return GetDoingGuide() < GUIDE_NewSystem ? GetDoingGuide() : -1; }

int CNGuideMgr::GetGuidedItem() const
{
    const auto* lesson = m_GuideList.empty() ? nullptr : m_GuideList.front().row;
    return lesson && lesson->trigger == TRIGGER_NewItem ? int(lesson->a) : -1;
}

int CNGuideMgr::GetUpgradeEquipID()
{
    const int job = GetHero() ? GetHero()->GetJob() : 0;
    return !GetHero() ? -1 : job == JOB_Mage ? 146 : job == JOB_Taoist ? 157 : 135;
}

void CNGuideMgr::SetFlag(int lesson)
{
    m_FinishMask |= int64_t(uint64_t(1) << lesson);
    ModPlayer()->Request_NewManFlag(m_FinishMask);
}

// One that is done stands there until the next frame.
bool CNGuideMgr::IsWaiting(int guide) const
{
    return std::ranges::any_of(m_GuideList, [guide](const NoobGuide& one) { return one.id == guide && !one.IsDone(); });
}

// Beside new things and gifts he goes on with what he does: what he is asked there doesn't wait until he has seen them.
bool CNGuideMgr::CreateOtherGuide(GUIDE guide, int window)
{
    if (!MayWaitTwice(guide) && IsWaiting(guide)) return false;
    const auto offer = std::ranges::find_if(
        m_GuideList, [](const NoobGuide& one) { return one.id == GUIDE_NewManGift || one.id == GUIDE_NewItem; });
    m_GuideList.insert(guide == GUIDE_MsgBox ? offer : m_GuideList.end(), {guide, {{window}}});
    return true;
}

bool CNGuideMgr::CreateGuide(GUIDE_TRIGGER trigger, int a, int b)
{
    for (const auto& lesson : Rows<_DBC_NOOBGUIDESYS>())
        if (lesson.trigger == trigger && lesson.a == a && lesson.b == b && lesson.c == -1) return AddNoobGuide(lesson);
    return false;
}

bool CNGuideMgr::AddNoobGuide(const _DBC_NOOBGUIDESYS& lesson)
{
    if (lesson.id < 1 || lesson.id >= GUIDE_NewSystem) {
        stage::Log::line("NoobGuideSystem.txt: no guide can have the id %d", int(lesson.id));
        return false;
    }
    const bool known = (IsFinished(lesson.id) && !m_CloseNoobFlag) || IsWaiting(lesson.id);
    const bool due = lesson.after < 1 || (lesson.after < GUIDE_NewSystem && IsFinished(lesson.after));
    const bool escorts = RoleData<LimitedActivity>().IsEscort();
    if (known || !due || escorts || !CObject_PlayerMySelf::IsNewMan() || !CheckGuideCondition(lesson)) return false;
    m_GuideList.push_back({lesson.id, StepsOf(lesson), &lesson});
    SetFlag(lesson.id);
    const bool isAmongFirst = lesson.id <= 5 || lesson.id == 24;
    FoldAwards(isAmongFirst);
    GetHero()->CharacterStop_AllCommand();
    return true;
}

void CNGuideMgr::StopAllNoobGuide()
{
    std::erase_if(m_GuideList, [](const NoobGuide& guide) { return guide.IsLesson(); });
    m_nLastStep = -1;
    m_nLeaves = 0;
    Close(WND_NoobGuideState);
}

// What was to be learnt in the scene before is over.
void CNGuideMgr::OnEnterScene(int before, int scene)
{
    if (before != scene) CompleteImmediatelyGuide();
    CreateGuide(TRIGGER_SceneFirst, scene);
    CreateGuide(TRIGGER_Scene, scene);
    CreateGuide(TRIGGER_FromScene, before);
}

void CNGuideMgr::Logic()
{
    constexpr int64_t awake = 1'000; // milliseconds between two frames, at most
    const int64_t now = GetMSTime(), past = now - std::exchange(m_nLooked, now);
    if (NoobGuideStep* step = past > awake ? Running() : nullptr) step->since += past;
    TickStep();
    if (m_nLeaves == 0 || GetMSTime() < m_nLeaves || !GetHero()) return;
    m_nLeaves = 0;
    CreateGuide(TRIGGER_StaysInDungeon, GetHero()->m_nMapID);
}

// Nothing can be learnt while the scene is still to come, nor by who is away, dead, locked, trading or flying his
// plane. Questions don't wait for that. Flowers and proposals come neither between him and his opponent nor over
// flowers that he gives: all else goes first.
bool CNGuideMgr::MustWait()
{
    const bool hasNoHands = (GetHero() && GetHero()->IsFighting()) || IsShowing(WND_PresentedState);
    const auto waits = [=](const NoobGuide& guide) { return hasNoHands && IsFromOthers(guide); };
    if (!m_GuideList.empty() && !Running() && waits(m_GuideList.front())) {
        const auto next = std::ranges::find_if_not(m_GuideList, waits);
        if (next == m_GuideList.end()) return true;
        m_GuideList.splice(m_GuideList.begin(), m_GuideList, next);
    }
    const bool isDead = !RoleData<DeathNews>().text.empty(), isLocked = GetHero() && GetHero()->IsLocked();
    const bool isBusy = LoginData::m_IsReLogin || isDead || isLocked || IsDealing() || RoleData<AirPlaneData>().flies ||
                        IsShowing(WND_LoadingState);
    if (IsDoingGuide() < 0 || !isBusy) return false;
    Close(WND_NoobGuideState);
    if (NoobGuideStep* step = Running()) step->since = GetMSTime();
    const auto box = std::ranges::find_if(
        m_GuideList, [&](const NoobGuide& guide) { return guide.id == GUIDE_MsgBox && !waits(guide); });
    if (box == m_GuideList.end()) return true;
    m_GuideList.splice(m_GuideList.begin(), m_GuideList, box);
    return false;
}

void CNGuideMgr::TickStep()
{
    if (MustWait()) return;
    if (!m_GuideList.empty() && !StepOf(m_GuideList.front())) {
        const NoobGuide over = std::move(m_GuideList.front());
        m_GuideList.pop_front();
        if (NoobGuideStep* next = Running()) next->since = GetMSTime(); // a question had come before it
        if (over.IsLesson()) CreateGuide(TRIGGER_Lesson, over.id);
    }
    if (m_GuideList.empty()) {
        m_nLastStep = -1;
        if (IsShowing(WND_NoobGuideState)) Close(WND_NoobGuideState);
        return;
    }
    NoobGuideStep* step = StepOf(m_GuideList.front());
    if (!step) return;
    // A question that something else has hidden is asked again.
    const bool isLost = GetDoingGuide() == GUIDE_MsgBox && !IsShowing(WND_MsgBoxState);
    if (step->status == NoobGuideStep::Waiting || isLost)
        DoStep(*step);
    else if (step->row)
        CheckStepSuccess(*step);
    else if (GetDoingGuide() != GUIDE_MsgBox && !IsShowing(WND(step->window)))
        step->status = NoobGuideStep::Done; // it couldn't open
}

// The one that runs, or is next.
NoobGuideStep* CNGuideMgr::StepOf(NoobGuide& guide)
{
    const auto step = std::ranges::find_if(guide.steps, [](auto& step) { return step.status != NoobGuideStep::Done; });
    return step == guide.steps.end() ? nullptr : &*step;
}

NoobGuideStep* CNGuideMgr::Running()
{
    NoobGuideStep* step = m_GuideList.empty() ? nullptr : StepOf(m_GuideList.front());
    return step && step->status == NoobGuideStep::Running ? step : nullptr;
}

// A question may have come before its guide.
bool CNGuideMgr::OnEvent(int window)
{
    for (NoobGuide& guide : m_GuideList) {
        NoobGuideStep* step = StepOf(guide);
        if (!step || step->status != NoobGuideStep::Running || step->row || step->window != window) continue;
        step->status = NoobGuideStep::Done;
        return true;
    }
    return false;
}

bool CNGuideMgr::IsPointing()
{
    const NoobGuideStep* step = Running();
    return step && step->row && IsShowing(WND_NoobGuideState);
}

bool CNGuideMgr::CanShowState(WND window)
{
    if (!IsPointing() || window == WND_NoobGuideState) return true;
    std::vector<WND> always;
    CUIObjectManager::GetAlwaysShowState(always);
    return std::ranges::count(always, window) || std::ranges::count(Running()->keeps, window);
}

void CNGuideMgr::OnShown(WND window)
{
    CreateGuide(TRIGGER_Window, window);
    if (!CanShowState(window)) Close(window);
}

bool IsShowNewMan(int scene)
{
    const CObject_PlayerMySelf* hero = GetHero();
    const auto* first = Row<_DBC_NOOB_GUIDE_COND>(scene);
    return hero && first && (hero->GetLevel() < 2 || CQuestObj::GetQuest(first->quest));
}

bool IsCanGoTo(int quest)
{
    constexpr int shown[] = {79, 341, 364, 800};
    return std::ranges::find(shown, quest) == std::end(shown) &&
           !First<_DBC_NOOB_GUIDE_COND>(&_DBC_NOOB_GUIDE_COND::quest, quest);
}
