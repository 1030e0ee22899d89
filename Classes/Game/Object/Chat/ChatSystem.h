// What has been said, channel by channel.
#pragma once

class CChatSystem {
public:
    void Release();
    void AddSystemMsg(const std::string& text);
    void RecordPlayOver();                           // a spoken message was played to its end
    bool m_bEffectWasOn = false;                     // before it played
    static std::vector<int> GetSystemType(int mask); // the places where a message shows, one bit each
};
CChatSystem* GetChatSystem();
