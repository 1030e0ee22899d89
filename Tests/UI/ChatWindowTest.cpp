// What is said in the chat window, and what its lines do when they are touched.
#include "Engine/Base/SoundEngine.h"
#include "Engine/UI/UIState/Chat/ChatState.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ObjectManager.h"
#include "Stage/Files.h"
#include "Stage/Inside.h"
#include "Tests/Phone.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

struct Phone : CPlatformHelper {
    std::string startRecording() override
    {
        const std::string path = folder() + "own.amr";
        Files::replace(path, "clip");
        return path;
    }
};

class ChatWindowTest : public ItemWindowTest {
protected:
    static void SetUpTestSuite() { playOn<Phone>(); }
    ChatWindowTest()
    {
        hero.SetCharName("侠客");
        Open(WND_ChatState);
        settle();
    }
    ~ChatWindowTest() override { GetChatSystem()->Release(); }

    void choose(const char* channel) // to speak on
    {
        press(chat.Ctrl("Button_Select"));
        press(chat.Ctrl("Static_ChildMenu", channel));
    }
    // What comes of a line that he types: a notice or a request, then what is left of it.
    std::string say(const std::string& text)
    {
        const std::string comes = outcome([&] {
            press(chat.Ctrl("Static_Input"));
            Inside::typed(text + "\n");
            pass(0.1);
        });
        press(chat.Ctrl("Static_Input"));
        const auto* line = dynamic_cast<InputLine*>(Typing::receiver());
        const std::string left = line ? line->text() : "no line";
        while (line && !line->text().empty()) Inside::erased();
        return comes + (left.empty() ? "" : " | " + left);
    }
    std::string shown(const char* list) { return TextIn(*chat.Ctrl(list, "TXT_Message").Control()); }
    CUIObject* link(CUIObject* in) // the first
    {
        if (in->Kind() != 0 && !in->Name().empty() && in->Name() != "TXT_Message") return in;
        for (CUIObject* child : in->Children())
            if (CUIObject* found = link(child)) return found;
        return nullptr;
    }

    CUIState& chat = window(WND_ChatState);
};

} // namespace

TEST_F(ChatWindowTest, ALineGoesOutWhereAndWhenItMay)
{
    const std::string twelve = "一二三四五六七八九十一二", long_ = twelve + twelve + twelve;
    const struct {
        const char* channel;
        double wait;
        std::string text, comes;
    } cases[] = {
        {"Button_MWorld", 0, "你好", "1550, 10, '你好'"},
        {"Button_MWorld", 0, "再见", "太快了，请稍等片刻 | 再见"},
        {"Button_MWorld", 0, "再见", "世界频道每10秒才能发言一次 | 再见"},
        {"Button_MWorld", 0, "@阿木", "1550, 10, '@阿木'"},
        {"Button_MView", 3, "{002  }", ""},
        {"Button_MView", 0, "有人吗{", "1550, 6, '有人吗{'"},
        {"Button_MView", 3, "有人吗", "地图频道每5秒才能发言一次 | 有人吗"},
        {"Button_MPartner", 0, "跟我来", "1550, 4, '跟我来'"},
        {"Button_MFaction", 3, "大家好", "你还没有加入行会"},
        {"Button_MSecret", 0, "在吗", "请先点击一位玩家的名字，选择私聊对象"},
    };
    for (const auto& [channel, wait, text, comes] : cases) {
        pass(wait);
        choose(channel);
        EXPECT_EQ(say(text), comes) << channel << text;
    }
    Open(WND_ChatState, "小青");
    settle();
    EXPECT_EQ(say(long_), "超过了最大长度限制！ | " + long_) << "it would never leave";
    EXPECT_EQ(say("在吗"), "1551, '小青', '在吗'");
    EXPECT_EQ(shown("Secret_Bar"), "【私聊】我 对 小青 说：在吗");
    EXPECT_EQ(say("开日志 @olog"), "") << "for the client alone";
}

