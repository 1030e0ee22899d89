#include "ForgingNeed.h"

#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"

ForgingNeed NeedOf(const ForgingData::Material& material, const CObject_Item* worked)
{
    int owned = CObject_Bag::GetBagItemNumber(material.item);
    const bool isItself = worked && worked->tid == material.item && IsEquipProp(worked->GetType()) &&
                          CObject_Bag::GetItemByBagType(worked->id, BAG_Main);
    if (isItself && owned > 0) --owned;
    return {material.count, owned, material.price};
}

// The server's numbers may be of any size: the sum stops before its end.
int64_t IngotsFor(std::span<const ForgingNeed> needs)
{
    constexpr int64_t most = INT64_MAX / 2;
    int64_t sum = 0;
    for (const ForgingNeed& need : needs)
        if (!need.IsMet() && need.price > 0) sum = std::min(sum + (need.count - need.owned) * need.price, most);
    return sum;
}
