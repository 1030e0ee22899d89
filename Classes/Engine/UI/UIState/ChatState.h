// The chat window.
#pragma once
#include "Engine/UI/UIStates.h"

class CChatState {
public:
    float InputY(); // where the field stands into which one types; 0 while it isn't shown
    void OnSendEquipShow(const std::string& text); // to the world, as it is
};
