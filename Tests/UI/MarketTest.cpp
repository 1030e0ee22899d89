// The market: pages of five out of batches of ten, and the own places.
#include "Engine/UI/AskAgain.h"
#include "Game/GameModule/Trade/ModConsign.h"
#include "Game/Object/Bag/Drag.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class MarketTest : public ItemWindowTest {
protected:
    MarketTest()
    {
        Open(WND_ConsignState);
        settle();
        EXPECT_EQ(asked(), "14082");
    }
    // As the server does: batches end where pages do.
    void answer(int offers)
    {
        int way = 0, anchor = 0;
        ASSERT_EQ(std::sscanf(asked().c_str(), "14083, %d, %d, 0", &way, &anchor), 2);
        const int last = std::max(offers - 1, 0) / 5 * 5;
        const int from = way == 0   ? std::max(anchor, 0)
                         : way == 1 ? std::max(anchor - 11, 0)
                         : way == 3 ? std::max(last - 5, 0)
                                    : 0;
        const int end = std::min(way == 1 ? anchor - 1 : from + 10, offers);
        std::vector<CConsignNote> batch;
        for (int id = from + 1; id <= end; ++id)
            batch.push_back({.id = id, .isMoney = 0, .itemTID = Ruby, .seller = std::to_string(id)});
        if (way == 2) reply(CMD_SysPage, last / 5 + 1);
        reply(CMD_Market_Info, 1, int(way == 1 || way == 3), 0, batch);
        settle();
    }
    std::string shown()
    {
        std::string text = market.Ctrl("Static_Market_Info", "Static_Page").Caption() + ":";
        for (int n = 1; n <= 5; ++n)
            if (const CtrlRef row = market.Ctrl("Static_Market_Info", Numbered{"ConsignSellItem_"}[n]);
                row.Get<ATTR_VISIBLE>())
                text += " " + row["Static_Seller"].Caption();
        return text;
    }
    CUIState& market = window(WND_ConsignState);
};

} // namespace

TEST_F(MarketTest, EachPageIsSeenWithItsNumber)
{
    const std::string first = "1/3: 1 2 3 4 5", second = "2/3: 6 7 8 9 10", third = "3/3: 11 12 13 14";
    const struct {
        int offers;
        const char* way; // > next, < before, h the first one, e the last one, a: the line was lost, b: he bought one
        bool asks;       // the server
        std::string shows;
    } steps[] = {
        {0, "", true, "1/1:"},
        {0, ">", true, "1/1:"},
        {3, "h", true, "1/1: 1 2 3"},
        {3, ">", true, "1/1: 1 2 3"},
        {7, "h", true, "1/2: 1 2 3 4 5"},
        {7, ">", false, "2/2: 6 7"},
        {7, ">", true, "2/2: 6 7"},
        {7, "<", false, "1/2: 1 2 3 4 5"},
        {14, "h", true, first},
        {14, ">", false, second},
        {14, "a", true, second},
        {14, ">", true, third},
        {14, "a", true, third},
        {14, "<", true, second},
        {8, "a", true, "2/3: 6 7 8"},
        {14, "a", true, second},
        {14, "<", false, first},
        {14, "<", true, first},
        {8, "b", true, "1/3: 1 2 3 4 5"},
        {11, "h", true, "1/3: 1 2 3 4 5"},
        {11, ">", false, "2/3: 6 7 8 9 10"},
        {11, ">", true, "3/3: 11"},
        {10, "b", true, "3/3: 11"}, // the last one there
        {10, "", true, "1/2: 1 2 3 4 5"},
        {14, "h", true, first},
        {14, "e", true, third},
        {14, "<", false, second},
        {14, "<", true, first},
    };
    press(market.Ctrl("Button_Consign_Market"));
    for (const auto& step : steps) {
        SCOPED_TRACE(&step - steps);
        const std::map<char, const char*> buttons{
            {'>', "Button_Next_Page"}, {'<', "Button_Last_Page"}, {'h', "Button_Home_Page"}, {'e', "Button_End_Page"}};
        if (*step.way == 'a') AskAgain();
        if (*step.way == 'b') reply(CMD_BuyConsign, 1);
        if (buttons.contains(*step.way)) press(market.Ctrl("Static_Market_Info", buttons.at(*step.way)));
        settle();
        if (step.asks) answer(step.offers);
        EXPECT_EQ(shown(), step.shows);
    }
    const CtrlRef next = market.Ctrl("Static_Market_Info", "Button_Next_Page");
    for (int n = 0; n < 3; ++n) press(next);
    EXPECT_EQ(asked(), "14083, 0, 5, 0");
    pass(5); // that answer is lost
    press(next);
    answer(14);
    reply(CMD_SysPage, 4); // somebody offers more
    settle();
    EXPECT_EQ(shown(), "2/4: 6 7 8 9 10");
    press(market.Ctrl("Button_My_Consign"));
    press(market.Ctrl("Button_Consign_Market"));
    EXPECT_EQ(shown(), "1/4:") << "they may be sold by now";
    EXPECT_EQ(asked(), "14082");
    answer(14);
    const CtrlRef chosen = market.Ctrl("Static_Market_Info", "ConsignSellItem_2");
    press(chosen);
    AskAgain();
    settle();
    for (const int offers : {14, 4}) { // what he has chosen stays, unless others are offered there
        answer(offers);
        EXPECT_EQ(chosen.Get<ATTR_SELECTED>(), offers == 14);
        if (offers == 14) press(market.Ctrl("Static_Market_Info", "Button_Home_Page"));
    }
    press(market.Ctrl("Static_Market_Info", "Button_Home_Page"));
    answer(14);
    const Vec from = market.Ctrl("Static_Market_Info", "market_dirslider").Control()->toDesign({300, 200});
    for (const auto& [way, shows] : {std::pair{-120, second}, {120, first}}) { // down, up
        touch(Touch::Down, from.x, from.y);
        step();
        touch(Touch::Move, from.x, from.y + float(way));
        step();
        touch(Touch::Up, from.x, from.y + float(way));
        pass(0.05);
        EXPECT_EQ(shown(), shows);
    }
}

