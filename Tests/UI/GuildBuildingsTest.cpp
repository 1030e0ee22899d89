// What the guild has built, what members get there, and what they lay down for each other.
#include "Engine/Base/Records/Guild.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Guild/FactionAccessState.h"
#include "Engine/UI/UIState/Guild/FactionExpeditionState.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Tests/UI/GuildWindows.h"

using namespace test;

namespace {

class GuildBuildingsTest : public GuildWindowTest {
protected:
    CUIState& show(WND id)
    {
        Open(id);
        settle();
        return window(id);
    }
    std::string click(const CtrlRef& button)
    {
        return last([&] { press(button); });
    }
    std::string agree() // to what he is asked
    {
        settle();
        return click(MsgBoxState()->Ctrl("Button_Enter"));
    }
};

} // namespace

TEST_F(GuildBuildingsTest, ABuildingIsRaisedByWhoMay)
{
    constexpr int highest = 20;
    CUIState& tip = window(WND_FactionToolTipState);
    for (const GUILD_POST post : {GUILD_Leader, GUILD_HallMaster}) {
        belong(post);
        CUIState& grounds = show(WND_FactionBuildState);
        const auto buttons = [&](int level, const char* building) {
            reply(CMD_GuildBuildLevel, level, level, level, level);
            settle();
            press(grounds.Ctrl("View_Map", building));
            settle();
            int count = 0;
            for (int n = 1; tip.IsFormShow() && n <= 2; ++n)
                count += tip.Ctrl("Function", Numbered{"Tooltip_Function_"}[n]).Get<ATTR_VISIBLE>();
            return count;
        };
        EXPECT_EQ(buttons(-1, "Button_Shop"), 0) << "not built yet";
        Close(WND_SampleTooltipState);
        EXPECT_EQ(buttons(highest, "Button_Shop"), 1);
        tip.OnClose();
        EXPECT_EQ(buttons(3, "Button_Main"), 2);
        const std::string raised = click(tip.Ctrl("Function", "Tooltip_Function_2"));
        EXPECT_EQ(raised,
                  post == GUILD_Leader ? "您确定要花费32000行会资金,升级行会大厅？" : "只有首领和副首领才能这样做");
        Close(WND_FactionBuildState);
        settle();
    }
}

TEST_F(GuildBuildingsTest, HeIsAskedForThePriceOfTheNextStep)
{
    belong(GUILD_Leader);
    CUIState& grounds = show(WND_FactionBuildState);
    CUIState& tip = window(WND_FactionToolTipState);
    const auto raisedTo = [&](int level) {
        reply(CMD_GuildBuildLevel, 9, level, 1, 1);
        pass(0.1);
        settle();
    };
    raisedTo(3);
    press(grounds.Ctrl("View_Map", "Button_Shop"));
    settle();
    raisedTo(4); // by another leader
    EXPECT_FALSE(tip.IsFormShow()) << "it tells of the old price";
    press(grounds.Ctrl("View_Map", "Button_Shop"));
    settle();
    press(tip.Ctrl("Function", "Tooltip_Function_2"));
    settle();
    raisedTo(5);
    EXPECT_NE(TextIn(*MsgBoxState()->Ctrl().Control()).find("48000"), std::string::npos);
    EXPECT_EQ(agree(), "2644, 2");
    press(grounds.Ctrl("View_Map", "Button_Shop"));
    settle();
    EXPECT_FALSE(tip.Ctrl("Function", "Tooltip_Function_2").Get<ATTR_VISIBLE>()) << "its next step costs more";

    CUIState& lights = show(WND_FactionAureoleState);
    press(lights.Ctrl("Pic_Item3", "Button_Open"));
    settle();
    press(MsgBoxState()->Ctrl("Button_Check")); // don't ask again
    EXPECT_EQ(agree(), "2643, 3");
    EXPECT_EQ(click(lights.Ctrl("Pic_Item3", "Button_Open")), "2643, 3");
}

