#include "ConsignItemState.h"

#include "Engine/Base/TableNames.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/ConsignMarket.h"

void CConsignItemState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CConsignItemState::OnShow},
        {"Pic_Grid", UI_CLICK, &CConsignItemState::OnItem},
        {"Consign_Item_MoneyType", UI_CLICK, &CConsignItemState::OnMoney},
        {"Consign_Item_Confirm", UI_CLICK, &CConsignItemState::OnConfirm},
        {"Consign_Item_Cancel", UI_CLICK, &CConsignItemState::OnClose},
    });
}

void CConsignItemState::OnShow(int place, int64_t id)
{
    m_nPlace = place;
    m_nItem = id;
    const CObject_Item* item = FindItem(id);
    ShowItem(Ctrl("Pic_Grid"), LookOf(item));
    Ctrl("Consign_Item_Name").Caption(item ? item->GetName() : "");
    Ctrl("Consign_Item_Num_Value").Caption(1);
    Ctrl("Consign_Item_Cost").Caption("");
    ShowMoney(MONEY_Coin);
}

void CConsignItemState::OnItem(const Tap& tap) { ShowItemTip(tap.at, StoryOf(FindItem(m_nItem))); }

void CConsignItemState::OnMoney() { ShowMoney(m_Money == MONEY_Coin ? MONEY_Ingot : MONEY_Coin); }

void CConsignItemState::ShowMoney(MONEY money)
{
    m_Money = money;
    Ctrl("Consign_Item_MoneyType").Caption(MoneyName(money));
}

void CConsignItemState::OnConfirm()
{
    const int64_t price = _atol(Ctrl("Consign_Item_Cost").Caption());
    const int count = Ctrl("Consign_Item_Num_Value").Number();
    const bool canBeNamed = m_nItem <= INT_MAX && FindItem(m_nItem); // by the request
    if (count < 1 || price < 1 || !canBeNamed) return void(ShowSysNotice(TBL_consign_system_notice, kBadOffer));
    ModConsign()->RequestConsignItem(m_nPlace, int(m_nItem), count, m_Money, price);
    HideOnceSaid();
}
