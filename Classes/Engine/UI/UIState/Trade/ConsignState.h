// The market where players sell without meeting: what others offer, and the own five places.
#pragma once
#include "MarketPage.h"
#include "MyConsignPage.h"

class CConsignState : public CUIState {
public:
    CConsignState() : CUIState("Dialog_Consign") {}
    void registerAllCallFunc() override;

private:
    void OnShow() { OpenPage(m_Mine); }
    CMyConsignPage m_Mine{*this};
    CMarketPage m_Market{*this};
};
