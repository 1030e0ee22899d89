// The small shop that one always has at hand: it opens from the bag, and the small bag beside it sells.
#pragma once
#include "Engine/UI/UIState.h"

class CBagShop : public CUIState {
public:
    CBagShop() : CUIState("Dialog_BagShop") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void Draw();
    void OnGood(const Tap& tap);
    void OnDoubleClick(const Tap& tap);
    void OnQuickSale();
    std::vector<int> m_Goods; // templates
};
