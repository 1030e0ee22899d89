#include "OpenServiceShops.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Shop/ShopData.h"

namespace {

constexpr std::string_view kTitle = "您购买的物品为：";

std::string DaysText(int64_t seconds)
{
    constexpr int day = 86'400;
    return (seconds >= day ? tostring(seconds / day) + "天" : "") + LeftText(seconds % day);
}

} // namespace

void CEventShopPage::registerAllCallFunc()
{
    Bind({
        {CMD_DiscountItem, &CEventShopPage::Draw},
        {CMD_CombineMysticItem, &CEventShopPage::Draw},
        {Every(1000), &CEventShopPage::OnTime},
        {m_List, UI_CLICK, &CEventShopPage::OnGood},
        {m_List, UI_DOUBLE_CLICK, &CEventShopPage::OnDoubleClick},
        {"Button_Fresh", UI_CLICK, &CEventShopPage::OnFreshOnce},
    });
}

void CEventShopPage::Draw()
{
    m_Window.Unmark();
    m_Asked.End();
    m_Goods = Goods();
    for (auto [cell, good] : Ctrl(m_List).Fill(m_Goods, {}, {"ShopInfoButton_", 0, 2})) {
        const Offer& offer = good.offer;
        ShowItem(cell, LookOf(offer.id), {"Static_Pic"});
        cell["Static_ItemDesc"].Caption(CObject_Item::GetItemName(offer.id));
        cell["Static_ItemMoney"].Caption(offer.price);
        cell["Static_ItemMoney1"].Caption(good.oldPrice);
        for (const char* money : {"Static_Gost", "Static_Gost1"}) cell[money].Pic(MoneyPic(offer.money));
        cell["Pic_DisCount"].Pic(good.badge);
        cell["Text_SurplusTimes"].Caption(good.limit);
        cell.Set<ATTR_GRAY>(good.isSold);
    }
    Ctrl("Button_Fresh").Shows(++m_nShown); // he pays for others than these
    Ctrl("Text_Money").Caption("（" + tostring(RoleData<MysticShop>().ingots) + "元宝）");
    OnTime();
}

void CEventShopPage::OnTime()
{
    DrawTimes();
    Ctrl("Button_Fresh").Enabled(!m_Asked); // an answer may never have come
}

// Other goods are paid for again only when he has seen these.
void CEventShopPage::OnFreshOnce()
{
    OnFresh();
    m_Asked.Begin();
    OnTime();
}

void CEventShopPage::OnGood(const Tap& tap)
{
    m_Window.Mark(tap);
    const Good* good = At(m_Goods, tap.index);
    if (!good || good->offer.id <= 0) return;
    std::vector<TipButton> buttons{{BTN_Buy, [offer = good->offer] { OpenBuyBox(offer); }}};
    if (good->isSold) buttons.clear();
    ShowItemTip(tap.at, StoryOf(good->offer.id), std::move(buttons));
}

void CEventShopPage::OnDoubleClick(const Tap& tap)
{
    CloseTips();
    const Good* good = At(m_Goods, tap.index);
    if (good && good->offer.id > 0 && !good->isSold) OpenBuyBox(good->offer);
}

std::vector<CEventShopPage::Good> CDiscountPage::Goods() const
{
    constexpr int badges = 60'000;
    std::vector<Good> goods;
    for (const DiscountItem& item : RoleData<DiscountShop>().items) {
        const int left = item.timesLeft;
        goods.push_back({{BuyType::Discount, item.item, item.price, MONEY(item.money), left, 0, kTitle},
                         item.oldPrice,
                         badges + item.badge,
                         left == -1 ? "无限制" : "剩余次数：" + tostring(left) + "次",
                         left == 0});
    }
    return goods;
}

void CDiscountPage::DrawTimes()
{
    const auto& shop = RoleData<DiscountShop>();
    Ctrl("FreshSurplusTime").Caption(DaysText(shop.fresh.Left()));
    Ctrl("ActiveSurplusTime").Caption(DaysText(shop.left.Left()));
}

void CDiscountPage::OnFresh() { ModActive()->Request_DiscountItem(1); }

std::vector<CEventShopPage::Good> CMysteryShopPage::Goods() const
{
    constexpr int forBoundIngots = 53'002; // a badge
    std::vector<Good> goods;
    for (const MysticShop::Good& good : RoleData<MysticShop>().goods) {
        const MONEY money{good.money};
        goods.push_back({{BuyType::Mystery, good.item, good.price, money, -1, int(goods.size()) + 1, kTitle},
                         good.listPrice,
                         money == MONEY_BindIngot ? forBoundIngots : 0,
                         "",
                         good.state == 1});
    }
    return goods;
}

void CMysteryShopPage::DrawTimes()
{
    constexpr int hour = 3'600;
    const int64_t left = RoleData<MysticShop>().countdown.Left();
    Ctrl("Text_Time").Caption(TimeText(left, left > hour ? "hh小时mm分钟ss秒" : "mm分钟ss秒"));
}

void CMysteryShopPage::OnFresh() { EventManager()->SetGameEvent(REQUEST_FreshMysticItem); }
