// What has been said, channel by channel.
#pragma once

class CChatSystem {
public:
    void Release();
    void AddSystemMsg(const std::string& text);
};
CChatSystem* GetChatSystem();
