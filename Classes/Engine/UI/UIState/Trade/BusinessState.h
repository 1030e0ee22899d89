// A trade face to face: both lay out things and money, lock them, and agree. The bag stands beside it.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Trade/TradeData.h"

class CBusinessState : public CUIState {
public:
    CBusinessState() : CUIState("Dialog_Business") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // it comes by itself

private:
    void OnShow();
    void OnHide();
    void Draw();
    void DrawSide(const char* half, const TradeData::Side& side, const std::string& name) const;
    void OnOwnThing(const Tap& tap, int cell);
    void OnTheirThing(const Tap& tap, int cell);
};
