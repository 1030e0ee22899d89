// Stalls, the own one and those of others.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"

namespace {

constexpr NOTICE kNotClosed{132}, kNotOpened{133}, kNotChanged{138};

struct Offer {
    std::vector<ItemRow> items;
    int money = 0, price = 0;
};

// Elsewhere than where stalls stand: he may go there.
void Handle_IsCanStall(int result)
{
    if (result == 1) Ask(BOX_GoToStalls);
}

void Handle_IsSuccesStall(int result)
{
    auto& stall = RoleData<OwnStall>();
    if (result != 0) {
        Notice(kNotOpened);
        stall.isKnown = false; // if one is open, he has asked for it before, perhaps with other goods
        return AskForOwnStall();
    }
    static_cast<StallGoods&>(stall) = stall.asked; // he may have taken something off meanwhile
    if (!HasOpenStall()) stall.stage = OwnStall::Opens;
    stall.isKnown = true;
}

void Handle_ShutDownStall(int result)
{
    if (result == 1) return Notice(kNotClosed);
    FreeStall();
    for (const WND window : {WND_StallState, WND_StallJournal}) Close(window); // and what stands beside it
}

void Handle_StallOpt(int result)
{
    if (result != 0) Notice(kNotChanged);
}

void SetOwnOffers(const std::string& name, const std::vector<Offer>& offers)
{
    auto& stall = RoleData<OwnStall>();
    if (stall.name.empty()) stall.name = name;
    stall.offers.clear();
    for (const Offer& offer : offers)
        for (const ItemRow& item : offer.items) stall.offers.push_back({item.id, offer.money, offer.price});
    stall.isKnown = true;
    TellItemsChanged();
}

void Handle_GetStallView(int64_t owner, const std::string& name, const std::vector<Offer>& offers, int isOwn)
{
    const bool asHeCameIn = isOwn == 1 && !RoleData<OwnStall>().isKnown;
    if (isOwn == 1) SetOwnOffers(name, offers);
    if (asHeCameIn || IsDealing()) return; // a touched stall ends nothing
    auto& viewed = RoleData<ViewedStall>();
    const bool isNews = viewed.news && viewed.owner == owner, isShown = IsShowing(WND_StallState);
    if (isNews && !isShown) return;
    RoleData<KnownItems>().targetStallItems.clear();
    for (const Offer& offer : offers) {
        STALL_ITEM_INFO& shown = RoleData<KnownItems>().targetStallItems.emplace_back();
        Append(shown.items, offer.items);
        shown.moneyType = offer.money;
        shown.price = offer.price;
    }
    viewed = {owner, name, isOwn == 1, isNews};
    if (!isNews) Open(WND_StallState); // else he looks on from where he is
}

void Handle_ShowStallState(int64_t owner, int change, int64_t item)
{
    constexpr int gone = 1, other = 2;
    if (change == gone) {
        DelOtherStallItem(item);
        TakeOffStall(item);
        TellItemsChanged();
    }
    if (change == other && owner == RoleData<ViewedStall>().owner && IsShowing(WND_StallState))
        ModItem()->Request_StallNews();
}

void Handle_LeaveMsg(const std::string& from, const std::string& text)
{
    StallRecord::Add(RoleData<StallRecord>().messages, {from, text});
}

void Handle_GetStallBuyLog(const std::string& text, int money, int amount)
{
    auto& record = RoleData<StallRecord>();
    StallRecord::Add(record.sales, text);
    (money == MONEY_Coin ? record.coins : record.ingots) += amount;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_IsCanStall, 78, On<Handle_IsCanStall>, "", "%d"},
    {CMD_ShutDownStall, 79, On<Handle_ShutDownStall>, "", "%d"},
    {CMD_BuyStallItem, 80, Ignored, "%l%l%d%d", "", SENT::Once},
    {CMD_GetStallView, 81, On<Handle_GetStallView>, "%l", "%l%s%[%[" ITEM_ROW "]%d%d]%d"},
    {CMD_LeaveMsg, 83, On<Handle_LeaveMsg>, "%l%s", "%s%s"},
    {CMD_GetStallBuyLog, 84, On<Handle_GetStallBuyLog>, "", "%s%d%d"},
    {CMD_IsSuccesStall, 85, On<Handle_IsSuccesStall>, "%s%[%l%d%d]", "%d"},
    {CMD_ShowStallState, 86, On<Handle_ShowStallState>, "", "%l%d%l"},
    {CMD_StallOpt, 87, On<Handle_StallOpt>, "%d%l%d%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModItem, kCmds);

int CModItem::Request_OpenStall(const std::string& name, const std::vector<StallOffer>& offers)
{
    RoleData<OwnStall>().asked = {name, offers};
    return Send<CMD_IsSuccesStall>(name, offers);
}
int CModItem::Request_StartStall() { return Request_OpenStall("", {}); }
int CModItem::Request_ShutDownStall() { return Send<CMD_ShutDownStall>(); }
int CModItem::Request_StallOpt(int way, const StallOffer& offer) { return Send<CMD_StallOpt>(way, offer); }
int CModItem::Request_GetStallview(int64_t owner)
{
    auto& viewed = RoleData<ViewedStall>();
    if (viewed.owner == owner) viewed.news = false;
    return Send<CMD_GetStallView>(owner);
}
void CModItem::Request_StallNews()
{
    Request_GetStallview(RoleData<ViewedStall>().owner);
    RoleData<ViewedStall>().news = true;
}

int CModItem::Request_BuyStallItem(int64_t item, int64_t owner, int money, int price)
{
    return Send<CMD_BuyStallItem>(item, owner, money, price);
}
int CModItem::Request_LeaveMsg(int64_t owner, const std::string& text) { return Send<CMD_LeaveMsg>(owner, text); }
