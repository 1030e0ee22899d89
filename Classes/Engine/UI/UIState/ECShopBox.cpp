#include "ECShopBox.h"

#include "Engine/Base/Records/Shop.h"
#include "NotYet.h"

void OpenBuyBox(const Offer&) NOT_YET(OpenBuyBox)

Offer StoreOffer(int good)
{
    const auto* row = Row<_DBC_ECSHOP>(good);
    return row ? Offer{BuyType::GameStore, good, row->price, MONEY(int(row->money))} : Offer{BuyType::GameStore};
}
