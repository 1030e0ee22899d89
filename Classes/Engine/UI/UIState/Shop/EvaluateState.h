// Invites the player to rate the game in its shop, and shows what he gets for it. The server learns what he did.
#pragma once
#include "Engine/UI/UIState.h"

class CEvaluateState : public CUIState {
public:
    CEvaluateState() : CUIState("Dialog_Evaluate") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // it comes by itself
    void OnClose() override;

private:
    void ShowAwards();
    void OnGoTo();
};
