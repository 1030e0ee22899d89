// The guild's chat.
#pragma once
#include "Engine/UI/UIStates.h"

class CFactionChatState {
public:
    bool m_bOpen = false; // it is open, or comes with the guild's next reply
};
