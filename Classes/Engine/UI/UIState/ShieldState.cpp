#include "Engine/UI/UIState/ShieldState.h"

#include "NotYet.h"

void CShieldState::registerAllCallFunc() NOT_YET(CShieldState::registerAllCallFunc)
void CShieldState::NextAction() NOT_YET(CShieldState::NextAction)
void CShieldState::HidePoem() NOT_YET(CShieldState::HidePoem)
