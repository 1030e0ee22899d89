// The bag beside another window, for what that one takes: to sell, store, trade, offer or use it.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Bag/Bag.h"

class CSmallBag : public CUIState {
public:
    CSmallBag() : CUIState("Dialog_SmallBag") {}
    void registerAllCallFunc() override;
    bool IsBeside(BAG_PARTNER partner) const { return IsFormShow() && m_Partner == partner; }

private:
    void OnShow(int partner);
    void Draw();
    void DrawMoney();
    void OnCell(const Tap& tap);
    void OnDoubleClick(const Tap& tap);

    BAG_PARTNER m_Partner = PARTNER_Shop;
    std::vector<int64_t> m_Shown;
};

void ClearPlaceFor(WND partner); // nothing else stands where it and the bag do
bool MakePlaceFor(WND partner);  // the same as he asks for it himself; a trade refuses, with a notice
