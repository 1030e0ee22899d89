#include "Engine/UI/UIState/Castle/InterServiceState.h"

#include "NotYet.h"

void CInterServiceState::HideShowEquip() NOT_YET(CInterServiceState::HideShowEquip)
