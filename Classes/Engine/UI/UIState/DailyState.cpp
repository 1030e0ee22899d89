#include "DailyState.h"

#include "NotYet.h"

bool CDailyState::IsShowActiveEffect() NOT_YET(CDailyState::IsShowActiveEffect)
