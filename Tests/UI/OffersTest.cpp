// What offers itself, and the small boxes out of which one thing is chosen.
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/MoreAwardState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kPackage = 3401, kChest = 3404, kHelmet = 3030;

class OffersTest : public ItemWindowTest {
protected:
    ~OffersTest() override { NGuideMgr()->Release(); }

    void come(int64_t id, int tid, int level = 0, BAG_TYPE into = BAG_Main)
    {
        reply(CMD_AddItem, int(into), std::vector<ItemRow>{{.id = id, .tid = tid, .level = level, .count = 1}});
    }
    void leave(int64_t id, BAG_TYPE from) { reply(CMD_DestroyItems, int(from), id); }
    void grow(int level)
    {
        hero.SetLevel(level);
        hero.NewManGift();
    }
    CtrlRef cell(int n) { return box.Ctrl("NewItem_List", tostring(n / 5), Numbered{"ButtonGrid_"}[n % 5]); }
    std::string offered()
    {
        std::string ids;
        for (const CObject_Item* item : NewItemsLeft()) ids += tostring(item->id);
        return ids;
    }
    CUIState &box = window(WND_NewItemBox), &gift = window(WND_NoobGiftState);
};

} // namespace

TEST_F(OffersTest, AStrongerSwordOffersItselfUntilItIsWornAndNotWhenItIsTakenOff)
{
    put(1, Sword, 1, BAG_Equipment);
    come(2, Sword);
    come(3, Potion);
    settle();
    EXPECT_FALSE(box.IsFormShow());
    come(4, Sword, 5);
    settle();
    ASSERT_TRUE(box.IsFormShow());
    EXPECT_EQ(box.Ctrl("Static_Text").Caption(), "恭喜您获得新物品");
    EXPECT_TRUE(cell(0)["Static_Power"].Caption().starts_with("+"));
    press(box.Ctrl("Button_Use"));
    EXPECT_EQ(asked(), "530, 4, 0, 0");
    come(1, Sword); // the old one goes first, and the new one takes its place
    leave(1, BAG_Equipment);
    come(4, Sword, 5, BAG_Equipment);
    leave(4, BAG_Main);
    come(4, Sword, 5);
    leave(4, BAG_Equipment);
    settle();
    EXPECT_FALSE(box.IsFormShow());
    EXPECT_TRUE(CObject_Bag::GetItemByBagType(4, BAG_Main));
    come(5, Sword, 6);
    settle();
    box.OnClose();
    come(6, Sword, 7); // in the same frame
    settle();
    EXPECT_TRUE(box.IsFormShow());
}

TEST_F(OffersTest, WhatIsWeakerThanWhatHeHasPutOnMeanwhileIsOfferedNoLonger)
{
    put(1, Sword, 1, BAG_Equipment);
    come(2, Sword, 5);
    come(3, Sword, 9);
    settle();
    ASSERT_TRUE(box.IsFormShow());
    come(3, Sword, 9, BAG_Equipment); // by hand
    leave(3, BAG_Main);
    come(1, Sword, 1);
    settle();
    EXPECT_EQ(offered(), "");
    EXPECT_FALSE(box.IsFormShow());
}

TEST_F(OffersTest, WhoGoesOnBesideItIsAskedAtOnce)
{
    put(1, Potion, 5);
    come(2, Sword, 5);
    settle();
    ASSERT_TRUE(box.IsFormShow());
    EXPECT_EQ(outcome([] { DropItem(1); }), "确定要丢弃金创药吗？");
    EXPECT_TRUE(box.IsFormShow()) << "it waits for him";
    box.OnClose();
    settle();
    come(3, Sword, 9);
    settle();
    EXPECT_TRUE(box.IsFormShow());

    DropItem(1);
    settle();
    for (const int64_t id : {2, 3}) leave(id, BAG_Main);
    settle();
    come(4, Sword, 9); // before he has answered
    Unask(BOX_DropItem);
    settle();
    EXPECT_TRUE(box.IsFormShow());
}

TEST_F(OffersTest, OnlyWhatHelpsIsOffered)
{
    struct Case {
        int tid, level;
        bool offered;
    };
    put(1, Sword, 1, BAG_Equipment);
    put(2, Ring, 1, BAG_Equipment).score = 9999; // the other hand is free
    const Case cases[] = {
        {Sword, 0, false},  {Sword, 10, true}, {SteelSword, 10, false}, {Ring, 0, true},
        {kHelmet, 0, true}, {Book, 0, true},   {Potion, 0, false},
    };
    int64_t id = 10;
    const auto offers = [&](int tid, int level) {
        CObject_Bag::ClearBag(BAG_Main);
        come(++id, tid, level);
        return !offered().empty();
    };
    for (const auto& [tid, level, isOffered] : cases) EXPECT_EQ(offers(tid, level), isOffered) << tid << " " << level;
    hero.GetSkillManager().AddSkill(6, 0, 1);
    EXPECT_FALSE(offers(Book, 0)) << "he has learnt what it teaches";
}

