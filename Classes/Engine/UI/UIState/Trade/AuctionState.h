// Beside the bag: goods that change by the day, and one thing that goes to whoever bids most.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CAuctionState : public CUIState {
public:
    CAuctionState() : CUIState("Dialog_Auction") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a bid goes out at once

private:
    void OnShow(int tab);
    void OnTab(int tab);
    void DrawGoods();
    void DrawAuction();
    void DrawBid(int more);
    void DrawButton();
    void DrawClocks();
    void OnSecond();
    void OnGood(int place);
    void OnThing(const Tap& tap);
    void OnBid();
    std::vector<int> m_Goods; // of the store
    bool m_bCounts = false;   // he sees how long it still runs
    CAmount m_Bid{*this, {"Shop_Auction&Edit_Money", "Shop_Auction&Sub", "Shop_Auction&Add"}, &CAuctionState::DrawBid};
    CAnswer m_Joined{*this, {CMD_SendNewAuctionData}, &CAuctionState::DrawButton}; // else he outbids himself
};
