// How many pieces of a good one takes for his contribution to the guild. It begins with the last number.
#pragma once
#include "Engine/UI/UIPages.h"

class CFactionShopBuyState : public CUIState {
public:
    CFactionShopBuyState() : CUIState("Dialog_FactionShopBuy") {}
    void registerAllCallFunc() override;
    void OnClose() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow(int item, int price); // Open(WND_FactionShopBuyState, item, price)
    void Limit();
    void OnAmount(int amount);
    void OnBuy();
    void OnGoods(const Tap& tap);

    int m_nItem = 0, m_nPrice = 0;
    int m_nLast = 1;
    CAmount m_Amount{
        *this, {"Edit_GoodsNum", "Button_Sub", "Button_Add", "Button_Max"}, &CFactionShopBuyState::OnAmount};
};
