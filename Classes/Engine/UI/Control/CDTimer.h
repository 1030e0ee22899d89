// A cool-down: it sweeps from full to nothing by itself, hides and tells its window.
#pragma once
#include "Engine/UI/Control/Progress.h"

class CCDTimer : public CProgress {
public:
    CCDTimer() { visible(false); }
    void OnSetVisibled(bool visible) override {} // it shows itself while it runs
    void OnSetAniPlay(bool play) override;
    void OnSetAniSpeed(int milliseconds) override { m_nDuration = milliseconds; }
    int OnGetAniSpeed() const { return m_nDuration; }
    void OnSetPercentage(float percent) override;

private:
    void secondUpdate(float seconds);
    stage::Slot m_Tick;
    int m_nDuration = 0;
};
