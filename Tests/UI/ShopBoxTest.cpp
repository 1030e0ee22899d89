// The box in which all shops sell.
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/Shop/ShopGoods.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class ShopBoxTest : public KitTest {
protected:
    ShopBoxTest()
    {
        hero.SetCharName("侠客");
        hero.m_Attrib.nCoins = 3'000'000'000;
        hero.m_Attrib.nIngot = 1000;
        hero.m_Attrib.nBindIngot = 250;
        hero.m_Attrib.nStorePoint = 90;
        CObject_Bag::GetBag(BAG_Main)->SetActiveNum(4);
    }
    ~ShopBoxTest() override { CObject_Bag::Release(); }

    void offer(const Offer& offer)
    {
        const int item = offer.id, price = offer.price, money = offer.money;
        RoleData<MysticShop>().goods.assign(size_t(offer.place), {.item = item, .money = money, .price = price});
        RoleData<DiscountShop>().items = {{.money = money, .item = item, .price = price}};
        RoleData<PeerageShop>().goods = {{.item = item, .money = money, .price = price}};
        OpenBuyBox(offer);
        settle();
    }
    void type(const std::string& text) // in place of the 1
    {
        press(box.Ctrl("ECShop_Box_Num_Value"));
        Host::erased();
        Host::typed(text + "\n");
        pass(0.05);
    }
    CObject_PlayerMySelf hero;
    CUIState& box = window(WND_ECShopBox);
};

} // namespace

TEST_F(ShopBoxTest, OneBuysWhatOneCanPayAndCarry)
{
    constexpr const char *more = "ECShop_Box_Num_Add", *less = "ECShop_Box_Num_Sub", *most = "ECShop_Box_Best";
    using enum BuyType;
    struct Case {
        Offer offer;
        const char* typed; // or null
        const char* button;
        const char *number, *price, *notice;
    };
    const Case cases[] = {
        {{NpcShop, Potion, 40'000'000, MONEY_Coin}, nullptr, most, "75", "3000000000", ""},
        {{NpcShop, Potion, 2, MONEY_Coin}, nullptr, most, "100", "200", ""},
        {{NpcShop, Potion, 2, MONEY_Coin}, "100", more, "100", "200", ""},
        {{NpcShop, Potion, 0, MONEY_Coin}, nullptr, more, "1", "0", ""},
        {{NpcShop, Potion, 0, MONEY_Coin}, nullptr, most, "1", "0", ""},
        {{Discount, Potion, 100, MONEY_BindIngot}, "2", more, "2", "200", "绑定元宝不足"},
        {{Discount, Potion, 1, MONEY_Ingot, 3}, nullptr, most, "3", "3", ""},
        {{Discount, Potion, 1, MONEY_Ingot, 3}, "120", nullptr, "120", "120", ""},
        {{Discount, Potion, 1, MONEY_Ingot, 3}, "120", more, "3", "3", ""},
        {{Peerage, Potion, 1, MONEY_Ingot, 3}, "10", nullptr, "10", "3", ""},
        {{Peerage, Potion, 5, MONEY_Merit, 3}, nullptr, most, "1", "5", "功勋不足"},
        {{Discount, Sword, 1, MONEY_Ingot}, nullptr, most, "4", "4", "背包空间不足"}, // a cell each
        {{Discount, Sword, 1, MONEY_Ingot}, "50", nullptr, "50", "10", ""},
        {{Discount, Sword, 1, MONEY_Ingot}, "50", more, "10", "10", ""},
        {{Discount, Potion, 7, MONEY_Ingot}, "", nullptr, "", "0", ""},
        {{Discount, Potion, 7, MONEY_Ingot}, "120", less, "119", "833", ""},
        {{Discount, Potion, 7, MONEY_Ingot}, nullptr, less, "1", "7", ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(&c - cases);
        offer(c.offer);
        if (c.typed) type(c.typed);
        if (c.button) press(box.Ctrl(c.button));
        EXPECT_EQ(box.Ctrl("ECShop_Box_Num_Value").Caption(), c.number);
        EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), c.price);
        EXPECT_EQ(notice(), c.notice);
        EXPECT_EQ(box.Ctrl("ECShop_Box_Buy").Get<ATTR_ENABLED>(), *c.number != 0) << "no piece, no purchase";
    }
}

