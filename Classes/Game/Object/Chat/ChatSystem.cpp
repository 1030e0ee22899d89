#include "ChatSystem.h"

#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Audio.h"
#include "Stage/Files.h"
#include "Stage/Log.h"

#include <filesystem>

namespace {

constexpr size_t kMostLines = 301, kMostClips = 100;
constexpr const char* kClipFile = ".amr";
constexpr NOTICE kWrongLength{2}, kClipIsGone{3};

struct VoiceClips {
    std::map<int, std::string> clips;
    int last = 0;
};

void Append(std::deque<ChatLine>& lines, const ChatLine& line)
{
    lines.push_back(line);
    if (lines.size() > kMostLines) lines.pop_front();
}

void AddTo(CHANNEL list, const ChatLine& line)
{
    Append(RoleData<ChatLists>()[list].lines, line);
    Announce(UIEvent::ChatLine, list);
}

bool IsForAll(const ChatLine& line)
{
    return line.forAll || (line.clip > 0 && (line.channel == CHANNEL_World || line.channel == CHANNEL_Map));
}

// What the game itself says counts only in the guild, and nothing private while he talks with somebody.
bool IsNews(const ChatLine& line)
{
    const bool byOthers = GetHero() && line.speaker != GetHero()->GetCharName();
    switch (line.channel) {
    case CHANNEL_Private:
        return !line.speaker.empty() && RoleData<PrivateTalks>().open.empty();
    case CHANNEL_Guild:
        return byOthers;
    case CHANNEL_Team:
    case CHANNEL_Map:
    case CHANNEL_World:
        return byOthers && !line.speaker.empty();
    default:
        return false;
    }
}

// The own clip, as the player hears it come back.
void PlayOwnClip(const ChatLine& line)
{
    const bool own = line.clip > 0 && GetHero() && line.speaker == GetHero()->GetCharName();
    const CSoundEngine* sounds = CSoundEngine::GetMe();
    if (own && Settings().RefuseAddFriend == 1 && sounds && !sounds->IsPlayingVoice())
        GetChatSystem()->PlayVoice(line.clip);
}

void SayAboveHead(const ChatLine& line)
{
    if (line.channel != CHANNEL_World && line.channel != CHANNEL_Map) return;
    const CObjectManager* objects = CObjectManager::GetMe();
    if (!objects) return;
    CObject_PlayerNPC* speaker = objects->FindPlayerByName(line.speaker);
    if (!speaker) speaker = objects->FindObjectByName(line.speaker);
    if (speaker) speaker->Talk(SaidIn(line));
}

std::string VoiceFolder() { return stage::Files::writable() + "Recording"; }

} // namespace

CChatSystem* GetChatSystem()
{
    static auto& chat = *new CChatSystem;
    return &chat;
}

void CChatSystem::Release()
{
    EndRecordingFailed();
    DeleteAllVoice();
}

// Lines

void CChatSystem::AddLine(const ChatLine& line)
{
    if (IsNews(line)) ++RoleData<ChatLists>()[line.channel].unread;
    if (IsForAll(line)) AddTo(CHANNEL_All, line);
    AddTo(ChannelOf(line.channel).id, line);
    PlayOwnClip(line);
}

void CChatSystem::HearLine(ChatLine line)
{
    if (line.text.empty()) return;
    line.horn = !line.speaker.empty() && std::exchange(RoleData<OwnChat>().horn, false);
    line.forAll = line.channel == CHANNEL_World;
    Announce(UIEvent::ChatHeard, ChatText(line));
    AddLine(line);
    SayAboveHead(line);
}

void CChatSystem::AddSystemMsg(const std::string& text)
{
    if (!text.empty()) AddLine({.channel = CHANNEL_System, .text = CQuestObj::ProcessContentStr(text)});
}

void CChatSystem::AddTalkLine(const ChatPartner& speaker, const ChatLine& line)
{
    auto& talks = RoleData<PrivateTalks>();
    const bool own = speaker.name == MySelf().name;
    const std::string partner = own ? talks.open : speaker.name;
    if (partner.empty()) return;
    PrivateTalk& talk = talks.with[partner];
    if (!own) talk.partner = speaker;
    Append(talk.lines, line);
    if (partner != talks.open)
        AddNotice({PENDING_PrivateChat, {speaker.name, speaker.id}});
    else
        Announce(UIEvent::TalkLine, TalkText(line));
}

