// What lies over the ready screen of the aeroplane game: tickets are bought, and a play is finished without flying.
#pragma once
#include "Engine/UI/UIPiece.h"

// A control for each digit, the highest first: {"Num", 1, 5}, or {"Num", 5, 1}. More than they can show is all nines.
void ShowDigits(const CtrlRef& in, const Numbered& places, int64_t number);
void ShowDigit(const CtrlRef& place, int digit);

int GetAirPlaneFactor(int option); // by which what he wins is multiplied; 0: none was chosen

class CAirPlaneTickets : public CUIPiece {
public:
    explicit CAirPlaneTickets(CUIPiece& window) : CUIPiece(window, "Static_BuyBox") {}
    static int Held();
    bool Lacks(); // any, and may buy some now
    void Offer();
    void Hide();
    void OnTickets(); // he holds other ones than before

private:
    void registerAllCallFunc() override;
    void Draw();
    void OnAdd(int count);
    void OnBuy();
    int m_nCount = 1;
    int m_nHeld = -1; // when he bought more; -1: he waits for none
};

class CAirPlaneFinish : public CUIPiece {
public:
    CAirPlaneFinish(CUIPiece& window, CAirPlaneTickets& tickets) : CUIPiece(window, "Static_Finish"), m_Tickets(tickets)
    {}
    void Offer();
    void Hide() { Ctrl().Visible(false); }
    bool Finish(); // false: he has no ticket for it

private:
    void registerAllCallFunc() override;
    void OnOption(int option);
    CAirPlaneTickets& m_Tickets;
    int m_nOption = 0;
};
