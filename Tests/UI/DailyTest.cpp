// What goes on today, and the way there.
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/NewDay.h"
#include "Engine/UI/UIState/Activity/ActiveInfo.h"
#include "Engine/UI/UIState/Activity/DailyEntries.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class DailyTest : public ItemWindowTest {
protected:
    DailyTest()
    {
        world.SetMap("town", 64, 64);
        hero.m_nMapID = 1;
    }
    static void itIs(int hour, int minute, int openDay = 12)
    {
        tTimeSystem::SetServerTime({{2026, 12, 4, 24, hour, minute, 0}, openDay, 0});
    }
    static std::string names(const CtrlRef& list, const char* row, const char* name)
    {
        std::string all;
        for (int n = 0; n < list.Get<ATTR_LIST_NUM>(); ++n)
            all += TextIn(*CtrlRef({list.Control()->RowAt(n).control})[row][name].Control()) + " ";
        return all;
    }

    CObjectManager objects;
    CWorldManager world;
};

} // namespace

TEST_F(DailyTest, AnActivityComesRunsAndIsOver)
{
    Open(WND_DailyState);
    settle();
    CUIState& daily = window(WND_DailyState);
    const auto shows = [&](const std::string& text) {
        pass(1.2);
        return TextIn(*daily.Ctrl("Static_Important").Control()).find(text) != std::string::npos;
    };
    itIs(18, 59);
    EXPECT_TRUE(shows("沙场守卫军19:00"));
    itIs(19, 0);
    EXPECT_TRUE(shows("沙场守卫军剩余30分钟"));
    itIs(19, 30);
    EXPECT_TRUE(shows("沙场守卫军剩余0分钟"));
    itIs(19, 31);
    EXPECT_TRUE(shows("沙场守卫军已结束"));
}

