// The peerage: what the own one is worth, and who holds the three seats.
#pragma once
#include "Engine/UI/UIState.h"

class CPeeragesState : public CUIState {
public:
    CPeeragesState() : CUIState("Dialog_Peerages_Form") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnHolders();
    void DrawOwn();
    void DrawSeats();
    void OnRules(const Tap& tap);
};