TEST_F(ChatWindowTest, AFaceIsWholeOrNotThere)
{
    press(chat.Ctrl("Static_Input"));
    Inside::typed(std::string(76, 'x'));
    pass(0.1);
    const auto& line = *dynamic_cast<InputLine*>(Typing::receiver());
    const auto pickFace = [&] {
        press(chat.Ctrl("Button_Face"));
        settle();
        press(window(WND_Expression).Ctrl("Ani_List", "0", "Ani_1"));
        settle();
        return line.text();
    };
    EXPECT_EQ(pickFace(), std::string(76, 'x'));
    press(chat.Ctrl("Static_Input"));
    Inside::erased();
    EXPECT_EQ(pickFace(), std::string(75, 'x') + "&100,");
    EXPECT_EQ(outcome([&] { ChatState()->OnSendEmoji("&101,"); }), "1550, 10, '&101,'");
    EXPECT_EQ(line.text().size(), 80) << "it goes out beside what he types";
}

TEST_F(ChatWindowTest, WhatTheListDoesntKeepIsntLaidOut)
{
    std::string faces;
    for (int n = 0; n < 79; ++n) faces += "&100,";
    const auto work = [&](size_t count) { // of opening a chat with so many lines
        RoleData<ChatLists>()[CHANNEL_World].lines.assign(count, {.channel = CHANNEL_World, .text = faces});
        press(chat.Ctrl("Button_View"));
        const size_t before = allocations();
        press(chat.Ctrl("Button_World"));
        return allocations() - before;
    };
    const size_t some = work(60);
    EXPECT_LT(work(301), some * 2);
}

TEST_F(ChatWindowTest, LinesComeOneByOneAndHisTabIsRead)
{
    const auto says = [](CHANNEL channel, const char* name, const char* text, int vip = 0, int peerage = 0) {
        Reply(CMD_SetChatMsg, int(channel), name, text, 0, vip, 0, 0, peerage);
    };
    says(CHANNEL_World, "阿木", "x}y", 3, 2);
    says(CHANNEL_World, "小{001青", "好{", 0, INT_MAX);
    says(CHANNEL_Map, "村长", "来");
    EXPECT_EQ(shown("World_Bar"), "【世界】阿木VIP3男爵说:x｝y【世界】小｛001青说:好｛");
    EXPECT_FALSE(chat.Ctrl("Button_World", "Pic_HaveMsg").Get<ATTR_VISIBLE>());
    EXPECT_TRUE(chat.Ctrl("Button_View", "Pic_HaveMsg").Get<ATTR_VISIBLE>());
    EXPECT_EQ(GetChatSystem()->GetMsgCount(), 1);
    press(chat.Ctrl("Button_View"));
    EXPECT_EQ(shown("View_Bar"), "【地图】村长说:来");
    EXPECT_EQ(GetChatSystem()->GetMsgCount(), 0);

    press(chat.Ctrl("Button_Speaker"));
    says(CHANNEL_World, "阿木", "一");
    says(CHANNEL_World, "阿木", "二");
    EXPECT_TRUE(shown("All_Bar").ends_with("【喇叭】阿木说:一【世界】阿木说:二"));

    const auto offset = [&] { return chat.Ctrl("All_Bar").Get<ATTR_OFFSET_Y>(); };
    for (int i = 0; i < 30; ++i) says(CHANNEL_World, "阿木", "他还在读");
    const float read = offset();
    says(CHANNEL_World, "侠客", "我说");
    EXPECT_GT(offset(), read) << "his own line is seen";
}

