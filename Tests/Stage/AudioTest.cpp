#include "Stage/Audio.h"

#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Loop.h"
#include "Tests/Stage/SoundFile.h"
#include "Tests/Stage/Speaker.h"

using namespace stage;

namespace {

class Sounds : public testing::Test {
protected:
    void SetUp() override
    {
        Host::folders(test::folder(), test::folder() + "own/");
        Files::replace(test::folder() + "music.wav", test::wav(4000, 5));
        Files::replace(test::folder() + "short.wav", test::wav(8000, 0.2));
    }
    int listen() { return speaker.listen(); }
    test::Speaker speaker;
};

} // namespace

static const test::Alone alone("Sounds");

TEST_F(Sounds, MusicIsHeardFromPlayToStop)
{
    Audio::resumeMusic(); // without music nothing happens
    Audio::rewindMusic();
    Audio::stopMusic(true);
    EXPECT_FALSE(Audio::musicPlaying());

    Audio::loadMusic("music.wav");
    EXPECT_FALSE(Audio::musicPlaying());
    Audio::playMusic("music.wav", true);
    EXPECT_TRUE(Audio::musicPlaying());
    EXPECT_NEAR(listen(), 4000, 100);
    Audio::musicVolume(0.5f);
    EXPECT_NEAR(listen(), 2000, 100);
    Audio::playMusic("short.wav", false); // the volume stays
    EXPECT_NEAR(listen(), 4000, 200);
    while (Audio::musicPlaying()) std::this_thread::yield();
    EXPECT_EQ(listen(), 0);
}

TEST_F(Sounds, SilenceChangesNoState)
{
    Audio::effectVolume(0.5f);
    for (const auto silence : {Audio::hold, Audio::away}) {
        Audio::playMusic("music.wav", true);
        const int loop = Audio::play("music.wav", true), other = Audio::play("music.wav", true);
        Audio::pause(other);
        EXPECT_NEAR(listen(), 4000 + 2000, 100);
        silence(true);
        EXPECT_EQ(listen(), 0);
        EXPECT_TRUE(Audio::musicPlaying());
        EXPECT_EQ(Audio::play("short.wav", false), 0);
        silence(false);
        EXPECT_NEAR(listen(), 4000 + 2000, 100);
        silence(true);
        Audio::stop(loop);
        silence(false);
        EXPECT_NEAR(listen(), 4000, 100);
        Audio::stopEffects();

        Audio::pauseMusic(); // by the player: it stays so
        silence(true);
        silence(false);
        EXPECT_FALSE(Audio::musicPlaying());
        EXPECT_EQ(listen(), 0);
        Audio::resumeMusic();
        EXPECT_NEAR(listen(), 4000, 100);

        silence(true);
        Audio::stopMusic(true);
        Audio::playMusic("music.wav", true); // waits
        EXPECT_TRUE(Audio::musicPlaying());
        EXPECT_EQ(listen(), 0);
        silence(false);
        EXPECT_NEAR(listen(), 4000, 100);
    }
}

