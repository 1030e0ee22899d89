// Another player's voice clip, heard to its end: the decoder doesn't know where that is.
#include "Stage/Voice.h"

#include "Stage/Audio.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"

#include <filesystem>

static const std::string folder = std::filesystem::temp_directory_path() / "voice" / "";

static void Begin()
{
    stage::Log::ordinary(false);
    stage::Host::folders(folder, folder);
    stage::Files::makeFolder(folder);
    setenv("SDL_AUDIODRIVER", "disk", 1); // as fast as it can
    setenv("SDL_DISKAUDIOFILE", "/dev/null", 1);
    setenv("SDL_DISKAUDIODELAY", "0", 1);
}

static void Play(const stage::Bytes& clip)
{
    if (stage::Voice::toWav(clip).empty()) return; // nothing is said
    stage::Files::replace(folder + "clip.amr", clip);
    stage::Audio::playMusic("clip.amr", false);
    while (stage::Audio::musicPlaying()) {
        stage::Inside::deliverEvents(); // it has been read
        std::this_thread::yield();
    }
    stage::Audio::stopMusic(true);
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    static const bool begun = (Begin(), true);
    const stage::Bytes clip(reinterpret_cast<const char*>(data), size), amr = "#!AMR\n" + clip;
    const size_t sound = stage::Voice::toWav(amr).size();
    if (!begun || (sound > 0 && sound % 320 != 44)) std::abort(); // a header and whole frames
    Play(amr);
    Play("RIFF1234WAVE" + clip);
    return 0;
}
