// What is done with single things, and how one is chosen.
#include "Engine/UI/UIState/Bag/ItemActions.h"

#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

constexpr int kMagicWeapon = 1713, kGourd = 332, kShoes = 3090, kFashion = 3120;

class ItemActionsTest : public ItemWindowTest {
protected:
    ~ItemActionsTest() override
    {
        GetHeroSystem()->Release();
        NGuideMgr()->Release();
    }
    CtrlRef piece(int n) { return picker.Ctrl("View_Equip", Numbered{"Row"}[n / 2], Numbered{"Equip_"}[n % 2 + 1]); }
    std::string title(int n) { return TextIn(*piece(n)["TXT_Title"].Control()); }
    std::string ids()
    {
        std::string shown;
        for (int n = 0; n < picker.Ctrl("View_Equip").Get<ATTR_LIST_NUM>() * 2; ++n)
            if (const int64_t id = piece(n)["Button_Equip"].Get<ATTR_PARAM_INT64>(); id > 0)
                shown += std::to_string(id);
        return shown;
    }
    std::string offers(const ItemChoice& choice)
    {
        PickItem(choice, {});
        settle();
        return ids();
    }
    CUIState& picker = window(WND_EquipSelectState);
};

} // namespace

TEST_F(ItemActionsTest, RefusalsSayWhy)
{
    put(1, Potion, 5);
    put(2, SteelSword);
    put(3, kMagicWeapon);
    put(4, kMagicWeapon).bound = 1;
    put(5, kGourd);
    put(6, Ring);
    put(7, Ruby, 5);
    RoleData<OwnStall>().offers = {{6}};
    RoleData<TradeData>().mine.items = {7};
    const auto batch = [](int left) { RoleData<ItemBatch>().left = left; };
    struct Case {
        void (*action)(int64_t);
        int64_t id;
        const char* outcome;
    };
    const Case cases[] = {
        {UseItem, 1, "530, 1, 0, 0"},
        {UseItem, 2, "需要40级才能使用"},
        {UseItem, 3, "佩戴后法宝就会绑定，确定要佩戴吗？"},
        {UseItem, 5, "使用经验葫芦需要5元宝，要使用吗？"},
        {UseItem, 6, "物品正在摊位上出售"},
        {UseItem, 99, ""},
        {TakeOffItem, 2, "546, 2"},
        {TakeOffItem, 6, "物品正在摊位上出售"},
        {SplitItem, 1, "要拆分出多少个？"},
        {SplitItem, 6, "物品正在摊位上出售"},
        {DropItem, 1, "确定要丢弃金创药吗？"},
        {DropItem, 6, "物品正在摊位上出售"},
        {DropItem, 7, "这件物品已经放入交易"},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(&c - cases);
        EXPECT_EQ(outcome([&] { c.action(c.id); }), c.outcome);
    }
    hero.SetCircle(1);
    EXPECT_EQ(outcome([] { UseItem(2); }), "530, 2, 0, 0");
    EXPECT_EQ(outcome([] { UseItem(4); }), "530, 4, 0, 0");
    batch(1);
    EXPECT_EQ(outcome([] { UseItem(6); }), "正在批量使用物品，请稍候");
    batch(0);
    hero.m_bCrossServer = true;
    EXPECT_EQ(outcome([] { UseItem(5); }), "跨服期间不能使用此功能");
    EXPECT_EQ(outcome([] { DropItem(1); }), "跨服期间不能使用此功能");
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(7);
    EXPECT_EQ(outcome([] { SplitItem(6); }), "背包空格不够");
    EXPECT_EQ(outcome([] { TakeOffItem(2); }), "背包空格不够");
    EXPECT_FALSE(RefusedWithoutRoom(Potion) || RefusedWithoutRoom(SoulStone));
}

TEST_F(ItemActionsTest, WhateverWayLeadsToItWhatIsForSaleStays)
{
    GetHeroSystem()->AddHero({.id = 9, .level = 50, .circle = 1, .sex = 0, .job = 1});
    put(1, Potion, 5);
    put(2, Potion, 5);
    put(3, Sword);
    const auto wheel = [] { UseFirst(Potion); };
    RoleData<OwnStall>().offers = {{1}, {3}};
    EXPECT_EQ(outcome(wheel), "530, 2, 0, 0") << "the next one does as well";
    RoleData<TradeData>().mine.items = {2};
    EXPECT_EQ(outcome(wheel), "物品正在摊位上出售");
    ChangeHeroEquip(9, 1);
    settle();
    EXPECT_EQ(outcome([&] { press(piece(0)); }), "物品正在摊位上出售");
    EXPECT_EQ(outcome([] { ModItem()->Request_OperateEquip({{0, 3}}, FORGING_Strengthen, {}); }), "物品正在摊位上出售");
    EXPECT_EQ(outcome([] { ModItem()->Request_UseItem(2, 0, 0); }), "这件物品已经放入交易");
}

