// What is told in passing on the main screen, and what opens to a newcomer.
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

namespace {

constexpr int kBar = 8, kStacked = 128; // the server's places for texts

class PassingTest : public test::KitTest {
protected:
    PassingTest() { manager.Initial(nullptr); }
    ~PassingTest() override { NGuideMgr()->Release(); }

    void say(int place, const std::string& text) { Announce(UIEvent::SystemText, place, text); }
    void gain(int attribute, float by) { Announce(UIEvent::AttribChange, attribute, by, true); }
    std::string lines(WND id) // from the bottom up
    {
        std::map<float, std::string> shown;
        for (int n = 1; n <= 3 && manager.IsFormShow(id); ++n)
            if (const CtrlRef line = window(id).Ctrl("TXT_Contxt_" + std::to_string(n)); line.Get<ATTR_VISIBLE>())
                shown[line.Get<ATTR_Y>()] = TextIn(*line.Control());
        std::string all;
        for (const auto& [y, text] : shown) all += text + ";";
        return all;
    }
    std::string running()
    {
        const CtrlRef list = window(WND_ScrollNoticeState).Ctrl("Scroll_Font");
        return manager.IsFormShow(WND_ScrollNoticeState) ? TextIn(*list.Control()->RowAt(0).control) : "";
    }
};

} // namespace

