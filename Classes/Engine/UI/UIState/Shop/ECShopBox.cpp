#include "ECShopBox.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Shop/ShopData.h"
#include "NPCShopState.h"

namespace {

constexpr int kMost = 100;       // at once, but for what is typed
constexpr int kAboutSingle = 47; // a description
constexpr NOTICE kNoName{170}, kOwnName{171}, kNoGift{172}, kNoRoom{174};
constexpr auto kCount = "ECShop_Box_Num_Value";

// Goods for ingots of one kind may be paid with the other one, too.
bool HasChoice(const _DBC_ECSHOP& good)
{
    return good.takesBound == 1 && (good.money == MONEY_Ingot || good.money == MONEY_BindIngot);
}

bool IsInStore(const Offer& offer) { return offer.shop == BuyType::GameStore; }

const _DBC_ECSHOP* GoodOf(const Offer& offer) { return IsInStore(offer) ? Row<_DBC_ECSHOP>(offer.id) : nullptr; }

int ItemOf(const Offer& offer)
{
    if (!IsInStore(offer)) return offer.id;
    const auto* good = GoodOf(offer);
    return good ? int(good->item) : 0;
}

// Some shops get their goods and prices from the server, at any time.
bool StillSells(const Offer& offer)
{
    const auto isIt = [&](const auto& good) {
        return good.item == offer.id && good.price == offer.price && good.money == offer.money;
    };
    switch (offer.shop) {
    case BuyType::Mystery: {
        const auto* good = At(RoleData<MysticShop>().goods, offer.place - 1);
        return good && isIt(*good);
    }
    case BuyType::Discount:
        return std::ranges::any_of(RoleData<DiscountShop>().items, isIt);
    case BuyType::Peerage:
        return std::ranges::any_of(RoleData<PeerageShop>().goods, isIt);
    default:
        return true;
    }
}

// Some shelves are only for oneself.
bool MayGive(int good, const std::string& name)
{
    const int shelf = good / 10000;
    const NOTICE refusal = name.empty()               ? kNoName
                           : name == MySelf().name    ? kOwnName
                           : shelf == 6 || shelf == 8 ? kNoGift
                                                      : NOTICE{};
    if (refusal) Notice(refusal);
    return !refusal;
}

} // namespace

void OpenBuyBox(const Offer& offer) { ECShopBox()->Sell(offer); }

Offer StoreOffer(int good)
{
    const auto* row = Row<_DBC_ECSHOP>(good);
    if (!row) return {BuyType::GameStore};
    return {BuyType::GameStore, good, row->price, HasChoice(*row) ? MONEY_Ingot : MONEY(int(row->money))};
}

Offer ShopOffer(int item, int place)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(item);
    const int64_t price = row ? int64_t(row->price) * 10 : 0;
    return {BuyType::NpcShop, item, int(std::min<int64_t>(price, INT_MAX)), MONEY_Coin, -1, place, "您购买的物品为："};
}

void ShowGood(const CtrlRef& cell, const Offer& offer)
{
    const int tid = ItemOf(offer);
    const auto* good = GoodOf(offer);
    ShowItem(cell, LookOf(tid), {"Static_Pic"});
    cell["Static_ItemDesc"].Caption(CObject_Item::GetItemName(tid));
    cell["Static_ItemMoney"].Caption(offer.price);
    cell["Static_Gost"].Pic(MoneyPic(good && good->takesBound == 1 ? MONEY_BindIngot : offer.money));
}

