// What the player gets for coming, for being active, for recharging, and for the time that he was away.
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/Award.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Reward/Salary.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/World/Table.h"

using namespace test;

static const Alone alone("WelfareTest"); // it changes tables

namespace {

struct WelfareTest : ItemWindowTest {
    static bool sees(const CtrlRef& control) { return control && control.Get<ATTR_VISIBLE>(); }
    static bool lit(const CtrlRef& control) { return control.Get<ATTR_ENABLED>(); }
    static std::string text(const CtrlRef& control) { return TextIn(*control.Control()); }
    static void itIs(int day, int hour, int minute, int openDay = 12)
    {
        tTimeSystem::SetServerTime({{2026, 12, day % 7, 6 + day, hour, minute, 0}, openDay, 0}); // 6: a Sunday
    }
    CUIState& open(WND id, int subject = 0)
    {
        Open(id, subject);
        settle();
        return window(id);
    }
    template <class... V> void told(CMD command, const V&... values)
    {
        reply(command, values...);
        pass(0.1);
    }
};

} // namespace

TEST_F(WelfareTest, TheTimeAwayIsWorthWhatThePillsAllow)
{
    const char* const rates[] = {"", "Button_exp_gratis", "Button_exp_two", "Button_exp_three", "Button_exp_five"};
    const struct {
        int minutes, perMinute, rate, pills;
        const char *most, *comes;
    } cases[] = {
        {59, 10, 1, 0, "590", "14344, 1, 0"},
        {59, 10, 4, 0, "0", "累积不足一小时，不能多倍找回"},
        {150, 10, 4, 1, "6000", "缺少1个经验丹，现在可领取3600经验。花费50元宝补足，可领取6000经验。"},
        {300, 30, 4, 1, "45000", "缺少4个经验丹，现在可领取16200经验。花费200元宝补足，可领取45000经验。"},
        {120, 10, 2, 3, "2400", "缺少0个经验丹，现在可领取2400经验。花费0元宝补足，可领取2400经验。"},
        {1440, 1'000'000'000, 3, 0, "4320000000000", "现在可领取1440000000000经验。"},
    };
    CUIState& online = open(WND_OnlineState, 1);
    const CtrlRef page = online.Ctrl("Static_OutlineExp");
    EXPECT_FALSE(lit(page["Button_GetExp"])) << "there is nothing yet";
    for (const auto& [minutes, perMinute, rate, pills, most, comes] : cases) {
        for (const int pill : {478, 479, 480})
            if (pills > 0) put(pill, pill, pills);
        told(CMD_GetBaseExp, perMinute, minutes, 0);
        press(page[rates[rate]]);
        EXPECT_EQ(text(page["Text_Max_Exp"]), "你最多可获得 " + std::string(most) + " 经验");
        EXPECT_NE(last([&] { press(page["Button_GetExp"]); }).find(comes), std::string::npos) << comes;
        CObject_Bag::ClearBag(BAG_Main);
        pass(0.5);
    }
    press(page[rates[4]]);
    told(CMD_GetBaseExp, 10, 150, 0);
    EXPECT_TRUE(page[rates[4]].Get<ATTR_SELECTED>()) << "the answer came late, and he means to pay";
    told(CMD_GetExpResult, 0, 10, 150);
    EXPECT_TRUE(page[rates[4]].Get<ATTR_SELECTED>()) << "he was refused, and may try again";
    told(CMD_GetExpResult, 1, 10, 30);
    EXPECT_TRUE(page[rates[1]].Get<ATTR_SELECTED>());
    hero.SetLevel(19);
    EXPECT_EQ(outcome([&] { press(page["Button_GetExp"]); }), "达到20级才能领取累积经验");
}

TEST(Calendar, HasSixWeeksFromSundayOn)
{
    const struct {
        int year, month, before, days, first, last; // before: cells of the month before
    } months[] = {
        {2026, 11, 0, 30, 1, 12}, // it begins on a Sunday
        {2026, 8, 6, 31, 26, 5},  // on a Saturday
        {2024, 2, 4, 29, 28, 9},
        {2026, 1, 4, 31, 28, 7},
    };
    for (const auto& [year, month, before, days, first, last] : months) {
        const auto calendar = CalendarOf(year, month);
        const auto own = std::ranges::count(calendar, true, &CCalendar::inMonth);
        EXPECT_EQ(std::tuple(own, calendar[size_t(before)].day, calendar[size_t(before + days - 1)].day),
                  std::tuple(days, 1, days))
            << month;
        EXPECT_EQ(std::pair(calendar[0].day, calendar[41].day), std::pair(first, last)) << month;
    }
    EXPECT_EQ(CalendarOf(0, 0)[0].day, 0) << "the server hasn't told the date";
}

TEST_F(WelfareTest, WagesAndSigningInAreTakenOnce)
{
    itIs(5, 12, 0);
    CUIState& salary = open(WND_SalaryState);
    const auto tell = [&](int due, int times, int taken) {
        told(CMD_SalaryInfo, 0, 1500, 0, due, 0b101, times, taken, 80, 20, 500, 60);
        int tier = 1;
        while (tier < 5 && !salary.Ctrl(Numbered{"Button_Times"}[tier]).Get<ATTR_SELECTED>()) ++tier;
        return tier;
    };
    EXPECT_EQ(std::tuple(tell(-5, 1, 0), tell(0, 4, 1), tell(0, 5, 1), tell(0, 25, 1), tell(0, 26, 0)),
              std::tuple(1, 1, 2, 4, 5));
    EXPECT_FALSE(lit(salary.Ctrl("Button_GetAward")));
    EXPECT_TRUE(RoleData<Salary>().HasAward());
    tell(500, 5, 0b10);
    EXPECT_EQ(text(salary.Ctrl("Text_WeekTime")), "您本周累计在线已达1天1小时0分钟");
    EXPECT_TRUE(sees(salary.Ctrl("Button_Day5", "Pic_Finish"))) << "the third is a Thursday";
    EXPECT_FALSE(sees(salary.Ctrl("Button_Day4", "Pic_Finish")));
    EXPECT_TRUE(sees(salary.Ctrl("Pic_AlreadyGetAward")));
    press(salary.Ctrl("Button_Times1"));
    press(salary.Ctrl("Button_GetTimesAward"));
    EXPECT_EQ(asked("14367"), "14367, 1");
    press(salary.Ctrl("Button_GetAward"));
    EXPECT_EQ(asked("14366"), "14366");
    EXPECT_EQ(last([&] { press(salary.Ctrl("Button_GetAward")); }), "") << "it was due once";
}

TEST_F(WelfareTest, EachDayHasItsAward)
{
    std::vector<std::array<int, 7>> awards(1, {1, Potion, 1, -1, -1, 0, 0});
    CUIState& login = open(WND_LoginAwardState);
    const auto day = [&] { return login.Ctrl("TextAtlas_ShowDay").Caption(); };
    const auto slot = [&](int n) { press(login.Ctrl(Numbered{"Button_Day"}[n])); };
    slot(3);
    EXPECT_EQ(day(), "1") << "nobody knows yet how many there are";
    told(CMD_LoginAwardList, 10, awards);
    told(CMD_LoginAwardsData, int64_t(1'767'225'600), int64_t(0b1000'0111), int64_t(0b1));
    slot(7);
    press(login.Ctrl("Button_Next"));
    EXPECT_EQ(day(), "8");
    EXPECT_TRUE(lit(login.Ctrl("Button_GetAward")));
    slot(4);
    EXPECT_EQ(day(), "8") << "there is no eleventh";
    slot(2);
    EXPECT_EQ(day(), "9");
    EXPECT_FALSE(lit(login.Ctrl("Button_GetAward")));
    for (int n = 0; n < 4; ++n) press(login.Ctrl("Button_Prev"));
    EXPECT_TRUE(sees(login.Ctrl("Pic_Pass"))) << day();
    slot(2);
    EXPECT_EQ(last([&] {
                  press(login.Ctrl("Button_GetAward"));
                  press(login.Ctrl("Button_GetAward"));
              }),
              "点击过于频繁122, 2");
    told(CMD_GetLoginAwards, 1, 0);
    EXPECT_EQ(day(), "3") << "it goes on";
    pass(0.6);
    press(login.Ctrl("Button_GetAward"));
    slot(5);
    told(CMD_GetLoginAwards, 1, 0);
    told(CMD_LoginAwardList, 10, awards); // the line was lost
    EXPECT_EQ(day(), "5") << "he looks at another one";
    told(CMD_LoginAwardsData, int64_t(1'767'225'600), int64_t(0b1), int64_t(0b1));
    told(CMD_GetLoginAwards, 1, 0);
    EXPECT_FALSE(login.IsFormShow()) << "that was the last one";
}

TEST_F(WelfareTest, AGiftBagIsMarkedWhateverHeLooksAt)
{
    for (const int achievement : {135, 136, 137, 266}) RoleData<AchieveBits>().Set(achievement, AchieveBits::Finished);
    CUIState& gifts = open(WND_SupriseState);
    const CtrlRef page = gifts.Ctrl("Static_Suprise"), bags = page["Static_BagGrid"];
    const auto bag = [&](int n) { return bags[Numbered{"Bag_Grid_"}[n]]; };
    const auto selected = [&] {
        int n = 1;
        while (n < 16 && !bag(n)["Ani_Grid"].Get<ATTR_ANI_PLAY>()) ++n;
        return n;
    };
    EXPECT_EQ(last([&] { press(page["Button_GetAward"]); }), "101, 135");
    EXPECT_FALSE(sees(page["Button_GetAward"]));
    told(CMD_AchieveAwards, 135, 1);
    EXPECT_EQ(selected(), 2);
    pass(0.6);
    EXPECT_EQ(last([&] { press(page["Button_GetAward"]); }), "101, 136");
    press(bag(16));
    told(CMD_AchieveAwards, 136, 1);
    EXPECT_EQ(selected(), 16);
    pass(0.6);
    EXPECT_TRUE(sees(bag(2)["Pic_AlreadyGetAward"]) && !sees(bag(2)["Pic_Finish"]) && sees(bag(3)["Pic_Finish"]));
    press(page["Button_GetAward"]);
    told(CMD_AchieveAwards, 266, 1);
    EXPECT_EQ(selected(), 16) << "there is none behind it";
    press(bag(3));
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(0);
    pass(0.6);
    press(page["Button_GetAward"]);
    EXPECT_EQ(notice(), "背包已满，请先整理背包");
    EXPECT_TRUE(sees(page["Button_GetAward"]));
}

TEST_F(WelfareTest, APresentsCodeGoesWithItsCard)
{
    CUIState& hub = open(WND_WelfareState);
    press(hub.Ctrl("Button_Give"));
    told(CMD_ValidateCardFlag, 0b10);
    const CtrlRef page = hub.Ctrl("Static_GiftGive"), panel = page["Static_InputNum"];
    EXPECT_FALSE(lit(page["Button_GetGiftBag1"]));
    for (const int card : {2, 3}) {
        press(page[Numbered{"Button_GetGiftBag"}[card]]);
        EXPECT_EQ(panel["Edit_Input"].Caption(), "");
        panel["Edit_Input"].Caption("abc");
        EXPECT_EQ(last([&] { press(panel["Button_InSure"]); }), "2612, " + std::to_string(card) + ", 'abc'");
        EXPECT_FALSE(sees(panel));
        pass(0.6);
    }
}

TEST_F(WelfareTest, ActivityIsPaidByTiers)
{
    CUIState& hub = open(WND_WelfareState);
    const auto state = [&](int points, int taken) {
        hero.SetAttrib(64, taken);
        hero.SetAttrib(74, points);
        pass(0.1);
        std::string all;
        for (int tier = 1; tier <= 4; ++tier) {
            const CtrlRef panel =
                hub.Ctrl("Static_Actvity_Info", "Static_Actvity_Right", Numbered{"Static_Actvity_Award_"}[tier]);
            all += sees(panel["pic_ActivityNum"])          ? "-"
                   : sees(panel["Button_GetActvityAward"]) ? "!"
                   : sees(panel["pic_title_ok"])           ? "x"
                                                           : "?";
        }
        return all;
    };
    EXPECT_EQ(state(19, 0) + " " + state(20, 0) + " " + state(20, 1 << 8), "---- !--- x---");
    EXPECT_EQ(state(100, 1 << 8 | 1 << 22 | 1 << 23), "xxx!");
}

TEST_F(WelfareTest, WhatIsStillToDoComesFirstAndLeadsOn)
{
    const std::string bag = std::to_string(int(WND_BagState));
    const std::string arena = std::to_string(int(WND_StrengthAthleticsState));
    table<_DBC_DAYTARGE>(TBL_Daytarge,
                         {"1\t901\t0\t0\t0\t0\ta\t0\t1\t0\t无人\t0\t0", "2\t902\t0\t0\t0\t0\tb\t0\t1\t0\t-\t0\t" + bag,
                          "3\t903\t0\t0\t0\t0\tc\t0\t1\t0\t-\t0\t" + bag, "4\t904\t0\t0\t0\t0\td\t0\t0\t0\t-",
                          "5\t905\t0\t0\t0\t0\te\t0\t1\t0\t甲\t0\t" + arena});
    RoleData<AchieveBits>().Set(903, AchieveBits::Finished);
    CUIState& hub = open(WND_WelfareState);
    const auto list = [&] { return hub.Ctrl("Static_Actvity_Info", "Static_Actvity_Left", "Achieve_List"); };
    const auto row = [&](int n) { return list()[Numbered{"WillFinishListItem_"}[n]]; };
    const auto goes = [&](int n) { return sees(row(n)["Button_Fly"]); };
    EXPECT_EQ(text(list()), "b前往a无人前往e甲前往您已经达成的活跃项前往c前往");
    EXPECT_TRUE(goes(0) && goes(1) && goes(2) && !goes(3) && !goes(4));
    press(row(0)["Button_Fly"]);
    EXPECT_TRUE(IsShowing(WND_BagState) && !hub.IsFormShow());
    Close(WND_BagState);
    open(WND_WelfareState);
    press(row(1)["Button_Fly"]);
    EXPECT_FALSE(hub.IsFormShow()) << "nobody of that name is there";
    open(WND_WelfareState);
    hero.SetLevel(1);
    press(row(2)["Button_Fly"]);
    EXPECT_FALSE(IsShowing(WND_StrengthAthleticsState)) << "it opens later";
}

TEST_F(WelfareTest, WhatRunsNowOrInAMomentIsRecommended)
{
    const auto activity = [](int id, const char* name, const char* npc, int day, int start, int end) {
        std::string days;
        for (int n = 0; n < 7; ++n) days += n == day ? "1\t" : "0\t";
        return std::to_string(id) + "\t" + name + "\t\t\t\t0\t0\t0\t0\t-1\t0\t" + npc + "\t0\t1\t25\t20\t" + days +
               std::to_string(start) + "\t" + std::to_string(end);
    };
    table<_DBC_ACTIVE>(TBL_Active, {activity(7, "-", "-1", 1, 0, 2359), activity(1, "A", "甲", 1, 1400, 1500),
                                    activity(2, "B", "NULL", 1, 1433, 1500), activity(3, "C", "丙", 0, 1400, 1500)});
    CUIState& hub = open(WND_WelfareState);
    press(hub.Ctrl("Button_Online"));
    const CtrlRef page = hub.Ctrl("Static_Online_Info", "Static_Recommend");
    const auto at = [&](int day, int hour, int minute) {
        itIs(day, hour, minute);
        Announce(UIEvent::Reply, int(CMD_SysServerTime));
        pass(0.1);
        std::string all;
        for (int n = 1; n <= 3; ++n)
            if (const CtrlRef row = page[Numbered{"Button_Recommend_"}[n]]; sees(row))
                all += row["Text_Name"].Caption() + row["Text_Status"].Caption() + text(row["Text_Npc"]) + " ";
        return all;
    };
    EXPECT_EQ(at(1, 13, 55), "");
    EXPECT_EQ(at(1, 13, 56), "A准备中甲 ");
    EXPECT_EQ(at(1, 14, 30), "A进行中甲 B准备中 ");
    CQuestObj quest;
    quest.m_nID = 70'001;
    quest.m_Name = "除狼";
    quest.m_Finisher.name = "村长";
    auto& held = RoleData<CQuestObj::SLists>().held;
    held.push_back(quest);
    EXPECT_EQ(at(1, 14, 30), "除狼完成村长 A进行中甲 B准备中 ");
    held.clear();
    EXPECT_EQ(at(1, 14, 59), "A进行中甲 ");
    EXPECT_EQ(at(1, 15, 0), "");
    EXPECT_EQ(at(0, 14, 30), "C进行中丙 ") << "the others are Monday's";
    press(page["Button_Recommend_1"]["Button_Feet"]);
    EXPECT_FALSE(hub.IsFormShow());
}
