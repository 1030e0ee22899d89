#include "Engine/UI/UIState/NewManState.h"

#include "NotYet.h"

bool CNewManState::IsShowNewMan(int) const NOT_YET(CNewManState::IsShowNewMan)
bool CNewManState::IsCanGoTo(int) const NOT_YET_GIVES(CNewManState::IsCanGoTo, true)
