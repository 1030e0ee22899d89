// The chat window.
#pragma once

class CChatState {
public:
    std::string ParseEquipName(const std::string& link, bool coloured);
    std::string ParseItemName(const std::string& link);
};
CChatState* ChatState();
