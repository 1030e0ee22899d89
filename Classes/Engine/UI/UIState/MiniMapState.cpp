#include "Engine/UI/UIState/MiniMapState.h"

#include "NotYet.h"

void CMiniMapState::UpdateMiniMap() NOT_YET(CMiniMapState::UpdateMiniMap)
