// A wheel of 24 prizes. The server has drawn already when it begins to turn.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "WheelLights.h"

class CLuckWheelState : public CUIState {
public:
    CLuckWheelState() : CUIState("Dialog_LuckWheel") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void OnClose() override;

private:
    void OnShow();
    void Draw();
    void OnClickButtonStart();
    void OnStarted();
    void Clear();

    CSpinLight m_Light;
    CAnswer m_Asked{*this, {CMD_StartLuckyWheel}, &CLuckWheelState::Draw};
    int m_nPrize = -1; // on which it comes to rest, from 0
    bool m_bTurned = false;
};
