#include "NGuideMgr.h"

#include "Engine/Base/Records/Guide.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/Quest/QuestObj.h"
#include "NotYet.h"

namespace {

bool MayWaitTwice(GUIDE guide) { return guide == GUIDE_Flowers || guide == GUIDE_MsgBox; }

} // namespace

CNGuideMgr* NGuideMgr()
{
    static auto& one = *new CNGuideMgr;
    return &one;
}

void CNGuideMgr::Release() { m_GuideList.clear(); }
int CNGuideMgr::GetDoingGuide() const { return m_GuideList.empty() ? -1 : m_GuideList.front().id; }
int CNGuideMgr::IsDoingGuide() const { return GetDoingGuide() < GUIDE_NewSystem ? GetDoingGuide() : -1; }

int CNGuideMgr::GetUpgradeEquipID()
{
    constexpr int mage = 2, taoist = 3;
    const int job = GetHero() ? GetHero()->GetJob() : 0;
    return !GetHero() ? -1 : job == mage ? 146 : job == taoist ? 157 : 135;
}

void CNGuideMgr::SetFlag(int lesson)
{
    m_FinishMask |= int64_t(uint64_t(1) << lesson);
    ModPlayer()->Request_NewManFlag(m_FinishMask);
}

bool CNGuideMgr::CreateOtherGuide(GUIDE guide, int window)
{
    if (!MayWaitTwice(guide) && std::ranges::count(m_GuideList, guide, &NoobGuide::id)) return false;
    m_GuideList.push_back({guide, window});
    return true;
}

bool CNGuideMgr::OnEvent(int window)
{
    if (m_GuideList.empty()) return false;
    NoobGuide& guide = m_GuideList.front();
    if (guide.status != Running || guide.window != window) return false;
    guide.status = Done;
    return true;
}

void CNGuideMgr::Logic()
{
    if (!m_GuideList.empty() && m_GuideList.front().status == Done) m_GuideList.pop_front();
    if (m_GuideList.empty()) return;
    NoobGuide& guide = m_GuideList.front();
    // A question that something else has hidden is asked again.
    const bool isLost = guide.id == GUIDE_MsgBox && !UIManager()->IsFormShow(WND_MsgBoxState);
    if (guide.status == Waiting || isLost) DoStep(guide);
}

void CNGuideMgr::DoStep(NoobGuide& guide)
{
    guide.status = Running;
    if (guide.id == GUIDE_MsgBox)
        AskNow(BOX(guide.window));
    else
        UIManager()->ShowState(WND(guide.window));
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

int CNGuideMgr::GetGuidedItem() const NOT_YET_GIVES(CNGuideMgr::GetGuidedItem, -1)
void CNGuideMgr::LeaveFBScene() NOT_YET(CNGuideMgr::LeaveFBScene)
bool CNGuideMgr::CreateGuide(int, int, int, int) NOT_YET(CNGuideMgr::CreateGuide)
void CNGuideMgr::OnShowEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowEvent)
void CNGuideMgr::OnShowOrHideEndEvent(const UIEventEx&, CState&) NOT_YET(CNGuideMgr::OnShowOrHideEndEvent)
bool CNGuideMgr::OnEvent(const UIEventEx&, CState&, CUIObject*) NOT_YET_GIVES(CNGuideMgr::OnEvent, true)
void CNGuideMgr::StopAllNoobGuide() NOT_YET(CNGuideMgr::StopAllNoobGuide)
