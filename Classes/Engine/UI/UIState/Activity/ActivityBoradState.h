// Counts down, large over the scene, until an activity starts.
#pragma once
#include "Engine/UI/UIState.h"

class CActivityBoradState : public CUIState {
public:
    CActivityBoradState() : CUIState("Dialog_ActivityBorad") {}
    void registerAllCallFunc() override;
    bool OnlyTells() const override { return true; }
    bool ComesBack() const override;

private:
    void Draw();
};
