#include "Engine/UI/UIState/ChatState.h"

#include "NotYet.h"

float CChatState::InputY() NOT_YET(CChatState::InputY)
