// The small bag beside its partners, and the bag's shop.
#include "Engine/UI/UIState/Bag/SmallBag.h"

#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIState/Shop/FastSellState.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/Warehouse/WarehouseData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class SmallBagTest : public ItemWindowTest {
protected:
    void open(BAG_PARTNER partner)
    {
        Open(WND_SmallBag, partner);
        settle();
    }
    CtrlRef cell(int n) { return bag.Ctrl("Static_BagGrid", Numbered{"Row"}[n / 5], Numbered{"Bag_Grid_"}[n % 5]); }
    std::string ids()
    {
        std::string shown;
        for (int n = 0; n < 25; ++n)
            if (const int64_t id = cell(n).Get<ATTR_PARAM_INT64>(); id > 0) shown += std::to_string(id);
        return shown;
    }
    void tap(int n, int times = 1)
    {
        Close(WND_FactionAccessState); // it asks for a price
        while (times-- > 0) press(cell(n)["Button_Grid"]);
        settle();
    }
    std::string onButton(int n)
    {
        return outcome([&] {
            tap(n);
            if (window(WND_ToolTipState).IsFormShow()) pressTip(1);
        });
    }
    std::string onDoubleTap(int n)
    {
        return outcome([&] { tap(n, 2); });
    }
    CUIState& bag = window(WND_SmallBag);
};

} // namespace

TEST_F(SmallBagTest, HandsOverWhatItsPartnerTakes)
{
    put(1, Potion, 5);
    put(2, Ruby, 5).bound = 1;
    put(3, SAMPLE::Letter); // no shop buys it, nobody trades it
    put(4, Ring);
    put(5, Sword);
    RoleData<OwnStall>().offers = {{5}};
    RoleData<WarehouseData>().page = 1;
    struct Case {
        BAG_PARTNER partner;
        const char *shown, *button, *doubleTap;
    };
    const Case cases[] = {
        {PARTNER_Shop, "12345", "金创药可以卖50金币，确定要卖掉吗？", "确定要卖掉金创药吗？"},
        {PARTNER_Warehouse, "12345", "549, 1, 1", "549, 1, 1"},
        {PARTNER_Trade, "145", "580, 1", "580, 1"},
        {PARTNER_GuildDepot, "145", "", ""},
        {PARTNER_TreasureHouse, "12345", "530, 1, 0, 0", "530, 1, 0, 0"},
        {PARTNER_Stall, "145", "", ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.partner);
        open(c.partner);
        EXPECT_EQ(ids(), c.shown);
        EXPECT_EQ(onButton(0), c.button);
        EXPECT_EQ(onDoubleTap(0), c.doubleTap);
        EXPECT_EQ(onButton(int(std::strlen(c.shown)) - 1), "物品正在摊位上出售");
    }
    open(PARTNER_Shop);
    EXPECT_EQ(onButton(2), "这件物品不能出售");
    constexpr int gourd = 332;
    put(6, gourd);
    open(PARTNER_TreasureHouse);
    EXPECT_EQ(onDoubleTap(5), "使用经验葫芦需要5元宝，要使用吗？");
}

TEST_F(SmallBagTest, NoMoreIsSoldThanHeWasAskedFor)
{
    const auto yes = [&] { press(MsgBoxState()->Ctrl("Button_Enter")); };
    put(1, Potion, 5);
    open(PARTNER_Shop);
    for (const int taps : {1, 2}) {
        FindItem(1)->count = 5;
        tap(0, taps);
        if (taps == 1) pressTip(1);
        settle();
        FindItem(1)->count = 99;
        EXPECT_EQ(outcome(yes), "金创药可以卖990金币，确定要卖掉吗？");
    }
    tap(0, 2);
    settle();
    EXPECT_EQ(outcome(yes), "520, 1");
}