TEST_F(PassingTest, BroadcastsRunByOneAfterTheOther)
{
    say(kBar, "");
    EXPECT_EQ(running(), "");
    std::string wild = "{ 100% %s ";
    while (wild.size() < 4'000) wild += "狼";
    say(kBar, wild);
    say(kBar, "第二条");
    pass(1);
    const std::string text = running();
    EXPECT_GT(text.size(), 900);
    EXPECT_LT(text.size(), 1'100);
    const CtrlRef list = window(WND_ScrollNoticeState).Ctrl("Scroll_Font");
    const float width = list.Control()->RowAt(0).control->Child("TXT_Message")->OnGetCX();
    EXPECT_GT(width, 4'000);
    while (running() == text) pass(0.5);
    EXPECT_EQ(running(), "第二条");
    EXPECT_GT(list.Get<ATTR_OFFSET_X>(), 200) << "it begins anew";
    pass(10);
    EXPECT_FALSE(manager.IsFormShow(WND_ScrollNoticeState));
}

TEST_F(PassingTest, TheNewestLinesWaitUntilHeFightsAgain)
{
    RoleData<HudData>().mode = HUD_Functions;
    for (int n = 0; n < 2'000; ++n) say(kStacked, std::to_string(n));
    say(kStacked, "1999");
    say(kStacked, std::string(2'048, 'x'));
    pass(2);
    manager.removeAllHideStateEx();
    EXPECT_EQ(lines(WND_SystemMsgState), "");
    RoleData<HudData>().mode = HUD_Fight;
    pass(1.2);
    EXPECT_EQ(lines(WND_SystemMsgState), "【系统】1990;");
    pass(1);
    EXPECT_EQ(lines(WND_SystemMsgState), "【系统】1991;【系统】1990;");
    pass(10);
    EXPECT_EQ(lines(WND_SystemMsgState).find("1990"), std::string::npos);
}

TEST_F(PassingTest, NothingPassingLiesOnWhatAWindowShows)
{
    const auto line = [&](WND id) { return window(id).Ctrl("TXT_Contxt_1").Get<ATTR_WORLD_RECT>(); };
    for (const WND ground : {WND_GroundState, WND_MainState, WND_RoleTargetState}) manager.ShowState(ground);
    RoleData<HudData>().mode = HUD_Fight;
    SendMsgTips(TIP_Rising, "有新邮件");
    ShowClientNotice("已领取");
    say(kStacked, "狼来了");
    pass(1.2);
    const float atHisFeet = line(WND_UpNoticeState).y;
    EXPECT_GT(line(WND_AlertState).y, atHisFeet);
    EXPECT_LT(line(WND_AlertState).y, atHisFeet + 50) << "the functions are free";
    EXPECT_TRUE(manager.IsFormShow(WND_SystemMsgState));
    manager.ShowState(WND_SystemState);
    pass(0.1);
    const stage::Box alert = line(WND_AlertState);
    EXPECT_GT(line(WND_UpNoticeState).y, atHisFeet);
    EXPECT_GE(line(WND_UpNoticeState).y, alert.y + alert.h) << "in one stack";
    EXPECT_FALSE(manager.IsFormShow(WND_SystemMsgState)) << "it would be cut";
    say(kStacked, "又来了一只");
    manager.removeAllHideState();
    pass(0.1);
    EXPECT_FALSE(window(WND_SystemMsgState).IsExistForm()) << "its layout isn't read each second for a line that waits";
    manager.HideState(WND_SystemState);
    manager.ShowState(WND_BagState);
    settle();
    const stage::Box close = window(WND_BagState).Ctrl("Button_Close").Get<ATTR_WORLD_RECT>();
    for (const WND notice : {WND_AlertState, WND_UpNoticeState})
        EXPECT_GE(line(notice).x, close.x + close.w) << "it stands at the left";
    manager.HideState(WND_BagState);
    pass(0.1);
    EXPECT_EQ(line(WND_UpNoticeState).y, atHisFeet);
    manager.ShowState(WND_ActiveBeginBoxState);
    pass(0.1);
    EXPECT_EQ(line(WND_UpNoticeState).y, atHisFeet) << "what begins lies below it";
}

TEST_F(PassingTest, GainsOfOneAttributeRiseAsOneLine)
{
    constexpr int maxHp = 11, dodge = 24, unknown = 10'000, toxicRate = 27;
    gain(maxHp, 5);
    gain(dodge, 5);
    gain(maxHp, 3);
    gain(dodge, -5);
    gain(unknown, 5);
    Announce(UIEvent::AttribChange, toxicRate, 0.5f, false);
    pass(0.1);
    EXPECT_EQ(lines(WND_AttribChangeMessage), "+8;");
    const auto y = [&] { return window(WND_AttribChangeMessage).Ctrl("TXT_Contxt_1").Get<ATTR_Y>(); };
    const float before = y();
    pass(1);
    EXPECT_GT(y(), before);
    pass(2);
    EXPECT_EQ(lines(WND_AttribChangeMessage), "");
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_System].lines.size(), 1) << "a fraction doesn't float";
}

TEST_F(PassingTest, WhatOpensIsShownBeforeTheNextQuestion)
{
    constexpr int guild = 11, gems = 20; // the levels that open them
    constexpr BOX question{20107};
    CWorldManager world;
    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    const auto frames = [&](double seconds) {
        for (double past = 0; past < seconds; past += 0.05) {
            NGuideMgr()->Logic();
            pass(0.05);
        }
    };
    for (const int level : {guild - 1, guild, guild}) { // the last one opens nothing more
        hero.SetLevel(level);
        Announce(UIEvent::HeroGrew, level);
    }
    hero.SetLevel(guild + 1);
    Announce(UIEvent::HeroGrew, guild + 1);
    Ask(question);
    frames(1);
    CUIState& opened = window(WND_OpenSystemState);
    EXPECT_TRUE(opened.IsFormShow());
    EXPECT_FALSE(manager.IsFormShow(WND_MsgBoxState));
    hero.SetLevel(gems);
    Announce(UIEvent::HeroGrew, gems);
    tap(20, 300);
    tap(20, 300);
    frames(2);
    EXPECT_TRUE(opened.IsFormShow()) << "its sparks fly";
    frames(1.2);
    EXPECT_FALSE(opened.IsFormShow());
    EXPECT_TRUE(IsPending(PENDING_MayJoinGuild));
    EXPECT_TRUE(manager.IsFormShow(WND_MsgBoxState));
    Unask(question);
    frames(1);
    EXPECT_TRUE(opened.IsFormShow()) << "what has opened meanwhile";
}

TEST_F(PassingTest, APoemIsWrittenOnceHoweverOftenHisStateChanges)
{
    constexpr int quest = 332;
    constexpr uint32_t listens = 1 << 14;
    CWorldManager world;
    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    hero.SetState(listens);
    EXPECT_FALSE(manager.IsFormShow(WND_ShieldState)) << "without the quest";
    RoleData<CQuestObj::SLists>().held.emplace_back().m_nID = quest;
    hero.SetState(listens);
    const auto written = [&] {
        int count = 0;
        for (int n = 1; n <= 8; ++n)
            count += window(WND_ShieldState).Ctrl("Pic_Poem", "Pic_Font" + std::to_string(n)).Get<ATTR_VISIBLE>();
        return count;
    };
    EXPECT_EQ(written(), 2);
    pass(2);
    EXPECT_EQ(written(), 4);
    hero.SetState(listens | 1);
    EXPECT_EQ(written(), 4);
    pass(5);
    EXPECT_EQ(written(), 8);
    pass(1);
    EXPECT_FALSE(manager.IsFormShow(WND_ShieldState));
}
