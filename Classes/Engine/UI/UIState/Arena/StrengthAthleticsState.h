// The arena of combat power: whom the player may challenge, where he stands, and what that brings.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CStrengthAthleticsState : public CUIState {
public:
    CStrengthAthleticsState() : CUIState("Dialog_StengthAthlitics") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void DrawRivals();
    void DrawOwn();
    void DrawTimes();
    void OnStartPK(int place);
    void OnFight();
    void OnClickRefreshPowerButton(int kind);
    void OnClickClearCDButton();
    void OnAddChallageTimes();
    void OnClickButtonCheckRecord();
    void OnClickButtonCombatRank();
    void OnRanking();
    void OnTell(const Tap& tap, int description);
    void OnClickAwardBox(const Tap& tap, int place);

    bool m_bLooksUp = false; // the ranking opens with the first answer
    Waiting m_Fight;         // that he has asked for
};
