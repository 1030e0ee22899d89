// Events in which the best are named: three ordeals, two wars of guilds, and who has recharged most.
#pragma once
#include "EventPage.h"

class COrdealPage : public CEventPage {
public:
    using CEventPage::CEventPage;
    void Draw() override;
};

class CGuildWarPage : public CEventPage {
public:
    using CEventPage::CEventPage;
    void Draw() override;
};

class CRechargeReturnPage : public CEventPage {
public:
    explicit CRechargeReturnPage(CUIState& hub) : CEventPage(hub, "Static_RechargeReturn") {}
    void Draw() override;
};
