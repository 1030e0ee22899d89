#include "StallData.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/World/PlayerMySelf.h"

static OwnStall& Stall() { return RoleData<OwnStall>(); }

std::vector<StallOffer> OffersOnStall()
{
    std::vector<StallOffer> offers = Stall().offers;
    std::erase_if(offers, [](const StallOffer& offer) { return !FindItem(offer.item); });
    return offers;
}

bool IsOnStall(int64_t item) { return std::ranges::count(Stall().offers, item, &StallOffer::item) > 0; }

NOTICE WhereOffered(int64_t item)
{
    if (IsOnStall(item)) return NOTICE_OnStall;
    return std::ranges::count(RoleData<TradeData>().mine.items, item) > 0 ? NOTICE_InTrade : NOTICE{};
}

bool RefusedAsOffered(int64_t item)
{
    const NOTICE where = WhereOffered(item);
    if (where) Notice(where);
    return where;
}

bool HasOpenStall() { return Stall().stage != OwnStall::Laid; }

NOTICE RefusalOfStall(int64_t item)
{
    constexpr NOTICE isOpen{57}, isFull{58};
    if (IsOnStall(item)) return NOTICE_InTrade;
    if (HasOpenStall()) return isOpen;
    return OffersOnStall().size() >= OwnStall::kMostOffers ? isFull : NOTICE{};
}

void PutOnStall(const StallOffer& offer)
{
    if (RefusalOfStall(offer.item) || !FindItem(offer.item)) return;
    Stall().offers.push_back(offer);
    TellItemsChanged();
}

void TakeOffStall(int64_t item)
{
    if (std::erase_if(Stall().offers, [item](const StallOffer& offer) { return offer.item == item; }) > 0)
        TellItemsChanged();
}

void FreeStall()
{
    const bool hadOffers = !Stall().offers.empty();
    Stall() = {{}, std::move(Stall().asked)}; // the answer may still come
    if (hadOffers) TellItemsChanged();
}

void FollowStallState(bool isOpen)
{
    if (isOpen) Stall().stage = OwnStall::Open;
    if (!isOpen && Stall().stage == OwnStall::Open) FreeStall();
}

void AskForOwnStall()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (hero && HasOpenStall() && !Stall().isKnown)
        EventManager()->SetGameEvent(REQUEST_GetStallview, hero->GetServerID());
}

bool IsDealing()
{
    const bool laysOut = IsShowing(WND_StallState) && !RoleData<ViewedStall>().IsOthers() && !HasOpenStall();
    return laysOut || RoleData<TradeData>().partner != 0;
}
