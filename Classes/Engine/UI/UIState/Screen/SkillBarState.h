// Leads from the functions of the main screen back to the fight.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillBarState : public CUIState {
public:
    CSkillBarState() : CUIState("Dialog_SkillBar") {}
    void registerAllCallFunc() override;

private:
    void OnChangeSkill();
    int64_t m_nLastSwitchTime = 0;
};
