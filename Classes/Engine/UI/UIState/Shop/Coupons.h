// What can be bought for a voucher that the player has used. It opens by itself.
#pragma once
#include "Engine/UI/UIState.h"

class CCoupons : public CUIState {
public:
    CCoupons();
    void registerAllCallFunc() override;
    void Forget() override { m_nPay = PAY_Ingots; }

private:
    enum PAY { PAY_BoundIngots = 2, PAY_Ingots = 3 };
    void Draw();
    void OnClickCuponsItem(const Tap& tap);
    void OnClickBuyCuponsItem();
    void OnBought();
    void OnPay(int money);

    int m_nGood = 0; // a row of the shop's table
    int m_nPay = PAY_Ingots;
};
