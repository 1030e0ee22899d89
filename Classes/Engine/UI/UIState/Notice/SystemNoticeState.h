// The notices that wait behind the notice button, as a row of icons.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState.h"

class CSystemNoticeState : public CUIState {
public:
    CSystemNoticeState();
    void registerAllCallFunc() override;
    void Tick() override; // they grow older, shown or not

private:
    void OnNotices();
    void Draw();
    void OnNotice(const Tap& tap);
    int64_t m_nTime = GetMSTime();
};
