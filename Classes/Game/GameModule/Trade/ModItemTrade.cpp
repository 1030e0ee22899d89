// Trade with another player.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/TradeData.h"

namespace {

struct Party {
    int64_t id = 0;
    std::string name;
    int level = 0;
};

void SetMoney(TradeData::Side& side, int amount, int money)
{
    if (money == MONEY_Coin) side.coins = amount;
    if (money == MONEY_Ingot) side.ingots = amount;
}

void SetLocked(const CObject_PlayerMySelf& hero, int64_t who, int locked)
{
    auto& trade = RoleData<TradeData>();
    (who == hero.GetServerID() ? trade.mine : trade.theirs).locked = locked > 0;
}

// What the partner has offered and not given isn't known any more.
void EndTrade()
{
    for (const int64_t id : RoleData<TradeData>().theirs.items)
        if (const CObject_Item* item = FindItem(id); item && !item->IsInCell()) DestroyItem(id);
    RoleData<TradeData>() = {};
}

void Handle_RequestDeal(int64_t inviter, const std::string& name) { AddNotice({PENDING_Trade, {name, inviter}}); }

void Handle_StartDeal(CObject_PlayerMySelf& hero, const Party& first, const Party& second)
{
    EndTrade();
    const Party& partner = first.id == hero.GetServerID() ? second : first;
    auto& trade = RoleData<TradeData>();
    trade.partner = partner.id;
    trade.name = partner.name;
    trade.level = partner.level;
    RemoveNotice(PENDING_Trade, partner.name);
    Unask(kAsksToTrade); // each may have asked the other
    Open(WND_BusinessState);
}

void Handle_AddDealItem(int accepted, int64_t item)
{
    auto& trade = RoleData<TradeData>();
    if (accepted != 0 && trade.partner != 0) trade.mine.items.push_back(item); // else he has closed it meanwhile
}

void Handle_TargetAddDealItem(const std::vector<ItemRow>& rows)
{
    for (const ItemRow& row : rows)
        if (ReceiveItem(CMD_TargetAddDealItem, row).item) RoleData<TradeData>().theirs.items.push_back(row.id);
}

void Handle_ChangeDealCoin(int amount, int money, int accepted)
{
    if (accepted != 0) SetMoney(RoleData<TradeData>().mine, amount, money);
}

void Handle_TargetChgDealCoin(int amount, int money) { SetMoney(RoleData<TradeData>().theirs, amount, money); }

void Handle_LockDeal(CObject_PlayerMySelf& hero, int64_t first, int firstLocked, int64_t second, int secondLocked)
{
    SetLocked(hero, first, firstLocked);
    SetLocked(hero, second, secondLocked);
}

void Handle_ConfimDeal(Skip)
{
    EndTrade();
    ModItem()->Response_ObtainBagItems(BAG_Main);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_RequestDeal, 60, On<Handle_RequestDeal>, "%s", "%l%s"},
    {CMD_ReplyDeal, 61, Ignored, "%l%d", ""},
    {CMD_RefuseDeal, 62, Ignored, "", "%s"},
    {CMD_StartDeal, 63, On<Handle_StartDeal>, "", "%l%s%d%l%s%d"},
    {CMD_AddDealItem, 64, On<Handle_AddDealItem>, "%l", "%d%l"},
    {CMD_TargetAddDealItem, 65, On<Handle_TargetAddDealItem>, "", "%[" ITEM_ROW "]"},
    {CMD_ChangeDealCoin, 66, On<Handle_ChangeDealCoin>, "%d%d", "%d%d%d"},
    {CMD_TargetChgDealCoin, 67, On<Handle_TargetChgDealCoin>, "", "%d%d"},
    {CMD_LockDeal, 68, On<Handle_LockDeal>, "", "%l%d%l%d"},
    {CMD_CancelDeal, 69, On<EndTrade>, "", ""},
    {CMD_ConfimDeal, 70, On<Handle_ConfimDeal>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Request_Deal(const std::string& name)
{
    constexpr size_t longest = 127;
    return name.size() <= longest ? Send<CMD_RequestDeal>(name) : -1;
}
int CModItem::Request_ReplyDeal(int64_t inviter, int answer) { return Send<CMD_ReplyDeal>(inviter, answer); }
int CModItem::Request_AddDealItem(int64_t item) { return Send<CMD_AddDealItem>(item); }
int CModItem::Reqeust_ChangeDealCoin(int amount, int money) { return Send<CMD_ChangeDealCoin>(amount, money); }
int CModItem::Request_DealLock() { return Send<CMD_LockDeal>(); }
int CModItem::Request_CancelDeal()
{
    EndTrade();
    return Send<CMD_CancelDeal>();
}
int CModItem::Request_ConfimDeal() { return Send<CMD_ConfimDeal>(); }
