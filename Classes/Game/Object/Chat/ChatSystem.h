// What has been said, channel by channel.
#pragma once

class CChatSystem {
public:
    void Release();
};
CChatSystem* GetChatSystem();
