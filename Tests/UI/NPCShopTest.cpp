// The shop of an NPC, with the small bag beside it.
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/UI/ItemWindows.h"
#include "Tests/UI/Measure.h"

using namespace test;

namespace {

class NPCShopTest : public ItemWindowTest {
protected:
    using Pages = std::vector<std::pair<std::string, std::string>>;
    void opens(const Pages& pages)
    {
        Reply(CMD_ShowNPCStoreInfo, pages);
        settle();
    }
    CtrlRef good(int n)
    {
        return shop.Ctrl("Goods_List", Numbered{"NpcShopList_"}[n / 2], Numbered{"NpcShopInfoButton_"}[n % 2]);
    }
    CtrlRef sold(int n) { return shop.Ctrl("Sellback_List", Numbered{"SellBackList_"}[n], "NpcShopSellBackButton"); }
    static bool sees(const CtrlRef& control) { return control && control.Get<ATTR_VISIBLE>(); }
    std::string tabs()
    {
        std::string shown;
        for (int n = 1; n <= 5; ++n)
            if (const CtrlRef tab = shop.Ctrl(Numbered{"Button_Page"}[n]); sees(tab)) shown += tab.Caption();
        return shown;
    }
    CObjectManager objects;
    CUIState &shop = window(WND_NPCShopState), &box = window(WND_ECShopBox);
};

} // namespace

TEST_F(NPCShopTest, ShowsWhatTheServerSells)
{
    std::string many;
    for (int n = 0; n < 200; ++n) many += "3203,";
    opens({{"药", "3203,360,77777,x,3010"}, {"杂", many}});
    EXPECT_TRUE(window(WND_SmallBag).IsFormShow());
    EXPECT_EQ(tabs(), "药杂");
    EXPECT_EQ(good(1)["Static_ItemDesc"].Caption(), "红宝石");
    EXPECT_EQ(good(1)["Static_ItemMoney"].Caption(), "100");
    EXPECT_TRUE(sees(good(2))); // what nobody knows leaves no gap
    EXPECT_FALSE(sees(good(3)));
    press(shop.Ctrl("Button_Page2"));
    EXPECT_TRUE(sees(good(199)));
    EXPECT_FALSE(good(200));

    opens(
        {{"1", "360"}, {"2", ""}, {"3", ""}, {"4", "360"}, {"远方来客的杂货铺", ""}, {"6", "360"}}); // while it is open
    EXPECT_EQ(tabs(), "1234远方来…");
    opens({{"远方来客的杂货铺子", "360"}});
    EXPECT_EQ(tabs(), "远方来…");
    EXPECT_EQ(FaultsOf(*shop.Form()), "");
    EXPECT_TRUE(sees(good(0)));
    EXPECT_FALSE(sees(good(1)));
    hero.SetTargetID(7);
    shop.OnClose();
    EXPECT_FALSE(window(WND_SmallBag).IsFormShow());
    EXPECT_EQ(hero.GetTargetID(), -1);
}

TEST_F(NPCShopTest, SellsAndRepairs)
{
    opens({{"药", "3203,360"}});
    press(good(1));
    pressTip(1);
    settle();
    ASSERT_TRUE(box.IsFormShow());
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), "100");
    const CtrlRef arrow = box.Ctrl("Static_TipsBuyOK"), way = shop.Ctrl("Static_TipsCloseShop");
    EXPECT_FALSE(sees(arrow) || sees(way));
    arrow.Visible(true);
    const float y = arrow.Get<ATTR_POS>().y;
    pass(0.6);
    EXPECT_EQ(arrow.Get<ATTR_POS>().y, y - 5);
    pass(0.5);
    EXPECT_EQ(arrow.Get<ATTR_POS>().y, y);
    press(box.Ctrl("ECShop_Box_Buy"));
    EXPECT_EQ(asked(), "519, 360, 1, 1");
    EXPECT_TRUE(sees(way)); // whoever was led to buy is led out
    EXPECT_EQ(way["Static_Content"].Caption(), "点击关闭商店");
    press(good(0));
    press(good(0));
    settle();
    EXPECT_TRUE(box.IsFormShow());
    box.OnClose();
    press(shop.Ctrl("Button_AllRepair"));
    EXPECT_EQ(asked(), "610");
}

TEST_F(NPCShopTest, WhatWasSoldCanBeBoughtBack)
{
    know(8, Potion, 5);
    know(9, Ruby, 2);
    opens({{"药", "3203"}});
    EXPECT_TRUE(sold(11));
    RoleData<SoldItems>().ids = {8, 9};
    TellItemsChanged();
    settle();
    EXPECT_EQ(sold(0)["Static_num"].Caption(), "5");
    EXPECT_TRUE(sold(11)); // as many cells as before
    EXPECT_FALSE(sold(12));
    press(sold(0));
    pressTip(1);
    EXPECT_EQ(asked(), "521, 8, 5");
    press(sold(1));
    press(sold(1));
    EXPECT_EQ(asked(), "521, 9, 2");

    press(sold(0));
    settle();
    Reply(CMD_Item_RemoveSellBackItem, int64_t(8));
    settle();
    EXPECT_EQ(sold(0)["Static_num"].Caption(), "2");
    press(sold(5));
    EXPECT_FALSE(window(WND_ToolTipState).IsFormShow());
}
