/*
 * Keeps the own player's items in one map by id, which owns them. Finders hand out borrowed
 * pointers that hold until the item is destroyed or another is added under its id. UpdateItem is
 * the way in for item data: it changes a known item in place or makes a new one.
 */
#include "KnownItems.h"

#include "Game/Object/Bag/Bag.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

auto& Own() { return RoleData<KnownItems>().ownItems; }

template <class F> CObject_Item* First(F&& wanted)
{
    // Goes through the whole map; if several match, the map's order decides.
    for (const auto& [id, item] : Own())
        if (wanted(*item)) return item.get();
    return nullptr;
}

CObject_Item* NewItem(const _ITEM_INFO& info)
{
    if (info.tid < 1) return nullptr;
    auto item = std::make_unique<CObject_Item>();
    item->id = info.id, item->tid = info.tid;
    item->uiPos = info.uiPos, item->count = info.count, item->stars = info.stars;
    // An item that the table doesn't know is dropped here and never enters the map.
    return item->IsInTable() ? AddItemMap(std::move(item)) : nullptr;
}

} // namespace

CObject_Item* FindItem(int64_t id)
{
    const auto found = Own().find(id);
    return found == Own().end() ? nullptr : found->second.get();
}

CObject_Item* FindItemByTID(int tid)
{
    return First([tid](const CObject_Item& item) { return item.tid == tid && item.IsInCell(); });
}

CObject_Item* FindItemByUIPos(int pos)
{
    return First([pos](const CObject_Item& item) { return item.uiPos == pos; });
}

CObject_Item* CheckTheItemByTID(int tid)
{
    for (CObject_Item* item : ItemsOf(BAG_Main))
        if (item->tid == tid) return item;
    return nullptr;
}

CObject_Item* AddItemMap(std::unique_ptr<CObject_Item> item)
{
    if (!item || item->id == -1) return nullptr;
    auto& place = Own()[item->id];
    // An item already under this id is destroyed, and pointers to it with it.
    place = std::move(item);
    return place.get();
}

CObject_Item* UpdateItem(const _ITEM_INFO& info)
{
    CObject_Item* item = FindItem(info.id);
    if (!item) return NewItem(info);
    // Changed in place, so pointers held elsewhere stay valid.
    item->uiPos = info.uiPos, item->count = info.count, item->level = info.level, item->stars = info.stars;
    return item;
}

// An unknown id changes nothing.
void DestroyItem(int64_t id) { Own().erase(id); }

bool IsCanUseProp(int64_t id)
{
    const auto* hero = GetHero();
    return hero && IsCanUseProp(FindItem(id), {hero->GetCircle(), hero->GetLevel(), hero->GetSex(), hero->GetJob()});
}

void DelOtherStallItem(int64_t id)
{
    auto& offers = RoleData<KnownItems>().targetStallItems;
    const auto found = std::ranges::find_if(offers, [id](const auto& offer) { return FindIn(offer.items, id); });
    // The whole offer goes, with everything else in it, not just the one item.
    if (found != offers.end()) offers.erase(found);
}