void CChatSystem::Rename(const std::string& from, const std::string& to)
{
    auto& whispersTo = RoleData<OwnChat>().partner;
    if (whispersTo == from) whispersTo = to;
    auto& [with, open] = RoleData<PrivateTalks>();
    auto talk = with.extract(from);
    if (!talk) return;
    talk.key() = talk.mapped().partner.name = to;
    with.insert(std::move(talk));
    if (open == from) open = to;
}

int CChatSystem::GetMsgCount()
{
    int count = 0;
    for (const auto& [channel, list] : RoleData<ChatLists>()) count += list.unread;
    return std::min(count, 99);
}

void CChatSystem::UpdateMsgCount(CHANNEL list) { RoleData<ChatLists>()[list].unread = 0; }

// Recording

void CChatSystem::StartRecording()
{
    EndRecordingFailed();
    stage::Audio::hold(true);
    m_bRecording = true;
    m_RecordPath = CPlatformHelper::sharedHelper()->startRecording();
}

void CChatSystem::StopRecording()
{
    m_bRecording = false;
    CPlatformHelper::sharedHelper()->stopRecording();
    stage::Audio::hold(false);
    Announce(UIEvent::VoiceOver);
}

// What the host has recorded is deleted, also what earlier runs have left beside it.
static void DeleteRecordings(const std::string& last)
{
    CFileInterFace::DeleteFileEx(last);
    std::error_code error;
    for (const auto& file : std::filesystem::directory_iterator(std::filesystem::path(last).parent_path(), error))
        if (file.path().extension() == kClipFile) CFileInterFace::DeleteFileEx(file.path().string());
}

std::string CChatSystem::EndRecording()
{
    constexpr size_t shortest = 2, longest = 19'455;
    if (!m_bRecording) return "";
    StopRecording();
    std::string clip; // empty, too, where he hasn't let the host listen
    if (m_RecordPath.size() < shortest) {
        stage::Log::line("sVoiceFile path error,path = %s", m_RecordPath.c_str());
    } else {
        if (!CFileInterFace::IsFile(m_RecordPath)) stage::Log::line("sVoiceFile read error");
        clip = stage::Files::read(m_RecordPath);
        DeleteRecordings(m_RecordPath);
        stage::Log::line("----voicesize----%d", int(clip.size()));
    }
    if (clip.size() >= shortest && clip.size() <= longest) return clip;
    Notice(kWrongLength);
    return "";
}

void CChatSystem::EndRecordingFailed()
{
    if (!m_bRecording) return;
    StopRecording();
    if (!m_RecordPath.empty()) DeleteRecordings(m_RecordPath);
}

// Clips

int CChatSystem::WriteVoiceToFile(std::string_view clip)
{
    auto& [clips, last] = RoleData<VoiceClips>();
    if (last == 0) DeleteAllVoice(); // what a run that ended badly has left would play in their place
    clips[++last] = clip;
    if (clips.size() > kMostClips) clips.erase(clips.begin());
    return last;
}

std::string CChatSystem::GetVoiceFilePath(int clip)
{
    const std::string path = VoiceFolder() + "/" + tostring(clip) + kClipFile;
    if (CFileInterFace::IsFile(path)) return path;
    const auto& clips = RoleData<VoiceClips>().clips;
    const auto found = clips.find(clip);
    const bool written = found != clips.end() && !found->second.empty() && stage::Files::makeFolder(VoiceFolder()) &&
                         stage::Files::replace(path, found->second);
    if (written) return path;
    Notice(kClipIsGone);
    return "";
}

void CChatSystem::PlayVoice(int clip)
{
    if (!GetHero() || !CSoundEngine::GetMe()) return;
    const std::string path = GetVoiceFilePath(clip);
    stage::Log::line("voice path:%s", path.c_str());
    if (path.empty()) return;
    stage::Log::line("play voice %s", path.c_str());
    CSoundEngine::GetMe()->PlayVoice(path);
}

void CChatSystem::DeleteAllVoice() { CFileInterFace::DeleteFileEx(VoiceFolder()); }

std::vector<int> CChatSystem::GetSystemType(int mask)
{
    constexpr int kPlaces = 10;
    std::vector<int> places;
    for (int bit = 0; bit < kPlaces; ++bit)
        if (mask & 1 << bit) places.push_back(1 << bit);
    return places;
}
