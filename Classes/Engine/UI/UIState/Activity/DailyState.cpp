#include "DailyState.h"

#include "NotYet.h"

bool CDailyState::IsShowActiveEffect() NOT_YET(CDailyState::IsShowActiveEffect)
int CDailyState::GetIndex(LIST, int) NOT_YET_GIVES(CDailyState::GetIndex, -1)
