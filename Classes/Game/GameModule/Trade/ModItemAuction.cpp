// The auction, and goods that change by the day.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Trade/TradeData.h"

namespace {

void Handle_SendAuctionItemData(int item, int count, Skip, Skip, Skip, int seconds)
{
    auto& auction = RoleData<AuctionData>();
    auction.item = item;
    auction.count = count;
    auction.countdown.Start(seconds);
}

void Handle_SendNewAuctionData(int state, const std::string& bidder, int price)
{
    auto& auction = RoleData<AuctionData>();
    auction.state = state;
    auction.bidder = bidder;
    auction.price = price;
}

void Handle_GetDynamicStoreData(int now, const std::vector<AuctionData::Good>& goods)
{
    constexpr int day = 86'400;
    auto& auction = RoleData<AuctionData>();
    auction.goods = goods;
    auction.dayEnds.Start(day - now % day);
}

void Handle_UpdataDynamicStoreData(const AuctionData::Good& good)
{
    auto& goods = RoleData<AuctionData>().goods;
    const auto known = std::ranges::find(goods, good.id, &AuctionData::Good::id);
    if (known != goods.end())
        *known = good;
    else
        goods.push_back(good);
}

void Handle_ShowAuctionNotice(const std::string& text)
{
    constexpr BOX auctionNews{20112};
    Ask(auctionNews, {text});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SendAuctionItemData, 49, On<Handle_SendAuctionItemData>, "", "%d%d%d%d%d%d"},
    {CMD_SendNewAuctionData, 50, On<Handle_SendNewAuctionData>, "", "%d%s%d"},
    {CMD_JoinAuction, 51, Ignored, "%d", "", SENT::Once},
    {CMD_GetDynamicStoreData, 52, On<Handle_GetDynamicStoreData>, "", "%d%[%d%d%d]"},
    {CMD_UpdataDynamicStoreData, 53, On<Handle_UpdataDynamicStoreData>, "", "%d%d%d"},
    {CMD_ShowAuctionNotice, 97, On<Handle_ShowAuctionNotice>, "", "%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Request_SendAuctionItem() { return Send<CMD_SendNewAuctionData>(); }
int CModItem::ReQuest_GetDynamicStoreData() { return Send<CMD_GetDynamicStoreData>(); }
int CModItem::ReQuest_JoinAuction(int more) { return Send<CMD_JoinAuction>(more); }
