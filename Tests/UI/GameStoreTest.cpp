// The game store and the flash sale.
#include "Engine/Base/Records/Shop.h"
#include "Game/Object/Shop/FlashSales.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/World/Table.h"

using namespace test;

static const Alone alone("GameStoreTest"); // it changes tables

namespace {

class GameStoreTest : public ItemWindowTest {
protected:
    CtrlRef good(int n)
    {
        return window(WND_ECShop)
            .Ctrl("Ecshop_List", Numbered{"EcShopList_"}[n / 3], Numbered{"EcShopInfoButton_"}[n % 3]);
    }
    CtrlRef tab(int n) { return store.Ctrl("ListShopItem", Numbered{"EcShop_Button"}[n], "ShopButton"); }
    int shown()
    {
        int goods = 0;
        for (int n = 0; n < 30; ++n) goods += good(n) && good(n).Get<ATTR_VISIBLE>();
        return goods;
    }

    struct Entry {
        int id, tokens;
    };
    void offer(std::initializer_list<Entry> entries)
    {
        for (const auto& [id, tokens] : entries)
            reply(CMD_GetSeckillActiveInfo, id, 10, tokens, 0, std::vector<AwordInfo>{{5, 0, 100}});
        reply(CMD_SECKILLOverFlag);
        settle();
    }
    std::string chosen() // as marked on the screen
    {
        std::string ids;
        const auto& sales = RoleData<FlashSales>().all;
        for (int n = 0; n < int(sales.size()); ++n)
            if (entry(n)["Button_Grid"].Get<ATTR_SELECTED>()) ids += std::to_string(sales[size_t(n)].id);
        return ids;
    }
    CtrlRef entry(int n) { return sale.Ctrl("ListKillActivity", Numbered{"cell"}[n], "KillActivityButton"); }

    CUIState &store = window(WND_ECShop), &box = window(WND_ECShopBox), &sale = window(WND_SecondActivity);
};

} // namespace

TEST_F(GameStoreTest, ATabShowsItsGoodsAndIsThereAgain)
{
    Open(WND_ECShop);
    settle();
    EXPECT_GT(shown(), 9);
    press(tab(4));
    EXPECT_EQ(shown(), 0);
    press(tab(2));
    EXPECT_EQ(shown(), 4);
    reopen(WND_ECShop);
    EXPECT_EQ(shown(), 4);
    EXPECT_EQ(good(0)["Static_ItemDesc"].Caption(), "金创药");

    press(good(0));
    pressTip(1);
    settle();
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), "5");
    box.OnClose();
    press(tab(3));
    press(good(0));
    press(good(0));
    settle();
    EXPECT_TRUE(box.IsFormShow());
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), "500");

    manager.ForgetAll(); // another character comes
    Open(WND_ECShop);
    settle();
    EXPECT_GT(shown(), 9);
}

TEST_F(GameStoreTest, WhatNobodyKnowsLeavesNoGap)
{
    table<_DBC_ECSHOP>(TBL_ecshop, {"1\t0\t99999", "2\t0\t3203"});
    table<_DBC_ECSHOP2>(TBL_ecshop2, {"77\t1", "1\t1", "2\t1"});
    Open(WND_ECShop);
    settle();
    EXPECT_EQ(shown(), 1);
    EXPECT_EQ(good(0)["Static_ItemDesc"].Caption(), "金创药");
}

TEST_F(GameStoreTest, TheTickForBroadcastsFollowsTheServer)
{
    const auto ticked = [&] { return store.Ctrl("Button_Check", "Pictrue_check").Get<ATTR_VISIBLE>(); };
    Open(WND_ECShop);
    settle();
    EXPECT_FALSE(ticked());
    press(store.Ctrl("Button_Check"));
    EXPECT_TRUE(ticked());
    EXPECT_EQ(asked("566"), "566");
    Announce(UIEvent::UpdateSocialMask); // refused
    pass(0.1);
    EXPECT_FALSE(ticked());
}

TEST_F(GameStoreTest, AClaimTakesWhatWasChosenAndLeavesNothingChosen)
{
    Open(WND_SecondActivity);
    settle();
    EXPECT_FALSE(sale.Ctrl("Button_All").Get<ATTR_ENABLED>());
    offer({{1, 3}, {2, 2}, {3, 5}});
    EXPECT_EQ(chosen(), "1");
    press(entry(1)["Button_Grid"]);
    EXPECT_EQ(chosen(), "2");
    press(sale.Ctrl("Button_One"));
    EXPECT_EQ(asked("14339"), "14339, 2, 0, 1");
    EXPECT_FALSE(entry(1)["Button_Get"].Get<ATTR_ENABLED>()) << "until he sees what came of it";
    reply(CMD_SeckillActive, 0, 0, 0); // refused: he tries again
    settle();
    EXPECT_EQ(chosen(), "2");
    EXPECT_TRUE(entry(1)["Button_Get"].Get<ATTR_ENABLED>());
    offer({{1, 3}, {3, 5}});
    EXPECT_EQ(chosen(), "");
    EXPECT_FALSE(sale.Ctrl("Button_One").Get<ATTR_ENABLED>());
    reply(CMD_GetSeckillActiveInfo, 1, 10, 3, 0, std::vector<AwordInfo>()); // others of the next list are on their way
    press(entry(1)["Button_Get"]);
    EXPECT_EQ(asked("14339"), "14339, 3, 0, 1");
    offer({{3, 5}});

    put(1, 817, 4);
    press(sale.Ctrl("Button_Check"));
    EXPECT_EQ(sale.Ctrl("Text_Money").Caption(), "总共需要元宝：80"); // 20 for each of the four that are missing
    press(sale.Ctrl("Button_Buy"));
    settle();
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), "20");
    box.OnClose();
    press(sale.Ctrl("Button_All"));
    EXPECT_EQ(asked("14339"), "14339, 0, 1, 4");
    offer({});
    EXPECT_FALSE(sale.Ctrl("Button_Free").Get<ATTR_ENABLED>());
}

TEST_F(GameStoreTest, ThePageButtonsScrollToTheirTwelveEntries)
{
    Open(WND_SecondActivity);
    settle();
    const auto first = [&] { return sale.Ctrl("ListKillActivity").Get<ATTR_SHOW_RANGE>().first; };
    for (int id = 1; id <= 25; ++id) reply(CMD_GetSeckillActiveInfo, id, 10, 1, 0, std::vector<AwordInfo>());
    offer({});
    press(sale.Ctrl("Button_Right"));
    settle();
    EXPECT_EQ(first(), 12);
    press(entry(13)["Button_Grid"]);
    EXPECT_EQ(first(), 12);
    EXPECT_EQ(sale.Ctrl("Text_Page").Caption(), "2/3");
}
