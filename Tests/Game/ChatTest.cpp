#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Procedure/AllMgr.h"
#include "Game/GameModule/Chat/ModChat.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/RoleData.h"
#include "Tests/Game/Items.h"
#include "Tests/Phone.h"
#include "Tests/Stage/SoundFile.h"
#include "Tests/Stage/Speaker.h"
#include "Tests/World/HeardFixture.h"

using namespace test;

namespace {

// Records what the test has put there.
struct Phone : CPlatformHelper {
    std::string startRecording() override
    {
        listens = true;
        return folder() + "voice/own.amr";
    }
    void stopRecording() override { listens = false; }
    static inline bool listens = false;
};

class Chat : public WorldTest {
protected:
    Chat()
    {
        playOn<Phone>();
        Host::folders(folder(), folder() + "own/");
        hero.SetCharName("侠客");
    }
    ~Chat() override
    {
        chat.Release();
        ReleaseRoleData();
    }
    static void Says(int channel, const std::string& name, const std::string& text = "你好")
    {
        Reply(CMD_SetChatMsg, channel, name, text, 0, 0, 0, 0, 0);
    }
    static void Speaks(int channel, const std::string& name, const std::string& clip)
    {
        Reply(CMD_VoiceChatChannelID, channel, name, Blob(clip), 0, 0, 0, 0, 0);
    }
    static size_t Lines(CHANNEL list) { return RoleData<ChatLists>()[list].lines.size(); }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    CChatSystem& chat = *GetChatSystem();
};

} // namespace

static const test::Alone alone("Chat");

TEST_F(Chat, LinesStandInTheirListsAndThoseOfOthersAreUnread)
{
    const struct {
        int channel;
        const char* speaker;
        CHANNEL list;
        size_t lines, forAll;
        int unread;
    } cases[] = {
        {CHANNEL_World, "阿木", CHANNEL_World, 1, 1, 1},
        {CHANNEL_World, "侠客", CHANNEL_World, 2, 2, 1},
        {CHANNEL_Map, "阿木", CHANNEL_Map, 1, 2, 2},
        {CHANNEL_Guild, "", CHANNEL_Guild, 1, 2, 3},
        {CHANNEL_Team, "", CHANNEL_Team, 1, 2, 3},
        {CHANNEL_Sell, "阿木", CHANNEL_Sell, 1, 2, 3},
        {5, "阿木", CHANNEL_All, 3, 3, 3},
        {CHANNEL_All, "阿木", CHANNEL_All, 3, 3, 3},
        {-1, "阿木", CHANNEL_All, 3, 3, 3},
    };
    for (const auto& [channel, speaker, list, lines, forAll, unread] : cases) {
        SCOPED_TRACE(testing::Message() << channel << " " << speaker);
        Says(channel, speaker);
        EXPECT_EQ(Lines(list), lines);
        EXPECT_EQ(Lines(CHANNEL_All), forAll);
        EXPECT_EQ(chat.GetMsgCount(), unread);
    }
    constexpr int onTheBar = 8;
    Reply(CMD_ShowTipMsg, onTheBar, "维护公告");
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_World].lines.back().text, "维护公告");
    EXPECT_EQ(chat.GetMsgCount(), 3) << "the game's own words don't count";
    chat.UpdateMsgCount(CHANNEL_World);
    EXPECT_EQ(chat.GetMsgCount(), 2);

    for (int i = 0; i < 1'000; ++i) Says(CHANNEL_World, "阿木", std::to_string(i));
    EXPECT_EQ(Lines(CHANNEL_World), 301);
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_World].lines.back().text, "999");
    EXPECT_EQ(chat.GetMsgCount(), 99);
}

TEST_F(Chat, NobodySpeaksInTheGamesWords)
{
    loadItems();
    table<_DBC_SCENE_CITY>(TBL_scene_city, {"1\t村庄"});
    table<_DBC_EXPRESSION>(TBL_Expression, {"1\t104\t&104,"});
    for (const auto& [said, shown] :
         {std::pair("好\\n{001【系统】}{041恭喜{002中奖}！}\n", "好＼n【系统】恭喜中奖！ "),
          {"{002【}{001#7ID:360,}{002】}送你&104,", "{002【}{007#7ID:360,}{002】}送你&104,"},
          {"{041#3TID:3010 Q:1,}",
           "{007#3TID:3010 Q:1 U:0 D:0 MD:0 BF:0 sA0:0 sA1:0 sA2:0 sA3:0 L:0 SSA:0 IC:0 II:0 Y:0 "
           "M:0 D:0 H:0 M:0 S:0,}"},
          {"在#5(1.30.30),等{008#40 大牛\\n,}", "在{007#5(1.30.30),}等{008#40 大牛＼n,}"},
          {"#4小青,和#4村长1骗子,", "{008#40 小青,}和{008#40 1骗子,}"},
          {"#5(系统.1.1),#1001,#7ID:1,&7,|V1,99,|30,", "＃5(系统.1.1),＃1001,＃7ID:1,＆7,｜V1,99,｜30,"},
          {"a}b{c{12", "a｝b｛c｛12"}}) {
        Says(CHANNEL_Map, "阿木", said);
        EXPECT_EQ(ChatText(RoleData<ChatLists>()[CHANNEL_Map].lines.back()),
                  "{019【地图】}{008阿木}说:" + std::string(shown));
    }
    Says(CHANNEL_System, "阿木", "{002赢了}"); // the server's words
    EXPECT_EQ(ChatText(RoleData<ChatLists>()[CHANNEL_System].lines.back()), "{001【系统】}{008阿木}{002赢了}");
    EXPECT_EQ(NoticeText("{001一}\\n二\n\n三"), "一\\n二\\n\\n三");
}