TEST_F(GuildBuildingsTest, ThePauseGoesOnWhileNobodyLooks)
{
    belong(GUILD_Leader);
    reply(CMD_GuildBuildUpLeftTime, 3725);
    CUIState& grounds = show(WND_FactionBuildState);
    const auto queue = [&] { return TextIn(*grounds.Ctrl("Text_Queue").Control()); };
    EXPECT_NE(queue().find("01:02:0"), std::string::npos) << queue();
    EXPECT_EQ(click(grounds.Ctrl("Button_QuitQueue")), "2688");
    Close(WND_FactionBuildState);
    pass(10);
    show(WND_FactionBuildState);
    EXPECT_NE(queue().find("01:01:5"), std::string::npos) << queue();
    reply(CMD_GuildBuildUpLeftTime, 0);
    settle();
    EXPECT_FALSE(grounds.Ctrl("Button_QuitQueue").Get<ATTR_VISIBLE>());
}

TEST_F(GuildBuildingsTest, TheLightRestsWhereThePrizeIs)
{
    belong(GUILD_Member);
    CUIState& wheel = show(WND_FactionExpeditionState);
    const CtrlRef start = wheel.Ctrl("Button_Expedition"), take = wheel.Ctrl("Button_GetAward");
    const auto log = [&] { return TextIn(*wheel.Ctrl("View_Event", "Text_Event").Control()); };
    reply(CMD_MoonBoxItemData, 20, 0);
    EXPECT_EQ(click(start), "今天的探宝次数已经用完了");
    reply(CMD_MoonBoxLeftTimes, 5, 5);
    EXPECT_EQ(click(start), "你的贡献不够") << "not told yet";
    reply(CMD_GuildTotalGX, 100);
    EXPECT_EQ(click(start), "2661");
    EXPECT_EQ(click(start), "") << "one run at a time";
    reply(CMD_MoonBoxExplorerResult, 0, 0, 4, 0);
    settle();
    EXPECT_TRUE(start.Get<ATTR_ENABLED>()) << "no prize: nothing turns";

    const int gem = 3510, nowhere = 999'999;
    const auto run = [&](int prize) {
        EXPECT_EQ(click(start), "2661");
        reply(CMD_MoonBoxExplorerResult, 0, prize, 3, 0);
        pass(4);
        EXPECT_FALSE(take.Get<ATTR_ENABLED>()) << "it still turns";
        pass(25);
        EXPECT_TRUE(take.Get<ATTR_ENABLED>());
        EXPECT_FALSE(start.Get<ATTR_VISIBLE>());
    };
    const auto takes = [&] {
        press(take);
        return asked("2662") + ", " + asked();
    };
    run(gem);
    EXPECT_EQ(log(), "恭喜你，获得了强化石");
    EXPECT_EQ(takes(), "2662, 2659") << "his bag may be full";
    run(nowhere);
    EXPECT_EQ(log(), "恭喜你，获得了强化石");
    takes();

    EXPECT_EQ(click(start), "2661");
    reply(CMD_MoonBoxExplorerResult, 0, gem, 2, 0);
    pass(1);
    Close(WND_FactionExpeditionState);
    settle();
    show(WND_FactionExpeditionState);
    EXPECT_EQ(takes(), "2662, 2659") << "closed while it turned";

    EXPECT_TRUE(HasNumber("1970,97", 97));
    EXPECT_FALSE(HasNumber("1970;1971", 97));
}

TEST_F(GuildBuildingsTest, TheShopSellsWhatTheContributionPaysFor)
{
    belong(GUILD_Member);
    reply(CMD_GuildTotalGX, 25);
    reply(CMD_GuildBuildLevel, 1, 1, 1, 1);
    CUIState& shop = show(WND_FactionShopState);
    CUIState& box = window(WND_FactionShopBuyState);
    const auto shown = [&](int n) { return shop.Ctrl(Numbered{"Button_Buy_"}[n]).Get<ATTR_VISIBLE>(); };
    EXPECT_TRUE(shown(3));
    EXPECT_FALSE(shown(5)) << "the guild's shop is too small";
    EXPECT_EQ(click(shop.Ctrl("Button_Buy_4")), "你的贡献不够");
    const auto buy = [&](const char* button) {
        press(shop.Ctrl("Button_Buy_3")); // for 10
        settle();
        press(box.Ctrl(button));
        return click(box.Ctrl("Button_Buy"));
    };
    EXPECT_EQ(buy("Button_Max"), "2657, 391, 2");
    EXPECT_EQ(buy("Button_Add"), "2657, 391, 2") << "from the last number, and no more than he can pay";
    EXPECT_EQ(buy("Button_Sub"), "2657, 391, 1");
    EXPECT_EQ(buy("Button_Sub"), "") << "none";
    settle();
    press(shop.Ctrl("Button_NextPage"));
    settle();
    EXPECT_FALSE(shown(5)) << "ten goods";
}

