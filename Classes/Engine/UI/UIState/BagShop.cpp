#include "BagShop.h"

#include "ECShopBox.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/VipRights.h"
#include "ItemCell.h"

namespace {

// Ten times what a shop pays.
int64_t PriceOf(int tid)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    return row ? int64_t(row->price) * 10 : 0;
}

void Buy(int tid) { OpenBuyBox({BuyType::NpcShop, tid, int(std::min<int64_t>(PriceOf(tid), INT_MAX)), MONEY_Coin}); }

} // namespace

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
    for (const WND window : {WND_BagShop, WND_SmallBag, WND_FastSellState}) UIManager()->HideState(window);
}

void CBagShop::Draw()
{
    m_Goods.clear();
    for (const auto& row : Rows<_DBC_BAGSHOP>())
        if (Row<_DBC_ITEM_TEMPLATE>(row.item)) m_Goods.push_back(row.item);
    for (auto [good, tid] : Ctrl("Goods_List").Fill(m_Goods, {"BagShopList_"}, {"BagShopInfoButton_", 0, 1})) {
        ShowItem(good, LookOf(tid), {"Static_Pic"});
        good["Static_ItemDesc"].Caption(CObject_Item::GetItemName(tid));
        good["Static_ItemMoney"].Caption(PriceOf(tid));
    }
    Ctrl("Goods_List").ToTop();
}

void CBagShop::OnGood(const Tap& tap)
{
    if (const int* tid = At(m_Goods, tap.index))
        ShowItemTip(tap.at, StoryOf(*tid), {{BTN_Buy, [good = *tid] { Buy(good); }}});
}

// For two of the goods it asks what the tooltip's button doesn't.
void CBagShop::OnDoubleClick(const Tap& tap)
{
    const int* tid = At(m_Goods, tap.index);
    if (!tid) return;
    if ((*tid == 991 || *tid == 350) && !RoleData<VipRights>().Has(VipRights::BuyInBag))
        return RefuseWithoutVip("你还不是尊贵的VIP2会员，无法购买该物品！");
    Buy(*tid);
}

void CBagShop::OnQuickSale()
{
    constexpr int ofShop = 1;
    UIManager()->HideState(WND_SmallBag);
    Open(WND_FastSellState, ofShop);
}
