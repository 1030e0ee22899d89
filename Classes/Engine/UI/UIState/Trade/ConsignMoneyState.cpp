#include "ConsignMoneyState.h"

#include "Engine/Base/TableNames.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Trade/ConsignMarket.h"

void CConsignMoneyState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CConsignMoneyState::OnShow},
        {"Consign_Item_SellMoneyType", UI_CLICK, &CConsignMoneyState::OnMoney},
        {"Consign_Item_ConsignMoneyType", UI_CLICK, &CConsignMoneyState::OnMoney},
        {"Consign_Item_Confirm", UI_CLICK, &CConsignMoneyState::OnConfirm},
        {"Consign_Item_Cancel", UI_CLICK, &CConsignMoneyState::OnClose},
    });
}

void CConsignMoneyState::OnShow(int place)
{
    m_nPlace = place;
    for (const char* amount : {"Consign_Item_SellMoneyNum", "Consign_Item_ConsignMoneyNum"}) Ctrl(amount).Caption(1);
    Sell(MONEY_Ingot);
}

void CConsignMoneyState::Sell(MONEY money)
{
    m_Sold = money;
    Ctrl("Consign_Item_ConsignMoneyType").Caption(MoneyName(money));
    Ctrl("Consign_Item_SellMoneyType").Caption(MoneyName(Asked()));
}

void CConsignMoneyState::OnConfirm()
{
    const int64_t amount = _atol(Ctrl("Consign_Item_ConsignMoneyNum").Caption());
    const int64_t price = _atol(Ctrl("Consign_Item_SellMoneyNum").Caption());
    if (price < 1 || amount < 1) return void(ShowSysNotice(TBL_consign_system_notice, kBadOffer));
    ModConsign()->RequestConsignMoney(m_nPlace, Asked(), price, m_Sold, amount);
    HideOnceSaid();
}
