#include "BagShop.h"

#include "ECShopBox.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "FastSellState.h"
#include "Game/Object/Shop/VipRights.h"

void CBagShop::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CBagShop::Draw},
        {"Goods_List", UI_CLICK, &CBagShop::OnGood},
        {"Goods_List", UI_DOUBLE_CLICK, &CBagShop::OnDoubleClick},
        {"Button_Sell", UI_CLICK, &CBagShop::OnQuickSale},
    });
}

void CBagShop::OnClose()
{
    for (const WND window : {WND_BagShop, WND_SmallBag, WND_FastSellState}) Close(window);
}

void CBagShop::Draw()
{
    m_Goods.clear();
    for (const auto& row : Rows<_DBC_BAGSHOP>())
        if (Row<_DBC_ITEM_TEMPLATE>(row.item)) m_Goods.push_back(row.item);
    for (auto [good, tid] : Ctrl("Goods_List").Fill(m_Goods, {"BagShopList_"}, {"BagShopInfoButton_", 0, 1}))
        ShowGood(good, ShopOffer(tid));
    Ctrl("Goods_List").ToTop();
}

void CBagShop::OnGood(const Tap& tap)
{
    if (const int* tid = At(m_Goods, tap.index))
        ShowItemTip(tap.at, StoryOf(*tid), {{BTN_Buy, [good = *tid] { OpenBuyBox(ShopOffer(good)); }}});
}

// Two of the goods are for VIPs here; the tooltip's button sells them to everybody.
void CBagShop::OnDoubleClick(const Tap& tap)
{
    constexpr int forVips[] = {991, 350}; // templates
    const int* tid = At(m_Goods, tap.index);
    if (!tid) return;
    if (std::ranges::count(forVips, *tid) && !RoleData<VipRights>().Has(VipRights::BuyInBag))
        return RefuseWithoutVip("你还不是尊贵的VIP2会员，无法购买该物品！");
    OpenBuyBox(ShopOffer(*tid));
}

void CBagShop::OnQuickSale()
{
    Close(WND_SmallBag);
    Open(WND_FastSellState, SALE_Plain);
}