void CECShopBox::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CECShopBox::OnShow},
        {CMD_DiscountItem, &CECShopBox::OnPrices},
        {CMD_CombineMysticItem, &CECShopBox::OnPrices},
        {CMD_JueweiStoreList, &CECShopBox::OnPrices},
        {"ECShop_MyBuy", UI_CLICK, &CECShopBox::OnGift, false},
        {"ECShop_Give", UI_CLICK, &CECShopBox::OnGift, true},
        {"Pic_Grid", UI_CLICK, &CECShopBox::OnItem},
        {"Button_CheckIngot", UI_CLICK, &CECShopBox::OnMoney, MONEY_Ingot},
        {"Button_CheckBindIngot", UI_CLICK, &CECShopBox::OnMoney, MONEY_BindIngot},
        {"ECShop_Box_Num_Sub", UI_CLICK, &CECShopBox::OnLess},
        {"ECShop_Box_Num_Add", UI_CLICK, &CECShopBox::OnMore},
        {"ECShop_Box_Best", UI_CLICK, &CECShopBox::OnMost},
        {kCount, UI_TEXT_CHANGED, &CECShopBox::OnTyped},
        {"ECShop_Box_Buy", UI_CLICK, &CECShopBox::OnBuy},
        {"ECShop_Box_Cancle", UI_CLICK, &CECShopBox::OnClose},
    });
}

void CECShopBox::Sell(const Offer& offer)
{
    if (!Row<_DBC_ITEM_TEMPLATE>(ItemOf(offer)) || !StillSells(offer)) return;
    m_Offer = offer;
    Open(WND_ECShopBox);
}

// Else he would pay a price that he hasn't seen.
void CECShopBox::OnPrices()
{
    if (!StillSells(m_Offer)) HideForm();
}

void CECShopBox::OnShow(int good)
{
    if (good > 0) m_Offer = StoreOffer(good);
    const int tid = ItemOf(m_Offer);
    const auto* item = Row<_DBC_ITEM_TEMPLATE>(tid);
    m_Hint.Hide();
    m_bSingle = item && item->merges < 2;
    Ctrl("ECShop_Box_Name").Caption(std::string(m_Offer.title) + (item ? item->name.c_str() : ""));
    ShowItem(Ctrl("Pic_Grid"), LookOf(tid));
    Ctrl("TxT_Notice").Caption(GetDescriptionString(kAboutSingle) + tostring(GetParamByType(PARAM_MostSingle)));

    const bool one = m_Offer.shop == BuyType::Mystery;
    for (const char* name : {"ECShop_MyBuy", "ECShop_Give", "Pic_title", "Pic_title1"})
        Ctrl(name).Visible(IsInStore(m_Offer));
    for (const char* name : {"ECShop_Box_Num_Sub", "ECShop_Box_Num_Add", "ECShop_Box_Best"}) Ctrl(name).Enabled(!one);
    Ctrl(kCount).Visible(!one);
    Ctrl("ECShop_Box_Num").Visible(one);

    Ctrl("ECShop_Namebox").Caption("");
    m_Choice = m_Offer.money;
    OnGift(false);
    SetCount(1);
}

void CECShopBox::OnGift(bool gift)
{
    m_bGift = gift;
    Choose(gift, {{"ECShop_MyBuy"}, {"ECShop_Give"}});
    for (const char* name : {"ECShop_GiveName", "ECShop_Namebox"}) Ctrl(name).Visible(gift);
    for (const char* name : {"Pic_Grid", "Static_Pic", "Static_Big", "TxT_Notice", "ECShop_Box_Best"})
        Ctrl(name).Visible(!gift);
    const auto* good = GoodOf(m_Offer);
    for (const char* name :
         {"Button_CheckIngot", "TxT_Ingot", "Pic_Ingot", "Button_CheckBindIngot", "TxT_BindIngot", "Pic_BindIngot"})
        Ctrl(name).Visible(!gift && good && HasChoice(*good)); // nobody can say which ingots pay for a gift
    PayWith(gift ? m_Offer.money : m_Choice);
}

void CECShopBox::OnMoney(MONEY money)
{
    m_Choice = money;
    PayWith(money);
}

void CECShopBox::PayWith(MONEY money)
{
    m_Money = money;
    Ctrl("Static_Gost1").Pic(MoneyPic(money));
    Ctrl("Button_CheckIngot").Checked(money == MONEY_Ingot);
    Ctrl("Button_CheckBindIngot").Checked(money == MONEY_BindIngot);
}

void CECShopBox::OnLess()
{
    if (const int count = Ctrl(kCount).Number(); count > 1) SetCount(count - 1);
}

