// The player's clones: what one is worth, and practice for it.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

struct _DBC_CLONE;

class CCloneState : public CUIState {
public:
    CCloneState() : CUIState("Dialog_Clone") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void OnClickClones(const Tap& tap);
    void AskForChosen();
    void OnPractice();
    std::vector<const _DBC_CLONE*> m_Clones;
    int m_nChosen = 0; // 0: whom the server shows first
    CInquiry m_About{*this, {CMD_SetCloneInfo}, &CCloneState::AskForChosen, &CCloneState::Draw};
};