TEST_F(ShopBoxTest, EachShopIsAskedInItsOwnWay)
{
    using enum BuyType;
    struct Case {
        Offer offer;
        const char* asked;
    };
    const Case cases[] = {
        {{NpcShop, Potion, 10, MONEY_Coin, -1, 1}, "519, 3203, 1, 1"},
        {{GameStore, 10001, 5}, "562, 10001, 1, 3"},
        {{Mystery, Potion, 8, MONEY_BindIngot, -1, 2}, "620, 3203, 2, 2"},
        {{Discount, Potion, 8, MONEY_Coin}, "14470, 1, 3203, 1"},
        {{Peerage, Potion, 8, MONEY_Merit, 2}, "625, 3203, 1, 7"},
    };
    serve("case _: pass");
    for (const Case& c : cases) {
        offer(c.offer);
        press(box.Ctrl("ECShop_Box_Buy"));
        EXPECT_EQ(asked(), c.asked);
        EXPECT_FALSE(box.IsFormShow());
    }
    offer({Discount, Potion, 1050, MONEY_Ingot}); // 50 too few
    press(box.Ctrl("ECShop_Box_Buy"));
    EXPECT_EQ(asked(), "14470, 3, 3203, 1");
    settle();
    EXPECT_TRUE(TextIn(*MsgBoxState()->Ctrl("View_Msg").Control()).starts_with("还差50元宝"));
}

TEST_F(ShopBoxTest, AGoodOfTheStoreCanBeGiven)
{
    struct Case {
        int good;
        const char *to, *notice;
    };
    constexpr Case cases[] = {{10001, "", "请输入对方的名字"},
                              {10001, "侠客", "不能送给自己"},
                              {60001, "阿木", "这件物品不能送人"},
                              {10001, "阿木", ""}};
    serve("case _: pass");
    for (const Case& c : cases) {
        offer(StoreOffer(c.good));
        press(box.Ctrl("ECShop_Give"));
        for (const char* name : {"Pic_Grid", "Button_CheckBindIngot"}) // only ingots pay for a gift
            EXPECT_FALSE(box.Ctrl(name).Get<ATTR_VISIBLE>()) << name;
        box.Ctrl("ECShop_Namebox").Caption(c.to);
        press(box.Ctrl("ECShop_Box_Buy"));
        EXPECT_EQ(box.IsFormShow(), *c.notice != '\0');
        EXPECT_EQ(notice(), c.notice);
    }
    EXPECT_EQ(asked(), "563, '阿木', 10001, 1");

    offer(StoreOffer(10001));
    press(box.Ctrl("ECShop_Give"));
    press(box.Ctrl("ECShop_Box_Num_Add"));
    box.Ctrl("ECShop_Namebox").Caption("阿木");
    const Vec buy = box.Ctrl("ECShop_Box_Buy").Control()->toDesign({80, 30});
    touch(Touch::Down, buy.x, buy.y);
    step();
    BuyGoodsByItemTID(Ruby); // another one, while it is open and his finger is on the button
    settle();
    touch(Touch::Up, buy.x, buy.y);
    settle();
    EXPECT_TRUE(box.IsFormShow()) << "the ruby isn't bought for it";
    EXPECT_EQ(box.Ctrl("ECShop_Box_Name").Caption(), "您购买的物品：红宝石");
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption() + box.Ctrl("ECShop_Namebox").Caption(), "20");
    EXPECT_TRUE(box.Ctrl("ECShop_MyBuy").Get<ATTR_SELECTED>());
}

TEST_F(ShopBoxTest, AGoodSaysWhichIngotsPay)
{
    struct Case {
        int good;
        bool choice;
        const char* asked;
    };
    constexpr Case cases[] = {{10001, true, "562, 10001, 1, 2"},
                              {10002, false, "562, 10002, 1, 3"},
                              {20001, false, "562, 20001, 1, 2"},
                              {40001, false, "562, 40001, 1, 4"}};
    serve("case _: pass");
    for (const Case& c : cases) {
        offer(StoreOffer(c.good));
        const CtrlRef bound = box.Ctrl("Button_CheckBindIngot");
        EXPECT_EQ(bound.Get<ATTR_VISIBLE>(), c.choice) << c.good;
        if (c.choice) press(bound);
        for (const char* tab : {"ECShop_Give", "ECShop_MyBuy"}) press(box.Ctrl(tab)); // he looks at the other one
        press(box.Ctrl("ECShop_Box_Buy"));
        EXPECT_EQ(asked(), c.asked);
    }
    BuyGoodsByItemTID(test::Letter); // nobody sells it
    settle();
    EXPECT_FALSE(box.IsFormShow());
}
