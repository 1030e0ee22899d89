// What others offer on the market: ten at a time come from the server, five are seen.
#pragma once
#include "Engine/UI/UIPages.h"

struct CConsignNote;

class CMarketPage : public CUIPage {
public:
    explicit CMarketPage(CUIState& market) : CUIPage(market, "Static_Market_Info", "Button_Consign_Market") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void AskAgain();
    void DrawOffers();
    void OnFilter(int filter);
    void OnTurn(int by);
    void OnEnd(int way);
    void OnRow(int row);
    void OnCell(const Tap& tap, int row);
    void OnLooked();
    void OnBuy(int row);
    void OnWhisper(int row);
    const CConsignNote* Seen(int row) const; // from 1

    std::vector<int> m_Seen; // the offers in its rows
    int m_nLooksAt = -1;     // the offer whose item he has touched, and where
    stage::Vec m_At;
};