TEST_F(Chat, PrivateTalksWaitForThePlayer)
{
    auto& talks = RoleData<PrivateTalks>();
    const auto says = [](int id, const char* name, const char* text, int level) {
        Reply(CMD_DialogChat, id, name, text, 1, 0, level, 2);
    };
    const auto speaks = [](int channel, const char* name) {
        Reply(CMD_VoiceChat, channel, 5, name, Blob("clip"), 1, 0, 2, 30);
    };
    says(5, "阿木", "在吗", 30);
    says(-1, "鬼", "在吗", 30);
    says(5, "鬼", "", 30);
    says(5, "鬼", "在吗", -1);
    speaks(0, "鬼");
    speaks(-1, "小青");
    ASSERT_EQ(talks.with.size(), 2);
    EXPECT_EQ(talks.with["阿木"].partner.level, 30);
    EXPECT_EQ(talks.with["阿木"].partner.job, 2);

    EXPECT_EQ(talks.with["小青"].lines[0].clip, 2) << "each clip has its number, also one that isn't shown";

    talks.open = "阿木";
    speaks(-1, "侠客");
    EXPECT_EQ(talks.with["阿木"].lines.size(), 1) << "he may have said it to another one";
    objects.NewPlayerOther(3001)->SetCharName("阿木");
    Reply(CMD_ChangeRoleName, int64_t(3001), "木头");
    EXPECT_EQ(talks.open, "木头");
    EXPECT_EQ(talks.with["木头"].lines.size(), 1);
}

TEST_F(Chat, OnlyRecordingsOfTheRightLengthAreSent)
{
    const std::string own = folder() + "voice/own.amr", old = folder() + "voice/old.amr",
                      note = folder() + "voice/note";
    Files::makeFolder(folder() + "voice");
    Files::replace(note, "not the client's");
    EXPECT_EQ(chat.EndRecording(), "") << "nothing was begun";
    for (const size_t size : {1, 2, 19'455, 19'456}) {
        Files::replace(own, std::string(size, 'x'));
        Files::replace(old, "of an earlier run");
        chat.StartRecording();
        EXPECT_EQ(chat.EndRecording().size(), size == 2 || size == 19'455 ? size : 0);
        EXPECT_EQ(Files::read(own) + Files::read(old), "");
    }
    EXPECT_NE(Files::read(note), "");
    chat.StartRecording();
    AllMgr()->ReleaseReloginObjMgr();
    EXPECT_TRUE(Phone::listens) << "a lost line doesn't interrupt him";
    chat.Release(); // he leaves while he holds the button
    EXPECT_FALSE(Phone::listens);
}

TEST_F(Chat, TheNewestClipsCanBePlayed)
{
    for (int i = 1; i <= 100; ++i) Speaks(CHANNEL_World, "阿木", std::to_string(i));
    const std::string second = chat.GetVoiceFilePath(2);
    Speaks(CHANNEL_World, "阿木", "");
    Speaks(CHANNEL_World, "阿木", "102");
    EXPECT_EQ(chat.GetVoiceFilePath(1), "") << "forgotten";
    EXPECT_EQ(chat.GetVoiceFilePath(101), "") << "nothing was said";
    EXPECT_EQ(chat.GetVoiceFilePath(103), "");
    EXPECT_EQ(chat.GetVoiceFilePath(2), second) << "forgotten, too, but its file is there";
    EXPECT_EQ(Files::read(second), "2");

    chat.Release(); // the clips go with their lines, not before
    EXPECT_EQ(Files::read(second), "");
    EXPECT_EQ(Files::read(chat.GetVoiceFilePath(3)), "3");
    Speaks(CHANNEL_World, "阿木", "103");
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_World].lines.back().clip, 103);
}