TEST_F(GuildBuildingsTest, BeastsWaitForTheTablet)
{
    belong(GUILD_Member);
    reply(CMD_GuildBuildLevel, 1, 1, 1, 11);
    CUIState& tablet = show(WND_FactionBeastTabletState);
    const std::string locked = "神兽碑的等级还不够";
    const CtrlRef more = tablet.Ctrl("Button_IncreaseStart"), alone = tablet.Ctrl("Button_PersonChallenge");
    press(more);
    EXPECT_EQ(click(alone), "2654, 1, 0, 2");
    press(tablet.Ctrl("Button_Monster2"));
    EXPECT_EQ(click(more), locked);
    EXPECT_EQ(click(alone), "2654, 1, 10, 1");
    reply(CMD_GuildBossData, 3, 4, 0, 0, 1);
    settle();
    EXPECT_EQ(click(tablet.Ctrl("Button_GoChallenge")), "2654, 3, 10, 1");
    EXPECT_FALSE(tablet.Ctrl("Button_FactionChallenge").Get<ATTR_ENABLED>());
    reply(CMD_GuildBuildLevel, 1, 1, 1, 10);
    press(tablet.Ctrl("Button_Monster1"));
    EXPECT_EQ(click(tablet.Ctrl("Button_Monster2")), locked);
}

TEST_F(GuildBuildingsTest, WelfareIsOpenedByLeadersForAll)
{
    const std::vector<GuildWelfare> welfares{{3510, 0, 0}, {335, 1, 2}};
    for (const GUILD_POST post : {GUILD_ViceLeader, GUILD_Member}) {
        belong(post);
        CUIState& welfare = show(WND_FactionWelfareState);
        reply(CMD_WelfaleInfo, welfares);
        settle();
        EXPECT_EQ(click(welfare.Ctrl("Pic_Welfare2", "Button_GetAward")), "2652, 335");
        EXPECT_EQ(click(welfare.Ctrl("Pic_Welfare1", "Button_OpenWelfare")),
                  post == GUILD_Member ? "只有首领和副首领才能这样做" : "花费5000行会资金，为所有成员开启这项福利吗？");
        EXPECT_FALSE(welfare.Ctrl("Pic_Welfare3").Get<ATTR_VISIBLE>());
        Close(WND_FactionWelfareState);
        settle();
    }
}

