#include "Engine/UI/UIState/Castle/OverLordState.h"

#include "NotYet.h"

void COverLordState::HideShowEquip() NOT_YET(COverLordState::HideShowEquip)
