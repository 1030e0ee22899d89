#include "Engine/UI/UIState/ChatState.h"

#include "NotYet.h"

float CChatState::InputY() NOT_YET(CChatState::InputY)
void CChatState::OnSendEquipShow(const std::string&) NOT_YET(CChatState::OnSendEquipShow)
