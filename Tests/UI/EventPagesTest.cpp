// The pages of the event hub: what a player reads there, and what a tap asks for.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Shop/ShopData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

using Hub = COpenServiceState;

class EventPagesTest : public ItemWindowTest {
protected:
    ~EventPagesTest() override { tTimeSystem::SetServerTime({}); }

    CtrlRef open(int event, int page, int kind = 0) // it alone goes on
    {
        RoleData<EventHub>().conditions = {{event, 1}};
        Open(WND_OpenServiceState, page, event, kind);
        settle();
        return window(WND_OpenServiceState).Page()->Ctrl();
    }
    static std::string text(const CtrlRef& ctrl) { return ctrl.Control() ? TextIn(*ctrl.Control()) : "?"; }
    // Of each row: taken, waiting, missed or not reached.
    static std::string states(const CtrlRef& page, const char* button)
    {
        constexpr int taken = 90001;
        std::string all;
        for (int n = 0; const CtrlRef row = page["Award_List"][std::to_string(n)][button]; ++n)
            all += row["Button_GetAward"].Get<ATTR_VISIBLE>()             ? '!'
                   : row["Pic_Pass"].Get<ATTR_VISIBLE>()                  ? 'x'
                   : row["Pic_Finish"].Get<ATTR_PIC>() == GetUIPic(taken) ? '+'
                                                                          : '-';
        return all;
    }
    std::string after(const CtrlRef& touched) // what is asked or said then
    {
        ModItem()->Request_OneKeyReEquip();
        while (asked() != "610") {}
        return outcome([&] { press(touched); });
    }
    static CtrlRef rowOf(const CtrlRef& page, int n, const char* button) // from 0
    {
        return page["Award_List"][std::to_string(n)][button];
    }
};

} // namespace

