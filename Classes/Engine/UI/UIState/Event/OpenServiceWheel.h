// The wheel of events: a light runs round its prizes.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/RunningLight.h"
#include "EventPage.h"

// It runs faster and faster, then slower and slower until it rests on its goal.
class CEventLight {
public:
    static constexpr int kCells = 12;
    void Start(int goal); // while it runs, its first goal holds
    void Stop() { m_nGoal = 0; }
    bool Step(int64_t now); // one cell on
    bool IsRunning() const { return m_nGoal > 0; }
    int Cell() const { return m_Light.cell; }

private:
    RunningLight m_Light{.cells = kCells};
    bool m_bSlows = false;
    int m_nGoal = 0;
};

class CEventWheelPage : public CEventPage {
public:
    explicit CEventWheelPage(CUIState& hub) : CEventPage(hub, "Static_LuckWheel") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void DrawPrizes();
    void DrawTexts();
    void DrawButtons();
    void DrawTime();
    void DrawLight();
    void OnWon();
    void OnStep();
    void TellPrizes();
    void OnGoToLuck(int draws);
    void OnDrawn();
    void OnRefresh();
    CEventLight m_Light; // goes on where it was when the page is opened again
    CAnswer m_Asked{*this, {CMD_SendTransferInfo, CMD_SendTransferFlashInfo}, &CEventWheelPage::DrawButtons};
};
