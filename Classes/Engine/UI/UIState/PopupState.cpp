#include "PopupState.h"

#include "NotYet.h"

void DoWithPlayer(TIP_BUTTON, const SMenuPlayer&) NOT_YET(DoWithPlayer)
