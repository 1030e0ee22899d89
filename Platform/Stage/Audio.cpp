#include "Stage/Audio.h"

#include "Stage/Files.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Ticker.h"
#include "Stage/Voice.h"
#include "Stage/Workers.h"

#include <SDL_mixer.h>
#include <shared_mutex>

namespace stage::Audio {

namespace {

constexpr int kMostEffects = 32;
constexpr int kForever = -1;
constexpr float kAgainSeconds = 5;

// Sounds are decoded for an open device: whoever does that holds the lock, and it is opened and closed in between.
struct Device {
    enum State { Unused, Open, Closed, Ended } state = Unused;
    std::shared_mutex lock;
};

Device& device()
{
    static auto& one = *new Device;
    return one;
}

// The mixer also plays modules and MIDI, and guesses what it is given: a few bytes of them can take it all memory.
Mix_MusicType kindOf(const Bytes& data)
{
    if (Voice::isWav(data)) return MUS_WAV;
    if (data.starts_with("OggS")) return MUS_OGG;
    const bool frame = data.size() > 1 && data[0] == '\xFF' && (data[1] & 0xE0) == 0xE0;
    return frame || data.starts_with("ID3") ? MUS_MP3 : MUS_NONE;
}

SDL_RWops* open(const Bytes& data)
{
    if (kindOf(data) != MUS_NONE) return SDL_RWFromConstMem(data.data(), int(data.size()));
    Mix_SetError("neither WAV, Ogg nor MP3");
    return nullptr;
}

Bytes readSound(const std::string& path)
{
    Bytes data = Files::read(path);
    if (data.empty()) Log::line("no sound file %s", path.c_str());
    if (data.empty() || !path.ends_with(".amr")) return data;
    Bytes wav = Voice::toWav(data);
    if (wav.empty()) Log::line("%s is no voice clip", path.c_str()); // who has sent it is to blame
    return wav;
}

// Read by a worker, since a song is large. It is decoded while it plays, so the file's bytes live as long.
struct Music {
    explicit Music(std::string path) : path(std::move(path)) {}
    ~Music()
    {
        const std::shared_lock guard(device().lock);
        if (decoder) Mix_FreeMusic(decoder);
    }
    Music(const Music&) = delete;
    Music& operator=(const Music&) = delete;

    void read()
    {
        bytes = readSound(path);
        prepare();
    }

    void prepare() // by the worker, or as it plays, if there was no open device
    {
        const std::shared_lock guard(device().lock);
        if (decoder || bytes.empty() || device().state != Device::Open) return;
        if (SDL_RWops* source = open(bytes)) decoder = Mix_LoadMUSType_RW(source, kindOf(bytes), 1);
        if (decoder) return;
        Log::error("music %s: %s", path.c_str(), Mix_GetError());
        bytes.clear();
    }

    const std::string path;
    Bytes bytes;
    Mix_Music* decoder = nullptr;
    bool isRead = false; // the game's thread has it
};

// Decoded by whoever comes first: a worker ahead of time, or the game's thread as it plays.
class Sound {
public:
    explicit Sound(std::string path) : path_(std::move(path)) {}
    ~Sound()
    {
        const std::shared_lock guard(device().lock);
        if (chunk_) Mix_FreeChunk(chunk_);
    }
    Sound(const Sound&) = delete;
    Sound& operator=(const Sound&) = delete;

    Mix_Chunk* chunk()
    {
        std::lock_guard guard(lock_);
        if (!chunk_) decode();
        return chunk_;
    }

private:
    void decode()
    {
        const Bytes data = readSound(path_);
        const std::shared_lock guard(device().lock);
        if (data.empty() || device().state != Device::Open) return;
        if (SDL_RWops* source = open(data)) chunk_ = Mix_LoadWAV_RW(source, 1);
        if (!chunk_) Log::error("sound %s: %s", path_.c_str(), Mix_GetError());
    }