TEST_F(SmallBagTest, AFingerOnThingsScrolls)
{
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56);
    for (int64_t id = 1; id <= 40; ++id) put(id, Ring);
    open(PARTNER_Shop);
    const auto middle = [&] { return cell(12).Control()->toDesign({37, 37}); };
    const Vec from = middle();
    touch(Touch::Down, from.x, from.y);
    for (float way = 0; way <= 100; way += 10) {
        touch(Touch::Move, from.x, from.y + way);
        step();
    }
    touch(Touch::Up, from.x, from.y + 100);
    settle();
    EXPECT_GT(middle().y, from.y + 50);
    EXPECT_FALSE(window(WND_ToolTipState).IsFormShow());
}

TEST_F(SmallBagTest, FollowsTheTradeAndTheBag)
{
    put(1, Potion, 5);
    put(2, Ring);
    auto& offered = RoleData<TradeData>().mine.items;
    offered = {1};
    open(PARTNER_Trade);
    EXPECT_NE(cell(0)["Pic_Enable"].Get<ATTR_PIC>(), cell(1)["Pic_Enable"].Get<ATTR_PIC>());
    EXPECT_EQ(onButton(0), "");
    EXPECT_EQ(onDoubleTap(0), "这件物品已经放入交易");
    offered.assign(9, 1);
    EXPECT_EQ(onButton(1), "一次最多交易九件物品");
    for (int64_t id = 3; id <= 7; ++id) put(id, id == 5 ? SAMPLE::Letter : Ring);
    CObject_Bag::DeletePropByID(1);
    TellItemsChanged();
    settle();
    EXPECT_EQ(ids(), "23467");
    Callbacks::OnVIPNotice(); // he reads what VIPs may, and trades on
    EXPECT_TRUE(bag.IsFormShow());

    RoleData<ViewedStall>() = {77, "阿木", false};
    open(PARTNER_Stall);
    tap(0);
    EXPECT_FALSE(window(WND_ToolTipState).IsFormShow()); // no button: he only looks
    EXPECT_TRUE(window(WND_ToolTipOtherState).IsFormShow());
}

TEST_F(SmallBagTest, TheShopOfTheBagSellsBesideIt)
{
    CUIState &shop = window(WND_BagShop), &box = window(WND_ECShopBox);
    hero.m_Attrib.nCoins = 1000;
    Open(WND_BagShop);
    open(PARTNER_Shop);
    const auto good = [&](int n) {
        return shop.Ctrl("Goods_List", Numbered{"BagShopList_"}[n / 2], Numbered{"BagShopInfoButton_"}[n % 2]);
    };
    EXPECT_EQ(good(3)["Static_ItemDesc"].Caption(), "强效太阳水");
    EXPECT_EQ(good(3)["Static_ItemMoney"].Caption(), "100");
    press(good(3));
    press(good(3));
    EXPECT_TRUE(question().starts_with("你还不是尊贵的VIP2会员")); // the button doesn't ask for it
    EXPECT_FALSE(box.IsFormShow());
    press(good(3));
    settle();
    pressTip(1);
    settle();
    ASSERT_TRUE(box.IsFormShow());
    EXPECT_EQ(box.Ctrl("ECShop_Box_Price_Value").Caption(), "100");
    box.OnClose();
    shop.OnClose();
    EXPECT_FALSE(bag.IsFormShow());
}

TEST_F(SmallBagTest, OnePartnerStandsBesideIt)
{
    constexpr WND partners[] = {WND_WarehouseState, WND_NPCShopState, WND_FactionStoreState, WND_TreasureHouseState};
    for (const WND before : partners)
        for (const WND next : partners) {
            Open(before);
            Open(next);
            settle();
            EXPECT_EQ(std::ranges::count_if(partners, [](WND window) { return IsShowing(window); }), 1)
                << before << " " << next;
            EXPECT_TRUE(IsShowing(next)) << before;
        }
    Open(WND_WarehouseState);
    open(PARTNER_Warehouse);
    OpenQuickSale();
    EXPECT_FALSE(bag.IsFormShow()); // it would still put things away
}
