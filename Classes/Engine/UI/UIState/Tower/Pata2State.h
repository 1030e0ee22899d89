// The second tower: its layers one above the other, the player's figure on the one he has reached, and who waits there.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CPata2State : public CUIState {
public:
    CPata2State() : CUIState("Dialog_Pata2") {}
    void registerAllCallFunc() override;
    void Challenge(int layer, bool agreed = false); // agreed: he has been asked, and wants to
    void Refresh(int price);                        // so much he has been told; he begins with the first layer again
    void HeroMoveToNextLayer();                     // if he has won the fight that he has seen

private:
    enum GAIT { Stands, Climbs };

    void GoToLayer(); // where he stands
    void OnBase();
    void ShowSection(int section);
    void DrawSection();
    void Draw();
    void DrawLayers(int standsOn, GAIT gait);
    void DrawDefenders();
    int RowsAbove(int layer) const;
    void DrawChallenge();
    void OnStartPK();
    void OnFight();
    void OnAsked();
    void OnRefresh();
    void OnRefreshed();
    void OnStartSaoDang();
    void OnStopSaoDang();
    void OnClickDrop(const Tap& tap, int n);

    int m_nSection = 1;
    int m_nStands = 0;          // on this layer, when he was shown last
    Waiting m_Fight, m_Refresh; // that he has asked for
};
