// Flowers that somebody has given him: he may thank, or give some back.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Mail/Presents.h"

class CAcceptPresentState : public CUIState {
public:
    CAcceptPresentState() : CUIState("Dialog_AcceptPresent") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // it comes by itself

private:
    void UpdateUI();
    void OnPresent();
    void OnThanks();
    void OnBackPresent();
    Present m_Present;
};
