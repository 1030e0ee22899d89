// Events in which the best are named: three ordeals, two wars of guilds, and who has recharged most.
#pragma once
#include "EventPage.h"

enum ORDEAL { ORDEAL_Recharge = 2, ORDEAL_Level, ORDEAL_Power }; // as the server numbers them

// The first three and what they get, and what there is for all others.
class COrdealPage : public CEventPage {
public:
    COrdealPage(CUIState& hub, const char* panel, ORDEAL ordeal) : CEventPage(hub, panel), m_Ordeal(ordeal) {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    const ORDEAL m_Ordeal;
};

enum GUILD_WAR { GUILD_WAR_First = 1, GUILD_WAR_Defence };

// The castle's first war since servers were merged, and its defence.
class CGuildWarPage : public CEventPage {
public:
    CGuildWarPage(CUIState& hub, const char* panel, GUILD_WAR war) : CEventPage(hub, panel), m_War(war) {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    const GUILD_WAR m_War;
};

class CRechargeReturnPage : public CEventPage {
public:
    explicit CRechargeReturnPage(CUIState& hub) : CEventPage(hub, "Static_RechargeReturn") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
};
