// Chat, by text and by voice. A request that is refused gives 0, like one that fails.
#pragma once

enum CHANNEL : int;

class CModChat {
public:
    static constexpr size_t kLongestSecret = 100; // bytes

    // ModChat.cpp
    int Request_SendChatMsg(CHANNEL channel, const std::string& text);
    int Request_SecretChatMsg(const std::string& receiver, const std::string& text);
    int Request_DialogChat(int partner, const std::string& name, const std::string& text);
    int Request_ChatWithPlayers(uint8_t kind, const std::string& a, const std::string& b, const std::string& c);
    int Request_FriendChatToPlayer(int target, const std::string& text, int value);

    // ModChatService.cpp
    int Request_CommitQuestion(int kind, const std::string& text);
    int Request_HasReadReponse(int64_t question);
    int Request_SingleResponse(int64_t question);

    // ModChatVoice.cpp
    int Request_SendVoiceByChannleID(CHANNEL channel, std::string_view clip);
    int Request_SendVoiceByActorName(const std::string& name, std::string_view clip);
};
CModChat* ModChat();