    const std::string path_;
    std::mutex lock_;
    Mix_Chunk* chunk_ = nullptr;
};

struct Effect {
    int channel;
    std::shared_ptr<Sound> sound; // plays to its end, also when its file has been dropped
    bool loop, paused = false;
};

struct State {
    std::shared_ptr<Music> loaded, current;
    bool loop = false, begun = false, paused = false;
    double from = 0; // where it begins, in seconds
    int musicVolume = MIX_MAX_VOLUME, effectVolume = MIX_MAX_VOLUME;
    bool held = false, away = false;
    Slot again; // tries to come back
    std::map<std::string, std::shared_ptr<Sound>> sounds;
    Workers::Queue ahead{1};
    std::map<int, Effect> effects;
    int lastNumber = 0;
};

State& state()
{
    static auto& one = *new State;
    return one;
}

bool openDevice()
{
    const std::lock_guard guard(device().lock);
    // Always in the same form, which is that of all that has been decoded.
    if (Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 1024, nullptr, 0) != 0) {
        if (!state().again) Log::line("no sound: %s", Mix_GetError());
        if (device().state == Device::Unused) device().state = Device::Ended;
        return false;
    }
    Mix_AllocateChannels(kMostEffects);
    Mix_VolumeMusic(state().musicVolume);
    Mix_Volume(-1, state().effectVolume);
    Mix_Init(MIX_INIT_OGG | MIX_INIT_MP3); // or the first file of each kind would, on any thread
    SDL_AudioCVT first;                    // likewise: two at once would find no conversion
    SDL_BuildAudioCVT(&first, AUDIO_S16SYS, 1, 44100, AUDIO_F32SYS, 1, 44100);
    device().state = Device::Open;
    return true;
}

void closeDevice(Device::State then)
{
    const std::lock_guard guard(device().lock);
    if (std::exchange(device().state, then) != Device::Open) return;
    Mix_AllocateChannels(0); // or the calls of effects would still reach for them
    Mix_CloseAudio();
}

// Whether what plays can be heard, if only later. The device is opened when something first does.
bool ready()
{
    if (device().state == Device::Unused && !state().away) openDevice();
    return device().state != Device::Ended;
}

// Brings the mixer in line with what is wanted of the music.
void applyMusic()
{
    State& s = state();
    if (!s.current || !s.current->isRead || s.away) return;
    if (ready()) s.current->prepare();
    if (!s.current->decoder)
        s.current = nullptr;
    else if (s.paused || s.held)
        Mix_PauseMusic();
    else if (s.begun)
        Mix_ResumeMusic();
    else if (Mix_FadeInMusicPos(s.current->decoder, s.loop ? kForever : 1, 0, s.from) == 0)
        s.begun = true;
    else
        Log::error("music %s: %s", std::exchange(s.current, nullptr)->path.c_str(), Mix_GetError());
}

// What SDL keeps for a thread doesn't go with it.
Workers::Work elsewhere(std::function<void()> work)
{
    return [work = std::move(work)](const std::stop_token&) {
        work();
        SDL_TLSCleanup();
    };
}

std::shared_ptr<Music> musicFrom(const std::string& file)
{
    const std::string path = Files::full(file);
    for (const auto& known : {state().loaded, state().current})
        if (known && known->path == path) return known;
    const auto music = std::make_shared<Music>(path);
    Workers::Start(elsewhere([music] {
        music->read();
        Inside::post([music] {
            music->isRead = true;
            applyMusic();
        });
    }));
    return music;
}

std::shared_ptr<Sound> soundFrom(const std::string& file)
{
    const std::string path = Files::full(file);
    auto& sound = state().sounds[path];
    if (!sound) sound = std::make_shared<Sound>(path);
    return sound;
}

void applyEffect(const Effect& effect)
{
    if (effect.paused || state().held)
        Mix_Pause(effect.channel);
    else
        Mix_Resume(effect.channel);
}

Effect* find(int number)
{
    if (!state().away) // where none plays, but those that go round begin again
        std::erase_if(state().effects, [](const auto& entry) { return !Mix_Playing(entry.second.channel); });
    const auto found = state().effects.find(number);
    return found == state().effects.end() ? nullptr : &found->second;
}

// A phone doesn't fall asleep beside an open device: even a paused one plays silence.
void leave()
{
    State& s = state();
    s.away = true;
    std::erase_if(s.effects, [](const auto& entry) {
        return !entry.second.loop || !Mix_Playing(entry.second.channel); // short ones would be over when he is back
    });
    if (s.begun && Mix_PlayingMusic()) {
        s.from = Mix_GetMusicPosition(s.current->decoder);
        s.begun = false;
    }
    if (device().state == Device::Open) closeDevice(Device::Closed);
}

void comeBack()
{
    State& s = state();
    if (device().state == Device::Closed && !openDevice()) { // somebody else may have it, such as a call
        if (!s.again) s.again = Ticker::every(kAgainSeconds, [](float) { comeBack(); });
        return;
    }
    s.again = {};
    s.away = false;
    for (auto& [number, effect] : s.effects) {
        effect.channel = Mix_PlayChannel(-1, effect.sound->chunk(), kForever);
        applyEffect(effect);
    }
    applyMusic();
}

int volume(float part) { return int(std::lround(std::clamp(part, 0.0f, 1.0f) * MIX_MAX_VOLUME)); }

} // namespace

