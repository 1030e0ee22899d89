// The ranking of the arena.
#pragma once
#include "Engine/UI/UIState.h"

class CCombatRankState : public CUIState {
public:
    CCombatRankState() : CUIState("Dialog_CombatRank") {}
    void registerAllCallFunc() override;

private:
    void Draw();
    void DrawRank(const Cell& cell);
};
