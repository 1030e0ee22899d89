#include "Engine/UI/UIState/InterServiceState.h"

#include "NotYet.h"

void CInterServiceState::HideShowEquip() NOT_YET(CInterServiceState::HideShowEquip)