void CECShopBox::OnMore()
{
    if (m_Offer.price <= 0) return;
    int64_t count = Ctrl(kCount).Number() + int64_t(1);
    if (m_Offer.limit >= 0) count = std::min<int64_t>(count, m_Offer.limit);
    if (const int64_t affordable = Affordable(); affordable < count) {
        Notice(TooLittle(m_Money));
        count = affordable;
    }
    SetCount(AtOnce(count));
}

void CECShopBox::OnMost()
{
    if (m_Offer.price <= 0) return;
    int64_t count = Affordable();
    if (count < 1) Notice(TooLittle(m_Money));
    if (m_Offer.limit >= 0) count = std::min<int64_t>(count, m_Offer.limit);
    count = AtOnce(count);
    if (const int free = GetRestOfTheBag(); m_bSingle && count > free) {
        Notice(kNoRoom);
        count = std::max(free, 1);
    }
    SetCount(count);
}

// The price follows at once; the number stays as it is typed.
void CECShopBox::OnTyped()
{
    m_nCount = std::max(Ctrl(kCount).Number(), 0);
    if (m_Offer.shop == BuyType::Peerage && m_Offer.limit >= 0) m_nCount = std::min(m_nCount, m_Offer.limit);
    if (m_bSingle) m_nCount = std::min(m_nCount, GetParamByType(PARAM_MostSingle));
    Ctrl("ECShop_Box_Price_Value").Caption(Total());
    Ctrl("ECShop_Box_Num_Sub").Enabled(m_nCount > 1);
    Ctrl("ECShop_Box_Buy").Enabled(m_nCount > 0);
}

void CECShopBox::SetCount(int64_t count)
{
    Ctrl(kCount).Caption(count);
    OnTyped();
}

int64_t CECShopBox::AtOnce(int64_t count) const
{
    if (m_bSingle) count = std::min<int64_t>(count, GetParamByType(PARAM_MostSingle));
    return std::clamp<int64_t>(count, 1, kMost);
}

int64_t CECShopBox::Affordable() const
{
    return TooLittle(m_Money) ? Balance(m_Money) / m_Offer.price : kMost; // what nobody knows can't be counted
}

void CECShopBox::OnBuy()
{
    const int64_t missing = Total() - Balance(MONEY_Ingot);
    if (m_Offer.shop != BuyType::NpcShop && m_Money == MONEY_Ingot && missing > 0) Ask(BOX_TooFewIngots, {missing});
    const std::string name = Ctrl("ECShop_Namebox").Caption();
    if (m_bGift && !MayGive(m_Offer.id, name)) return;
    Send(name);
    if (m_Offer.shop == BuyType::NpcShop && Ctrl("Static_TipsBuyOK").Get<ATTR_VISIBLE>()) {
        const CtrlRef next = NPCShopState()->Ctrl("Static_TipsCloseShop");
        next.Visible(true);
        next["Static_Content"].Caption("点击关闭商店");
    }
    HideOnceSaid();
}

// The server decides, also about too little money.
void CECShopBox::Send(const std::string& name) const
{
    CGameEventMannager& events = *EventManager();
    const int id = m_Offer.id;
    switch (m_bGift ? BuyType::Gift : m_Offer.shop) {
    case BuyType::NpcShop:
        events.SetGameEvent(REQUEST_BuyNPCItem, m_Offer.place, id, m_nCount);
        break;
    case BuyType::GameStore:
        events.SetGameEvent(REQUEST_BuyGameStoreItem, id, m_nCount, m_Money);
        break;
    case BuyType::Gift:
        events.SetGameEvent(REQUEST_GiveGameStoreItem, name, id, m_nCount);
        break;
    case BuyType::Mystery:
        events.SetGameEvent(REQUEST_BuyMysticItem, id, m_Offer.place, m_Money);
        break;
    case BuyType::Discount:
        ModActive()->Request_BuyDiscountItem(id, m_nCount, m_Money);
        break;
    case BuyType::Peerage:
        ModItem()->Request_JueweiStoreList(id, m_nCount, m_Money);
        break;
    }
}