void loadMusic(const std::string& file)
{
    if (ready()) state().loaded = musicFrom(file);
}

void playMusic(const std::string& file, bool loop)
{
    if (!ready()) return;
    const auto music = musicFrom(file);
    stopMusic(true);
    state().loaded = nullptr;
    state().current = music;
    state().loop = loop;
    applyMusic();
}

void stopMusic(bool drop)
{
    State& s = state();
    Mix_HaltMusic();
    const auto stopped = std::exchange(s.current, nullptr);
    if (stopped && !drop) s.loaded = stopped;
    s.begun = s.paused = false;
    s.from = 0;
}

void pauseMusic()
{
    if (!musicPlaying()) return;
    state().paused = true;
    applyMusic();
}

void resumeMusic()
{
    state().paused = false;
    applyMusic();
}

void rewindMusic()
{
    state().from = 0;
    if (state().begun) Mix_RewindMusic();
}

bool musicPlaying()
{
    const State& s = state();
    return s.current && !s.paused && (!s.begun || Mix_PlayingMusic());
}

void load(const std::string& file)
{
    if (ready()) state().ahead.Add(file, elsewhere([sound = soundFrom(file)] { sound->chunk(); }));
}

void drop(const std::string& file) { state().sounds.erase(Files::full(file)); }

int play(const std::string& file, bool loop)
{
    if (!ready() || state().held || state().away) return 0;
    const auto sound = soundFrom(file);
    if (!sound->chunk()) return 0;
    const int channel = Mix_PlayChannel(-1, sound->chunk(), loop ? kForever : 0);
    if (channel < 0) return 0;
    std::erase_if(state().effects, [&](const auto& entry) { return entry.second.channel == channel; }); // has ended
    state().effects.emplace(++state().lastNumber, Effect{channel, sound, loop});
    return state().lastNumber;
}

void stop(int number)
{
    const Effect* effect = find(number);
    if (!effect) return;
    Mix_HaltChannel(effect->channel);
    state().effects.erase(number);
}

void stopEffects()
{
    for (const auto& [number, effect] : state().effects) Mix_HaltChannel(effect.channel);
    state().effects.clear();
}

void pause(int number)
{
    Effect* effect = find(number);
    if (!effect) return;
    effect->paused = true;
    applyEffect(*effect);
}

void resume(int number)
{
    Effect* effect = find(number);
    if (!effect) return;
    effect->paused = false;
    applyEffect(*effect);
}

void musicVolume(float part) { Mix_VolumeMusic(state().musicVolume = volume(part)); }

void effectVolume(float part)
{
    state().effectVolume = volume(part);
    if (device().state == Device::Open) Mix_Volume(-1, state().effectVolume); // it divides by the number of channels
}

void hold(bool on)
{
    state().held = on;
    applyMusic();
    for (const auto& [number, effect] : state().effects) applyEffect(effect);
}

void away(bool on)
{
    state().again = {};
    if (state().away != on) on ? leave() : comeBack();
}

void end()
{
    Workers::End(); // they may be decoding
    stopMusic(true);
    stopEffects();
    state().sounds.clear();
    closeDevice(Device::Ended);
}

} // namespace stage::Audio
