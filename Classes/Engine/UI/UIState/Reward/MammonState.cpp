#include "MammonState.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObject.h"
#include "Game/Object/World/Character.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Motion.h"

namespace {

constexpr int kRight = 2; // as characters look
constexpr Numbered kCells{"Button_Grid", 1, kMammonRows* kMammonColumns};

} // namespace

void CMammonState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMammonState::OnShow},
        {UI_HIDDEN, &CMammonState::OnHidden},
        {"Button_Start", UI_CLICK, &CMammonState::OnStart},
        {"Button_Refresh", UI_CLICK, &CMammonState::OnRefreshTime},
        {"Button_Add", UI_CLICK, &CMammonState::OnAddTimes},
    });
}

// Another way each time.
void CMammonState::OnShow()
{
    constexpr int ways = 3;
    m_Way = CreatePath(RandInt(1, ways));
    for (int n = kCells.first; n <= kCells.last; ++n)
        Ctrl(kCells[n], "Pic_Event").Visible(std::ranges::count(m_Way, n, &MammonStep::cell) > 0);
    m_nStep = std::clamp(m_nStep, 0, std::max(int(m_Way.size()) - 1, 0));
    Stand();
}

void CMammonState::OnHidden()
{
    if (m_pPuppet) m_pPuppet->detachSelf();
    m_pPuppet = nullptr;
    m_bWalks = false;
}

void CMammonState::OnRefreshTime()
{
    m_nStep = 0;
    m_bWalks = false;
    Stand();
}

// He takes one step and comes no further.
void CMammonState::OnAddTimes()
{
    constexpr float seconds = 0.5f;
    constexpr std::pair<int, stage::Vec> moves[] = {{0, {0, 30}}, {2, {44, 0}}, {4, {0, -30}}, {6, {-44, 0}}};
    const int direction = GetModelDir(m_Way, m_nStep);
    Put(ACTION_Walk, std::max(direction, 0));
    const auto* move = std::ranges::find(moves, direction, &std::pair<int, stage::Vec>::first);
    if (m_pPuppet && move != std::end(moves)) m_pPuppet->run(stage::Motion::shift(move->second, seconds));
}

void CMammonState::Stand()
{
    Put(ACTION_Idle, kRight);
    Ctrl("Pic_Man").Set<ATTR_POS>(GetModePosition(m_nStep));
}

void CMammonState::Put(int action, int direction)
{
    constexpr float large = 1.1f;
    if (m_pPuppet) m_pPuppet->detachSelf();
    m_pPuppet = nullptr;
    CUIObject* place = Ctrl("Pic_Man").Control();
    if (!GetHero() || !place) return;
    m_pPuppet = stage::Ref<CPuppet>::make(PuppetLook(*GetHero()));
    m_pPuppet->scale({large, large});
    m_pPuppet->Act(action, direction);
    place->attach(m_pPuppet);
}

stage::Vec CMammonState::GetModePosition(int step) const
{
    constexpr stage::Vec middle{20, 10};
    const auto* here = At(m_Way, step);
    return here ? Ctrl(kCells[here->cell]).Get<ATTR_POS>() + middle : stage::Vec();
}

void CMammonState::Tick()
{
    constexpr int64_t quarter = 250;
    const int64_t now = GetMSTime();
    m_Dice.Step(now);
    if (std::exchange(m_nWalked, now / quarter) != now / quarter && m_bWalks && IsFormShow()) TickMoveModel();
}

void CMammonState::TickMoveModel()
{
    constexpr float stride = 8;
    const int direction = GetModelDir(m_Way, m_nStep);
    if (direction < 0) {
        m_bWalks = false;
        return Stand();
    }
    const CtrlRef man = Ctrl("Pic_Man");
    const stage::Vec here = man.Get<ATTR_POS>(), goal = GetModePosition(m_nStep + 1), way = goal - here;
    const float left = std::max(std::abs(way.x), std::abs(way.y));
    if (m_pPuppet && (m_pPuppet->GetAction() != ACTION_Walk || m_pPuppet->GetDir() != direction))
        m_pPuppet->Act(ACTION_Walk, direction);
    if (left <= stride) ++m_nStep;
    man.Set<ATTR_POS>(left <= stride ? goal : here + way * (stride / left));
}
