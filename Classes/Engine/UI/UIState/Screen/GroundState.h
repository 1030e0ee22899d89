// Lies below all other windows and hands on what one does on the world itself. A mark on it says that the tower is
// being swept.
#pragma once
#include "Engine/UI/UIState.h"

class CGroundState : public CUIState {
public:
    void registerAllCallFunc() override;

private:
    void ProcessEvent(const UIEventEx& event);
    void DrawSweep();
};
