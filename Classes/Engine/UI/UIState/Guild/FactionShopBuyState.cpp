#include "FactionShopBuyState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Item/Item.h"

void CFactionShopBuyState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionShopBuyState::OnShow},
        {CMD_GuildTotalGX, &CFactionShopBuyState::Limit},
        {UIEvent::GuildContribution, &CFactionShopBuyState::Limit},
        {"Button_Buy", UI_CLICK, &CFactionShopBuyState::OnBuy},
        {"Button_Cancle", UI_CLICK, &CFactionShopBuyState::OnClose},
        {"Pic_Grid", UI_CLICK, &CFactionShopBuyState::OnGoods},
        {"Pic_GoodsIcon", UI_CLICK, &CFactionShopBuyState::OnGoods},
    });
}

void CFactionShopBuyState::OnShow(int item, int price)
{
    m_nItem = item;
    m_nPrice = price;
    Ctrl("Text_GoodsName").Caption(CObject_Item::GetItemName(item));
    const CtrlRef icon = Ctrl("Pic_GoodsIcon"); // others have it on the cell, not in it
    ShowItem(icon ? icon : Ctrl("Pic_Grid"), LookOf(item), {"Pic_GoodsIcon"});
    Limit();
}

// What costs nothing has no limit of its own.
void CFactionShopBuyState::Limit()
{
    m_Amount.StartAt(m_nLast, 0, m_nPrice > 0 ? GetGuildSystem()->Contribution() / m_nPrice : m_nLast);
    OnAmount(m_Amount.Value());
}

void CFactionShopBuyState::OnAmount(int amount)
{
    m_nLast = amount;
    Ctrl("Text_Price").Caption(int64_t(amount) * m_nPrice);
}

void CFactionShopBuyState::OnBuy()
{
    if (m_nItem < 1) return;
    if (m_nLast < 1) return OnClose();
    ModFaction()->Request_BuyGuildItem(m_nItem, m_nLast);
    HideOnceSaid();
}

void CFactionShopBuyState::OnClose()
{
    m_nLast = 1;
    HideForm();
}

void CFactionShopBuyState::OnGoods(const Tap& tap) { ShowItemTip(tap.at, StoryOf(m_nItem)); }
