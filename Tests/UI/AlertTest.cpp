#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Notice/AlertState.h"
#include "Engine/UI/UIState/Notice/UpNoticeState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/RoleData.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

class AlertTest : public WindowTest {
protected:
    AlertTest() { CDataBaseSystem::ReLoadData(5229, "INT\tSTRING\nid\ttext\n147\t到%s\n", "ClientNotice.txt"); }
    void wait(double seconds)
    {
        step(seconds);
        manager.Tick();
    }
    std::string Shown(const CUIState* window = AlertState()) // from the bottom up
    {
        std::map<float, std::string> lines;
        for (int n = 1; n <= 3; ++n) {
            const CtrlRef line = window->Ctrl("TXT_Contxt_" + std::to_string(n));
            if (line.Get<ATTR_VISIBLE>()) lines[line.Get<ATTR_Y>()] = TextIn(*line.Control());
        }
        std::string all;
        for (const auto& [y, text] : lines) all += text + ";";
        return all;
    }
    CUIObjectManager manager;
};

} // namespace

TEST_F(AlertTest, OfFiveNoticesTheLastThreeAppearOneASecond)
{
    for (const char* text : {"一", "二", "三", "三", "四", "五"}) ShowClientNotice(text);
    wait(0);
    EXPECT_EQ(Shown(), "三;");
    wait(0.9);
    EXPECT_EQ(Shown(), "三;");
    wait(0.1);
    EXPECT_EQ(Shown(), "四;三;");
    wait(1);
    EXPECT_EQ(Shown(), "五;四;三;");
    wait(1);
    EXPECT_EQ(Shown(), "五;四;");
    wait(2.4);
    EXPECT_TRUE(manager.IsFormShow(WND_AlertState));
    wait(0.1);
    EXPECT_FALSE(manager.IsFormShow(WND_AlertState));

    Announce(UIEvent::ChangeArea, "村庄");
    wait(0);
    EXPECT_EQ(Shown(), "到村庄;");
}

TEST_F(AlertTest, HearsTheFirstAreaThoughNothingHasNeededItYet)
{
    manager.Initial(nullptr);
    EXPECT_FALSE(manager.IsExistForm(WND_AlertState));
    Announce(UIEvent::ChangeArea, "村庄");
    wait(0);
    EXPECT_EQ(Shown(), "到村庄;");
}

TEST_F(AlertTest, ALineThatIsTallerThanTheWindowIsShownAlone)
{
    std::string tall;
    for (int line = 0; line < 12; ++line) tall += "行\\n";
    ShowClientNotice("一");
    ShowClientNotice(tall);
    ShowClientNotice("二");
    wait(0);
    wait(1);
    EXPECT_EQ(Shown().find("一;"), Shown().size() - std::strlen("一;"));
    wait(1); // now the tall one fills the window
    EXPECT_EQ(Shown().find("二;"), std::string::npos);
    wait(1);
    wait(1);
    EXPECT_EQ(Shown(), "二;");
}

// As it hangs over the head of whoever speaks.
TEST_F(AlertTest, ABubbleIsAsLargeAsItsText)
{
    const auto bubble = CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrl("paopao");
    ASSERT_TRUE(bubble);
    CUIObject& content = *bubble->Child("content");
    content.OnAppendText(RunsOf("你好"));
    const float width = content.OnGetCX(), height = content.OnGetCY();
    EXPECT_GE(width, 40);
    EXPECT_GE(height, 20);
    content.OnAppendText(RunsOf("你好，你好，你好，你好，你好，你好，你好，你好"));
    EXPECT_GT(content.OnGetCX(), width);
    EXPECT_LE(content.OnGetCX(), 240);
    EXPECT_GT(content.OnGetCY(), 2 * height);
}

TEST_F(AlertTest, WhatIsToldInPassingWaitsForItsTurnAndForTheScene)
{
    manager.ShowState(WND_LoadingState);
    for (const char* text : {"一", "二", "二", "三", "四"}) UpNoticeState()->AddNoticeMsg(text);
    wait(2);
    EXPECT_FALSE(UpNoticeState()->IsFormShow());
    manager.HideState(WND_LoadingState);
    for (int i = 0; i < 3; ++i) wait(1);
    EXPECT_EQ(Shown(UpNoticeState()), "三;二;一;");
    wait(1);
    EXPECT_EQ(Shown(UpNoticeState()), "四;三;二;");
    for (int n = 1; n <= 300; ++n) UpNoticeState()->AddNoticeMsg(std::to_string(n));
    ShowClientNotice("元宝不足");
    for (int i = 0; i < 2; ++i) wait(1);
    EXPECT_EQ(Shown(), "元宝不足;") << "it goes before them";
    wait(1);
    EXPECT_EQ(Shown(UpNoticeState()), "292;291;") << "what is older is no news";
    for (int blows = 0; blows < 5; ++blows) {
        for (const char* text : {"魔法不足", "距离太远"}) ShowClientNotice(text);
        wait(1);
    }
    EXPECT_NE(Shown(UpNoticeState()), "") << "also while notices come without end";
}

TEST_F(AlertTest, AServersTextStandsOnceInEachPlaceThatItNames)
{
    struct Bars : CUIState { // hears of all of them
        Bars() { OnEvent({{UIEvent::SystemText, &Bars::OnText}}); }
        void OnText(int place) { places += std::to_string(place) + " "; }
        std::string places;
    } bars;
    manager.Listen(UIEvent::SystemText, bars);
    StartModules();
    Reply(strBroadCastMsg{"/M1:2:3>狼来了", 1'023});
    EXPECT_EQ(bars.places, "1 2 4 8 16 32 64 128 256 ");
    auto& lists = RoleData<ChatLists>();
    EXPECT_EQ(lists[CHANNEL_System].lines.size(), 4);
    EXPECT_EQ(lists[CHANNEL_World].lines.size(), 4);
    for (const auto& [places, system, world] : {std::array{0, 4, 4}, {512, 4, 4}, {3, 5, 5}, {-1'024, 5, 5}}) {
        Reply(CMD_ShowTipMsg, places, "狼来了");
        EXPECT_EQ(std::pair(lists[CHANNEL_System].lines.size(), lists[CHANNEL_World].lines.size()),
                  std::pair(size_t(system), size_t(world)));
    }
    wait(0);
    EXPECT_EQ(Shown(), "狼来了;") << "without the marks for quests";
    ReleaseRoleData();
}
