// A suggestion to those who make the game, written as in a chat.
#pragma once
#include "Engine/UI/UIState/Chat/ChatInput.h"

class CCustomerServiceState : public CUIState, public CChatInput::CTalker {
public:
    CCustomerServiceState() : CUIState("Dialog_CustomerService") {}

private:
    void Say(const std::string& typed) override;

    CChatInput m_Input{*this, {"Edit_Input"}};
};
