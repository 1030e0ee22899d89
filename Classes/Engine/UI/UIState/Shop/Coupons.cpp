#include "Coupons.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/Trade/StallData.h"

CCoupons::CCoupons() : CUIState("Dialog_Coupons&Static_Coupons")
{
    OnEvent({{CMD_UseVoucherItem, [] {
                  if (!IsDealing() || IsShowing(WND_BagState)) Open(WND_Coupons);
              }}});
}

void CCoupons::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCoupons::Draw},
        {UIEvent::UpDateMoney, &CCoupons::DrawMoney},
        {CMD_BuyItemByVoucher, &CCoupons::OnBought},
        {"Item_List", UI_CLICK, &CCoupons::OnClickCuponsItem},
        {"Button_Buy", UI_CLICK, &CCoupons::OnClickBuyCuponsItem},
        {"Button_CheckIngot", UI_CLICK, &CCoupons::OnPay, PAY_Ingots},
        {"Button_CheckBindIngot", UI_CLICK, &CCoupons::OnPay, PAY_BoundIngots},
    });
}

void CCoupons::Draw()
{
    constexpr int ingot = 11008; // a picture
    const auto& shop = RoleData<VoucherShop>();
    Unmark();
    m_nGood = 0;
    m_Bought.End();
    DrawBuy();
    OnPay(m_nPay);
    DrawMoney();
    Ctrl("Coupons_Num").Caption(shop.count);
    for (auto [cell, id] : Ctrl("Item_List").Fill(shop.goods, {"CuponsItem"}, {"ItemButton", 0, 2})) {
        const auto* good = Row<_DBC_ECSHOP>(id);
        const ItemLook look = good ? LookOf(good->item) : ItemLook();
        cell.Visible(look.id > 0);
        if (look.id <= 0) continue;
        ShowItem(cell, look);
        cell["Static_Name"].Caption(CObject_Item::GetItemName(good->item));
        cell["Static_Ingot"].Caption("原价");
        cell["Pic_Ingot"].Pic(ingot);
        cell["Static_Num"].Caption(good->price);
    }
    Ctrl("Item_List").ToTop();
}

void CCoupons::DrawMoney() { Ctrl("Ingot_Num").Caption(Balance(MONEY_Ingot)); }

void CCoupons::OnClickCuponsItem(const Tap& tap)
{
    if (const int* good = At(RoleData<VoucherShop>().goods, tap.index)) m_nGood = *good;
    OnItem(tap);
}

void CCoupons::OnClickBuyCuponsItem()
{
    constexpr NOTICE nothingChosen{164};
    if (m_nGood <= 0) return Notice(nothingChosen);
    EventManager()->SetGameEvent(REQUEST_BuyItemByVoucher, RoleData<VoucherShop>().voucher, m_nGood);
    m_Bought.Await();
}

void CCoupons::OnBought()
{
    if (RoleData<VoucherShop>().goods.empty()) HideForm();
}

void CCoupons::OnPay(int money)
{
    m_nPay = money;
    Ctrl("Button_CheckIngot").Checked(money == PAY_Ingots);
    Ctrl("Button_CheckBindIngot").Checked(money == PAY_BoundIngots);
}
