#include "Engine/UI/UIState/ChatState.h"

#include "NotYet.h"

std::string CChatState::ParseEquipName(const std::string&, bool) NOT_YET(CChatState::ParseEquipName)
std::string CChatState::ParseItemName(const std::string&) NOT_YET(CChatState::ParseItemName)
float CChatState::InputY() NOT_YET(CChatState::InputY)
