// What a skill does at its level, and what the next one brings.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillTooltip : public CUIState {
public:
    CSkillTooltip() : CUIState("Dialog_SkillTooltip") {}
    void registerAllCallFunc() override;
    void ShowMoveSkillToolTip(stage::Vec at, int skill, int level);
};
