// For how much a thing out of the bag goes onto the market: Open(WND_ConsignItemState, place, id).
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Item/Money.h"

class CConsignItemState : public CUIState {
public:
    CConsignItemState() : CUIState("Dialog_Consign_Item") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow(int place, int64_t item);
    void OnItem(const Tap& tap);
    void OnMoney();
    void ShowMoney(MONEY money);
    void OnConfirm();

    int m_nPlace = 0; // from 0
    int64_t m_nItem = -1;
    MONEY m_Money = MONEY_Coin;
};
