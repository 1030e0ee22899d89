// Cards to turn over: a prize behind each.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CPata2AwardState : public CUIState {
public:
    CPata2AwardState() : CUIState("Dialog_Pata2Award") {}
    void registerAllCallFunc() override;

private:
    void Draw();
    void TurnBack();
    void OnWait();
    void OnOpenCard(const Tap& tap);
    void OnOpenVipCard(int card);
    std::map<int, int64_t> m_Turned; // when, as GetMSTime counts: the VIP's cards
    Waiting m_Asked;                 // what a card of the row brings
    bool m_bWaits = false;           // one has been turned for it
};
