// A board game that the player has to himself: he stands on a way that winds over it.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Role/Puppet.h"
#include "MammonBoard.h"

class CMammonState : public CUIState {
public:
    CMammonState() : CUIState("Dialog_Mammon") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void Walk() { m_bWalks = true; } // to the end of the way; the dice doesn't ask for it

private:
    void OnShow();
    void OnHidden();
    void OnStart() { m_Dice.Roll(); }
    void OnRefreshTime();
    void OnAddTimes();
    void Stand();
    void Put(int action, int direction);
    void TickMoveModel();
    stage::Vec GetModePosition(int step) const;

    MammonWay m_Way;
    int m_nStep = 0; // on which he stands
    stage::Ref<CPuppet> m_pPuppet;
    bool m_bWalks = false;
    int64_t m_nWalked = 0; // in quarters of a second
    CMammonDice m_Dice;
};