TEST_F(OffersTest, ALevelBringsTheGiftThenTheSwordAndNeitherHoldsUpAQuestion)
{
    constexpr BOX question{20107};
    put(1, Sword, 1, BAG_Equipment).score = 50;
    put(2, Sword).score = 60;
    put(3, Sword).score = 70;
    put(4, kPackage);
    grow(9);
    settle();
    EXPECT_FALSE(gift.IsFormShow());
    press(box.Ctrl("Button_WaitUse"));
    grow(10);
    come(5, Potion); // it isn't offered
    Ask(question);
    settle();
    EXPECT_TRUE(IsShowing(question));
    Unask(question);
    settle();
    ASSERT_TRUE(gift.IsFormShow());
    Ask(question);
    settle();
    EXPECT_TRUE(IsShowing(question)) << "he goes on beside it";
    Unask(question);
    EXPECT_EQ(gift.Ctrl("Static_Text").Caption(), "使用十级礼包");
    const CtrlRef row = gift.Ctrl("NewItem_List", "0");
    EXPECT_EQ(row["ButtonGrid_0"]["Static_Num"].Caption(), "20");
    EXPECT_EQ(row["ButtonGrid_2"].Get<ATTR_PARAM_INT64>(), Robe); // the dress and what others wear aren't for him
    EXPECT_EQ(row["ButtonGrid_3"].Get<ATTR_PARAM_INT64>(), 1101);
    EXPECT_FALSE(row["ButtonGrid_4"].Get<ATTR_VISIBLE>());
    press(gift.Ctrl("Button_Use"));
    EXPECT_EQ(asked(), "530, 4, 0, 0");

    settle();
    ASSERT_TRUE(box.IsFormShow());
    EXPECT_EQ(box.Ctrl("Static_Text").Caption(), "可使用的物品");
    EXPECT_EQ(offered(), "23");
    FindItem(1)->score = 65;
    grow(11); // the open box shows what it would use
    settle();
    EXPECT_EQ(cell(0).Get<ATTR_PARAM_INT64>(), 3);
    EXPECT_FALSE(cell(1).Get<ATTR_VISIBLE>());
}

TEST_F(OffersTest, OfSeveralPiecesTheStrongestIsUsedAndInOneSceneAllOfThem)
{
    put(1, kHelmet).score = 50;
    put(2, kHelmet).score = 70;
    put(3, kHelmet).score = 70;
    put(4, Sword).score = 5;
    grow(36);
    settle();
    press(box.Ctrl("Button_Use"));
    for (const char* used : {"530, 2, 0, 0", "530, 3, 0, 0", "530, 4, 0, 0"}) EXPECT_EQ(asked(), used);
    hero.m_nMapID = 109;
    grow(37);
    settle();
    press(box.Ctrl("Button_Close"));
    for (const char* used : {"530, 1, 0, 0", "530, 2, 0, 0", "530, 3, 0, 0", "530, 4, 0, 0"}) EXPECT_EQ(asked(), used);
}

TEST_F(OffersTest, WhatIsGoneBeforeItsTurnHoldsNobodyUp)
{
    constexpr BOX question{20107};
    put(1, kPackage);
    put(2, Sword);
    grow(36);
    Ask(question);
    leave(1, BAG_Main);
    leave(2, BAG_Main);
    settle();
    EXPECT_FALSE(gift.IsFormShow() || box.IsFormShow());
    EXPECT_TRUE(MsgBoxState()->IsFormShow());
}

