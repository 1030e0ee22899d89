#include "Engine/UI/UIState/LoginAwardState.h"

#include "NotYet.h"

bool CLoginAwardState::IsShowMainEffect() NOT_YET(CLoginAwardState::IsShowMainEffect)
