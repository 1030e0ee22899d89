#include "Engine/UI/UIState/OverLordState.h"

#include "NotYet.h"

void COverLordState::HideShowEquip() NOT_YET(COverLordState::HideShowEquip)
