#include "Engine/UI/Control/CDTimer.h"

void CCDTimer::OnSetAniPlay(bool play)
{
    visible(play);
    m_Tick = {};
    CProgress::OnSetPercentage(play ? 100 : 0);
    if (play && m_pGauge) m_Tick = everyFrame([this](float seconds) { secondUpdate(seconds); });
}

// What is set has been on its way from the server for a moment.
void CCDTimer::OnSetPercentage(float percent)
{
    constexpr float kOnItsWay = 0.2f;
    CProgress::OnSetPercentage(percent);
    secondUpdate(kOnItsWay);
}

void CCDTimer::secondUpdate(float seconds)
{
    if (m_nDuration < 1) m_nDuration = 1000;
    const float left = OnGetPercentage() - seconds * 100'000 / float(m_nDuration);
    CProgress::OnSetPercentage(left);
    if (left > 0) return;
    m_Tick = {};
    visible(false);
    Send(UI_FINISHED);
}
