// Announces a part of the game that has just opened. Its icon flies to its button.
#pragma once
#include "Engine/UI/UIState.h"

class COpenSystemState : public CUIState {
public:
    COpenSystemState() : CUIState("Dialog_OpenSystem") {}
    void registerAllCallFunc() override;
    void PlayEffect();
    stage::Vec GetEndPosition() const;
};