TEST_F(Sounds, APhoneSleepsInTheBackground)
{
    Bytes late = test::wav(4000, 5);
    std::fill_n(&late[44], 16'000, '\0'); // its first second is silent
    Files::replace(test::folder() + "late.wav", late);
    Audio::away(true);
    Audio::playMusic("late.wav", true);
    speaker.wait();
    EXPECT_TRUE(speaker.isOff());
    Audio::away(false);
    while (listen() == 0) {}

    Audio::hold(true); // he speaks when he is called away
    Audio::load("short.wav");
    Audio::away(true);
    Audio::hold(false);
    Audio::musicVolume(0.5f);
    speaker.wait();
    EXPECT_TRUE(speaker.isOff());

    test::expectLog("no sound: ");
    for (const bool leaves : {true, false}) {
        speaker.taken(true);
        Audio::away(false);
        EXPECT_TRUE(Audio::musicPlaying());
        if (leaves) Audio::away(true);
        speaker.taken(false);
        Loop::step(5);
        EXPECT_EQ(speaker.isOff(), leaves);
    }
    EXPECT_NEAR(listen(), 2000, 100); // it goes on where it was
    EXPECT_GT(Audio::play("short.wav", false), 0);
}

TEST_F(Sounds, ADroppedEffectPlaysOnAndNumbersNeverComeAgain)
{
    Audio::load("music.wav");
    const int loop = Audio::play("music.wav", true);
    EXPECT_GT(loop, 0);
    Audio::drop(test::folder() + "music.wav"); // its other name
    EXPECT_NEAR(listen(), 4000, 100);

    std::set<int> numbers = {loop};
    for (int i = 0; i < 31; ++i) numbers.insert(Audio::play("short.wav", true));
    EXPECT_EQ(numbers.size(), 32u);
    EXPECT_EQ(Audio::play("short.wav", false), 0); // 32 at once
    for (const int old : numbers) Audio::stop(old);
    const int later = Audio::play("music.wav", true);
    EXPECT_GT(later, *numbers.rbegin());
    for (const int old : numbers) Audio::stop(old);
    Audio::stop(0);
    Audio::stop(-1);
    EXPECT_NEAR(listen(), 4000, 100); // the later one

    Audio::pause(later);
    EXPECT_EQ(listen(), 0);
    Audio::effectVolume(0.25f);
    Audio::resume(later);
    EXPECT_NEAR(listen(), 1000, 50);
    Audio::end();
    EXPECT_EQ(Audio::play("short.wav", false), 0);
    Audio::playMusic("music.wav", true);
    EXPECT_FALSE(Audio::musicPlaying());
}

TEST_F(Sounds, VoiceClipsAndBrokenFiles)
{
    // Frames of every kind, and a last one cut short.
    Bytes clip = "#!AMR\n";
    constexpr int lengths[] = {13, 14, 16, 18, 20, 21, 27, 32, 6, 1, 1, 1, 1, 1, 1, 1};
    for (int round = 0; round < 20; ++round)
        for (int kind = 0; kind < 16; ++kind)
            clip += char(kind << 3 | 4) + Bytes(size_t(lengths[kind] - 1), char(0x5A));
    Files::replace(test::folder() + "clip.amr", clip + char(7 << 3) + "x");
    Audio::playMusic("clip.amr", false);
    EXPECT_TRUE(Audio::musicPlaying());
    EXPECT_GT(listen(), 0);
    Audio::stopMusic(true);

    Files::replace(test::folder() + "broken.wav", "RIFF....WAVE, they say");
    Files::replace(test::folder() + "empty.amr", "#!AMR\n");
    test::expectLog("no sound file missing.mp3");
    test::expectLog("broken.wav");
    test::expectLog("empty.amr");
    for (const char* name : {"missing.mp3", "broken.wav", "empty.amr"}) {
        EXPECT_EQ(Audio::play(name, false), 0) << name;
        Audio::playMusic(name, false);
        speaker.wait();
        EXPECT_FALSE(Audio::musicPlaying()) << name;
    }
}

// Anybody may have made a clip: few bytes of a module can take all memory, no channel stops the mixer.
TEST_F(Sounds, OfAClipOnlyItsSamplesArePlayed)
{
    constexpr size_t samples = 950, sampleLength = 43, orders = 128, pattern = 1024; // bytes
    Bytes module = Bytes(samples, '\0') + "\x01\x7F" + Bytes(orders, '\0') + "M.K." + Bytes(pattern + 16, '\0');
    module[sampleLength] = 8;
    for (const char* name : {"clip.amr", "music.mp3"}) {
        Files::replace(test::folder() + name, module);
        test::expectLog(name);
        EXPECT_EQ(Audio::play(name, false), 0) << name;
        Audio::playMusic(name, true);
        speaker.wait();
        EXPECT_FALSE(Audio::musicPlaying()) << name;
    }
    constexpr size_t kind = 12, samplesBegin = 44;
    Bytes said = test::wav(4000, 5); // as some phones record
    std::fill_n(&said[kind], samplesBegin - kind, '\0');
    Files::replace(test::folder() + "said.amr", said);
    Audio::playMusic("said.amr", false);
    EXPECT_NEAR(listen(), 4000, 50);
}

TEST(Audio, WithoutADeviceEveryCallReturns)
{
    setenv("SDL_AUDIODRIVER", "none of these", 1);
    test::expectLog("no sound: ");
    Audio::hold(true);
    Audio::hold(false);
    Audio::playMusic("a", true);
    EXPECT_FALSE(Audio::musicPlaying());
    EXPECT_EQ(Audio::play("a", false), 0);
    Audio::stop(1);
    Audio::drop("a");
    Audio::end();
}
