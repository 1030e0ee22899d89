#include "Stage/Audio.h"

#include "Stage/Files.h"
#include "Stage/Log.h"
#include "Stage/Voice.h"

#include <SDL_mixer.h>

namespace stage::Audio {

namespace {

constexpr int kMostEffects = 32;
constexpr int kForever = -1;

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

// Music is decoded while it plays, so the file's bytes live as long.
struct Music {
    Music(std::string path, Bytes bytes) : path(std::move(path)), bytes(std::move(bytes))
    {
        if (SDL_RWops* source = open(this->bytes)) decoder = Mix_LoadMUSType_RW(source, kindOf(this->bytes), 1);
    }
    ~Music()
    {
        if (decoder) Mix_FreeMusic(decoder);
    }
    Music(const Music&) = delete;
    Music& operator=(const Music&) = delete;

    const std::string path;
    const Bytes bytes;
    Mix_Music* decoder = nullptr;
};

using Sound = std::shared_ptr<Mix_Chunk>;

struct Effect {
    int channel;
    Sound sound; // plays to its end, also when its file has been dropped
    bool paused = false;
};

struct State {
    enum { Closed, Open, Ended } device = Closed;
    std::shared_ptr<Music> loaded, current;
    bool loop = false, begun = false, paused = false, held = false;
    std::map<std::string, Sound> sounds;
    std::map<int, Effect> effects;
    int lastNumber = 0;
};

State& state()
{
    static auto& one = *new State;
    return one;
}

// Whether there is a device to play on. It is opened when something first asks.
bool ready()
{
    State& s = state();
    if (s.device != State::Closed) return s.device == State::Open;
    s.device = State::Ended;
    if (Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) != 0) {
        Log::line("no sound: %s", Mix_GetError());
        return false;
    }
    Mix_AllocateChannels(kMostEffects);
    s.device = State::Open;
    return true;
}

Bytes readSound(const std::string& path)
{
    Bytes data = Files::read(path);
    if (data.empty()) Log::line("no sound file %s", path.c_str());
    if (data.empty() || !path.ends_with(".amr")) return data;
    Bytes wav = Voice::toWav(data);
    if (wav.empty()) Log::error("%s is no voice clip", path.c_str());
    return wav;
}

std::shared_ptr<Music> musicFrom(const std::string& file)
{
    State& s = state();
    const std::string path = Files::full(file);
    for (const auto& known : {s.loaded, s.current})
        if (known && known->path == path) return known;
    Bytes data = readSound(path);
    if (data.empty()) return nullptr;
    auto music = std::make_shared<Music>(path, std::move(data));
    if (music->decoder) return music;
    Log::error("music %s: %s", path.c_str(), Mix_GetError());
    return nullptr;
}

Sound soundFrom(const std::string& file)
{
    const std::string path = Files::full(file);
    if (const auto known = state().sounds.find(path); known != state().sounds.end()) return known->second;
    const Bytes data = readSound(path);
    if (data.empty()) return nullptr;
    SDL_RWops* source = open(data);
    const Sound sound(source ? Mix_LoadWAV_RW(source, 1) : nullptr, [](Mix_Chunk* chunk) {
        if (chunk) Mix_FreeChunk(chunk);
    });
    if (sound)
        state().sounds.emplace(path, sound);
    else
        Log::error("sound %s: %s", path.c_str(), Mix_GetError());
    return sound;
}

// Brings the mixer in line with what is wanted of the music.
void applyMusic()
{
    State& s = state();
    if (!s.current) return;
    if (s.paused || s.held)
        Mix_PauseMusic();
    else if (s.begun)
        Mix_ResumeMusic();
    else if (Mix_PlayMusic(s.current->decoder, s.loop ? kForever : 1) == 0)
        s.begun = true;
    else
        Log::error("music %s: %s", std::exchange(s.current, nullptr)->path.c_str(), Mix_GetError());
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
    std::erase_if(state().effects, [](const auto& entry) { return !Mix_Playing(entry.second.channel); });
    const auto found = state().effects.find(number);
    return found == state().effects.end() ? nullptr : &found->second;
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
    if (!music) return;
    stopMusic(true);
    state().loaded = nullptr;
    state().current = music;
    state().loop = loop;
    applyMusic();
}

void stopMusic(bool drop)
{
    if (!ready()) return;
    State& s = state();
    Mix_HaltMusic();
    const auto stopped = std::exchange(s.current, nullptr);
    if (stopped && !drop) s.loaded = stopped;
    s.begun = s.paused = false;
}

void pauseMusic()
{
    if (!musicPlaying()) return;
    state().paused = true;
    applyMusic();
}

void resumeMusic()
{
    if (!ready()) return;
    state().paused = false;
    applyMusic();
}

void rewindMusic()
{
    if (ready() && state().begun) Mix_RewindMusic();
}

bool musicPlaying()
{
    const State& s = state();
    return ready() && s.current && !s.paused && (!s.begun || Mix_PlayingMusic());
}

void load(const std::string& file)
{
    if (ready()) soundFrom(file);
}

void drop(const std::string& file) { state().sounds.erase(Files::full(file)); }

int play(const std::string& file, bool loop)
{
    if (!ready() || state().held) return 0;
    const Sound sound = soundFrom(file);
    if (!sound) return 0;
    const int channel = Mix_PlayChannel(-1, sound.get(), loop ? kForever : 0);
    if (channel < 0) return 0;
    std::erase_if(state().effects, [&](const auto& entry) { return entry.second.channel == channel; }); // has ended
    state().effects.emplace(++state().lastNumber, Effect{channel, sound});
    return state().lastNumber;
}

void stop(int number)
{
    if (const Effect* effect = find(number)) Mix_HaltChannel(effect->channel);
}

void stopEffects()
{
    for (const auto& [number, effect] : state().effects) Mix_HaltChannel(effect.channel);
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

void musicVolume(float part)
{
    if (ready()) Mix_VolumeMusic(volume(part));
}

void effectVolume(float part)
{
    if (ready()) Mix_Volume(-1, volume(part));
}

void hold(bool on)
{
    if (!ready()) return;
    state().held = on;
    applyMusic();
    for (const auto& [number, effect] : state().effects) applyEffect(effect);
}

void end()
{
    State& s = state();
    if (s.device == State::Open) {
        stopMusic(true);
        Mix_HaltChannel(-1);
        s.effects.clear();
        s.sounds.clear();
        Mix_CloseAudio();
    }
    s.device = State::Ended;
}

} // namespace stage::Audio
