// The button behind which notices wait, and the icon of a new one that flies to it.
#pragma once
#include "Engine/UI/UIState.h"

class CMainSystemNoticeState : public CUIState {
public:
    CMainSystemNoticeState();
    void registerAllCallFunc() override;
    void Tick() override;

private:
    void OnNotices(int arrived);
    void OnSystemNotice();
    void Draw();
    bool m_bFlies = false;
    float m_fX = 0, m_fSpeed = 0;
};
