// The game store: goods under five tabs, and what the player has to pay with.
#pragma once
#include "Engine/UI/UIState.h"

class CECShop : public CUIState {
public:
    CECShop() : CUIState("Dialog_ECShop") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void ShowMoney();
    void ShowPaidIngots();
    void UpDateBoradCast();
    void OnTab(const Tap& tap) { ShowTab(tap.index); }
    void ShowTab(int tab);
    void OnGood(const Tap& tap);
    void OnDoubleClick(const Tap& tap);
    void OnCheckBoradCast();

    int m_nTab = 0;
    std::vector<int> m_Goods; // that it shows: rows of the store's table
};