TEST_F(EventPagesTest, StepsAreTakenOneByOne)
{
    put(1, Potion);
    const std::vector<RechargeAward> awards{{1, Ring, 2, 1}, {2, Ruby}, {2, Potion, 3}, {0, Ring}, {99, Ring}};
    const std::vector<std::string> titles{"甲"}; // the others have none
    const struct {
        int event, page, kind;
        const char *button, *says;
        std::function<void()> comes;
        const char* asks; // for the second step
    } pages[] = {
        {1005, Hub::PAGE_DayRecharge, 0, "Button_DayRecharge", "您今日已充值700元宝!",
         [&] { reply(CMD_DayRecharge, 3, 1, 700, 3, awards, titles); }, "14476, 2"},
        {1006, Hub::PAGE_Cost, 0, "Button_Cost", "您今日已消费元宝：0活动时间：剩余01小时",
         [&] { reply(CMD_CostReturn, 3'700, 3, awards, titles), reply(CMD_SendConsumeYbMessage, 3, 1, -5); },
         "14402, 2"},
        {1007, Hub::PAGE_Extraction, 0, "Button_Extraction", "您今日已提取元宝：9",
         [&] { reply(CMD_ChargeReturn, 60, 3, awards, titles), reply(CMD_GetDrawYbInfo, 3, 1, 9); }, "14405, 2"},
        {1008, Hub::PAGE_TotalDays, 0, "Button_Total", "第3天",
         [&] { reply(CMD_AppAcculateDrawYbDayAward, 3, 1, 3, awards); }, "14441, 2"},
        {1009, Hub::PAGE_RideUp, 0, "Button_RideUp", "甲", [&] { reply(CMD_SystemLead, 3, 1, 3, awards, titles); },
         "14472, 2"},
        {1010, Hub::PAGE_Exchange, 0, "Button_SelectItem", "甲",
         [&] { reply(CMD_ExchangeAwardList, 3, awards, titles), reply(CMD_ExchangeStata, 3, 1); }, "14458, 2"},
        {1011, Hub::PAGE_TreasureHunt, 0, "", "您已经寻宝12次",
         [&] { reply(CMD_XunbaoYouli, 3, 1, 3, 12, awards, titles); }, "14474, 2"},
        {1016, Hub::PAGE_Ranking, COMPETITION_Hero, "Button_Competitive", "英雄等级您的英雄等级:【0转】0级",
         [&] {
             reply(CMD_NewActiviyData, std::vector<Competition::Step>{{3, 7, 5, 0, "甲"}},
                   std::vector<Competition::Award>());
             reply(CMD_SendNewActivityActorMassge, std::vector<Competition::State>{{1, 9, 0, 0}, {3, 3, 3, 1}});
         },
         "14337, 3, 2"},
    };
    for (const auto& page : pages) {
        const CtrlRef panel = open(page.event, page.page, page.kind);
        EXPECT_EQ(states(panel, page.button), "");
        page.comes();
        settle();
        EXPECT_EQ(states(panel, page.button), "+!-") << page.button;
        EXPECT_NE(text(panel).find(page.says), std::string::npos) << text(panel);
        EXPECT_EQ(after(rowOf(panel, 1, page.button)["Button_GetAward"]), page.asks);
    }
    const CtrlRef ranking = window(WND_OpenServiceState).Page()->Ctrl();
    EXPECT_EQ(text(rowOf(ranking, 0, "Button_Competitive")["Text_Name"]), "甲5/5");
    EXPECT_NE(after(ranking["Button_LookGet"]).find("英雄竞赛"), std::string::npos);
    EXPECT_EQ(CRankingPage::GetActiveName(3, 1), "恭喜您获得了开服{007【甲】}{002英雄福利}\\n点击【确定】领取奖励");
    EXPECT_EQ(CRankingPage::GetActiveName(3, 4) + CRankingPage::GetActiveName(5, 1), "");
}

TEST_F(EventPagesTest, ALayoutMayHaveTitlesAndPlacesOfAContestApart)
{
    layout("OpenServiceForm.xml", R"(<Dialog><Attribute id="Dialog_OpenService"/>
        <Static><Attribute id="Static_Competitive"/><ScrollList><Attribute id="Award_List" cx="400" cy="400"/>
            <ListItem><Attribute cx="400" cy="80"/><Static><Attribute id="Button_Competitive"/>
                <TextTTF><Attribute id="Text_Name"/></TextTTF><TextTTF><Attribute id="Text_Num"/></TextTTF>
            </Static></ListItem></ScrollList></Static></Dialog>)");
    const CtrlRef page = open(1016, Hub::PAGE_Ranking, COMPETITION_Hero);
    reply(CMD_NewActiviyData, std::vector<Competition::Step>{{3, 7, 5, 0, "甲"}}, std::vector<Competition::Award>());
    reply(CMD_SendNewActivityActorMassge, std::vector<Competition::State>{{3, 3, 3, 1}});
    settle();
    const CtrlRef row = rowOf(page, 0, "Button_Competitive");
    EXPECT_EQ(row["Text_Name"].Caption() + "|" + row["Text_Num"].Caption(), "甲|5/5");
}

TEST_F(EventPagesTest, AFullBagTakesNothing)
{
    reply(CMD_AppAcculateDrawYbDayAward, 1, 0, 1, std::vector<RechargeAward>());
    const CtrlRef panel = open(1008, Hub::PAGE_TotalDays);
    for (int n = 1; n <= 8; ++n) put(n, Ring);
    EXPECT_EQ(after(rowOf(panel, 0, "Button_Total")["Button_GetAward"]), "背包已满，请先整理背包");
}

TEST_F(EventPagesTest, TheLastOfManyStepsIsTakenWhereItStands)
{
    constexpr int steps = 20;
    const std::vector<RechargeAward> awards;
    const std::vector<std::string> titles;
    reply(CMD_CostReturn, 60, steps, awards, titles);
    reply(CMD_SendConsumeYbMessage, 0xfffff, 0x7ffff, 9);
    const CtrlRef panel = open(1006, Hub::PAGE_Cost);
    const auto place = [&] { return panel["Award_List"]["19"].Get<ATTR_WORLD_RECT>(); };
    const auto before = place();
    EXPECT_GE(before.y, panel["Award_List"].Get<ATTR_WORLD_RECT>().y) << "it has come into view";
    EXPECT_TRUE(Hub::HasGetAward());
    reply(CMD_SendConsumeYbMessage, 0xfffff, 0xfffff, 9);
    settle();
    EXPECT_EQ(states(panel, "Button_Cost"), std::string(steps, '+'));
    EXPECT_EQ(place().y, before.y);
    EXPECT_FALSE(Hub::HasGetAward());
    EXPECT_FALSE(window(WND_OpenServiceState)
                     .Ctrl("Static_Table", "TableButton0", "Table_Button", "Button_Chose", "Ani_Go")
                     .Get<ATTR_ANI_PLAY>());
    for (const auto& [told, shown] : {std::pair{2'000'000'000, 100}, {-1, 0}}) {
        reply(CMD_CostReturn, 60, told, awards, titles);
        settle();
        EXPECT_EQ(states(panel, "Button_Cost").size(), shown);
    }
}

TEST_F(EventPagesTest, DaysAndLevelsAreTakenWhenTheyHaveCome)
{
    const auto days = [](int count) { return std::vector<RechargeShowAward>{{2, Ring, 1}, {count, Ruby, 9, 2}}; };
    RoleData<LoginAwards>() = {.loggedIn = 0b10011, .taken = 0b1};
    reply(CMD_LoginAwardList, 7, days(7));
    CtrlRef panel = open(1003, Hub::PAGE_LoginAward);
    EXPECT_EQ(states(panel, "Button_Login"), "+!xx!--");
    EXPECT_EQ(after(rowOf(panel, 1, "Button_Login")["Button_GetAward"]), "122, 2");

    RoleData<AchieveBits>().Set(AchieveOfVip(13), AchieveBits::Finished);
    reply(CMD_VIPAwardList, 18, days(18));
    panel = open(1002, Hub::PAGE_VipAward);
    EXPECT_EQ(states(panel, "Button_Vip"), "------------!-----");
    EXPECT_EQ(after(rowOf(panel, 12, "Button_Vip")["Button_GetAward"]), "101, 245");

    tTimeSystem::SetServerTime({{}, 7});
    reply(CMD_InvestAwardList, 4, std::vector<RechargeShowAward>{{2, Ring, 1, 3, 1}});
    panel = open(1004, Hub::PAGE_Invest);
    EXPECT_EQ(states(panel, "Button_Invenst"), "----");
    EXPECT_TRUE(rowOf(panel, 1, "Button_Invenst")["Button_Award0"].Get<ATTR_VISIBLE>()) << "whoever he is";
    hero.m_Attrib.nIngot = 998;
    EXPECT_EQ(after(panel["Button_OpenInvenst"]), "还差1元宝，现在就去充值吗？14361, 1");
    reply(CMD_Invest, 1, 5);
    reply(CMD_GetInvestAward, 1, 0b10);
    settle();
    EXPECT_EQ(states(panel, "Button_Invenst"), "+!!-");
    EXPECT_FALSE(panel["Button_OpenInvenst"].Get<ATTR_VISIBLE>());
    reply(CMD_SysServerTime, 2026, 12, 5, 25, 0, 0, 0, 8, 0);
    settle();
    EXPECT_EQ(states(panel, "Button_Invenst"), "+!!!") << "midnight has passed";
}

TEST_F(EventPagesTest, EachDayNamesItsBest)
{
    tTimeSystem::SetServerTime({{}, 2});
    const CtrlRef panel = open(1001, Hub::PAGE_Activities);
    reply(CMD_GetTenDaysAwardName, std::vector<OpenServerAwardName>{{1, {{"甲", 1}, {"乙", 9}}}, {3, {{"丙", 2}}}});
    settle();
    const auto names = [&](int day) {
        const CtrlRef row = panel["OpenService_List"][std::to_string(day - 1)]["Item_Skill_Button"];
        std::string all;
        for (const char* name : {"Static_Name1", "Static_Name2", "Static_Name3"}) all += row[name].Caption() + " ";
        return all;
    };
    EXPECT_EQ(names(1), "战士:甲 乙 未有获奖者 ");
    EXPECT_EQ(names(2), "未有获奖者 未有获奖者 未有获奖者 ");
    EXPECT_EQ(names(3), " 尚未开始  ");
    EXPECT_EQ(after(panel["Button_LevelYB"]), "14397, -1");
    reply(CMD_ClosedBetaTest, 0b11, 0b01, 1);
    settle();
    EXPECT_EQ(after(panel["Static_LevelYB"]["List_Award"]["1"]["Button_GetAward"]), "14397, 2");
    // Nobody gives the ingots now: their list has no way in.
    EXPECT_FALSE(panel["Button_DailyYB"].Get<ATTR_VISIBLE>());
    panel["Button_DailyYB"].Control()->Send(UI_CLICK);
    RoleData<AchieveBits>().Set(268, AchieveBits::Finished);
    reply(CMD_AchieveAwards, 1, 0);
    settle();
    EXPECT_EQ(states(panel["Static_DailyYB"], "Button_Daily"), "-!-");
    EXPECT_EQ(after(rowOf(panel["Static_DailyYB"], 1, "Button_Daily")["Button_GetAward"]), "101, 268");
}

TEST_F(EventPagesTest, GiftsSayWhenTheyCanBeTaken)
{
    const auto button = [](const CtrlRef& ctrl) {
        return !ctrl.Get<ATTR_VISIBLE>() ? "gone" : ctrl.Get<ATTR_ENABLED>() ? "lit" : "grey";
    };
    const struct {
        int event, page;
        const char* button;
        std::vector<std::function<void()>> comes;
        const char* is;   // after each of these
        const char* asks; // for the first
    } pages[] = {
        {1018,
         Hub::PAGE_LuckGift,
         "Button_GetGift",
         {[&] { reply(CMD_LuckyGift, 0, 0, 0, 2, std::vector{int(Ring)}); },
          [&] { reply(CMD_LuckyGift, 0, 0, 0, -2, std::vector<int>()); }},
         "lit grey ",
         "14445, 1"},
        {1029,
         Hub::PAGE_MergeGift,
         "Button_GetGift",
         {[&] { reply(CMD_CombineGift, 1, std::vector<MergeServerAwardItem>(1)); },
          [&] { reply(CMD_CombineGift, 2, std::vector<MergeServerAwardItem>()); },
          [&] { reply(CMD_CombineGift, 0, std::vector<MergeServerAwardItem>()); }},
         "lit gone gone ",
         "14463, 1"},
        {1021,
         Hub::PAGE_Christmas,
         "Button_GetAward",
         {[&] { reply(CMD_GetSDLoginAward, 1, 0); }, [&] { reply(CMD_GetSDLoginAward, 1, 1); },
          [&] { reply(CMD_GetSDLoginAward, 1, 2); }, [&] { reply(CMD_GetSDLoginAward, 0, 0); }},
         "lit gone lit gone ",
         "14412"},
        {1023, Hub::PAGE_NewYear, "Button_GetAward", {[&] { reply(CMD_GetYDLoginAward, 1, 0); }}, "lit ", "14411"},
        {1022,
         Hub::PAGE_ChristmasGift,
         "Button_GetAward",
         {[&] { reply(CMD_GetSDRechargeAward, 1, 0, 300, 0, 1); },
          [&] { reply(CMD_GetSDRechargeAward, 1, 1, 300, 100, 4); }},
         "lit gone ",
         "14410"},
        {1024,
         Hub::PAGE_NewYearGift,
         "Button_GetAward",
         {[&] { reply(CMD_GetYDRechargeAward, 1, 0, 1, 1, -3); }},
         "lit ",
         "14409"},
        {1025,
         Hub::PAGE_DayReturn,
         "Button_GetAward",
         {[&] { reply(CMD_DrawYbRebate, 60, 1, 2, "今天", std::vector<int>()); },
          [&] { reply(CMD_DrawYbRebate, -1, 1, 2, "", std::vector<int>()); }},
         "lit grey ",
         "14444, 1"},
        {1027,
         Hub::PAGE_LoopRecharge,
         "Button_GetAward",
         {[&] { reply(CMD_CircleCharge, 500, 1'300, 2, -1); }, [&] { reply(CMD_CircleCharge, 500, 1'300, -2, 0); }},
         "lit grey ",
         "14446, 1"},
    };
    for (const auto& page : pages) {
        const CtrlRef panel = open(page.event, page.page);
        std::string is;
        for (const auto& comes : page.comes) {
            comes();
            settle();
            is += std::string(button(panel[page.button])) + " ";
            if (&comes == &page.comes.front()) EXPECT_EQ(after(panel[page.button]), page.asks);
        }
        EXPECT_EQ(is, page.is) << page.event;
    }
    const auto says = [&](int taken) {
        reply(CMD_GetSDRechargeAward, 0, 0, 300, 100, taken);
        return text(open(1022, Hub::PAGE_ChristmasGift)["Static_NeedNum"]);
    };
    EXPECT_EQ(says(4), "您当前已充值300元宝,还差100元宝即可领取丰厚礼包！");
    EXPECT_EQ(says(5), "您当前已充值300元宝,今天已经领取完了，请明天再来！");
}

TEST_F(EventPagesTest, ExpertsKeepTheirFiguresApart)
{
    const std::vector<RechargeAward> awards{{1, Ring}, {1, Ruby}, {1, Potion}, {1, Ring}, {1, Ruby}, {2, Ring}};
    const std::vector<std::string> titles{"第1名", "第2名"};
    const std::vector<CRechargeList> ranking{{1, "甲", "剑"}};
    CtrlRef panel = open(1014, Hub::PAGE_Expert, EXPERT_Recharge);
    reply(CMD_AppstoreChargeExpert, 0, 0, 2'000, 2, ranking, awards, titles, 3);
    reply(CMD_AppstoreConsumeExpert, 0, 0, -7, 2, ranking, awards, titles, 0);
    settle();
    EXPECT_EQ(text(panel["Static_MyInfo"]), "您已充值2000元宝，目前排在第3名");
    EXPECT_EQ(after(panel["Pic_Rankings"]["Button_LookUp"]), "14486, 1");
    const auto cells = [&](int step) {
        int shown = 0;
        for (int n = 1; n <= 4; ++n)
            shown += panel["Award_List"][std::to_string(step)][Numbered{"Button_Award"}[n]].Get<ATTR_VISIBLE>();
        return shown;
    };
    EXPECT_EQ(cells(0), 4);
    EXPECT_EQ(cells(1), 1);
    press(panel["Award_List"]["0"]["Button_Award4"]);
    settle();
    EXPECT_TRUE(IsShowing(WND_MoreAwardState)) << "the last one has all of them";
    Close(WND_MoreAwardState);
    panel = open(1015, Hub::PAGE_Expert, EXPERT_Cost);
    EXPECT_EQ(text(panel["Static_MyInfo"]), "您已消费0元宝，还没有上榜");
    EXPECT_EQ(after(panel["Pic_Rankings"]["Button_LookUp"]), "14486, 2");
    for (const bool isOfCosts : {false, true}) {
        reply(CMD_LastChargeExpertList, std::vector<CRechargeRank>{{"1", "甲", 900}});
        settle();
        EXPECT_EQ(IsShowing(WND_RechargeRankState), isOfCosts);
    }
}

TEST_F(EventPagesTest, TheBestAreNamedWithWhatTheyGet)
{
    using Names = std::vector<std::string>;
    CtrlRef panel = open(1032, Hub::PAGE_LevelOrdeal);
    reply(CMD_GetCombineDaysAwardName, std::vector<OrdealRanking>{{2, {"谁"}}, {3, {"甲", "乙"}}, {5, {"谁"}}});
    settle();
    EXPECT_EQ(panel["Text_Name1"].Caption() + panel["Text_Name2"].Caption() + panel["Text_Name3"].Caption(),
              "甲乙虚位以待");
    EXPECT_EQ(panel["Item_Button1"].Get<ATTR_PARAM_INT64>(), 3011);
    EXPECT_EQ(panel["Item_Button6"].Get<ATTR_PARAM_INT64>(), -1);

    panel = open(1034, Hub::PAGE_BattleField);
    reply(CMD_CombineDefendSbkData, "谁", Names());
    reply(CMD_CombineFirstSbkData, "甲}", Names{"{乙", "丙"});
    settle();
    EXPECT_EQ(panel["TopOne"].Caption() + text(panel["TopOther"]), "甲}｛乙丙");

    panel = open(1026, Hub::PAGE_RechargeReturn);
    reply(CMD_AppstoreGetChrageRanking, Names{"甲"});
    settle();
    EXPECT_EQ(text(rowOf(panel, 0, "Button_Return")) + text(rowOf(panel, 1, "Button_Return")),
              "第1名甲50%提取返利第2名40%提取返利");
}

TEST(EventLightTest, RestsOnEachOfItsCells)
{
    constexpr int frame = 16;
    for (int goal = 1; goal <= CEventLight::kCells; ++goal)
        for (const int again : {0, 2'000, 4'200}) { // a second draw comes while it runs
            CEventLight light;
            light.Start(goal);
            int64_t now = 0;
            for (; now < again; now += frame) light.Step(now);
            if (again > 0) light.Start(goal % CEventLight::kCells + 1);
            while (light.IsRunning()) light.Step(now += frame);
            EXPECT_EQ(light.Cell(), goal) << again;
            EXPECT_TRUE(now - again > 4'400 && now - again < 8'000) << now;
        }
    CEventLight light;
    light.Start(CEventLight::kCells + 1);
    for (int64_t now = 0; light.IsRunning() && now < 20'000; now += frame) light.Step(now);
    EXPECT_FALSE(light.IsRunning()) << "it gives up";
}

TEST_F(EventPagesTest, PrizesAreToldWhenTheWheelRests)
{
    using Prizes = std::vector<EventWheel::Prize>;
    const auto prize = [](int item) { return EventWheel::Prize{.item = item, .count = 1}; };
    const std::string ring = "恭喜您抽中了" + CObject_Item::GetItemName(Ring),
                      ruby = "恭喜您抽中了" + CObject_Item::GetItemName(Ruby);
    reply(CMD_SendTransferInfo, 1, 0, 20, 9, 60, Prizes{prize(Potion), prize(Ring), prize(Ring)});
    CtrlRef panel = open(1019, Hub::PAGE_LuckWheel);
    const auto covered = [&] { return panel["Pic_Mask"].Get<ATTR_VISIBLE>(); };
    EXPECT_TRUE(panel["Button_Luck1"].Get<ATTR_ENABLED>() && !panel["Button_Luck10"].Get<ATTR_ENABLED>());
    EXPECT_EQ(after(panel["Button_Luck1"]), "14448, 1");

    reply(CMD_SendTransferLottery, 0, Prizes{prize(Ring)});
    pass(2);
    EXPECT_TRUE(covered());
    Close(WND_OpenServiceState); // it goes on when he comes back
    panel = open(1019, Hub::PAGE_LuckWheel);
    EXPECT_TRUE(covered());
    EXPECT_TRUE(comes([&] { return !covered(); }));
    EXPECT_EQ(notice(), ring);
    EXPECT_TRUE(panel["Pic_LuckWheel"]["Button_Item3"]["Ani_Grid"].Get<ATTR_ANI_PLAY>()) << "the last of the same";

    reply(CMD_SendTransferLottery, 0, Prizes{prize(Ruby)});
    EXPECT_EQ(notice(), ruby) << "it is on no slot";

    open(1006, Hub::PAGE_Cost);
    reply(CMD_SendTransferLottery, 0, Prizes{prize(Ring), prize(Ruby)});
    EXPECT_EQ(notice(), "");
    panel = open(1019, Hub::PAGE_LuckWheel);
    EXPECT_TRUE(covered());
    EXPECT_TRUE(comes([&] { return !covered(); }));
    pass(1);
    EXPECT_EQ(notice(), ring + ruby);

    const auto first = [&] { return panel["Pic_LuckWheel"]["Button_Item1"].Get<ATTR_PARAM_INT64>(); };
    reply(CMD_SendTransferInfo, 2, 0, 20, 9, 60, Prizes{prize(Ring)});
    reply(CMD_SendTransferLottery, 0, Prizes{prize(Ring)});
    settle();
    reply(CMD_SendTransferFlashInfo, 30, Prizes{prize(Ruby)});
    settle();
    EXPECT_EQ(text(panel["Text_NextSpend"]), "下次抽奖：30元宝");
    EXPECT_EQ(first(), Ring) << "they don't change below the light";
    EXPECT_TRUE(comes([&] { return !covered(); }));
    EXPECT_EQ(first(), Ruby);
    EXPECT_FALSE(panel["Pic_LuckWheel"]["Button_Item1"]["Ani_Grid"].Get<ATTR_ANI_PLAY>()) << "he hasn't won that";

    const auto twice = [&](const char* button) { return last([&] { press(panel[button]), press(panel[button]); }); };
    notice();
    EXPECT_EQ(twice("Button_Refresh"), "14450") << "he hasn't seen the other prizes";
    EXPECT_EQ(twice("Button_Luck1"), "");
    pass(1);
    reply(CMD_SendTransferFlashInfo, 30, Prizes{prize(Ring)});
    EXPECT_EQ(twice("Button_Refresh"), "") << "nor read them";
    settle();
    EXPECT_EQ(twice("Button_Luck1"), "14448, 1") << "nor the next price";
}

TEST_F(EventPagesTest, GoodsAreBoughtInTheSmallBox)
{
    hero.m_Attrib.nIngot = hero.m_Attrib.nCoins = 1'000;
    const struct {
        int event, page;
        const char* list;
        std::function<void()> comes;
        const char *says, *asks;
    } shops[] = {
        {1020, Hub::PAGE_Discount, "Discount_List",
         [&] {
             reply(CMD_DiscountItem, 90'061, 59,
                   std::vector<DiscountItem>{{3, Potion, -1, 9, 6, 6}, {3, Ruby, 2, 9, 5, 6}, {3, Ring, 0, 9, 5, 6}});
         },
         "剩余次数：2次", "14470, 3, 360, 1"},
        {1030, Hub::PAGE_MysteryShop, "Mergeshop_List",
         [&] {
             reply(CMD_CombineMysticItem, 3'661, 20,
                   std::vector<MysticShop::Good>{
                       {int(Potion), 3, 6, 9, 0}, {int(Ruby), 3, 5, 9, 0}, {int(Ring), 3, 5, 9, 1}});
         },
         "01小时01分钟0", "620, 360, 2, 3"},
    };
    for (const auto& shop : shops) {
        const CtrlRef panel = open(shop.event, shop.page);
        shop.comes();
        pass(0.1);
        EXPECT_EQ(after(panel["Button_Fresh"]), "") << "he hasn't read these, and others cost ingots";
        settle();
        EXPECT_NE(after(panel["Button_Fresh"]), "");
        shop.comes();
        settle();
        EXPECT_NE(text(panel).find(shop.says), std::string::npos) << text(panel);
        const auto cell = [&](int n) { return panel[shop.list]["0"][Numbered{"ShopInfoButton_"}[n]]; };
        press(cell(2)); // it is sold out
        settle();
        EXPECT_TRUE(IsShowing(WND_ToolTipOtherState)) << "the one without buttons";
        press(cell(1));
        pressTip(1);
        settle();
        ASSERT_TRUE(IsShowing(WND_ECShopBox));
        EXPECT_EQ(after(window(WND_ECShopBox).Ctrl("ECShop_Box_Buy")), shop.asks);
        press(cell(1));
        press(cell(1));
        settle();
        EXPECT_TRUE(IsShowing(WND_ECShopBox)) << "a double tap leads there at once";
        shop.comes();
        settle();
        EXPECT_TRUE(IsShowing(WND_ECShopBox));
        reply(CMD_DiscountItem, 0, 0, std::vector<DiscountItem>{{3, Ruby, 2, 9, 8, 6}});
        reply(CMD_CombineMysticItem, 0, 0, std::vector<MysticShop::Good>{{int(Potion), 3, 6, 9, 0}});
        settle();
        EXPECT_FALSE(IsShowing(WND_ECShopBox)) << "it has another price, or isn't there";
    }
}
