#include "Engine/UI/UIState/SalaryState.h"

#include "NotYet.h"

bool CSalaryState::IsShowMainEffect() NOT_YET(CSalaryState::IsShowMainEffect)
