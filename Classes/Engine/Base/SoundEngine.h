// The game's music and effects, by the rows of the sound tables. What the server has to bring first doesn't play.
#pragma once

class CSoundEngine {
public:
    CSoundEngine();  // with the switches as the player left them
    ~CSoundEngine(); // its music ends with it
    static CSoundEngine* GetMe() { return s_pMe; }

    // Music.
    void PlayBackgroundMusic(int id, bool loop);
    void PreLoadBackgroundMusic(int id);
    void PlayLoadingBackMusic(const std::string& path);
    void DownLoadBackMusic(const std::string& path); // has arrived
    void StopBackgroundMusic(bool releaseData);
    void RePlayBackgroundMusic();
    bool IsPlayingBackgroundMusic();
    void PauseBackgroundMusic();
    void ResumeBackgroundMusic();
    void SetBackGrundMusicVolume(float volume);
    float GetBackgroundMusicVolume() const { return m_musicVolume; }

    // A spoken message takes the place of the music, which begins anew behind it. Meanwhile effects are mute.
    void PlayVoice(const std::string& path);
    void StopPlayVoice();
    bool IsPlayingVoice() const { return m_bVoice; }

    // Effects. The interval is the least time between two starts, in milliseconds.
    int PlayEffect(int id, bool loop, int interval);
    int PlayEffectSound(const std::string& path, bool loop, int interval); // its number, 0 when nothing plays
    void PreLoadEffect(int id);
    void PreLoadEffectSound(const std::string& path);
    void PreLoadAllPlayEffect();
    void UnLoadEffect(const std::string& path);
    void UnLoadEffect(int id);
    void StopEffect(int64_t number);
    void StopAllEffect();
    void PauseEffect(int number);
    void ResumeEffect(int number);
    void SetEffectVolume(float volume);
    float GetEffectVolume() const { return m_effectVolume; }

    void Tick(); // lets go of effects that nobody has heard for a while
    void Release();

    // The player's switches, for all his characters.
    void SwitchMusic(bool on);
    void SwitchEffects(bool on);
    bool m_bEffect = true, m_bMusic = true;

private:
    void Start(const std::string& path, bool loop);
    void SetVoice(bool on);

    static inline CSoundEngine* s_pMe = nullptr;
    int m_nMusic = -1;
    bool m_bVoice = false;
    std::string m_waiting; // music that starts when it has arrived
    std::map<std::string, int64_t> m_recent;
    float m_musicVolume = 0.3f, m_effectVolume = 1;
};
