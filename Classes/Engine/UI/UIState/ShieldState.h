// The poem that is written over the screen, character by character.
#pragma once
#include "Engine/UI/UIState.h"

class CShieldState : public CUIState {
public:
    CShieldState() : CUIState("Dialog_Shield") {}
    void registerAllCallFunc() override;
    void NextAction(); // the next characters
    void HidePoem();
};
