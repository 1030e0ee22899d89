#include "MaterialShop.h"

#include "Engine/Base/Records/Forging.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Forging/ForgingNeed.h"

void ShowMaterial(const CtrlRef& cell, int tid, const ForgingNeed& need)
{
    ShowItem(cell, LookOf(tid));
    const bool isThere = Row<_DBC_ITEM_TEMPLATE>(tid);
    cell["Static_Num"].Caption(isThere ? std::to_string(need.owned) : "");
    cell["Static_HidePic"].Pic(isThere && !need.IsMet() ? PIC_Refused : 0);
}

void CMaterialShop::registerAllCallFunc() { Bind({{m_List, UI_CLICK, &CMaterialShop::OnGood}}); }

void CMaterialShop::Sell(int use)
{
    m_Offers.clear();
    for (const auto& row : Rows<_DBC_EQUIP_STUFF>()) {
        const auto* good = row.id / 100 == use ? Row<_DBC_ECSHOP>(row.good) : nullptr;
        if (!good || !Row<_DBC_ITEM_TEMPLATE>(good->item)) continue;
        m_Offers.push_back(StoreOffer(row.good));
        m_Offers.back().title = "您购买的材料物品：";
    }
    const CtrlRef list = Ctrl()[m_List];
    for (auto [good, offer] : list.Fill(m_Offers, {"Row"}, m_Box)) ShowGood(good, offer);
    list.ToTop();
}

void CMaterialShop::OnGood(const Tap& tap)
{
    if (const Offer* offer = At(m_Offers, tap.index)) OpenBuyBox(*offer);
}
