#include "Engine/UI/UIState/Reward/SalaryState.h"

#include "NotYet.h"

bool CSalaryState::IsShowMainEffect() NOT_YET(CSalaryState::IsShowMainEffect)
