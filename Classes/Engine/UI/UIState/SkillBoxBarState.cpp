#include "Engine/UI/UIState/SkillBoxBarState.h"

#include "NotYet.h"

void CSkillBoxBarState::registerAllCallFunc() NOT_YET(CSkillBoxBarState::registerAllCallFunc)
void CSkillBoxBarState::SetSliderStatus() NOT_YET(CSkillBoxBarState::SetSliderStatus)
void CSkillBoxBarState::ClearWaitSkill(int) NOT_YET(CSkillBoxBarState::ClearWaitSkill)
