// The quest log, the tracker on the main screen, and the offer to finish a quest at once.
#include "Engine/UI/UIEvents.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

using Award = std::array<int, 5>;

class QuestWindows : public KitTest {
protected:
    QuestWindows()
    {
        serve("case _: pass");
        hero.m_nMapID = 1;
    }
    static void accepts(int id, int type, const char* name, int count, int needed, int fastOver = 0, int rate = 0)
    {
        Reply(CMD_AcceptQuest, id, type, name, count, needed, 0, 1, "它来了", 0, 1, fastOver, rate);
        Reply(CMD_GetQuest_NPCInfo, id, 0, 0, 0, 0, "", "", 2001, 1, 24, 18, "村庄", "村长");
        Reply(CMD_AddTargetDescription, id, 1, 30, 20, 0, "狼", "");
    }
    static std::string way()
    {
        const auto way = std::exchange(RoleData<CQuestObj::SWay>(), {});
        return way.name + " " + std::to_string(way.quest);
    }

    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(QuestWindows, TheLogTellsOfTheChosenQuest)
{
    accepts(7, 3, "农夫的一天", 3, 10, 0, 2);
    accepts(8060, 0, "除狼", 1, 1);
    Reply(CMD_QuestArard, 7, std::vector<Award>{{2, 0, 9, 1, 0}, {0, 3203, 2, 1, 1}, {5, 0, 50, 1, 1}});
    Reply(CMD_CanAcceptQuest, std::vector<std::tuple<int, std::string, int>>{{9, "篮子", 1}, {10, "信", 3}});
    CUIState& log = window(WND_QuestState);
    const CtrlRef page = log.Ctrl("Static_CurrentTask"), list = log.Ctrl("Static_CurrentTask", "List_Quest");
    Open(WND_QuestState);
    settle();
    const auto text = [&](const char* of) { return TextIn(*log.Ctrl("Static_CurrentTask", of).Control()); };
    EXPECT_TRUE(log.Ctrl("Static_CurrentTask", "List_Quest", "8060", "BTN").Get<ATTR_SELECTED>())
        << "the main story first";
    EXPECT_FALSE(log.Ctrl("Static_CurrentTask", "List_Quest", "8060", "Button_Fly").Get<ATTR_VISIBLE>());
    EXPECT_EQ(text("ScrollView_Objc"), "击败狼 (去村庄找村长) (目标：1/1),目标场景：村庄");

    press(log.Ctrl("Static_CurrentTask", "List_Quest", "7", "BTN"));
    EXPECT_FALSE(log.Ctrl("Static_CurrentTask", "List_Quest", "8060", "BTN").Get<ATTR_SELECTED>());
    EXPECT_EQ(text("List_Award"), "当前任务品质:精良(2倍)物品:金创药 x 2金币 x 50");
    EXPECT_TRUE(log.Ctrl("Static_CurrentTask", "List_Award", "Item_2"));
    reply(CMD_UpdataQuestTarget, 7, 1, 4, 0);
    settle();
    EXPECT_TRUE(log.Ctrl("Static_CurrentTask", "List_Quest", "7", "BTN").Get<ATTR_SELECTED>()) << "one more wolf";
    accepts(11, 1, "信", 0, 1);
    settle();
    EXPECT_TRUE(log.Ctrl("Static_CurrentTask", "List_Quest", "7", "BTN").Get<ATTR_SELECTED>()) << "one more quest";
    press(log.Ctrl("Static_CurrentTask", "Button_GiveUp"));
    settle();
    press(window(WND_MsgBoxState).Ctrl("Button_Enter"));
    EXPECT_EQ(asked("770"), "770, 7");

    press(log.Ctrl("BTN_2"));
    EXPECT_EQ(asked("774"), "774, 9");
    press(log.Ctrl("Static_CurrentTask", "List_Quest", "10", "BTN"));
    EXPECT_EQ(asked("774"), "774, 10");
    const auto tell = [&](int id, const char* story) {
        reply(CMD_GetCanAcceptQuestInfo, id, 1, "", story, 0, 1, 3, "", "狼", std::vector<Award>());
        settle();
        return text("ScrollView_Desc");
    };
    EXPECT_EQ(tell(9, "果子"), "") << "of another";
    EXPECT_EQ(tell(10, "快送去"), "快送去");
    EXPECT_EQ(text("ScrollView_Objc"), "击败狼(0/3)");
    EXPECT_FALSE(log.Ctrl("Static_CurrentTask", "Button_GiveUp").Get<ATTR_ENABLED>());
}

TEST_F(QuestWindows, TheTrackerLeadsToEachQuestAndStaysWhereItWasScrolledTo)
{
    for (int id = 1; id <= 8; ++id) accepts(id, 3, "农夫的一天", 0, 10, id == 2 ? 5 : 0);
    CUIState& tracker = window(WND_NotifyWinState);
    Open(WND_NotifyWinState);
    settle();
    const auto row = [&](const char* id, const char* part) { return tracker.Ctrl("List_Quest", id, part); };
    EXPECT_EQ(TextIn(*row("1", "TXT_Desc").Control()), "日常:农夫的一天(进行)击败狼(0/10)");
    press(row("1", "TXT_Desc"));
    EXPECT_EQ(way(), "狼 1");
    const Vec finger = row("1", "TXT_Desc").Control()->toDesign({20, 20});
    touch(Touch::Down, finger.x, finger.y);
    Reply(CMD_UpdataQuestTarget, 1, 1, 1, 0);
    pass(0.1);
    touch(Touch::Up, finger.x, finger.y);
    pass(0.05);
    EXPECT_EQ(way(), "狼 1") << "though a wolf died under his finger";
    press(row("1", "Button_Fly"));
    EXPECT_EQ(asked("790"), "790, 1, 30, 20, '狼', 1, 0");
    press(row("2", "Button_Fly"));
    EXPECT_EQ(asked("787"), "787, 2, -1");

    const CtrlRef list = tracker.Ctrl("List_Quest");
    const float top = list.Get<ATTR_OFFSET_Y>();
    list.Set<ATTR_OFFSET_Y>(top + 200);
    for (int wolves = 1; wolves <= 10; ++wolves) {
        Reply(CMD_UpdataQuestTarget, 1, 1, wolves, 0);
        pass(0.1);
        EXPECT_EQ(list.Get<ATTR_OFFSET_Y>(), top + 200) << wolves;
    }
    manager.HideState(WND_NotifyWinState);
    settle();
    Open(WND_NotifyWinState);
    settle();
    EXPECT_EQ(tracker.Ctrl("List_Quest").Get<ATTR_OFFSET_Y>(), top + 200);

    for (int id = 3; id <= 8; ++id) Reply(CMD_GiveupQuest, id, 0);
    settle();
    EXPECT_EQ(tracker.Ctrl("List_Quest").Get<ATTR_OFFSET_Y>(), top) << "nothing lies below the last one";

    RoleData<LimitedActivity>().left.Start(3);
    pass(1.5);
    EXPECT_TRUE(tracker.IsFormShow());
    EXPECT_TRUE(comes([&] { return !tracker.IsFormShow(); })) << "the activity is over";
}

TEST_F(QuestWindows, LongNamesAndGoalsKeepToTheirRowsInTheTracker)
{
    accepts(7, 3, "农夫忙碌而又漫长的一天", 10, 10);
    accepts(8, 3, "信", 0, 100);
    std::string goal;
    for (int n = 0; n < 9; ++n) goal += "大灰狼";
    Reply(CMD_AddTargetDescription, 8, 1, 30, 20, 0, goal, "");
    Open(WND_NotifyWinState);
    settle();
    for (const auto& [quest, said] : {std::pair{"7", "日常:农夫忙碌而又漫长…(完成)地点:村庄回复:村长"},
                                      {"8", "日常:信(进行)击败大灰狼大灰狼大灰狼大灰狼大灰狼大灰狼…(0/100)"}}) {
        CUIObject& text = *window(WND_NotifyWinState).Ctrl("List_Quest", quest, "TXT_Desc").Control();
        EXPECT_EQ(TextIn(text), said);
        EXPECT_LE(text.Children()[0]->size().h, text.size().h);
    }
}

TEST_F(QuestWindows, AQuestIsFinishedAtOnceForItsPrice)
{
    accepts(7, 1, "篮子", 0, 1);
    const struct {
        int price, quest;
        const char *text, *button, *request;
    } cases[] = {
        {10, 7, "您可以快速完成1次支线任务需消耗10元宝或一个立即完成符", "Button_NormalAward", "787, 7, 1"},
        {0, 8, "您可以快速完成1次日常任务需消耗一个立即完成符", "Button_DoubleAward", "787, 8, 2"},
    };
    CUIState& box = window(WND_CompleteImmediatelyState);
    for (const auto& [price, quest, text, button, request] : cases) {
        Reply(CMD_FastOverQuest, price, 0, 0, quest);
        settle();
        EXPECT_EQ(TextIn(*box.Ctrl("StaticText_Content").Control()), text);
        press(box.Ctrl(button));
        EXPECT_EQ(asked("787"), request);
        EXPECT_FALSE(box.IsFormShow());
    }
    Reply(CMD_FastOverQuest, 10, 0, 0, 7);
    CQuestObj::GetQuest(7)->m_Target.count = 1;
    CQuestObj::Changed();
    settle();
    EXPECT_FALSE(box.IsFormShow()) << "he has done it";
    Reply(CMD_FastOverQuest, 10, 0, 0, 7);
    EXPECT_FALSE(box.IsFormShow()) << "before its price has come";
}

TEST_F(QuestWindows, HeFliesToWhatComesNext)
{
    accepts(39, 0, "辞行", 0, 1);
    accepts(7, 1, "篮子", 1, 1);
    accepts(8, 1, "升级", 0, 99);
    CQuestObj::GetQuest(8)->m_Target.kind = CQuestObj::_Target::ReachLevel;
    Open(WND_QuestState);
    settle();
    CQuestObj::OnFreeFlyTo(39);
    EXPECT_EQ(asked("790"), "790, 4, 20, 72, '', 0, 0");
    CQuestObj::OnFreeFlyTo(8);
    EXPECT_TRUE(manager.IsFormShow(WND_QuestState)) << "that is done here";
    CQuestObj::OnFreeFlyTo(7);
    EXPECT_EQ(asked("790"), "790, 1, 24, 18, '村长', 7, 0");
    EXPECT_FALSE(manager.IsFormShow(WND_QuestState));
}
