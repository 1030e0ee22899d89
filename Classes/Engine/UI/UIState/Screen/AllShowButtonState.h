// The button that brings a simple screen back to what it was.
#pragma once
#include "Engine/UI/UIState.h"

class CAllShowButtonState : public CUIState {
public:
    CAllShowButtonState() : CUIState("Dialog_Main5") {}
    void registerAllCallFunc() override;
};