TEST_F(OffersTest, AVoucherBuysWhatWasChosenForIt)
{
    CUIState& coupons = window(WND_Coupons);
    const auto good = [&](int n) {
        return coupons.Ctrl("Item_List", Numbered{"CuponsItem"}[n / 3], Numbered{"ItemButton"}[n % 3]);
    };
    const auto use = [&](int64_t voucher) {
        reply(CMD_UseVoucherItem, voucher, 2, std::vector<int>{10001, 99999, 10002, 10003});
        settle();
    };
    use(7);
    ASSERT_TRUE(coupons.IsFormShow());
    EXPECT_EQ(good(2)["Static_Name"].Caption(), "红宝石");
    EXPECT_EQ(good(2)["Static_Num"].Caption(), "20");
    EXPECT_FALSE(good(1).Get<ATTR_VISIBLE>());
    EXPECT_FALSE(good(4).Get<ATTR_VISIBLE>());
    press(good(2));
    use(8); // another one: he chooses anew
    EXPECT_EQ(outcome([&] { press(coupons.Ctrl("Button_Buy")); }), "请先选择一件商品");
    press(good(0));
    press(coupons.Ctrl("Button_CheckBindIngot"));
    EXPECT_EQ(outcome([&] { press(coupons.Ctrl("Button_Buy")), press(coupons.Ctrl("Button_Buy")); }), "609, 8, 10001");
    reply(CMD_BuyItemByVoucher, 0);
    settle();
    EXPECT_TRUE(coupons.IsFormShow());
    reply(CMD_BuyItemByVoucher, 1);
    settle();
    EXPECT_FALSE(coupons.IsFormShow());
}

TEST_F(OffersTest, OutOfABoxComesWhatIsTicked)
{
    CUIState& treasure = window(WND_TreasureBoxState);
    const auto good = [&](int n) {
        return treasure.Ctrl("Item_List", Numbered{"TreasureItem"}[n / 3], Numbered{"ItemButton"}[n % 3]);
    };
    const auto ticked = [&] {
        std::string all;
        for (int n = 0; n < 4; ++n)
            if (good(n)["Check_Button"]["Pic_Check"].Get<ATTR_VISIBLE>()) all += tostring(n);
        return all;
    };
    using Row = std::array<int, 6>;
    const std::vector<Row> goods = {{1, 99999, 1}, {1, Ruby, 5}, {1, Sword, 1}, {1, Potion, 9}};
    const auto open = [&](int64_t id) {
        put(id, kChest);
        UseItem(id);
        EXPECT_EQ(asked(), "623, " + tostring(id));
        settle();
    };
    open(7);
    EXPECT_EQ(outcome([&] { press(treasure.Ctrl("Button_Select")); }), "") << "nothing is there yet";
    reply(CMD_GetWishItemData, 0, goods);
    settle();
    EXPECT_FALSE(good(0).Get<ATTR_VISIBLE>());
    EXPECT_EQ(ticked(), "1");
    press(good(3)["Check_Button"]);
    EXPECT_EQ(ticked(), "3");
    EXPECT_FALSE(window(WND_ToolTipOtherState).IsFormShow());
    press(treasure.Ctrl("Button_Close"));
    open(9);
    press(treasure.Ctrl("Button_Close"));
    open(8);                                                   // forgets what was chosen out of the other one
    reply(CMD_GetWishItemData, 0, std::vector<Row>{goods[1]}); // lies in the ninth
    settle();
    EXPECT_EQ(ticked(), "");
    reply(CMD_GetWishItemData, 0, goods);
    settle();
    EXPECT_EQ(ticked(), "1");
    press(good(2)["Button_Grid"]);
    settle();
    EXPECT_TRUE(window(WND_ToolTipOtherState).IsFormShow());
    EXPECT_EQ(outcome([&] { press(treasure.Ctrl("Button_Select")); }), "624, 8, " + tostring(int(Sword)));
    EXPECT_FALSE(treasure.IsFormShow());
}

TEST_F(OffersTest, AllOfARewardIsShownAndOfThatRewardAlone)
{
    CUIState& more = window(WND_MoreAwardState);
    const auto cell = [&](int n) { return more.Ctrl("Award_List", tostring(n / 5), Numbered{"ButtonGrid_"}[n % 5]); };
    ShowMoreAward({{0, 5}});
    settle();
    EXPECT_FALSE(more.IsFormShow());
    ShowMoreAward({{Ruby, 5}, {Ruby, 1}, {Ruby, 1}, {Ruby, 1}, {Ruby, 1}, {Ruby, 1}});
    settle();
    EXPECT_TRUE(cell(5).Get<ATTR_VISIBLE>());
    ShowMoreAward({{Potion, 1, true}, {0, 5}, {Sword, 2}});
    settle();
    EXPECT_EQ(more.Ctrl("Award_List").Get<ATTR_LIST_NUM>(), 1);
    EXPECT_TRUE(cell(0)["Pic_Bind"].Get<ATTR_VISIBLE>());
    EXPECT_EQ(cell(0)["Static_Num"].Caption(), "");
    EXPECT_EQ(cell(1).Get<ATTR_PARAM_INT64>(), Sword);
    EXPECT_EQ(cell(1)["Static_Num"].Caption(), "2");
    EXPECT_FALSE(cell(2).Get<ATTR_VISIBLE>());
}
