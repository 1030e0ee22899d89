// The guild's chat.
#pragma once

class CFactionChatState {
public:
    bool m_bOpen = false; // it is open, or comes with the guild's next reply
};
CFactionChatState* FactionChatState();
