// The skill bar of the main screen: a wheel with three pages of buttons.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillBoxBarState : public CUIState {
public:
    CSkillBoxBarState() : CUIState("Dialog_Main2") {}
    void registerAllCallFunc() override;
    void SetSliderStatus(); // the arrows that lead to the other pages
    void ClearWaitSkill(int skill);
};
