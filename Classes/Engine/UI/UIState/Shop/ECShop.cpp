#include "ECShop.h"

#include "ClientNet/Source/Commands.h"
#include "ECShopBox.h"
#include "Engine/Base/Bits.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Shop/PaidIngots.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kTabs[] = {1, 5, 6, 7, 9}; // as "ecshop2.txt" numbers them
constexpr int kStruckOut = 26007;        // a picture
constexpr int kBroadcasts = 6;           // a bit of what he shows of himself

int PictureOf(const _DBC_ECSHOP& good)
{
    if (good.takesBound == 1) return MoneyPic(MONEY_BindIngot);
    const MONEY money = MONEY(int(good.money));
    return money == MONEY_Ingot || money == MONEY_BindIngot || money == MONEY_StorePoint ? MoneyPic(money) : 0;
}

std::vector<int> GoodsUnder(int tab)
{
    std::vector<int> goods;
    for (const auto& row : Rows<_DBC_ECSHOP2>()) {
        const auto* good = row.tab == tab ? Row<_DBC_ECSHOP>(row.good) : nullptr;
        if (good && !LookOf(good->item).icon.empty()) goods.push_back(row.good);
    }
    return goods;
}

} // namespace

void CECShop::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CECShop::OnShow},
        {UIEvent::UpDateMoney, &CECShop::ShowMoney},
        {UIEvent::UpdateSocialMask, &CECShop::UpDateBoradCast},
        {CMD_CanDrawYBCount, &CECShop::ShowPaidIngots},
        {"ListShopItem", UI_CLICK, &CECShop::OnTab},
        {"Ecshop_List", UI_CLICK, &CECShop::OnGood},
        {"Ecshop_List", UI_DOUBLE_CLICK, &CECShop::OnDoubleClick},
        {"Button_Pay", UI_CLICK, WND_INFOState},
        {"Button_GetIngot", UI_CLICK, [] { ModPlayer()->Request_DrawYB(); }},
        {"Button_Check", UI_CLICK, &CECShop::OnCheckBoradCast},
    });
}

void CECShop::OnShow()
{
    constexpr int words = 26001; // pictures
    for (auto [row, tab] : Ctrl("ListShopItem").Fill(kTabs, {"EcShop_Button", 1, 5}))
        row["front_title"].Pic(words + row.index);
    ShowTab(m_nTab);
    UpDateBoradCast();
    ShowMoney();
    ShowPaidIngots();
    ModActive()->Request_DrawYbRebate(0);
}

void CECShop::ShowMoney()
{
    Ctrl("Static_Ingot_Value").Caption(Balance(MONEY_Ingot));
    Ctrl("Static_coin_Value").Caption(Balance(MONEY_StorePoint));
    Ctrl("Static_score_Value").Caption(Balance(MONEY_BindIngot));
}

void CECShop::ShowPaidIngots()
{
    Ctrl("Button_GetIngot").Enabled(true);
    Ctrl("Button_GetIngot", "Ani_Go").Play(RoleData<PaidIngots>().waiting > 0);
}

void CECShop::UpDateBoradCast()
{
    if (GetHero()) Ctrl("Button_Check").Checked(IsTrue(GetHero()->GetShowFlags(), kBroadcasts));
}

void CECShop::ShowTab(int tab)
{
    if (!At(kTabs, tab)) return;
    m_nTab = tab;
    Unmark();
    for (auto [row, _] : Ctrl("ListShopItem").Fill(kTabs, {"EcShop_Button", 1, 5}))
        row["ShopButton"].Selected(row.index == tab);
    m_Goods = GoodsUnder(kTabs[tab]);
    const CtrlRef list = Ctrl("Ecshop_List");
    for (auto [cell, id] : list.Fill(m_Goods, {"EcShopList_"}, {"EcShopInfoButton_", 0, 2})) {
        const auto* good = Row<_DBC_ECSHOP>(id);
        if (!good) continue;
        ShowGood(cell, StoreOffer(id));
        cell["Static_ItemMoney1"].Caption(good->secondPrice);
        cell["Static_line"].Pic(kStruckOut);
        for (const char* coin : {"Static_Gost", "Static_Gost1"}) cell[coin].Pic(PictureOf(*good));
    }
    list.ToTop();
}

void CECShop::OnGood(const Tap& tap)
{
    const int* id = At(m_Goods, tap.index);
    const auto* good = id ? Row<_DBC_ECSHOP>(*id) : nullptr;
    if (!good) return;
    Mark(tap);
    const int tid = good->item;
    std::vector<TipButton> buttons{{BTN_Buy, [id = *id] { OpenBuyBox(StoreOffer(id)); }}};
    OfferPreview(buttons, tid);
    ShowItemTip(tap.at, StoryOf(tid), std::move(buttons));
}

void CECShop::OnDoubleClick(const Tap& tap)
{
    const int* id = At(m_Goods, tap.index);
    if (!id) return;
    Mark(tap);
    CloseTips();
    OpenBuyBox(StoreOffer(*id));
}

// The server's answer draws it again.
void CECShop::OnCheckBoradCast()
{
    const CtrlRef check = Ctrl("Button_Check");
    check.Checked(!check["Pictrue_check"].Get<ATTR_VISIBLE>());
    EventManager()->SetGameEvent(REQUEST_IsBroadCast);
}
