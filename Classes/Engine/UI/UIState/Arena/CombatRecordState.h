// How the player's last challenges in the arena ended.
#pragma once
#include "Engine/UI/UIState.h"

class CCombatRecordState : public CUIState {
public:
    CCombatRecordState() : CUIState("Dialog_CombatRecord") {}
    void registerAllCallFunc() override;

private:
    void OnCombatRecord();
};
