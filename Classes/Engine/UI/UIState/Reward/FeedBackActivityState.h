// A draw that costs ingots. While the server draws, a light runs round the prizes; it tells what he has won as it
// passes there, and rests on the last of it.
#pragma once
#include "Engine/UI/UIState.h"
#include "WheelLights.h"

enum NOTICE : int;

class CFeedBackActivityState : public CUIState {
public:
    CFeedBackActivityState();
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a draw costs ingots
    void Tick() override;

private:
    void OnShow();
    void OnHidden();
    void Draw();
    void DrawMoney();
    void DrawLight();
    void DrawLog();
    void OnWait();
    void OnGoLuckWheel(int times);
    void OnLuckWheelItem(const Tap& tap);
    void GoLuckWheel();
    void OnPrizes();
    void OnError();
    void Fail(NOTICE why);
    void Finish();

    CDrawLight m_Light;
};

// Draws so often. If that costs more than he has agreed to, he is asked first.
void DrawLots(int times, int64_t agreed = 0);
