#include "ShopGoods.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIStates.h"

const _DBC_ECSHOP* GetGoodsByItemTID(int tid) { return First<_DBC_ECSHOP>(&_DBC_ECSHOP::item, tid); }

int GetPriceByItemTID(int tid)
{
    const auto* good = GetGoodsByItemTID(tid);
    return good ? int(good->price) : 0;
}

void BuyGoodsByItemTID(int tid)
{
    const auto* good = GetGoodsByItemTID(tid);
    if (good && Row<_DBC_ITEM_TEMPLATE>(tid)) Open(WND_ECShopBox, int(good->id));
}
