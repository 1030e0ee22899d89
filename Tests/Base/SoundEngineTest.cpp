#include "Engine/Base/SoundEngine.h"

#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Stage/Files.h"
#include "Stage/Host.h"
#include "Stage/Settings.h"
#include "Tests/Stage/SoundFile.h"
#include "Tests/Stage/Speaker.h"

using namespace stage;

namespace {

class SoundEngine : public testing::Test {
protected:
    void SetUp() override
    {
        Host::folders(test::folder(), test::folder() + "own");
        Host::clock([this] { return now * 1000; });
        Files::makeFolder(test::folder() + "Sound");
        Files::replace(test::folder() + "Sound/map.wav", test::wav(1000, 60));
        Files::replace(test::folder() + "Sound/hit.wav", test::wav(1000, 60));
        const std::string head = "INT\tSTRING\tSTRING\nid\tfolder\tfile\n";
        CDataBaseSystem::ReLoadData(TBL_sound, head + "7\tSound\tmap.wav\n", "sound.txt");
        CDataBaseSystem::ReLoadData(TBL_skillsound, head + "52\tSound\thit.wav\n", "skillsound.txt");
    }
    void TearDown() override { Host::clock(nullptr); }

    int64_t now = 1'000'000; // ms
};

} // namespace

static const test::Alone alone("SoundEngine");

TEST_F(SoundEngine, EffectsKeepTheirDistanceAndAreForgotten)
{
    CSoundEngine engine;
    EXPECT_GT(engine.PlayEffect(52, false, 200), 0);
    now += 199;
    EXPECT_EQ(engine.PlayEffect(52, false, 200), 0);
    now += 1;
    EXPECT_GT(engine.PlayEffectSound("Sound/hit.wav", false, 200), 0);
    EXPECT_EQ(engine.PlayEffect(53, false, 200), 0); // no such row

    // From memory until 20 seconds have passed.
    Files::replace(test::folder() + "Sound/hit.wav", "");
    now += 20'000;
    engine.Tick();
    EXPECT_GT(engine.PlayEffect(52, false, 200), 0);
    now += 20'001;
    engine.Tick();
    EXPECT_EQ(engine.PlayEffect(52, false, 200), 0);
}

TEST_F(SoundEngine, ThePlayersSwitchesHoldFromTheStart)
{
    const test::Speaker speaker;
    Settings::text("UserSound", "0 0");
    CSoundEngine silent;
    silent.PlayLoadingBackMusic("Sound/map.wav");
    silent.PlayBackgroundMusic(7, true);
    EXPECT_FALSE(silent.IsPlayingBackgroundMusic());
    EXPECT_EQ(silent.PlayEffect(52, false, 200), 0);
    silent.PreLoadEffectSound("Sound/hit.wav");
    EXPECT_TRUE(speaker.isOff());

    silent.m_bMusic = true;
    silent.PlayBackgroundMusic(7, true);
    EXPECT_TRUE(silent.IsPlayingBackgroundMusic());
    silent.PlayBackgroundMusic(8, true); // no such row: the old one plays on
    EXPECT_TRUE(silent.IsPlayingBackgroundMusic());

    silent.StopBackgroundMusic(true);
    silent.PlayBackgroundMusic(8, true); // a scene without music
    silent.PlayVoice("Sound/hit.wav");
    silent.StopPlayVoice();
    EXPECT_FALSE(silent.IsPlayingBackgroundMusic());
}
