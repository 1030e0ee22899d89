#include "OpenServiceShops.h"

#include "NotYet.h"

void CDiscountPage::Draw() NOT_YET(CDiscountPage::Draw)
void CMysteryShopPage::Draw() NOT_YET(CMysteryShopPage::Draw)