// However a clip ends, music and effects are as they were.
TEST_F(Chat, AClipIsHeardInPlaceOfAllElse)
{
    constexpr int kMusic = 1'000, kEffect = 2'000, kClip = 5'000;
    constexpr int kRinging = 400; // where a sound begins again
    Speaker speaker;
    Files::makeFolder(folder() + "Sound");
    Files::replace(folder() + "Sound/map.wav", wav(kMusic, 5));
    Files::replace(folder() + "Sound/fire.wav", wav(kEffect, 5));
    table<_DBC_SOUND>(TBL_sound, {"7\tSound\tmap.wav"});
    CSoundEngine engine;
    engine.SetBackGrundMusicVolume(1);
    engine.PlayBackgroundMusic(7, true);
    engine.PlayEffectSound("Sound/fire.wav", true, 0);
    chat.WriteVoiceToFile(wav(kClip, 100)); // longer than a message holds
    Speaks(CHANNEL_World, "阿木", wav(kClip, 0.1));

    const auto record = [&] {
        chat.StartRecording();
        EXPECT_EQ(speaker.listen(), 0);
        chat.EndRecordingFailed();
    };
    const auto toItsEnd = [&] {
        chat.PlayVoice(2);
        speaker.wait();
        while (engine.IsPlayingVoice()) engine.Tick();
    };
    const auto toAnotherPlace = [&] {
        engine.StopBackgroundMusic(true);
        EXPECT_NEAR(speaker.listen(), kEffect, kRinging);
        engine.PlayBackgroundMusic(7, true);
    };
    const std::function<void()> ends[] = {[&] { engine.StopPlayVoice(); }, toItsEnd, toAnotherPlace};
    for (const auto& end : ends) {
        chat.PlayVoice(1);
        EXPECT_NEAR(speaker.listen(), kClip, kRinging);
        record();
        EXPECT_NEAR(speaker.listen(), kClip, kRinging);
        end();
        EXPECT_NEAR(speaker.listen(), kMusic + kEffect, kRinging);
    }
    record();
    EXPECT_NEAR(speaker.listen(), kMusic + kEffect, kRinging);
    Settings().RefuseAddFriend = 1;
    Speaks(CHANNEL_World, "侠客", wav(kClip, 0.1));
    EXPECT_TRUE(engine.IsPlayingVoice()) << "his own plays by itself";
}

TEST_F(Chat, LinksOfOthersAreReadAsFarAsTheyGo)
{
    table<_DBC_SCENE_CITY>(TBL_scene_city, {"1\t村庄"});
    for (const auto& [link, name] : {std::pair("4小青", "小青"), {"40x小青", "小青"}, {"4小青10", "10"}, {"4", ""}})
        EXPECT_EQ(ParseName(link), name) << link;
    for (const auto& [link, place] : {std::pair("5(1.20.30)", "村庄(20,30)"),
                                      {"5(1.20", "村庄(20,0)"},
                                      {"5(99999.1.1)", "5(99999.1.1)"},
                                      {"5(1111111111111.1.1)", "5(1111111111111.1.1)"},
                                      {"5", "5"}})
        EXPECT_EQ(ParsePlaceName(link), place) << link;
}

class ChatWithTheServer : public HeardTest {
protected:
    ChatWithTheServer() : HeardTest("Chat") {}
};

TEST_F(ChatWithTheServer, AClipComesBackAsItWasRecorded)
{
    Host::folders(folder(), folder() + "own/");
    std::string clip = "#!AMR\n";
    for (int i = 0; i < 15'000; ++i) clip += char(i * 7);
    EXPECT_GT(ModChat()->Request_SendVoiceByChannleID(CHANNEL_World, clip), 15'000);
    const auto& lines = RoleData<ChatLists>()[CHANNEL_World].lines;
    ASSERT_TRUE(Comes([&] { return !lines.empty(); }));
    EXPECT_EQ(Files::read(GetChatSystem()->GetVoiceFilePath(lines.back().clip)), clip);
    GetChatSystem()->Release();
    ReleaseRoleData();
}

// By then nobody looks for a fourth man, and who has proposed to him has given up.
TEST_F(ChatWithTheServer, AfterAnHourOnlyWhatStillCountsIsSaid)
{
    int64_t now = GetMSTime();
    Host::clock([&now] { return now * 1'000; });
    Unheard().OnLost();
    ModChat()->Request_SendChatMsg(CHANNEL_World, "三缺一");
    ModChat()->Request_SendVoiceByActorName("阿木", "hm");
    ModFriend()->Request_AgreeRelation(SOCIAL_Friend, 35);
    ModFriend()->Request_MarriedReply(35, 1);
    now += 3'600'000;
    EXPECT_EQ(heard([] { Requests().OnBack(0); }), "1553, -1, '阿木', b'hm'; 2331, 1, 1, 35");
    Host::clock(nullptr);
}

// Until the first check of the line is answered nobody knows whether he was. If that takes long, none ever will be.
TEST_F(ChatWithTheServer, WhoLeavesSoonMayNotHaveBeenHeard)
{
    int64_t now = GetMSTime();
    Host::clock([&now] { return now * 1'000; });
    for (const auto& [seconds, again] : {std::pair{5, "2331, 1, 1, 35"}, {30, ""}}) {
        Requests().OnBack(7);
        heard([] { ModFriend()->Request_AgreeRelation(SOCIAL_Friend, 35); });
        now += seconds * 1'000;
        Requests().Leave(false);
        EXPECT_EQ(heard([] { Requests().OnBack(7); }), again) << seconds;
        Requests().Leave(true);
    }
    Host::clock(nullptr);
}
