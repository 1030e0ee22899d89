// The own stall, and those of others.
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class StallTest : public ItemWindowTest {
protected:
    StallTest()
    {
        hero.SetCharName("侠客");
        put(1, Ring);
        put(2, Potion, 5);
        put(3, Sword);
    }
    void offer(int64_t id, const std::string& price, const char* money)
    {
        Open(WND_FactionAccessState, 2, id);
        settle();
        press(dialog.Ctrl("Pic_Store", "Text_Price"));
        Host::typed(price + "\n");
        press(dialog.Ctrl("Pic_Store", money));
        press(dialog.Ctrl("Pic_Store", "Button_Enter"));
        settle();
        pass(1); // it takes one a second
    }
    void openOwn()
    {
        RoleData<ViewedStall>() = {.isOwn = true};
        Open(WND_StallState);
        settle();
    }
    CtrlRef cell(int n) { return stall.Ctrl("Static_StallGrid", Numbered{"Bag_Grid_"}[n + 1]); }
    std::string prices()
    {
        std::string text;
        for (int n = 0; n < 21; ++n) text += cell(n)["Static_Price"].Caption() + (n < 20 ? " " : "");
        return text.substr(0, text.find_last_not_of(' ') + 1);
    }
    struct Offered {
        std::vector<ItemRow> items;
        int money = 0, price = 0;
    };
    CUIState &stall = window(WND_StallState), &dialog = window(WND_FactionAccessState);
};

} // namespace

TEST_F(StallTest, WhatIsLaidOutIsBoundToItUntilItIsShut)
{
    openOwn();
    press(stall.Ctrl("Button_Start"));
    EXPECT_EQ(notice(), "请先放上要出售的物品");
    offer(1, "999999", "Button_Gold");
    offer(2, "12", "Button_Coin");
    EXPECT_EQ(question(), "以12金币的价格出售，确定吗？");
    EXPECT_FALSE(IsOnStall(2));
    offer(2, "12", "Button_Coin");
    stall.OnClose(); // a trade begins, and he still says yes
    settle();
    press(MsgBoxState()->Ctrl("Button_Enter"));
    EXPECT_FALSE(IsOnStall(2));
    openOwn();
    PutOnStall({1, MONEY_Ingot, 999'999});
    PutOnStall({2, MONEY_Coin, 12});
    PutOnStall({3, MONEY_Ingot, 7});
    settle();
    EXPECT_EQ(prices(), "99万 12 7");
    CObject_Bag::DeletePropByID(3); // it hides nothing behind it, and isn't offered
    TellItemsChanged();
    settle();
    EXPECT_EQ(prices(), "99万 12");

    press(stall.Ctrl("Button_Start"));
    EXPECT_EQ(asked(), "596, '侠客的小店', [(1, 3, 999999), (2, 1, 12)]");
    EXPECT_FALSE(stall.Ctrl("Button_Start").Get<ATTR_ENABLED>());
    reply(CMD_IsCanStall, 0); // not here
    settle();
    EXPECT_TRUE(stall.Ctrl("Button_Start").Get<ATTR_ENABLED>());
    reply(CMD_IsSuccesStall, 1);
    EXPECT_EQ(notice(), "摆摊失败，请稍后再试");
    EXPECT_TRUE(stall.Ctrl("Stall_Namebox").Get<ATTR_VISIBLE>()); // it may have been the name
    press(stall.Ctrl("Button_Start"));
    EXPECT_EQ(asked(), "596, '侠客的小店', [(1, 3, 999999), (2, 1, 12)]");
    stall.OnClose(); // before the answer
    settle();
    EXPECT_FALSE(IsOnStall(1));
    reply(CMD_IsSuccesStall, 0);
    hero.SetState(1 << STATE_Stall);
    openOwn();
    EXPECT_EQ(stall.Ctrl("Final_Name").Caption(), "侠客的小店");
    EXPECT_TRUE(stall.Ctrl("Button_ShutDown").Get<ATTR_VISIBLE>());

    reply(CMD_ShowStallState, int64_t(1001), 1, int64_t(2)); // sold
    reply(CMD_ShutDownStall, 1);
    EXPECT_EQ(notice(), "现在不能收摊");
    EXPECT_EQ(prices(), "99万");
    stall.OnClose();
    settle();
    EXPECT_TRUE(IsOnStall(1));
    hero.SetState(0); // the server has ended it
    EXPECT_FALSE(IsOnStall(1));
}

TEST_F(StallTest, AnOpenStallIsKnownAgain)
{
    hero.SetState(1 << STATE_Stall);
    AskForOwnStall(); // as he comes in
    EXPECT_EQ(asked(), "599, " + std::to_string(hero.GetServerID()));
    reply(CMD_GetStallView, int64_t(0), "旧货", std::vector<Offered>{{{{.id = 1, .tid = Ring, .count = 1}}, 3, 40}}, 1);
    settle();
    EXPECT_FALSE(stall.IsFormShow());
    EXPECT_TRUE(IsOnStall(1));
    openOwn();
    EXPECT_EQ(prices(), "40");
    EXPECT_EQ(stall.Ctrl("Final_Name").Caption(), "旧货");
    ReleaseLineData(); // the line is cut, and all that he has comes anew
    put(1, Ring);
    EXPECT_TRUE(IsOnStall(1));

    reply(CMD_IsSuccesStall, 1); // he has asked twice: which of the two is open?
    EXPECT_EQ(asked(), "599, " + std::to_string(hero.GetServerID()));
}

TEST_F(StallTest, OneBuysForThePriceThatOneWasAsked)
{
    std::vector<Offered> offers(40, {{{.id = 9, .tid = Ruby, .count = 2}}, 3, 40});
    offers[1] = {};
    const auto view = [&] { reply(CMD_GetStallView, int64_t(77), "阿木", offers, 0), settle(); };
    view();
    EXPECT_TRUE(prices().starts_with("40  40"));
    press(cell(0));
    press(cell(0));
    settle();
    offers[0].price = 90;
    view();
    press(MsgBoxState()->Ctrl("Button_Enter"));
    EXPECT_EQ(asked(), "598, 9, 77, 3, 40");

    reply(CMD_ShowStallState, int64_t(77), 2, int64_t(0)); // something else lies there now
    EXPECT_EQ(asked(), "599, 77");
    offers[0].price = 95;
    view();
    EXPECT_TRUE(prices().starts_with("95"));
    Announce(UIEvent::AskAgain);
    settle();
    EXPECT_EQ(asked(), "599, 77");
    view();
    reply(CMD_ShowStallState, int64_t(77), 2, int64_t(0));
    stall.OnClose();
    CObjectManager objects;
    Open(WND_StallInforForm); // to find the next one
    view();
    view(); // of another change there
    EXPECT_FALSE(stall.IsFormShow()) << "he has closed it before the answer";
    EXPECT_TRUE(IsShowing(WND_StallInforForm));
    ModItem()->Request_GetStallview(77);
    view();
    EXPECT_TRUE(stall.IsFormShow()) << "he has touched it";
    EXPECT_FALSE(IsShowing(WND_StallInforForm));

    stall.OnClose();
    RoleData<TradeData>().partner = 78;
    view(); // he has touched it beside the trade
    EXPECT_FALSE(stall.IsFormShow());
}
