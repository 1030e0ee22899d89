// Asks who begins whether he has played before.
#pragma once
#include "Engine/UI/UIState.h"

class CNewManState : public CUIState {
public:
    CNewManState() : CUIState("Dialog_NewMan") {}
    void registerAllCallFunc() override;
    static void StartGame(); // with his first quest
};