TEST_F(ItemActionsTest, NoMoreIsDroppedThanHeWasAskedFor)
{
    put(1, Potion, 2);
    const auto yes = [&] { press(MsgBoxState()->Ctrl("Button_Enter")); };
    DropItem(1);
    settle();
    FindItem(1)->count = 99;
    EXPECT_EQ(outcome(yes), "确定要丢弃金创药吗？");
    DropItem(1);
    settle();
    EXPECT_EQ(outcome(yes), "514, 1");
}

TEST_F(ItemActionsTest, AQuestionGoesWithTheThingThatItIsAbout)
{
    put(1, Potion, 5);
    put(2, Potion, 5);
    const auto uses = [&](int64_t id) {
        reply(CMD_DestroyItems, int(BAG_Main), id);
        settle();
    };
    for (const auto ask : {SplitItem, DropItem}) {
        ask(2);
        settle();
        EXPECT_TRUE(MsgBoxState()->IsFormShow());
        uses(ask == SplitItem ? 1 : 2);
    }
    EXPECT_FALSE(MsgBoxState()->IsFormShow());
}

TEST_F(ItemActionsTest, ThePickerOffersTheBestFirst)
{
    put(1, Sword, 1, BAG_Equipment).score = 100;
    put(2, Sword).score = 80;
    put(3, Sword).score = 130;
    put(4, SteelSword).score = 500; // he is too young for it
    put(5, Ring);
    ChangeEquip(1, 1);
    settle();
    EXPECT_EQ(ids(), "32");
    EXPECT_EQ(title(0), "木剑战力 +30");
    EXPECT_EQ(title(1), "木剑战力 -20");
    EXPECT_EQ(outcome([&] { press(piece(0)); }), "530, 3, 0, 0");
    EXPECT_FALSE(picker.IsFormShow());

    GetHeroSystem()->AddHero({.id = 9, .level = 50, .circle = 1, .sex = 0, .job = 1});
    ChangeHeroEquip(9, 1);
    settle();
    EXPECT_EQ(ids(), "432");
    EXPECT_EQ(outcome([&] { press(piece(0)); }), "52243, 9, 4");
    EXPECT_EQ(outcome([] { ChangeEquip(4); }), "没有合适的物品");
}

TEST_F(ItemActionsTest, EachPurposeHasItsRuleAndOrder)
{
    put(1, Sword, 1, BAG_Equipment).level = 2;
    put(2, kShoes, 1, BAG_Equipment);
    CObject_Item& strong = put(3, Sword);
    strong.level = 5;
    strong.special = 9;
    put(4, Ring).level = 7;
    put(5, kFashion).score = 1;
    put(6, kFashion);
    put(7, kMagicWeapon);
    CObject_Bag::GetBag(BAG_Stones)->AddItem(know(8, SoulStone));
    struct Case {
        ItemChoice choice;
        const char *first, *inBag; // what opens; null: it has no other places
    };
    const Case cases[] = {
        {{PICK_Strengthen}, "12", "4356"},
        {{PICK_MagicWeapon}, "7", nullptr},
        {{.purpose = PICK_FashionTo, .than = 6}, "5", "5"}, // the other one is no choice
        {{.purpose = PICK_FashionFrom, .than = 6}, "5", nullptr},
        {{PICK_SpecialFrom}, "3", nullptr},
        {{PICK_SpecialToClear}, "3", "3"},
        {{.purpose = PICK_StrengthTo, .than = 3}, "12", ""},
        {{.purpose = PICK_StrengthFrom, .than = 3}, "4", nullptr},
        {{PICK_SoulStone}, "8", nullptr},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.choice.purpose);
        EXPECT_EQ(offers(c.choice), c.first);
        EXPECT_EQ(picker.Ctrl("Pic_Function").Get<ATTR_VISIBLE>(), c.inBag != nullptr);
        if (!c.inBag) continue;
        press(picker.Ctrl("Pic_Function", "Button_Type_1"));
        EXPECT_EQ(ids(), c.inBag);
    }
    NGuideMgr()->CreateOtherGuide(GUIDE(1), WND_EquipSelectState); // in a lesson the weakest piece comes first
    EXPECT_EQ(offers({PICK_Strengthen}), "21");
}
