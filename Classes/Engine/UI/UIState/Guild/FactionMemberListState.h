// Who of the guild is to hold a post in a castle: Open(WND_FactionMemberListState, int(CASTLE_OwnServer), post).
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Guild/GuildSystem.h"

class CFactionMemberListState : public CUIState {
public:
    CFactionMemberListState() : CUIState("Dialog_FactionMemberList") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int castle, int post);
    void Draw();
    void OnMember(const Tap& tap);
    void OnSetPosition();

    std::vector<GuildMember> m_Shown; // all but the own player
    std::string m_Chosen;
    int m_nCastle = 0, m_nPost = 0;
};
