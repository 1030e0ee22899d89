// Games of luck, and the treasure house where their prizes wait.
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/Reward/LuckyWheel.h"
#include "Game/Object/Trade/TradeData.h"
#include "Tests/UI/ClockWindows.h"

using namespace test;

namespace {

class LuckTest : public ClockWindowTest {
protected:
    template <class Action> std::string sent(std::string_view command, Action action) // all of it
    {
        ModItem()->Request_OneKeyReEquip();
        while (asked() != "610") {}
        action();
        ModItem()->Request_OneKeyReEquip();
        std::string all;
        for (std::string request = asked(); request != "610"; request = asked())
            if (request.starts_with(command)) all += request + ";";
        return all;
    }
    CUIState& open(WND id)
    {
        Open(id);
        run(0.5);
        return window(id);
    }
    static bool glints(const CtrlRef& cell) { return cell["Ani_Grid"].Get<ATTR_ANI_PLAY>(); }
    using Prizes = std::vector<PrizeDraw::Prize>;
    const Prizes ring{{Potion, 1}, {Sword, 1}, {Ruby, 2}};
    PrizeDraw& wheel = RoleData<PrizeDraw>();
};

} // namespace

TEST_F(LuckTest, EachPrizeIsToldOnceWheneverItComes)
{
    hero.m_Attrib.nIngot = 5'000;
    CUIState& draw = open(WND_FeedBackActivityState);
    const CtrlRef page = draw.Ctrl("Pic_Activity1");
    const auto lines = [&](std::string_view name) {
        const std::string log = said(page["View_MyInfo"]);
        int count = 0;
        for (size_t at = log.find(name); at != log.npos; at = log.find(name, at + 1)) ++count;
        return count;
    };
    reply(CMD_LuckTurnTableData, 12, ring, 0);
    reply(CMD_CanDoLuck, 0);
    run(2);
    press(page["Button_GoLuckWheel1"]);
    EXPECT_EQ(told(), "正在抽奖，请稍候");
    reply(CMD_GetLuckItems, Prizes{{Potion, 1}, {Potion, 1}, {Ruby, 1}, {Sword, 1}, {Ruby, 2}});
    EXPECT_EQ(lines("X"), 0);
    for (int n = 0; n < 300 && !glints(page["Button_Item3"]); ++n) run(0.1);
    EXPECT_TRUE(glints(page["Button_Item3"])) << "where the last one lies";
    EXPECT_EQ(lines("X"), 5);

    reply(CMD_CanDoLuck, 0);
    run(1);
    draw.OnClose();
    settle();
    open(WND_FeedBackActivityState);
    press(page["Button_GoLuckWheel1"]);
    EXPECT_EQ(told(), "正在抽奖，请稍候") << "the server still draws";
    draw.OnClose();
    settle();
    reply(CMD_GetLuckItems, Prizes{{Sword, 7}, {999'999, 1}});
    open(WND_FeedBackActivityState);
    EXPECT_EQ(lines("X7"), 1) << "it came while the window was closed";
    EXPECT_EQ(lines("X"), 6);

    reply(CMD_CanDoLuck, 0);
    run(31);
    EXPECT_EQ(told(), "抽奖失败，请稍后再试");
}

TEST_F(LuckTest, TheLightStaysWhereItComesToRest)
{
    const CtrlRef page = open(WND_FeedBackActivityState).Ctrl("Pic_Activity1");
    reply(CMD_LuckTurnTableData, 12, Prizes(14, {Ruby, 1}), 0);
    reply(CMD_CanDoLuck, 0);
    run(3);
    reply(CMD_GetLuckItems, Prizes{{Ruby, 1}});
    int lit = 0, rests = 0;
    for (int time = 0; time < 300 && rests == 0; ++time) {
        run(0.05);
        for (int n = 1; n <= 14; ++n)
            if (glints(page[Numbered{"Button_Item"}[n]])) rests = n;
        for (int n = 1; n <= 14 && rests == 0; ++n)
            if (page[Numbered{"Button_Item"}[n]]["Pic_Grid"].Control()->children()[0]->opacity() == 255) lit = n;
    }
    EXPECT_GT(rests, 1) << "not where the first of them lies";
    EXPECT_EQ(rests, lit % 14 + 1);

    reply(CMD_CanDoLuck, 0);
    reply(CMD_GetLuckItems, Prizes{{Sword, 1}}); // which lies nowhere
    run(20);
    EXPECT_NE(said(page["View_MyInfo"]).find(CObject_Item::GetItemName(Sword)), std::string::npos);
    hero.m_Attrib.nIngot = 0;
    press(page["Button_GoLuckWheel1"]);
    EXPECT_EQ(question(), "还差200元宝，现在就去充值吗？") << "it has come to rest";
}

TEST_F(LuckTest, ADrawCostsWhatHeAgreedTo)
{
    const CtrlRef page = open(WND_FeedBackActivityState).Ctrl("Pic_Activity1");
    const auto draws = [&](int free, int ingots, int times) {
        wheel.asked.End();
        reply(CMD_LuckTurnTableData, 12, ring, free);
        hero.m_Attrib.nIngot = ingots;
        const std::string request = sent("117", [&] {
            for (int taps = 0; taps < 2; ++taps) press(page["Button_GoLuckWheel" + std::to_string(times)]);
        });
        return request + question();
    };
    EXPECT_EQ(draws(3, 0, 1), "117, 1;");
    reply(CMD_LuckTurnTableData, 12, ring, 3); // asked for before he drew
    EXPECT_EQ(wheel.freeTurns, 2) << "the next tap counts it no more";
    EXPECT_TRUE(wheel.asked);
    wheel.asked.End();
    EXPECT_EQ(sent("116", [&] { run(2); }), "116, 0;") << "it was refused: is the turn still free?";
    EXPECT_EQ(draws(3, 1'000, 5), "花费400元宝抽奖5次，确定吗？");
    EXPECT_EQ(draws(0, 1'500, 10), "还差500元宝，现在就去充值吗？");
}

TEST_F(LuckTest, TheNextHuntWaitsForTheLast)
{
    const CUIState& hunt = open(WND_TreasureHuntState);
    const auto hunts = [&](const char* button) { return sent("149", [&] { press(hunt.Ctrl(button)); }); };
    EXPECT_EQ(hunts("Button_Hunt10") + hunts("Button_Hunt1"), "149, 10;");
    reply(CMD_TreasureHuntLuckValue, 600, 0);
    run(0.5);
    EXPECT_EQ(hunts("Button_Hunt1"), "149, 1;");
}

TEST_F(LuckTest, OnlyAStartedWheelTurns)
{
    std::vector<LuckyWheel::Prize> prizes(30, {Ruby, 1, 0});
    prizes[5].kind = 2;
    CUIState& lucky = window(WND_LuckWheelState);
    for (const int partner : {5001, 0}) { // with whom he trades since he has asked for it
        RoleData<TradeData>().partner = partner;
        reply(CMD_GetLuckWheelInfo, 0, prizes);
        settle();
        EXPECT_EQ(lucky.IsFormShow(), partner == 0);
    }
    const auto lit = [&](int n) { return bool(lucky.Ctrl(Numbered{"Static_"}[n]).Get<ATTR_VISIBLE>()); };
    for (const auto& [result, prize] : {std::pair{1, 3}, {2, 24}, {2, -1}}) {
        reply(CMD_StartLuckyWheel, result, prize);
        settle();
        EXPECT_TRUE(lucky.Ctrl("Button_Start").Get<ATTR_VISIBLE>()) << result << " " << prize;
    }
    reply(CMD_StartLuckyWheel, 2, 23);
    settle();
    EXPECT_FALSE(lucky.Ctrl("Button_exit").Get<ATTR_VISIBLE>());
    for (int n = 0; n < 300 && !lucky.Ctrl("Button_exit").Get<ATTR_VISIBLE>(); ++n) run(0.1);
    EXPECT_TRUE(lit(24));
    EXPECT_FALSE(lit(1));

    press(lucky.Ctrl("Button_exit"));
    reply(CMD_StartLuckyWheel, 2, 5); // he has closed it meanwhile
    for (int visits = 0; visits < 2; ++visits) {
        reply(CMD_GetLuckWheelInfo, 0, prizes);
        settle();
        reply(CMD_StartLuckyWheel, 1, 0);
        settle();
        EXPECT_TRUE(lucky.Ctrl("Button_Start").Get<ATTR_VISIBLE>());
        reply(CMD_StartLuckyWheel, 2, 7);
        settle();
        lucky.HideForm(); // while it turns
    }
}

TEST_F(LuckTest, EverythingLeavesTheTreasureHouseIfThereIsRoom)
{
    using Goods = std::vector<TreasureHouse::Goods>;
    CUIState& house = open(WND_TreasureHouseState);
    const auto takes = [&](int cells) {
        CObject_Bag::GetBag(BAG_Main)->SetActiveNum(cells);
        const std::string requests = sent("119", [&] { press(house.Ctrl("Button_GetOut")); });
        return requests + told();
    };
    reply(CMD_LuckTableBag, 1, Goods{{Potion, 450, 1}, {-1, -1, 0}, {Sword, 3, 0}, {Ruby, 1, 0}}); // 3, 3 and 1
    settle();
    EXPECT_EQ(takes(6), "背包空格不够");
    EXPECT_EQ(takes(7), "119, 1, 0, 0, 0;119, 1, 0, 2, 0;119, 1, 0, 3, 0;");
    const CtrlRef ruby = house.Ctrl("Pic_HouseGrid", "Bag_Grid_4");
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(0);
    EXPECT_EQ(sent("119", [&] { press(ruby), press(ruby); }) + told(), "背包空格不够") << "nor is there for one";

    const auto turn = [&] { press(house.Ctrl("Button_Page_2")); };
    EXPECT_EQ(sent("118", turn) + sent("118", turn), "118, 2;") << "once";
    reply(CMD_GetItemFromLuckBag, 1, 0, 3, 1);
    reply(CMD_LuckTableBag, 2, Goods{{Ruby, 5, 0}});
    reply(CMD_GetItemFromLuckBag, 1, 0, 0, 450); // late, and not of this page
    settle();
    EXPECT_EQ(house.Ctrl("Pic_HouseGrid", "Bag_Grid_1", "Text_Num").Caption(), "5");
    reply(CMD_LuckTableBag, 2, Goods(60, {Ruby, 1, 0}));
    EXPECT_EQ(RoleData<TreasureHouse>().goods.size(), 25) << "more cells there aren't";

    const auto turnTo = [&](int page) {
        return sent("118", [&] { press(house.Ctrl(Numbered{"Button_Page_"}[page])); });
    };
    EXPECT_EQ(turnTo(3) + turnTo(4), "118, 3;118, 4;");
    reply(CMD_LuckTableBag, 3, Goods{{Ruby, 0, 0}});
    settle();
    EXPECT_EQ(turnTo(4), "") << "the page between doesn't turn him back";
    EXPECT_FALSE(house.Ctrl("Button_GetOut").Get<ATTR_ENABLED>()) << "nothing lies there any more";
    reply(CMD_LuckTableBag, 4, Goods{{Ruby, 5, 0}});
    settle();
    EXPECT_EQ(sent("118", [&] { press(house.Ctrl("Button_Trim")); }), "118, 4;");
    EXPECT_FALSE(house.Ctrl("Button_GetOut").Get<ATTR_ENABLED>()) << "something else lies in each cell now";
    press(house.Ctrl("Button_Trim"));
    for (const bool known : {false, true}) {
        reply(CMD_LuckTableBag, 4, Goods{{Ruby, 5, 0}});
        settle();
        EXPECT_EQ(house.Ctrl("Button_GetOut").Get<ATTR_ENABLED>(), known) << "the first answer is older than his wish";
    }
}

TEST_F(LuckTest, AnEggBreaksOnceASecond)
{
    CUIState& eggs = open(WND_OpenGoldEggsState);
    const auto open = [&] {
        run(0.6);
        press(eggs.Ctrl("Button_Open10"));
    };
    EXPECT_EQ(sent("2611", open) + sent("2611", open), "2611, 10;");
    EXPECT_EQ(told(), "太快了，请稍等片刻");
    run(1);
    EXPECT_EQ(sent("2611", open), "2611, 10;");
    reply(CMD_OpenGoldEgg, 0);
    pass(0.1);
    EXPECT_FALSE(eggs.Ctrl("Ani_Egg").Get<ATTR_ANI_PLAY>());
    reply(CMD_OpenGoldEgg, 1);
    pass(0.1);
    EXPECT_TRUE(eggs.Ctrl("Ani_Egg").Get<ATTR_ANI_PLAY>());
}
