// Sells to peers, for each kind of money on a tab of its own.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Shop/ShopData.h"

class CPeerageShopState : public CUIState {
public:
    CPeerageShopState() : CUIState("Dialog_PeerageShop") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void DrawMoney();
    void OnTab(const Tap& tap);
    void OnGood(const Tap& tap);
    void OnDoubleClick(const Tap& tap);
    std::vector<int> m_Tabs; // their money
    std::vector<PeerageShop::Good> m_Goods;
    int m_nMoney = MONEY_Merit; // of the tab that is open
};
