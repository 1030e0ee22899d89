// Players who are near, and the own team: six at a time, each with a menu of what can be done with him.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Game/Object/Team/PlayerTeamSystem.h"

class CPlayerTeam : public CUIState {
public:
    CPlayerTeam() : CUIState("Dlg_PlayerTeam") {}
    void registerAllCallFunc() override;

private:
    void OnChangeLabel(int tab); // 0: near, 1: the team
    void OnPage(int page);
    void OnHidden();
    void OnTold();
    void OnWait();
    void TakeNear();
    void Draw();
    void OnSelectPlayer(const Tap& tap, int row);

    bool m_bTeam = false;  // else those who are near
    bool m_bWaits = false; // until all have been told anew
    int m_nPage = 1;
    std::vector<TeamMember> m_Shown;
    std::string m_Selected; // his name
    CPager m_Pages{
        *this,
        &CPlayerTeam::OnPage,
        {"Static_NearPlayer&Button_PrevPage", "Static_NearPlayer&Button_NextPage", "Static_NearPlayer&Text_Page"}};
};
