// The own ride, how it grows, and those that are lent for a time.
#pragma once
#include "Engine/UI/UIState/Role/RolePages.h"

struct CObject_Pet;

// One tap raises the ride with all that he has for it, item by item, also while another page is open.
class CRideRaise : public CUIPiece {
public:
    explicit CRideRaise(CUIPiece& page) : CUIPiece(page, {}) {}
    void Start();
    bool Runs() const { return m_nCount > 0; }

private:
    void registerAllCallFunc() override;
    void Stop() { m_nCount = 0; }
    void Go();
    int m_nItem = 0;  // with which it began
    int m_nCount = 0; // of them when he last asked; 0: nothing is to be done
    Waiting m_Answer;
};

class CRidePage : public CUIPage {
public:
    explicit CRidePage(CUIState& window) : CUIPage(window, "Static_Ride", "Button_Ride") {}
    void registerAllCallFunc() override;
    void Draw() override;
    bool MayOpen() override { return !RefusedUntilOpen(SYSTEM_Ride, 39); }

private:
    void OnChange();
    void DrawAll();
    void DrawValues();
    void DrawModel();

    void OnStep(const Tap& tap, int n);
    void OnScroll(int by);
    void DrawArrows();
    void OnRaiseForHonour();
    void OnRaise();
    void OnRaiseAtOnce();
    void OnHelp(const Tap& tap);
    void OnMount();
    void OnDismount();

    void AskForLent();
    void DrawLent();
    void DrawLentCell(const Cell& cell);
    void OnLentList();
    void Wish(const CObject_Pet& ride);
    void OnTakenOn();
    void OnLent(const Tap& tap);
    void OnActivate();
    void OnSlot(const Tap& tap);

    int m_nStep = 0;        // that his own one had reached
    int m_nShown = 0;       // the ride whose figure stands here
    int m_nRide = 0;        // the one to mount,
    int m_nLentRide = 0;    // unless this one is chosen
    int m_nLentChosen = 0;  // in the list
    int m_nLentWish = 0;    // the one that he wants to take on
    bool m_bRenews = false; // it has to be paid for before
    CRideRaise m_Raise{*this};
};
