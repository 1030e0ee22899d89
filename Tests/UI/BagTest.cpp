// The bag: its cells, pages and tabs, and what is used many at once.
#include "Game/Object/Bag/Bag.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/AutoItems.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Reward/OnlineTime.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kPurse = 1101; // used with one key
constexpr int kMagicWeapon = 1713;

class BagTest : public ItemWindowTest {
protected:
    BagTest() { CObject_Bag::GetBag(BAG_Main)->SetActiveNum(56); }

    void open(int page = 1)
    {
        Open(WND_BagState, page);
        settle();
    }
    CtrlRef cell(int n) { return bag.Ctrl("Static_Grid", Numbered{"Bag_Grid_"}[n]); }
    int64_t idIn(int n) { return cell(n).Get<ATTR_PARAM_INT64>(); }
    bool shows(int n, const char* mark) { return cell(n)[mark].Get<ATTR_VISIBLE>(); }
    void menu(const char* button)
    {
        press(bag.Ctrl("Button_Function"));
        press(bag.Ctrl("Bag_Function", button));
    }
    CUIState& bag = window(WND_BagState);
};

} // namespace

TEST_F(BagTest, ComparesWithWhatIsWornAndForgetsWhatIsNew)
{
    put(1, Sword, 1, BAG_Equipment).score = 50;
    put(2, Sword).score = 60;
    put(3, Sword).score = 40;
    put(4, Sword).score = 50;
    put(5, Ruby, 3);
    test::expectLog("Client Item Temlate Data Different With Server's Data,Please Check! 99999");
    put(6, 99999); // its place stays taken
    put(7, Potion);
    RoleData<ItemMarks>().isNew = {7};
    put(8, kMagicWeapon).circle = 2; // its stars
    put(9, kMagicWeapon).circle = 1;
    open();
    EXPECT_NE(cell(7)["Pic_Enable"].Get<ATTR_PIC>(), GetUIPic(11004));
    EXPECT_EQ(cell(8)["Pic_Enable"].Get<ATTR_PIC>(), GetUIPic(11004));
    EXPECT_EQ(cell(1)["Pic_Compare"].Get<ATTR_PIC>(), GetUIPic(11006));
    EXPECT_EQ(cell(2)["Pic_Compare"].Get<ATTR_PIC>(), GetUIPic(11007));
    EXPECT_FALSE(shows(3, "Pic_Compare"));
    EXPECT_EQ(cell(4)["Static_Num"].Caption(), "3");
    EXPECT_EQ(idIn(5), -1);
    EXPECT_EQ(idIn(6), 7);
    EXPECT_EQ(bag.Ctrl("Static_GridNum").Caption(), "8/56");
    press(bag.Ctrl("Button_MaterialItem"));
    EXPECT_EQ(idIn(1), 5);
    EXPECT_EQ(idIn(2), -1);
    EXPECT_EQ(bag.Ctrl("Static_GridNum").Caption(), "1/56");
    press(cell(1)["Button_Grid"]);
    settle();
    EXPECT_TRUE(IsShowing(WND_ToolTipState));
    reply(CMD_DestroyItems, int(BAG_Main), int64_t(5));
    settle();
    EXPECT_FALSE(IsShowing(WND_ToolTipState)) << "nothing can be done with it any more";
    manager.HideState(WND_BagState);
    EXPECT_TRUE(RoleData<ItemMarks>().isNew.empty());
}

