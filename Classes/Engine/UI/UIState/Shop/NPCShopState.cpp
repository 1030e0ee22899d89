#include "NPCShopState.h"

#include "ECShopBox.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kPages{"Button_Page", 1, 5};

void Buy(int tid) { OpenBuyBox(ShopOffer(tid, 1)); }

void BuyBack(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    if (item && !RefusedWithoutRoom(item->tid)) EventManager()->SetGameEvent(REQUEST_BuyBackItem, id, item->count);
}

} // namespace

void CNPCShopState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNPCShopState::OnShow},
        {UI_HIDDEN, [] { CloseTips(); }},
        {UIEvent::UpdateItem, &CNPCShopState::DrawSold},
        {UIEvent::UpDateMoney, &CNPCShopState::DrawMoney},
        {kPages, UI_CLICK, &CNPCShopState::OnPage},
        {"Goods_List", UI_CLICK, &CNPCShopState::OnGood},
        {"Goods_List", UI_DOUBLE_CLICK, &CNPCShopState::OnBuy},
        {"Sellback_List", UI_CLICK, &CNPCShopState::OnSold},
        {"Sellback_List", UI_DOUBLE_CLICK, &CNPCShopState::OnBuyBack},
        {"Button_AllRepair", UI_CLICK, &CNPCShopState::OnRepair},
    });
}

void CNPCShopState::OnClose()
{
    for (const WND window : {WND_NPCShopState, WND_SmallBag}) Close(window);
    if (GetHero()) GetHero()->SetTargetID(-1);
}

void CNPCShopState::OnShow()
{
    constexpr int kTab = 8;
    ClearPlaceFor(WND_NPCShopState);
    m_Hints.Hide();
    for (auto [tab, page] : Ctrl().Fill(RoleData<NpcStore>().pages, kPages)) tab.Caption(Shortened(page.name, kTab));
    OnPage(1);
    DrawSold();
    DrawMoney();
    Ctrl("Sellback_List").ToTop();
}

void CNPCShopState::OnPage(int page)
{
    m_Goods.clear();
    if (const auto* shown = At(RoleData<NpcStore>().pages, page - 1))
        for (const auto& good : split(shown->goods, ","))
            if (const int tid = ToInt(good); Row<_DBC_ITEM_TEMPLATE>(tid)) m_Goods.push_back(tid);
    Choose(page, kPages);
    for (auto [good, tid] : Ctrl("Goods_List").Fill(m_Goods, {"NpcShopList_"}, {"NpcShopInfoButton_", 0, 1}))
        ShowGood(good, ShopOffer(tid));
    Ctrl("Goods_List").ToTop();
}

void CNPCShopState::DrawSold()
{
    constexpr size_t fewest = 12;
    Unmark();
    m_Sold = RoleData<SoldItems>().ids;
    m_Sold.resize(std::max(m_Sold.size(), fewest));
    for (auto [row, id] : Ctrl("Sellback_List").Fill(m_Sold, {"SellBackList_"}))
        ShowItem(row["NpcShopSellBackButton"], LookOf(FindItem(id)), {"Static_Pic", "Static_num"});
}

void CNPCShopState::DrawMoney() { Ctrl("Static_coin_Name").Caption(Balance(MONEY_Coin)); }

void CNPCShopState::OnGood(const Tap& tap)
{
    const int* tid = At(m_Goods, tap.index);
    if (!tid) return;
    Ctrl("Static_TipsRight").Visible(false);
    ShowItemTip(tap.at, StoryOf(*tid), {{BTN_Buy, [good = *tid] { Buy(good); }}});
}

void CNPCShopState::OnBuy(const Tap& tap)
{
    CloseTips();
    if (const int* tid = At(m_Goods, tap.index)) Buy(*tid);
}

void CNPCShopState::OnSold(const Tap& tap)
{
    const int64_t* id = At(m_Sold, tap.index);
    const CObject_Item* item = id ? FindItem(*id) : nullptr;
    Mark(tap);
    if (!item) return CloseTips();
    ShowItemTip(tap.at, StoryOf(item), {{BTN_Buy, [sold = *id] { BuyBack(sold); }}});
}

void CNPCShopState::OnBuyBack(const Tap& tap)
{
    CloseTips();
    if (const int64_t* id = At(m_Sold, tap.index)) BuyBack(*id);
}

void CNPCShopState::OnRepair()
{
    constexpr int all = 2, forCoins = 1;
    EventManager()->SetGameEvent(REQUEST_FixEquip, -1, all, forCoins);
}
