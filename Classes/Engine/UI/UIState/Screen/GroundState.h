// Lies below all other windows and hands on what one does on the world itself.
#pragma once
#include "Engine/UI/UIState.h"

class CGroundState : public CUIState {
public:
    void registerAllCallFunc() override;

private:
    void ProcessEvent(const UIEventEx& event);
};
