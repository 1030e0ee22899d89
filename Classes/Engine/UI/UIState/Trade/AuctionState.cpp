#include "AuctionState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Trade/TradeData.h"

namespace {

constexpr int kLeastBid = 100; // more than the last one
constexpr Numbered kGoods{"Shop", 0, 2};
constexpr auto kClock = "h时m分s秒";

AuctionData& Auction() { return RoleData<AuctionData>(); }

std::string LimitOf(const _DBC_ECSHOP& good) { return good.limit == 0 ? "无" : tostring(good.limit); }
std::string Ingots(int64_t amount) { return tostring(amount) + "元宝"; }

void AskForGoods() { EventManager()->SetGameEvent(REQUEST_GetDynamicStoreData); }

} // namespace

void CAuctionState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAuctionState::OnShow},
        {UIEvent::UpdateItem, [] { AskForGoods(); }},
        {CMD_GetDynamicStoreData, &CAuctionState::DrawGoods},
        {CMD_UpdataDynamicStoreData, &CAuctionState::DrawGoods},
        {CMD_SendAuctionItemData, &CAuctionState::DrawAuction},
        {CMD_SendNewAuctionData, &CAuctionState::DrawAuction},
        {Every(1000), &CAuctionState::OnSecond},
        {"Button_Time", UI_CLICK, &CAuctionState::OnTab, 0},
        {"Button_Auction", UI_CLICK, &CAuctionState::OnTab, 1},
        {{"Shop_Time&Shop", 0, 2, "Button_box"}, UI_CLICK, &CAuctionState::OnGood},
        {"Shop_Auction&Auction_Grid", UI_CLICK, &CAuctionState::OnThing},
        {"Shop_Auction&Button_StartAuction", UI_CLICK, &CAuctionState::OnBid},
    });
}

void CAuctionState::OnShow(int tab)
{
    m_bCounts = false;
    AskForGoods();
    EventManager()->SetGameEvent(REQUEST_SendAuctionItem);
    OnTab(tab);
    DrawGoods();
    OnSecond();
}

void CAuctionState::OnTab(int tab)
{
    Choose(tab, {{"Button_Time", "Shop_Time"}, {"Button_Auction", "Shop_Auction"}});
    m_Bid.Start(kLeastBid, INT_MAX, kLeastBid);
    DrawAuction();
}

void CAuctionState::DrawGoods()
{
    m_Goods.clear();
    std::vector<AuctionData::Good> goods;
    for (const AuctionData::Good& good : Auction().goods) {
        const auto* row = Row<_DBC_ECSHOP>(good.id);
        if (row && Row<_DBC_ITEM_TEMPLATE>(row->item)) goods.push_back(good);
    }
    for (auto [place, good] : Ctrl("Shop_Time").Fill(goods, kGoods)) {
        const auto& row = *Row<_DBC_ECSHOP>(good.id);
        m_Goods.push_back(good.id);
        ShowItem(place["Static_Pic"], LookOf(row.item));
        place["Static_ItemDesc"].Caption(CObject_Item::GetItemName(row.item));
        place["Static_ItemMoney"].Caption(row.price);
        place["Static_ItemMoney1"].Caption("原价" + tostring(row.secondPrice));
        place["Static_LimitNum"].Caption("剩" + tostring(good.count) + "件 限购：" + LimitOf(row));
    }
    // Or each figure has a place of its own.
    for (auto [number, good] : Ctrl("Shop_Time").Fill(goods, {"Static_Num", 0, 2})) number.Caption(good.count);
    for (auto [number, good] : Ctrl("Shop_Time").Fill(goods, {"Static_LimitNum", 0, 2}))
        number.Caption(LimitOf(*Row<_DBC_ECSHOP>(good.id)));
    Ctrl("Shop_Time", "Nothing").Visible(goods.empty());
}

void CAuctionState::DrawAuction()
{
    const AuctionData& auction = Auction();
    const CtrlRef view = Ctrl("Shop_Auction");
    ShowItem(view, LookOf(auction.item, auction.count), {"Static_Pic"});
    view["Static_ItemDesc"].Caption(CObject_Item::GetItemName(auction.item));
    view["Static_New"].Caption(auction.bidder);
    view["Static_Now"].Caption(Ingots(auction.price));
    for (const char* control : {"Sub", "Add", "Edit_Money"}) view[control].Enabled(auction.Runs());
    DrawBid(m_Bid.Value());
    DrawButton();
    DrawClocks();
}

void CAuctionState::DrawButton()
{
    const CtrlRef button = Ctrl("Shop_Auction", "Button_StartAuction");
    button.Enabled(!Auction().IsOver() && !m_Joined);
    button.Shows(Auction().price); // he bids more than this one
}

void CAuctionState::DrawBid(int more)
{
    Ctrl("Shop_Auction", "Static_Add").Caption(Ingots(more));
    Ctrl("Shop_Auction", "Static_All").Caption(Ingots(int64_t(Auction().price) + more));
}

void CAuctionState::DrawClocks()
{
    const AuctionData& auction = Auction();
    Ctrl("Shop_Time", "Static_Time").Caption(TimeText(auction.dayEnds.Left(), kClock));
    Ctrl("Shop_Auction", "Static_Notice")
        .Caption(auction.IsOver() ? "本次竞拍已经结束！" : "成交时间:" + TimeText(auction.countdown.Left(), kClock));
}

void CAuctionState::OnSecond()
{
    constexpr int day = 86'400;
    AuctionData& auction = Auction();
    if (auction.dayEnds.Left() == 0 && !auction.goods.empty()) { // the next one has begun, with goods of its own
        auction.dayEnds.Start(day);
        AskForGoods();
    }
    DrawClocks();
    const bool runs = auction.countdown.Left() > 0, counted = std::exchange(m_bCounts, !auction.IsOver() && runs);
    if (!counted || runs) return;
    for (const PENDING news : {PENDING_AuctionStarts, PENDING_AuctionOver}) RemoveNotice(news); // he has seen it end
}

void CAuctionState::OnGood(int place)
{
    const int* good = At(m_Goods, place);
    if (!good) return;
    Offer offer = StoreOffer(*good);
    offer.title = "您购买的限时物品：";
    OpenBuyBox(offer);
}

void CAuctionState::OnThing(const Tap& tap)
{
    if (Auction().Runs() && Auction().item > 0) ShowItemTip(tap.at, StoryOf(Auction().item));
}

void CAuctionState::OnBid()
{
    constexpr NOTICE tooLittle{25};
    if (m_Bid.Shown() <= 0) return Notice(tooLittle);
    EventManager()->SetGameEvent(REQUEST_JoinAuction, m_Bid.Value());
    m_Bid.Start(kLeastBid, INT_MAX, kLeastBid);
    m_Joined.Await();
}
