// A notice that can't wait behind the button slides in beside it; when it is answered, the next one does.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState.h"

class CHeadNoticeState : public CUIState {
public:
    CHeadNoticeState();
    void registerAllCallFunc() override;
    void Tick() override;

private:
    void OnNotices();
    void OnShow();
    void OnNotice();
    void SlideIn();
    int m_nShown = 0; // its id
    float m_fX = 0, m_fSpeed = 0;
    int64_t m_nTime = GetMSTime();
};
