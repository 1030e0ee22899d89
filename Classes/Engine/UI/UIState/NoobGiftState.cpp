#include "Engine/UI/UIState/NoobGiftState.h"

#include "NotYet.h"

void CNoobGiftState::NewManGift() NOT_YET(CNoobGiftState::NewManGift)
