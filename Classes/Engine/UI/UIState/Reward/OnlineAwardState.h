// The awards for the time that the player stays online.
#pragma once
#include "Engine/UI/UIState.h"

class COnlineAwardState : public CUIState {
public:
    COnlineAwardState() : CUIState("Dialog_OnlineAward") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void OnStep();
    void OnList(const Tap& tap);
    void OnGetAward();
};
