#include "Engine/UI/UIState/FindItemState.h"

#include "NotYet.h"

void CFindItemState::OnClickSelect() NOT_YET(CFindItemState::OnClickSelect)