TEST_F(DailyTest, AtMidnightItAllBeginsAnew)
{
    serve("case _: pass");
    hero.m_nDigTime = 60'000;
    itIs(23, 59);
    NewDayTick(); // the first date is no new day
    Open(WND_ExitBox);
    EXPECT_EQ(asked("147"), "147");
    EXPECT_EQ(hero.m_nDigTime, 60'000);
    step(60);
    NewDayTick();
    EXPECT_EQ(hero.m_nDigTime, 0);
    RoleData<GoldEggs>().own.resize(3);
    step(60); // not all players at once
    NewDayTick();
    EXPECT_EQ(asked("147"), "147");
    EXPECT_TRUE(RoleData<GoldEggs>().own.empty()) << "or they stood there twice";

    ReleaseRoleData(); // he leaves, and comes back on another day
    itIs(12, 0);
    step(86'400);
    hero.m_nDigTime = 60'000; // as he is told
    NewDayTick();
    EXPECT_EQ(hero.m_nDigTime, 60'000);

    ReleaseRoleData(); // and another time while it dawns
    Reply(CMD_SysServerTime, 2026, 12, 4, 24, 23, 59, 59, 12, 0);
    step(5); // the scene loads
    NewDayTick();
    EXPECT_EQ(hero.m_nDigTime, 0);
}

TEST_F(DailyTest, EntriesAreFoundAndLeadOn)
{
    EXPECT_EQ(CDailyState::GetIndex(DAILY_Events, 203), 3);
    EXPECT_EQ(CDailyState::GetIndex(DAILY_Events, 213), -1) << "the thirteenth";
    EXPECT_EQ(CDailyState::GetIndex(DAILY_FeedBack, 309), -1) << "never listed";
    Open(WND_DailyState, CDailyState::PAGE_HangUp, 1);
    settle();
    CUIState& daily = window(WND_DailyState);
    const CtrlRef box = daily.Ctrl("Static_GuajiBox");
    for (int n = 0; n < 5; ++n) press(box["Button_Right"]);
    EXPECT_EQ(box["Static_Name"].Caption(), "赤焰秘境");
    press(box["Button_GOLevel"]);
    EXPECT_EQ(asked("304"), "304, 103");
    EXPECT_FALSE(daily.IsFormShow());
    Open(WND_DailyState, CDailyState::PAGE_Activities, 4711);
    settle();
    EXPECT_FALSE(daily.Ctrl("Static_ActiveBox").Get<ATTR_VISIBLE>()) << "there is no such activity";
}

TEST_F(DailyTest, AnActivityTakesPlaceOnItsDays)
{
    constexpr int friday = 5, saturday = 6;
    constexpr struct {
        const char* what;
        int only, first, end, except, weekday, today;
        bool open;
    } cases[] = {
        {"a day of the week", 0, 0, 0, 0, friday, 20, true},
        {"another one", 0, 0, 0, 0, saturday, 20, false},
        {"before its only day", 3, 0, 0, 0, friday, 2, false},
        {"on it", 3, 0, 0, 0, saturday, 3, true},
        {"after it as on all days", 3, 0, 0, 0, friday, 4, true},
        {"before the first day", 0, 5, 9, 0, friday, 4, false},
        {"on the last one", 0, 5, 9, 0, friday, 8, true},
        {"when it has ended", 0, 5, 9, 0, friday, 9, false},
        {"until the seventh day", 0, 0, 0, 75, friday, 7, true},
        {"but no Friday later", 0, 0, 0, 75, friday, 8, false},
    };
    for (const auto& [what, only, first, end, except, weekday, today, open] : cases) {
        _DBC_ACTIVE activity{.onlyDay = {only}, .firstDay = {first}, .endDay = {end}, .except = {except}};
        activity.days[friday] = {1};
        EXPECT_EQ(IsOpenTimeActivity(activity, {{.weekday = weekday}, today}), open) << what;
    }
}

TEST_F(DailyTest, HoursRunUpToTheirEnd)
{
    constexpr struct {
        int hour, minute, start, end;
        HOURS daily, calendar;
    } cases[] = {
        {19, 59, 2000, 2100, HOURS_Come, HOURS_Come}, {20, 0, 2000, 2100, HOURS_Run, HOURS_Run},
        {21, 0, 2000, 2100, HOURS_Run, HOURS_Over},   {21, 1, 2000, 2100, HOURS_Over, HOURS_Over},
        {23, 0, 2200, 200, HOURS_Over, HOURS_Over},   {1, 0, 2200, 200, HOURS_Come, HOURS_Come},
        {20, 5, 2005, 2005, HOURS_Run, HOURS_None},
    };
    for (const auto& [hour, minute, start, end, daily, calendar] : cases) {
        itIs(hour, minute);
        EXPECT_EQ(HoursNow(start, end, LISTED_Daily), daily) << hour << ":" << minute;
        EXPECT_EQ(HoursNow(start, end, LISTED_Calendar), calendar) << hour << ":" << minute;
    }
}

TEST_F(DailyTest, TheCalendarListsWhatRunsFirst)
{
    itIs(18, 59);
    Open(WND_DailyState);
    Open(WND_ActiveState, CALENDAR_Activities);
    settle();
    CUIState& calendar = window(WND_ActiveState);
    const CtrlRef list = calendar.Ctrl("ShowListActiveItem");
    const auto listed = [&] { return names(list, "ActiveShowButton", "Static_Name"); };
    EXPECT_EQ(listed(), "挖矿 炼狱 材料来源 元宝来源 沙场守卫军 首领大乱斗 跑商 ");
    press(CtrlRef({list.Control()->RowAt(2).control})["ActiveShowButton"]);
    itIs(19, 0);
    pass(1.2);
    EXPECT_EQ(listed(), "沙场守卫军 挖矿 炼狱 材料来源 元宝来源 首领大乱斗 跑商 ");
    EXPECT_EQ(calendar.Ctrl("Static_Name").Caption(), "材料来源") << "what is chosen stays so";
    press(calendar.Ctrl("Button_GO"));
    EXPECT_FALSE(calendar.IsFormShow());
    EXPECT_FALSE(IsShowing(WND_DailyState)) << "he sees where he goes";
    const auto& way = RoleData<CQuestObj::SWay>();
    EXPECT_EQ(std::tuple(way.scene, way.tile.x, way.tile.y, way.name), std::tuple(1, 30, 44, std::string()));
}

TEST_F(DailyTest, TheCalendarLeadsToDungeons)
{
    hero.SetPlayerJob(2);
    Open(WND_ActiveState);
    settle();
    CUIState& calendar = window(WND_ActiveState);
    const CtrlRef list = calendar.Ctrl("ShowListActiveItem");
    EXPECT_EQ(names(list, "ActiveShowButton", "Static_State"), "---- ---- ") << "the counts are on their way";
    press(CtrlRef({list.Control()->RowAt(1).control})["ActiveShowButton"]);
    reply(CMD_GetFubenTimes, 0, std::vector<DungeonTimes>{{23, 0, 1}, {77, 1, 1}, {23, 1, 2}});
    settle();
    EXPECT_EQ(names(list, "ActiveShowButton", "Static_State"), "---- 1/2 ");
    EXPECT_EQ(names(list, "ActiveShowButton", "Static_Level"), "0转1 1转40 ");
    EXPECT_EQ(calendar.Ctrl("Static_Name").Caption(), "寒冰洞");
    EXPECT_EQ(AwardsOf(CALENDAR_Dungeons, 2).size(), 4u) << "two of six are for others";
    press(calendar.Ctrl("Button_GO"));
    const auto& way = RoleData<CQuestObj::SWay>();
    EXPECT_EQ(std::tuple(way.scene, way.tile.x, way.tile.y, way.name), std::tuple(1, 24, 18, std::string("村长")));
}

TEST_F(DailyTest, AnotherLayoutOfTheCalendarWorks)
{
    itIs(12, 0);
    const auto list = [](const std::string& panel, const std::string& row) {
        return R"(<Static><Attribute id=")" + panel + R"(" cx="300" cy="400"/><ScrollList>
            <Attribute id="Active_Info" cx="300" cy="400"/><ListItem><Attribute id=")" +
               row + R"(" cx="300" cy="40"/><Button><Attribute id="Active_Item_Button" cx="300" cy="40"/></Button>
            </ListItem></ScrollList></Static>)";
    };
    layout("ActiveForm.xml", R"(<Dialog><Attribute id="Dialog_Active_Form" cx="960" cy="560"/>)" +
                                 list("Static_Active", "TimeActiveItem_") + list("Static_Active_FuBen", "FubenItem_") +
                                 R"(<Static><Attribute id="Static_Active_Inclue" x="300" cx="600" cy="400"/>
            <Talk><Attribute id="Active_NPC"/></Talk><Button><Attribute id="Button_FlyToNpc" cx="99" cy="74"/></Button></Static>
        <Button><Attribute id="Button_Day_Fuben" y="420" cx="99" cy="74"/></Button>
        <Button><Attribute id="Button_AllDay_Active" x="100" y="420" cx="99" cy="74"/></Button>
        <Static><Attribute id="Child_Active" x="300" y="420" cx="400" cy="40"/>
            <Text><Attribute id="StaticText_Area"/></Text><Text><Attribute id="StaticText_Server"/></Text></Static></Dialog>)");
    Open(WND_ActiveState);
    settle();
    CUIState& calendar = window(WND_ActiveState);
    const CtrlRef pane = calendar.Ctrl("Static_Active_Inclue");
    press(calendar.Ctrl("Button_Day_Fuben"));
    press(calendar.Ctrl("Static_Active_FuBen", "Active_Info", "FubenItem_1", "Active_Item_Button"));
    EXPECT_EQ(TextIn(*pane["Active_NPC"].Control()), "活动NPC：  村长");
    press(calendar.Ctrl("Button_AllDay_Active"));
    EXPECT_FALSE(calendar.Ctrl("Static_Active_FuBen").Get<ATTR_VISIBLE>());
    press(calendar.Ctrl("Static_Active", "Active_Info", "TimeActiveItem_0", "Active_Item_Button"));
    EXPECT_EQ(TextIn(*pane["Active_NPC"].Control()), "活动NPC：  -");
    press(calendar.Ctrl("Static_Active", "Active_Info", "TimeActiveItem_1", "Active_Item_Button"));
    press(pane["Button_FlyToNpc"]);
    settle();
    EXPECT_TRUE(IsShowing(WND_Pata2State)) << "where nobody waits for him";
}

TEST_F(DailyTest, LoginAwardsAreListedUntilTheirDaysAreOver)
{
    constexpr int days = 7;
    itIs(12, 0);
    LoginAwards awards{.created = 1798027200}; // the 23rd of December at noon
    EXPECT_EQ(awards.Today(), 2);
    EXPECT_FALSE(awards.IsOver(days));
    awards.created -= 10 * 86400;
    EXPECT_TRUE(awards.IsOver(days));
    awards.loggedIn = 0b11;
    EXPECT_FALSE(awards.IsOver(days)) << "two wait";
    awards.taken = 0b11;
    EXPECT_TRUE(awards.IsOver(days));
}
