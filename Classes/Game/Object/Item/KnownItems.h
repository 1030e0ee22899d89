// Whose items the client knows. Nobody keeps a pointer to one: it may end at any time, and is found again by its id.
#pragma once
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"

// An offer of a stall.
struct STALL_ITEM_INFO {
    ItemList items;
    int moneyType = 0, price = 0;
};

// RoleData<KnownItems>(). Its lists are filled with Append and searched with FindIn.
struct KnownItems {
    static constexpr bool kGoesWithLine = true;

    // The player's own, by id: what lies in his bags, what his companions wear, what he has sold; and what a partner
    // offers him in a trade. The functions below look after them.
    std::map<int64_t, std::unique_ptr<CObject_Item>> ownItems;
    ItemList magicWeapon; // first the weapon, then the beads in it
    ItemList magicBread;  // the other beads (bread, in old names)
    ItemList eMailItems;  // of all mails

    // Those of another player at whom he looks.
    ItemList targetPlayerItems;
    ItemList otherHeroItems;   // his companion's
    ItemList otherMagicWeapon; // with its beads
    std::vector<STALL_ITEM_INFO> targetStallItems;
};

CObject_Item* FindItem(int64_t id);
CObject_Item* FindItemByTID(int tid); // in a cell, the one with the lowest id
CObject_Item* FindItemByUIPos(int pos);
CObject_Item* CheckTheItemByTID(int tid);                     // the first in the bag
CObject_Item* AddItemMap(std::unique_ptr<CObject_Item> item); // takes the place of the same; null for id -1
CObject_Item* UpdateItem(const _ITEM_INFO& info);             // makes it when it isn't known
void DestroyItem(int64_t id);
bool IsCanUseProp(int64_t id); // by the player himself

// In a stall, as in a list.
template <class... V> CObject_Item* FindIn(const std::vector<STALL_ITEM_INFO>& offers, V... wanted)
{
    for (const STALL_ITEM_INFO& offer : offers)
        if (CObject_Item* item = FindIn(offer.items, wanted...)) return item;
    return nullptr;
}
void DelOtherStallItem(int64_t id); // with its offer
