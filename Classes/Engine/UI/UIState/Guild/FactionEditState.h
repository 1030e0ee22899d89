// The titles of the guild: Open(WND_FactionEditState) names them, Open(WND_FactionEditState, id) gives a member one.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CFactionEditState : public CUIState {
public:
    CFactionEditState() : CUIState("Dialog_FactionEdit") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int member);
    void OnNames();
    void DrawNames();
    void DrawEdits();
    void DrawSaving();
    void DrawChoice();
    bool MayGive(int title) const;
    void OnLeaderInput();
    void OnSave();
    void OnRenew();
    void OnTitle(int title);
    void OnUse();

    int m_nMember = 0, m_nTitle = 0;
    std::array<std::string, 9> m_Names; // on view: what he types stays until there are others
    std::array<std::string, 9> m_Saved; // by himself, the last time
    CAnswer m_Answer{*this, {CMD_GuildEditTitle}, &CFactionEditState::DrawSaving};
};
