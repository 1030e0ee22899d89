// The shops of events. Their goods are there for a while.
#pragma once
#include "EventPage.h"

class CDiscountPage : public CEventPage {
public:
    explicit CDiscountPage(CUIState& hub) : CEventPage(hub, "Static_Discount") {}
    void Draw() override;
};

class CMysteryShopPage : public CEventPage {
public:
    explicit CMysteryShopPage(CUIState& hub) : CEventPage(hub, "Static_MysteryShop") {}
    void Draw() override;
};