TEST_F(GuildBuildingsTest, TheDepotShowsItsGoodsAndWhoWasThere)
{
    belong(GUILD_Member);
    std::vector<GuildWareHouse> goods;
    for (int n = 1; n <= 30; ++n)
        goods.push_back({.money = 1, .price = 50, .text = "x}y", .tid = n % 2 ? 335 : 999'999, .id = n, .count = 2});
    reply(CMD_GuildDpotInfo, "别人", goods);
    settle();
    EXPECT_FALSE(IsShowing(WND_FactionStoreState)) << "somebody else looks";
    reply(CMD_GuildDpotInfo, "侠客", goods);
    settle();
    CUIState& depot = window(WND_FactionStoreState);
    ASSERT_TRUE(depot.IsFormShow());
    EXPECT_TRUE(IsShowing(WND_SmallBag));
    EXPECT_EQ(asked("2676"), "2676, 1, 11");
    EXPECT_EQ(depot.Ctrl("Text_Capacity").Caption(), "30/24");
    const std::vector<GuildEvent> first{{0, "先"}}, second{{0, "后"}};
    reply(CMD_GuildDepotRecord, 0, 1, 2, first);
    reply(CMD_GuildDepotRecord, 0, 2, 2, second);
    settle();
    EXPECT_NE(TextIn(*depot.Ctrl("View_Record").Control()).find("先"), std::string::npos)
        << "the other window turns its page";
    AskAgain(); // the line is back
    pass(0.1);
    depot.OnClose();
    CUIState& record = show(WND_FactionRecordState);
    reply(CMD_GuildDepotRecord, 0, 1, 0, std::vector<GuildEvent>());
    settle();
    EXPECT_FALSE(record.Ctrl("Button_NextPage").Get<ATTR_VISIBLE>()) << "nothing has happened there";
    Close(WND_FactionRecordState);
    reply(CMD_GuildDpotInfo, "侠客", goods);
    settle();
    EXPECT_FALSE(IsShowing(WND_FactionStoreState) || IsShowing(WND_SmallBag));
}

TEST_F(GuildBuildingsTest, AThingGetsItsPrice)
{
    belong(GUILD_Member);
    put(7, 335);
    CUIState& dialog = window(WND_FactionAccessState);
    const auto open = [&](ITEM_ACCESS access) {
        Open(WND_FactionAccessState, access, int64_t(7));
        settle();
    };
    open(ACCESS_ToDepot);
    const CtrlRef store = dialog.Ctrl("Pic_Store");
    EXPECT_EQ(click(store["Button_Enter"]), "请输入价格");
    store["Text_Price"].Caption("12");
    FindItem(7)->count = 99;
    TellItemsChanged(); // he has picked some up
    pass(0.5);
    EXPECT_EQ(store["Button_Goods"]["Text_Num"].Caption(), "99") << "all of them go";
    press(store["Button_Gold"]);
    EXPECT_EQ(click(store["Button_Enter"]), "2674, 3, 12, 7");
    EXPECT_FALSE(dialog.IsFormShow());

    const auto lies = [&](const std::vector<GuildWareHouse>& there) {
        reply(CMD_GuildDpotInfo, "b", there);
        pass(0.1);
        settle();
    };
    lies({{.money = 1, .price = 50, .tid = 335, .id = 7, .count = 1}});
    open(ACCESS_FromDepot);
    lies({{.money = 1, .price = 90, .tid = 335, .id = 7, .count = 1}});
    EXPECT_EQ(dialog.Ctrl("Pic_TakeOut", "Text_Price").Caption(), "90");
    lies({});
    EXPECT_FALSE(dialog.IsFormShow()) << "somebody has it";

    for (const ITEM_ACCESS access : {ACCESS_ToDepot, ACCESS_ToStall}) {
        belong(GUILD_Member);
        open(access);
        reply(CMD_NoGuild);
        pass(0.1);
        settle();
        EXPECT_EQ(dialog.IsFormShow(), access == ACCESS_ToStall) << "his stall is no matter of the guild";
    }
    CObject_Bag::DeletePropByID(7);
    TellItemsChanged();
    settle();
    EXPECT_FALSE(dialog.IsFormShow()) << "there is nothing left to sell";
}

TEST_F(GuildBuildingsTest, IncenseBringsAnAwardOnceItIsEnough)
{
    belong(GUILD_Member);
    CUIState& incense = show(WND_FactionGuanGongState);
    const std::vector<IncenseData> grades{{2, 0, 300, {{{2, 10}, {3, 5}, {0, 7}}}}};
    reply(CMD_GuildSXData, 1, 100, grades);
    reply(CMD_TodayGX, 99);
    settle();
    EXPECT_EQ(click(incense.Ctrl("Button_GetAward")), "今日贡献还不够，再上几炷香吧");
    reply(CMD_TodayGX, 100);
    EXPECT_EQ(click(incense.Ctrl("Button_GetAward")), "2655");
    EXPECT_EQ(TextIn(*incense.Ctrl("Pic_Incense2", "Text_Award").Control()), "经验 +10贡献 +5+7");
    press(incense.Ctrl("Pic_Incense2", "Button_BurnIncense"));
    EXPECT_EQ(asked("2645"), "2645, 2");
    const CtrlRef burn = incense.Ctrl("Pic_Incense2", "Button_BurnIncense");
    EXPECT_FALSE(burn.Get<ATTR_ENABLED>()) << "a hasty tap pays for nothing";
    reply(CMD_TodayGX, 105);
    settle();
    EXPECT_TRUE(burn.Get<ATTR_ENABLED>());
    EXPECT_FALSE(incense.Ctrl("Button_Add").Get<ATTR_ENABLED>()) << "only with the right that VIP levels bring";
}
