// A wheel of 24 prizes. The server has drawn already when it begins to turn.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState.h"
#include "WheelLights.h"

class CLuckWheelState : public CUIState {
public:
    CLuckWheelState() : CUIState("Dialog_LuckWheel") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void OnClose() override;
    void Forget() override { Clear(); }

private:
    void OnShow();
    void Draw();
    void OnClickButtonStart();
    void OnStarted();
    void Clear();

    CSpinLight m_Light;
    Waiting m_Asked;
    int m_nPrize = -1; // on which it comes to rest, from 0
    bool m_bTurned = false;
};
