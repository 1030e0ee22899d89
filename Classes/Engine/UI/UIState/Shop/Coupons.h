// What can be bought for a voucher that the player has used. It opens by itself.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CCoupons : public CUIState {
public:
    CCoupons();
    void registerAllCallFunc() override;

private:
    enum PAY { PAY_BoundIngots = 2, PAY_Ingots = 3 };
    void Draw();
    void DrawMoney();
    void OnClickCuponsItem(const Tap& tap);
    void OnClickBuyCuponsItem();
    void OnBought();
    void OnPay(int money);
    void DrawBuy() { Ctrl("Button_Buy").Enabled(!m_Bought); }

    int m_nGood = 0; // a row of the shop's table
    int m_nPay = PAY_Ingots;
    CAnswer m_Bought{*this, {CMD_BuyItemByVoucher}, &CCoupons::DrawBuy}; // for this voucher, not for the next one, too
};
