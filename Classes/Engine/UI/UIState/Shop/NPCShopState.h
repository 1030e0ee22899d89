// The shop of an NPC. The small bag beside it sells, and what was sold can be bought back here.
#pragma once
#include "Engine/UI/UIPages.h"

class CNPCShopState : public CUIState {
public:
    CNPCShopState() : CUIState("Dialog_Shop") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnShow();
    void OnPage(int page);
    void DrawSold();
    void DrawMoney();
    void OnGood(const Tap& tap);
    void OnBuy(const Tap& tap);
    void OnSold(const Tap& tap);
    void OnBuyBack(const Tap& tap);
    void OnRepair();

    std::vector<int> m_Goods; // templates on the open page
    std::vector<int64_t> m_Sold;
    CHints m_Hints{*this, {"Static_TipsRight", "Static_TipsCloseShop"}, {-5, 0}};
};
