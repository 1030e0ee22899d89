// Ingots for coins on the market, or coins for ingots: Open(WND_ConsignMoneyState, place).
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Item/Money.h"

class CConsignMoneyState : public CUIState {
public:
    CConsignMoneyState() : CUIState("Dialog_Consign_Money") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow(int place);
    void OnMoney() { Sell(Asked()); }
    void Sell(MONEY money);
    void OnConfirm();
    MONEY Asked() const { return m_Sold == MONEY_Ingot ? MONEY_Coin : MONEY_Ingot; }

    int m_nPlace = 0; // from 0
    MONEY m_Sold = MONEY_Ingot;
};
