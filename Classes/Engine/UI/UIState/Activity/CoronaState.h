// The wheel at the end of a dungeon. The server has drawn the prize already; a light runs until it rests on it.
#pragma once
#include "Engine/UI/RunningLight.h"
#include "Engine/UI/UIState.h"

class CCoronaState : public CUIState {
public:
    CCoronaState() : CUIState("Dlg_Corona") {}
    void registerAllCallFunc() override;
    void Tick() override;

private:
    enum PHASE { Rests, Spins, Slows, Won };
    static constexpr int kPrizes = 8;

    void OnShow();
    void OnHidden();
    void OnStart();
    void OnStop();
    void OnGetReward() { HideForm(); }
    void ClickItem(const Tap& tap, int n);
    void SetStatus(PHASE phase);
    void DrawLight();

    PHASE m_Phase = Rests;
    RunningLight m_Light{.cells = kPrizes};
};
