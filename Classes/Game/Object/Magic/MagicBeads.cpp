#include "MagicBeads.h"

#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"

const CObject_Item* WornMagicWeapon()
{
    const ItemList& worn = RoleData<KnownItems>().magicWeapon;
    return !worn.empty() && worn[0]->GetType() == ITEM_MagicWeapon ? worn[0].get() : nullptr;
}

const CObject_Item* BeadInSlot(int slot)
{
    const ItemList& worn = RoleData<KnownItems>().magicWeapon;
    const size_t place = size_t(slot) + 1;
    return place < worn.size() && worn[place]->id > 0 ? worn[place].get() : nullptr;
}
