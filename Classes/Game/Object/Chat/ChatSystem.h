// Takes in what is said, and records and plays what is spoken.
#pragma once
#include "Game/Object/Chat/ChatLines.h"

class CChatSystem {
public:
    void Release(); // the player leaves: over a lost line he speaks on

    // Announced as UIEvent::ChatLine with the list that has it.
    void AddLine(const ChatLine& line);
    void HearLine(ChatLine line); // that somebody says on a channel: it floats over the main screen, too
    void AddSystemMsg(const std::string& text);
    // Of a private talk; the own ones go to the open one.
    void AddTalkLine(const ChatPartner& speaker, const ChatLine& line);
    void Rename(const std::string& from, const std::string& to); // whom he talks with
    int GetMsgCount();                                           // unread lines of all lists, 99 at most
    void UpdateMsgCount(CHANNEL list);                           // the player sees it

    // The own voice. All else is silent until it ends, one way or the other.
    void StartRecording();
    bool IsRecording() const { return m_bRecording; }
    std::string EndRecording(); // the clip to send; empty, and the player knows, if it is too short or too long
    void EndRecordingFailed();

    // Clips of others. The newest are kept, and become files when they are played.
    int WriteVoiceToFile(std::string_view clip); // gives its number
    std::string GetVoiceFilePath(int clip);      // empty, and the player knows, when it is gone
    void PlayVoice(int clip);
    void DeleteAllVoice();

    static std::vector<int> GetSystemType(int mask); // the places where a message shows, one bit each

private:
    void StopRecording();

    bool m_bRecording = false;
    std::string m_RecordPath;
};
CChatSystem* GetChatSystem();
inline void SendSysTemMsg(const std::string& text) { GetChatSystem()->AddSystemMsg(text); }