TEST_F(MarketTest, AnAnswerThatHasNothingEmptiesOnlyAnotherKind)
{
    press(market.Ctrl("Button_Consign_Market"));
    answer(3);
    for (int n = 0; n < 2; ++n) {
        press(market.Ctrl("Static_Market_Info", "Button_Next_Page"));
        pass(5); // the line is slow
    }
    for (int n = 0; n < 2; ++n) reply(CMD_Market_Info, 1, 0, 0, std::vector<CConsignNote>());
    settle();
    EXPECT_EQ(shown(), "1/1: 1 2 3");
    for (const char* kind : {"Button_Choose_Weapon", "Button_Choose_Stone"})
        press(market.Ctrl("Static_Market_Info", "Static_Choose", kind));
    reply(CMD_Market_Info, 1, 0, 1, std::vector{CConsignNote{.id = 4, .isMoney = 0, .itemTID = Sword, .seller = "4"}});
    reply(CMD_Market_Info, 1, 0, 4, std::vector<CConsignNote>());
    settle();
    EXPECT_EQ(shown(), "1/1:") << "nobody sells stones";
}

TEST_F(MarketTest, ThePlacesOfTheHero)
{
    const auto place = [&](int n) { return market.Ctrl("Static_MyConsign_Info", Numbered{"My_ConsignItem_"}[n]); };
    EXPECT_EQ(RoleData<ConsignMarket>().FreePlace(), -1);
    const CConsignNote sold{.id = 5,
                            .isMoney = 1,
                            .priceType = 3,
                            .price = 4'294'967'297,
                            .state = 1,
                            .slot = 1,
                            .moneyType = 1,
                            .money = 30'000};
    for (int n = 0; n < 2; ++n) reply(CMD_SysMyConsign, std::vector{sold});
    settle();
    EXPECT_EQ(RoleData<ConsignMarket>().FreePlace(), 1); // what holds something is open, and those before it
    EXPECT_EQ(place(2)["Static_Consign_Price"].Caption(), "4294967297元宝");
    EXPECT_EQ(place(2)["Static_Consign_Num"].Caption(), "3金币");
    EXPECT_EQ(place(2)["Text_Money"].Caption(), "金币");
    EXPECT_EQ(RoleData<ConsignMarket>().sales, std::deque<std::string>{"您卖出了30000铜钱得到4294967297元宝"});
    CConsignNote other = sold;
    other.id = 6, other.slot = 2;
    reply(CMD_SysMyConsign, std::vector{other});
    settle();
    for (const int n : {2, 3, 2, 3}) press(place(n)["Button_Consign_Fun"]), settle(); // the line is slow
    EXPECT_EQ(asked(), "14087, 5");
    EXPECT_EQ(asked(), "14087, 6");
    for (const int slot : {1, 2}) reply(CMD_CollectConsign, 1, slot);
    EXPECT_EQ(RoleData<ConsignMarket>().FreePlace(), 1); // it stays open
    reply(CMD_SysMyConsign, std::vector{sold});
    settle();

    put(1, Potion, 5);
    put(2, Potion, 5);
    put(int64_t(1) << 32 | 1, Ring);
    const auto sell = [&](int64_t id, const char* price) {
        Open(WND_ConsignItemState, 0, id);
        settle();
        press(window(WND_ConsignItemState).Ctrl("Consign_Item_Cost"));
        Host::typed(std::string(price) + "\n");
        press(window(WND_ConsignItemState).Ctrl("Consign_Item_Confirm"));
    };
    sell(int64_t(1) << 32 | 1, "5"); // the request would name the potions
    EXPECT_EQ(notice(), "请输入正确的数量和价格");
    sell(1, "4294967297");
    EXPECT_EQ(asked(), "14080, 0, 1, 1, 1, 4294967297");
    EXPECT_EQ(RoleData<ConsignMarket>().FreePlace(), 3) << "it is on its way to the first one";
    ModConsign()->RequestConsignItem(1, 2, 1, 1, 7); // at once
    EXPECT_EQ(asked(), "14080, 1, 2, 1, 1, 7");
    reply(CMD_ConsignItem, 1, 1);
    EXPECT_EQ(asked(), "512, 0"); // four are still there
    EXPECT_TRUE(FindItem(1));

    CUIState& dialog = window(WND_ConsignItemState);
    DragMgr()->DragBegin(DRAG_Item, 1, {}, {}); // a thing may also be dropped there, but on no place that is taken
    place(2)["Button_Consign_Gird"].Control()->Send(UI_DROPPED);
    EXPECT_FALSE(dialog.IsFormShow());
    DragMgr()->DragBegin(DRAG_Item, 1, {}, {});
    place(1)["Button_Consign_Gird"].Control()->Send(UI_DROPPED);
    EXPECT_EQ(dialog.Ctrl("Consign_Item_Name").Caption(), "金创药");
    EXPECT_FALSE(DragMgr()->IsDragging());

    AskAgain(); // after a lost line
    Announce(UIEvent::AskAgain);
    settle();
    EXPECT_EQ(asked(), "14082");
    EXPECT_EQ(RoleData<ConsignMarket>().own[1].id, -1) << "he may have taken it meanwhile";
}
