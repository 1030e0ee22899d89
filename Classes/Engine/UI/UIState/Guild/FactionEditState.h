// The titles of the guild: Open(WND_FactionEditState) names them, Open(WND_FactionEditState, id) gives a member one.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionEditState : public CUIState {
public:
    CFactionEditState() : CUIState("Dialog_FactionEdit") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int member);
    void OnNames();
    void DrawNames();
    void DrawChoice();
    bool MayGive(int title) const;
    void OnLeaderInput();
    void OnSave();
    void OnTitle(int title);
    void OnUse();

    int m_nMember = 0, m_nTitle = 0;
    std::array<std::string, 9> m_Names; // on view: what he types stays until there are others
};
