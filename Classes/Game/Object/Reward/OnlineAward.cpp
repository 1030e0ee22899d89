#include "OnlineAward.h"

#include "Engine/Base/Records/Award.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Screen/AwardTips.h"

void COnlineAward::Wait(double seconds)
{
    m_Time.Start(seconds);
    m_Ready = stage::Ticker::once(float(seconds), TellAwardsChanged);
}

void COnlineAward::Start(int step, int spent)
{
    if (step < 1) return;
    m_nStep = step;
    m_Ready = {};
    const auto* award = IsRunning() ? Row<_DBC_ONLINE_AWARD>(step) : nullptr;
    if (award) Wait(award->seconds - (spent >= 0 && spent <= award->seconds ? spent : 0));
    Announce(UIEvent::UpdateSubMenu);
}

void COnlineAward::TimeIsUp(int step)
{
    if (step < 1 || step > kSteps) return;
    m_nStep = step;
    Wait(0);
}

void COnlineAward::Asked()
{
    constexpr double kAnswer = 100;
    if (!IsReady()) return;
    Wait(kAnswer);
    Announce(UIEvent::UpdateSubMenu);
}
