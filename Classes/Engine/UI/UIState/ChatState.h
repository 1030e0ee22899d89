// The chat window.
#pragma once
#include "Engine/UI/UIStates.h"

class CChatState {
public:
    std::string ParseEquipName(const std::string& link, bool coloured);
    std::string ParseItemName(const std::string& link);
    float InputY(); // where the field stands into which one types; 0 while it isn't shown
};
