// A guess about the world cup, which nobody can make yet. Who closes it, is shown to the publisher's user centre.
#pragma once
#include "Engine/UI/UIState.h"

class CWorldCupState : public CUIState {
public:
    CWorldCupState() : CUIState("Dialog_WorldCup_Form") {}
    void registerAllCallFunc() override;

private:
    void OnCloseWorldCup();
};
