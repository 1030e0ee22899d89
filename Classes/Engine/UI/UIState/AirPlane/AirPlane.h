// A little game that passes the time: a paper plane over the mountains, against all that comes.
#pragma once
#include "AirPlaneGame.h"
#include "AirPlanePanels.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CAirPlaneView;

class CAirPlane : public CUIState {
public:
    CAirPlane();
    ~CAirPlane() override;
    void registerAllCallFunc() override;
    void Tick() override;
    bool MustBeRead() const override { return true; } // a start costs a ticket

    // 0: he plays while the client loads, and nobody counts the points.
    void SetAirPlayType(int type) { m_bOffline = type == 0; }
    void GetScoreTop() const; // asks for the ranking

private:
    enum SCREEN { Ready, Flying, Paused, Landed, Ranking };

    void OnShow();
    void OnHidden();
    void Show(SCREEN screen);

    void ShowReady();
    void DrawReady();
    void OnItems();
    void OnAddPaper() { m_Tickets.Offer(); }
    void OnFinish() { m_Finish.Offer(); }
    void OnOffer();
    void OnBack() { Ctrl("Static_Item").Visible(false); }
    void OnOption(int option);
    void OnUse() { Play(m_nOption); }
    void Play(int option);
    void OnMayStart();
    void OnFinishNow();
    void OnFinished();
    void Await();
    void OnBean();

    void StartPlay();
    void GoOn();
    bool IsCovered() const;
    void OnSteer(const Tap& tap);
    void OnBomb();
    void DrawPlane();
    void DrawScore();
    void Land();
    void DrawLanding();
    void DrawRanking();
    stage::Vec Corner() const; // of the field, on the screen

    CAirPlaneTickets m_Tickets{*this};
    CAirPlaneFinish m_Finish{*this, m_Tickets};
    SCREEN m_Screen = Ready;
    bool m_bOffline = false;
    int m_nOption = 0, m_nTaken = 0; // chosen among the items; what he flies with
    bool m_bAsked = false;           // whether he may start: the answer is still welcome
    Waiting m_Answer;                // to what costs a ticket
    std::optional<CAirPlaneGame> m_Run;
    stage::Ref<CAirPlaneView> m_View;
    int64_t m_nStepped = 0, m_nDrawn = 0; // up to when
};