TEST_F(BagTest, LockedCellsOpenWithTimeOrAreBought)
{
    RoleData<OnlineTime>().Tell(3600 - 90);
    open(3);
    EXPECT_FALSE(shows(1, "Pic_Lock"));
    EXPECT_TRUE(TextIn(*cell(1)["Static_CDTime"].Control()).starts_with("1分"));
    EXPECT_TRUE(shows(2, "Pic_Lock"));
    press(cell(3)["Button_Grid"]);
    EXPECT_TRUE(question().starts_with("花15元宝立刻打开3个格子吗？"));
    CObject_Bag& cells = *CObject_Bag::GetBag(BAG_Main);
    const int opened = cells.GetActiveNum();
    press(cell(3)["Button_Grid"]);
    pass(1); // he has read it
    cells.SetActiveNum(opened + 1);
    EXPECT_TRUE(last([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }).starts_with("花10元宝立刻打开2个格子吗？"));
    press(cell(3)["Button_Grid"]);
    cells.SetActiveNum(opened + 3);
    TellItemsChanged();
    EXPECT_EQ(question(), "") << "they have opened";
    cells.SetActiveNum(opened);
    TellItemsChanged();
    settle();
    press(cell(3)["Button_Grid"]);
    pass(1);
    EXPECT_EQ(last([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "532, 3");
    EXPECT_EQ(outcome([&] { press(cell(3)["Button_Grid"]), pass(0.3); }), "太快了，请稍等片刻") << "it opens already";

    press(bag.Ctrl("Static_BagPage", "Button_NextPage"));
    press(bag.Ctrl("Static_BagPage", "Button_NextPage"));
    EXPECT_TRUE(question().starts_with("你还未拥有VIP8特权"));
    RoleData<VipRights>().rights[VipRights::BagPages].amount = 150;
    for (int turn = 0; turn < 3; ++turn) press(bag.Ctrl("Static_BagPage", "Button_NextPage"));
    EXPECT_TRUE(question().starts_with("你还未拥有VIP10特权"));
    EXPECT_TRUE(bag.Ctrl("Button_Page6").Get<ATTR_SELECTED>());
}

TEST_F(BagTest, AStackIsUsedTenByTenWhileTheBagIsOpen)
{
    put(1, Potion, 35);
    put(2, Ruby, 35);
    open();
    press(cell(1)["Button_Grid"]);
    settle();
    pressTip(3); // use, split, batch
    CUIState& box = window(WND_BatchUse);
    ASSERT_TRUE(box.IsFormShow());
    press(box.Ctrl("Edit_Input"));
    Host::erased(); // nothing is typed in place of the 1
    press(box.Ctrl("Button_Enter"));
    EXPECT_FALSE(box.IsFormShow());
    EXPECT_EQ(RoleData<ItemBatch>().left, 0);
    Open(WND_BatchUse, int64_t(1));
    settle();
    press(box.Ctrl("ECShop_Box_Best"));
    const int64_t start = GetMSTime();
    press(box.Ctrl("Button_Enter"));
    press(cell(2)["Button_Grid"]); // another thing is touched meanwhile
    EXPECT_TRUE(comes([] { return RoleData<ItemBatch>().left == 0; }));
    EXPECT_GT(GetMSTime() - start, 3 * 300);
    for (const char* request : {"611, 1, [(1, 10)]", "611, 1, [(1, 10)]", "611, 1, [(1, 10)]", "611, 1, [(1, 5)]"})
        EXPECT_EQ(asked(), request);
    RoleData<ItemBatch>() = {1, 35};
    EXPECT_TRUE(comes([] { return RoleData<ItemBatch>().left == 25; }));
    LoginData::m_IsReLogin = true; // the line is lost, and with it what was said last
    pass(1);
    EXPECT_EQ(RoleData<ItemBatch>().left, 25);
    LoginData::m_IsReLogin = false;
    pass(0.1);
    EXPECT_EQ(RoleData<ItemBatch>().left, 25) << "it goes on with all 35";
    manager.HideState(WND_BagState);
    EXPECT_EQ(RoleData<ItemBatch>().left, 0);
    for (int times = 0; times < 2; ++times) EXPECT_EQ(asked(), "611, 1, [(1, 10)]");

    open();
    RoleData<ItemBatch>() = {1, 10, 25};
    EXPECT_TRUE(comes([] { return RoleData<ItemBatch>().left == 0; }));
    ModActive()->Request_NetCheck();
    reply(CMD_NetCheck, 1); // it has been heard, and he finds more
    for (const bool isAway : {true, false}) {
        LoginData::m_IsReLogin = isAway;
        pass(0.1);
    }
    EXPECT_EQ(RoleData<ItemBatch>().left, 0);
}

TEST_F(BagTest, ADoubleTapUsesAThingAndHidingEndsTheChoiceForTheWheel)
{
    put(1, Potion);
    open();
    press(cell(1)["Button_Grid"]);
    press(cell(1)["Button_Grid"]);
    EXPECT_EQ(asked(), "530, 1, 0, 0");
    ChooseForWheel({SkillBar::Item, Potion});
    manager.HideState(WND_BagState);
    EXPECT_EQ(RoleData<HudData>().toPlace.kind, SkillBar::None);
}

TEST_F(BagTest, OneKeyUsesWhatIsListedOnceAndNothingOnTheStall)
{
    put(1, kPurse, 5);
    put(2, kPurse);
    RoleData<OwnStall>().offers = {{2}};
    put(3, Potion, 5);
    put(4, kPurse);
    open();
    menu("Button_Use");
    EXPECT_EQ(asked(), "611, 1, [(1, 5)]");
    EXPECT_EQ(asked(), "530, 4, 0, 0");
    pass(1);
    menu("Button_Sort");
    EXPECT_EQ(asked(), "613, [(4, 1)]"); // nothing is used again
    CObject_Bag::ClearBag(BAG_Main);
    notice();
    EXPECT_EQ(outcome([&] { menu("Button_Use"); }), "没有合适的物品");
}

TEST_F(BagTest, WhoHasClosedItUsesNothingMore)
{
    put(1, kPurse, 5);
    const std::pair<WND, std::function<void()>> windows[] = {
        {WND_BagState, [&] { menu("Button_Use"); }},
        {WND_FastSellState, [&] { press(window(WND_FastSellState).Ctrl("Button_OnkeyUse")); }}};
    for (const auto& [window, oneKey] : windows) {
        Open(window);
        settle();
        LoginData::m_IsReLogin = true; // the line is lost
        pass(0.1);
        oneKey();
        Close(window);
        settle();
        LoginData::m_IsReLogin = false;
        Open(window);
        pass(1);
        EXPECT_EQ(outcome([] {}), "") << window << " is only looked at";
    }
}

TEST_F(BagTest, SortingJoinsTwoStacksOfEachKind)
{
    put(1, Ruby, 5, BAG_Warehouse); // alone there
    put(2, Potion, 3);
    put(8, Ruby, int(Row<_DBC_ITEM_TEMPLATE>(Ruby)->merges)); // no more fit onto it
    put(3, Ruby, 5);
    put(4, Ruby, 7).bound = 1;
    put(5, Ruby, 9);
    put(6, Ruby, 2);
    put(7, Potion, 200);
    open();
    menu("Button_Sort");
    EXPECT_EQ(asked(), "613, [(5, 3)]");
}

TEST_F(BagTest, WhatIsUsedByItselfLiesInTheBag)
{
    put(1, Potion, 9, BAG_Warehouse);
    put(2, Potion, 9);
    AutomaticUseItem(USE_Flee, Potion, 0, 50, 0);
    EXPECT_EQ(asked(), "530, 2, 0, 0");
    CWorldManager world;
    hero.SetHp(50);
    const auto drinks = [&](int what = Potion) {
        return outcome([&] { AutomaticUseItem(USE_Drink, what, 0, hero.GetHp(), 0); });
    };
    put(5, kPurse);
    for (const char* expected : {"530, 2, 0, 0 530, 5, 0, 0", " "}) // the line is slow
        EXPECT_EQ(drinks() + " " + drinks(kPurse), expected);
    hero.SetHp(40);
    EXPECT_EQ(drinks(), "530, 2, 0, 0") << "another blow";
    const auto helps = [&] { return outcome([] { AutomaticUseItem(USE_ForCompanion, Potion, 0, 30, 0); }); };
    EXPECT_EQ(helps() + ";" + helps(), "530, 2, 1, 0;");
    RoleData<TradeData>().mine.items = {2};
    put(4, Potion, 9);
    EXPECT_EQ(drinks(), "530, 4, 0, 0") << "he has offered the other one";

    constexpr int pill = 702;
    hero.SetHp(1);
    CObject_Item& pills = put(3, pill, 5);
    for (int n = 0; n < 3; ++n) AutomaticUseAngerDan(); // the line is slow
    pills.count = 4;
    AutomaticUseAngerDan();
    for (int n = 0; n < 2; ++n) EXPECT_EQ(asked(), "530, 3, 0, 0");
    EXPECT_EQ(outcome([] {}), "");
}
