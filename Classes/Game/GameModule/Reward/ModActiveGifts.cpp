// Presents: for newcomers, VIPs and by lot.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Shop/VipRights.h"

namespace {

void Handle_GetNewManWelfare(int leftTime, int newcomer)
{
    RoleData<PackageAwards>().leftTime = leftTime;
    RoleData<PackageAwards>().isNewcomer = newcomer != 0;
    TellAwardsChanged();
}

void Handle_VIPAwardsInfo(const std::vector<VipRights::Right>& rows)
{
    auto& rights = RoleData<VipRights>().rights;
    if (rows.size() < rights.size()) std::ranges::copy(rows, rights.begin());
}

void Handle_VIPAwardList(const EventDays& levels)
{
    RoleData<EventHub>().vip = {StepCount(levels.days), levels.awards};
    TellAwardsChanged();
}

void Handle_LuckyGift(Skip, Skip, Skip, int ready, const std::vector<int>& items)
{
    RoleData<LuckGift>() = {ready, items};
    TellAwardsChanged();
}

void Handle_CombineGift(const MergeGift& gift)
{
    RoleData<MergeGift>() = gift;
    TellAwardsChanged();
}

void Handle_DiscountItem(int seconds, int untilFresh, const std::vector<DiscountItem>& items)
{
    auto& shop = RoleData<DiscountShop>();
    shop.items = items;
    shop.left.Start(seconds);
    shop.fresh.Start(untilFresh);
}

void Handle_SendTransferInfo(int mode, Skip, int price, int draws, int untilFresh,
                             const std::vector<EventWheel::Prize>& prizes)
{
    auto& wheel = RoleData<EventWheel>();
    wheel = {.mode = mode, .price = price, .draws = draws, .prizes = prizes, .won = std::move(wheel.won)};
    wheel.fresh.Start(untilFresh);
    TellAwardsChanged();
}

void Handle_SendTransferFlashInfo(int price, const std::vector<EventWheel::Prize>& prizes)
{
    auto& wheel = RoleData<EventWheel>();
    if (wheel.mode == 2) wheel.price = price;
    wheel.prizes = prizes;
}

void Handle_SendTransferLottery(Skip, const std::vector<EventWheel::Prize>& won)
{
    auto& untold = RoleData<EventWheel>().won;
    untold.insert(untold.end(), won.begin(), won.end());
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_VIPAwardsInfo, 66, On<Handle_VIPAwardsInfo>, "", "%[%d%d%d]"},
    {CMD_LuckyGift, 120, On<Handle_LuckyGift>, "%d", "%d%d%d%d%[%d]"},
    {CMD_SendTransferLottery, 123, On<Handle_SendTransferLottery>, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_SendTransferInfo, 124, On<Handle_SendTransferInfo>, "", "%d%d%d%d%d%[%d%d%d%d%d%d]"},
    {CMD_SendTransferFlashInfo, 125, On<Handle_SendTransferFlashInfo>, "", "%d%[%d%d%d%d%d%d]", SENT::Once},
    {CMD_CombineGift, 139, On<Handle_CombineGift>, "%d", "%d%[%d%d%d%d%d%d]"},
    {CMD_DiscountItem, 144, On<Handle_DiscountItem>, "%d", "%d%d%[%d%d%d%d%d%d]", SENT::Once},
    {CMD_BuyDiscountItem, 145, Ignored, "%d%d%d", ""},
    {CMD_VIPAwardList, 156, On<Handle_VIPAwardList>, "", "%d%[%d%d%d%d%d%d%d]"},
    {CMD_GetNewManWelfare, 170, On<Handle_GetNewManWelfare>, "%d", "%d%b"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_LuckyGift(int entry) { return Send<CMD_LuckyGift>(entry); }

int CModActive::Request_SendTransferLottery(int draws) { return Send<CMD_SendTransferLottery>(draws); }

int CModActive::Request_SendTransferInfo() { return Send<CMD_SendTransferInfo>(); }

int CModActive::Request_SendTransferFlashInfo() { return Send<CMD_SendTransferFlashInfo>(); }

int CModActive::Request_CombineGift(int entry) { return Send<CMD_CombineGift>(entry); }

int CModActive::Request_DiscountItem(int entry) { return Send<CMD_DiscountItem>(entry); }

int CModActive::Request_BuyDiscountItem(int item, int count, int moneyType)
{
    return Send<CMD_BuyDiscountItem>(moneyType, item, count);
}

int CModActive::Requset_VIPAwardList() { return Send<CMD_VIPAwardList>(); }

int CModActive::Request_GetNewManWelfare(int entry) { return Send<CMD_GetNewManWelfare>(entry); }
