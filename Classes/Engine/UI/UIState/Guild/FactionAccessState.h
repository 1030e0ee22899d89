// The price for which an own thing goes into the guild's depot or onto the stall, and what it costs to take one out.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Item/Money.h"

// Open(WND_FactionAccessState, ACCESS_ToDepot, id)
enum ITEM_ACCESS { ACCESS_ToDepot, ACCESS_FromDepot, ACCESS_ToStall };

class CFactionAccessState : public CUIState {
public:
    CFactionAccessState() : CUIState("Dialog_FactionAccess") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }

private:
    void OnShow(int access, int64_t item);
    void DrawOwn();
    void DrawGood();
    void OnGoods();
    void OnLeft();
    void OnOwn(const Tap& tap);
    void OnMoney(int money);
    void OnStore();
    void OnTakeOut();
    bool Offer(int price) const;

    ITEM_ACCESS m_Access = ACCESS_ToDepot;
    int64_t m_nItem = -1;
    int m_nMoney = MONEY_Coin;
    int64_t m_nStored = 0; // milliseconds
};
