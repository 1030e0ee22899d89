// Events by day or level: what each day of a new server brings, logging in, VIP levels, investing.
#pragma once
#include "EventPage.h"

class CActivitiesPage : public CEventPage {
public:
    explicit CActivitiesPage(CUIState& hub) : CEventPage(hub, "Static_Activites") {}
    void Draw() override;
};

class CLoginAwardPage : public CEventPage {
public:
    explicit CLoginAwardPage(CUIState& hub) : CEventPage(hub, "Static_LoginAward") {}
    void Draw() override;
};

class CVipAwardPage : public CEventPage {
public:
    explicit CVipAwardPage(CUIState& hub) : CEventPage(hub, "Static_InforAward") {}
    void Draw() override;
};

class CInvestPage : public CEventPage {
public:
    explicit CInvestPage(CUIState& hub) : CEventPage(hub, "Static_Invenst") {}
    void Draw() override;
};
