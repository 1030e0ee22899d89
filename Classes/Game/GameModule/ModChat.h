// Chat, by text and by voice.
#pragma once

class CModChat {
public:
    // ModChat.cpp

    // ModChatService.cpp

    // ModChatVoice.cpp
};
CModChat* ModChat();
