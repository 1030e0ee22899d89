#include "PeerageShopState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Trade.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModItem.h"

static void Buy(const PeerageShop::Good& good)
{
    OpenBuyBox({BuyType::Peerage, good.item, good.price, MONEY(good.money), good.limit});
}

void CPeerageShopState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPeerageShopState::OnShow},
        {CMD_JueweiStoreList, &CPeerageShopState::Draw},
        {UIEvent::UpDateMoney, &CPeerageShopState::DrawMoney},
        {"ListShopItem", UI_CLICK, &CPeerageShopState::OnTab},
        {"Peerageshop_List", UI_CLICK, &CPeerageShopState::OnGood},
        {"Peerageshop_List", UI_DOUBLE_CLICK, &CPeerageShopState::OnDoubleClick},
        {"Button_Pay", UI_CLICK, WND_INFOState},
    });
}

void CPeerageShopState::OnShow()
{
    constexpr int onlyTells = 0;
    ModItem()->Request_JueweiStoreList(onlyTells, 0, 0);
    Draw();
    DrawMoney();
}

void CPeerageShopState::Draw()
{
    Unmark();
    std::vector<std::string> titles;
    m_Tabs.clear();
    for (const auto& tab : Rows<_DBC_PEERAGESHOP>()) {
        if (tab.shown == 0) continue;
        m_Tabs.push_back(tab.money);
        titles.push_back(tab.title);
    }
    for (auto [tab, title] : Ctrl("ListShopItem").Fill(titles, {"ShopButton"})) {
        tab["front_title"].Pic(title);
        tab.Selected(m_Tabs[size_t(tab.index)] == m_nMoney);
    }

    m_Goods = RoleData<PeerageShop>().goods;
    std::erase_if(m_Goods, [&](const PeerageShop::Good& good) {
        return good.money != m_nMoney || !Row<_DBC_ITEM_TEMPLATE>(good.item);
    });
    for (auto [cell, good] :
         Ctrl("Peerageshop_List").Fill(m_Goods, {"PeerageButton"}, {"PeerageShopInfoButton_", 0, 2})) {
        ShowItem(cell, LookOf(good.item), {"Static_Pic"});
        cell["Static_Gost"].Pic(MoneyPic(MONEY(good.money)));
        cell["Static_ItemDesc"].Caption(CObject_Item::GetItemName(good.item));
        cell["Static_ItemMoney"].Caption(good.price);
        cell["Static_Limit"].Caption("每天限购：" + tostring(good.limit));
        cell["Static_Level"].Text("{002需要爵位：}" + GetPeerages(good.peerage));
    }
}

void CPeerageShopState::DrawMoney()
{
    Ctrl("Static_Ingot_Value").Caption(Balance(MONEY_Ingot));
    Ctrl("Static_coin_Value").Caption(Balance(MONEY_Coin));
    Ctrl("Static_Gift_Value").Caption(Balance(MONEY_BindIngot));
    Ctrl("Static_Merit_Value").Caption(Balance(MONEY_Merit));
}

void CPeerageShopState::OnTab(const Tap& tap)
{
    const int* money = At(m_Tabs, tap.index);
    if (!money) return;
    m_nMoney = *money;
    Draw();
    Ctrl("Peerageshop_List").ToTop();
}

void CPeerageShopState::OnGood(const Tap& tap)
{
    Mark(tap);
    if (const PeerageShop::Good* good = At(m_Goods, tap.index))
        ShowItemTip(tap.at, StoryOf(good->item), {{BTN_Buy, [bought = *good] { Buy(bought); }}});
}

void CPeerageShopState::OnDoubleClick(const Tap& tap)
{
    CloseTips();
    if (const PeerageShop::Good* good = At(m_Goods, tap.index)) Buy(*good);
}
