#include "Engine/UI/UIState/Reward/LoginAwardState.h"

#include "NotYet.h"

bool CLoginAwardState::IsShowMainEffect() NOT_YET(CLoginAwardState::IsShowMainEffect)
