#include "Engine/UI/UIState/Trade/StallState.h"

#include "NotYet.h"

void CStallState::ShowBagOrLog(bool) NOT_YET(CStallState::ShowBagOrLog)
void CStallState::OnMoveItem(int64_t) NOT_YET(CStallState::OnMoveItem)
