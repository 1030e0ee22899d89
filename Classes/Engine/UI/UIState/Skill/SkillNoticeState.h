// Congratulates the player on a skill that he has just learnt.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillNoticeState : public CUIState {
public:
    CSkillNoticeState() : CUIState("Dialog_SkillNotice") {}
    void registerAllCallFunc() override;
    void OnClose() override;

    int m_nSkillID = -1; // stays until the skill window has chosen it

private:
    void OnShow();
    void OnLook();
};
