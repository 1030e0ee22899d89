#include "Engine/Base/SoundEngine.h"

#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncDownLoadMgr.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Stage/Audio.h"
#include "Stage/Log.h"

using namespace stage;

namespace {

constexpr int64_t kForgottenMs = 20'000;

std::string PathOf(const _DBC_SKILL_SOUND& sound) { return sound.folder + "/" + sound.file; }

bool IsLoading() { return IsShowing(WND_LoadingState); }

// Whether the server has to bring the file first. Then it is on its way.
bool IsFetched(const std::string& path)
{
    CAssetsMgr& assets = *CAssetsMgr::GetMe();
    if (!assets.CheckUpdateResParam(path)) return false;
    if (assets.IsInDownLoadMap(path)) return true;
    assets.AddDownLoadInfo(path, nullptr, 0, 0);
    CAsyncDownLoadMgr::GetMe()->DownLoadFile(path);
    return true;
}

template <class... Record> void PreLoadAll()
{
    if (!(Tables::Of<Record>() && ...)) return;
    const auto all = [](auto rows) {
        for (const auto& sound : rows) Audio::load(PathOf(sound));
    };
    (all(Rows<Record>()), ...);
}

} // namespace

CSoundEngine::CSoundEngine()
{
    s_pMe = this;
    CSoundInfor::ReadFromCSoundInfor();
    m_bMusic = CSoundInfor::music != 0;
    m_bEffect = CSoundInfor::effects != 0;
    Audio::musicVolume(m_musicVolume);
}

CSoundEngine::~CSoundEngine()
{
    Audio::stopMusic(true);
    s_pMe = nullptr;
}

void CSoundEngine::Start(const std::string& path, bool loop)
{
    m_waiting.clear();
    SetVoice(false);
    Audio::stopMusic(true);
    Audio::playMusic(path, loop);
}

void CSoundEngine::PlayBackgroundMusic(int id, bool loop)
{
    const auto* music = Row<_DBC_SOUND>(id);
    if (!music) return;
    m_nMusic = id;
    const std::string path = PathOf(*music);
    Log::line("the music = %s start", path.c_str());
    const bool fetched = IsFetched(path);
    m_waiting = fetched ? path : "";
    if (fetched || !m_bMusic) return;
    Start(path, loop);
    Log::line("the music = %s end", path.c_str());
}

void CSoundEngine::PreLoadBackgroundMusic(int id)
{
    const auto* music = Row<_DBC_SOUND>(id);
    if (!music) return;
    const std::string path = PathOf(*music);
    Log::line("the music = %s load start", path.c_str());
    Audio::loadMusic(path);
    Log::line("the music = %s load end", path.c_str());
}

void CSoundEngine::PlayLoadingBackMusic(const std::string& path)
{
    if (m_bMusic) Start(path, true);
}

void CSoundEngine::DownLoadBackMusic(const std::string& path)
{
    if (m_bMusic && !path.empty() && path == m_waiting) Start(path, true);
}

void CSoundEngine::StopBackgroundMusic(bool releaseData)
{
    m_nMusic = -1; // or the end of a voice would bring it back
    m_waiting.clear();
    SetVoice(false);
    Audio::stopMusic(releaseData);
}

void CSoundEngine::RePlayBackgroundMusic() { Audio::rewindMusic(); }
bool CSoundEngine::IsPlayingBackgroundMusic() { return Audio::musicPlaying(); }
void CSoundEngine::PauseBackgroundMusic() { Audio::pauseMusic(); }

void CSoundEngine::ResumeBackgroundMusic()
{
    if (m_bMusic) Audio::resumeMusic();
}

void CSoundEngine::SetBackGrundMusicVolume(float volume) { Audio::musicVolume(m_musicVolume = volume); }

void CSoundEngine::PlayVoice(const std::string& path)
{
    Start(path, false);
    SetVoice(true);
}

void CSoundEngine::StopPlayVoice()
{
    if (!m_bVoice) return;
    const int music = m_nMusic;
    StopBackgroundMusic(true);
    PlayBackgroundMusic(music, true);
}

void CSoundEngine::SetVoice(bool on)
{
    if (std::exchange(m_bVoice, on) == on) return;
    Audio::effectVolume(on ? 0 : m_effectVolume);
    if (!on) Announce(UIEvent::VoiceOver);
}

int CSoundEngine::PlayEffect(int id, bool loop, int interval)
{
    const auto* sound = m_bEffect ? Row<_DBC_SKILL_SOUND>(id) : nullptr;
    return sound ? PlayEffectSound(PathOf(*sound), loop, interval) : 0;
}

int CSoundEngine::PlayEffectSound(const std::string& path, bool loop, int interval)
{
    if (IsFetched(path) || !m_bEffect || IsLoading()) return 0;
    const int64_t now = GetMSTime();
    const auto [last, isNew] = m_recent.emplace(path, now);
    if (!isNew && now - last->second < interval) return 0;
    last->second = now;
    return Audio::play(path, loop);
}

void CSoundEngine::PreLoadEffect(int id)
{
    if (const auto* sound = Row<_DBC_SOUND>(id)) PreLoadEffectSound(PathOf(*sound));
}

void CSoundEngine::PreLoadEffectSound(const std::string& path)
{
    if (m_bEffect) Audio::load(path);
}

void CSoundEngine::PreLoadAllPlayEffect()
{
    if (m_bEffect) PreLoadAll<_DBC_SPECIAL_SOUND, _DBC_MONSTER_SOUND, _DBC_SKILL_SOUND>();
}

void CSoundEngine::UnLoadEffect(const std::string& path) { Audio::drop(path); }

void CSoundEngine::UnLoadEffect(int id)
{
    if (const auto* sound = Row<_DBC_SOUND>(id)) Audio::drop(PathOf(*sound));
}

void CSoundEngine::StopEffect(int64_t number)
{
    if (number > 0) Audio::stop(int(number));
}

void CSoundEngine::StopAllEffect() { Audio::stopEffects(); }
void CSoundEngine::PauseEffect(int number) { Audio::pause(number); }
void CSoundEngine::ResumeEffect(int number) { Audio::resume(number); }
void CSoundEngine::SetEffectVolume(float volume) { Audio::effectVolume(m_effectVolume = volume); }

void CSoundEngine::SwitchMusic(bool on)
{
    CSoundInfor::music = m_bMusic = on;
    CSoundInfor::SaveCSoundInfor();
    on ? PlayBackgroundMusic(m_nMusic, true) : PauseBackgroundMusic();
}

void CSoundEngine::SwitchEffects(bool on)
{
    CSoundInfor::effects = m_bEffect = on;
    CSoundInfor::SaveCSoundInfor();
    if (!on) StopAllEffect();
}

void CSoundEngine::Tick()
{
    if (!IsPlayingBackgroundMusic()) StopPlayVoice();
    if (!m_waiting.empty() && !CGameProcedure::IsBackGround()) IsFetched(m_waiting); // the last attempt may have failed
    const int64_t now = GetMSTime();
    std::erase_if(m_recent, [now](const auto& effect) {
        const bool forgotten = now - effect.second > kForgottenMs;
        if (forgotten) Audio::drop(effect.first);
        return forgotten;
    });
}

void CSoundEngine::Release() { Audio::end(); }