TEST_F(ChatWindowTest, ATouchedLinkShowsWhatItMeans)
{
    const auto tapLink = [&](const char* text, int clip = 0) {
        GetChatSystem()->AddLine({.channel = CHANNEL_World, .speaker = "阿木", .text = text, .clip = clip});
        press(chat.Ctrl("Button_World"));
        pass(0.3);
        const auto& lines = chat.Ctrl("World_Bar", "TXT_Message").Control()->Children();
        CUIObject* touched = link(lines.back());
        ASSERT_TRUE(touched) << text;
        press(CtrlRef(CtrlSpot{touched}));
        settle();
    };
    CSoundEngine sounds;
    CObjectManager objects;
    CWorldManager world;
    world.SetMap("town", 64, 64);
    hero.m_nMapID = 1;
    const auto& way = RoleData<CQuestObj::SWay>();
    tapLink("{007#7ID:350,}");
    EXPECT_TRUE(window(WND_ToolTipOtherState).IsFormShow());
    tapLink("{007#5(99999.1.1),}");
    EXPECT_EQ(hero.m_Destination.name, "");
    tapLink("{007#5(1.20.30),}");
    EXPECT_EQ(way.tile.y, 30);
    tapLink("", 999'999);
    EXPECT_EQ(notice(), "这段语音已经听不到了");
    tapLink("{008#40x小青,}");
    EXPECT_TRUE(window(WND_MenuState).IsFormShow());
    EXPECT_EQ(RoleData<OwnChat>().partner, "小青");
}

// However he lets go of it, the microphone is off and the game is heard again.
TEST_F(ChatWindowTest, ARecordingEndsWithItsButton)
{
    hero.SetLevel(39);
    press(chat.Ctrl("Button_Voice"));
    EXPECT_EQ(notice(), "40级以后才能使用语音");
    hero.SetLevel(40);
    press(chat.Ctrl("Button_Voice"));
    const Box button = chat.Ctrl("Button_PressSpeak").Get<ATTR_WORLD_RECT>();
    const auto hold = [&] {
        touch(Touch::Down, button.x + 20, button.y + 20);
        pass(0.1);
        EXPECT_TRUE(GetChatSystem()->IsRecording());
    };
    hold();
    touch(Touch::Up, button.x + 20, button.y + 300);
    pass(0.1);
    EXPECT_FALSE(GetChatSystem()->IsRecording());
    hold();
    Inside::cancelTouches();
    pass(0.1);
    EXPECT_FALSE(GetChatSystem()->IsRecording());
    hold();
    manager.HideState(WND_ChatState);
    EXPECT_FALSE(GetChatSystem()->IsRecording());
}

TEST_F(ChatWindowTest, WhoHeardHimBeginHearsHimOut)
{
    hero.SetLevel(40);
    RoleData<OwnChat>().partner = "小青";
    choose("Button_MSecret");
    press(chat.Ctrl("Button_Voice"));
    const Box button = chat.Ctrl("Button_PressSpeak").Get<ATTR_WORLD_RECT>();
    constexpr int other = 1; // thumb
    touch(Touch::Down, button.x + 20, button.y + 20, other);
    pass(0.1);
    press(chat.Ctrl("Button_World"));
    RoleData<OwnChat>().partner = "阿木";
    touch(Touch::Up, button.x + 20, button.y + 20, other);
    pass(0.1);
    EXPECT_TRUE(asked().starts_with("1553, -1, '小青'"));
    press(chat.Ctrl("Button_Secret"));
    EXPECT_TRUE(shown("Secret_Bar").ends_with("我 对 小青 说："));
}

TEST_F(ChatWindowTest, WhatHeSpeaksInATalkStandsThereAtOnce)
{
    CUIState& talk = window(WND_SingleChatState);
    for (const auto& [id, name] : {std::pair(5, "阿木"), {6, "小青"}})
        Reply(CMD_DialogChat, id, name, "在吗", 1, 0, 21, 2);
    Open(WND_SingleChatState, "阿木");
    settle();
    press(talk.Ctrl("Button_Voice"));
    press(talk.Ctrl("Button_PressSpeak"));
    EXPECT_EQ(RoleData<PrivateTalks>().with["阿木"].lines.back().speaker, "侠客");
    Open(WND_SingleChatState, "小青");
    Reply(CMD_VoiceChat, -1, 1, "侠客", Blob("clip"), 0, 0, 1, 40); // the answer is late
    EXPECT_EQ(RoleData<PrivateTalks>().with["小青"].lines.size(), 1);
}
