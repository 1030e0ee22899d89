// How far the own player is with what he gathers.
#pragma once
#include "Engine/UI/UIState.h"

class CGatherState : public CUIState {
public:
    CGatherState();
    void Tick() override;
    bool OnlyTells() const override { return true; }
};
