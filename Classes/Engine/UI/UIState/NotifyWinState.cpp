#include "Engine/UI/UIState/NotifyWinState.h"

#include "NotYet.h"

bool CNotifyWinState::IsActivityShown() const NOT_YET(CNotifyWinState::IsActivityShown)
void CNotifyWinState::CloseActivityUI() NOT_YET(CNotifyWinState::CloseActivityUI)
