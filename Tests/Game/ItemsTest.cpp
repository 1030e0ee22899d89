/*
 * Checks items and the bags they lie in: moving, sorting, selling, using up and wearing them,
 * reading their packed values, scoring them and finding their pictures. Items become known first,
 * by know() or by rows from the server, and bags then refer to them by id. Where an item lies is
 * kept twice, in the bag's cell and in the item's uiPos, and the tests compare the two. Bags and
 * known items are shared state, which ItemTest fills with tables before each test and empties
 * after it.
 */
#include "Tests/Game/Items.h"

#include "ClientNet/Source/Rows.h"
#include "Engine/Base/Records/Item.h"
#include "Game/Object/Item/EquipValuation.h"
#include "Stage/Properties.h"

using namespace test;

namespace {

// Ids in the order in which ItemsOf goes through the bag, so a test can see from them what lies
// before what.
std::vector<int64_t> Ids(BAG_TYPE type)
{
    std::vector<int64_t> ids;
    for (const CObject_Item* item : ItemsOf(type)) ids.push_back(item->id);
    return ids;
}

} // namespace

TEST_F(ItemTest, NothingIsLostInAFullBag)
{
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    CObject_Bag& warehouse = *CObject_Bag::GetBag(BAG_Warehouse);
    constexpr int kinds[] = {Letter, Potion, Ruby, Sword, SoulStone, Robe, Book};
    // 56 items of 7 kinds make 8 of each, and consecutive ids are of different kinds, so sorting
    // has real work to do.
    for (int id = 1; id <= 56; ++id) EXPECT_TRUE(bag.AddItem(know(id, kinds[id % 7]).id));
    EXPECT_EQ(GetRestOfTheBag(), 0);
    EXPECT_FALSE(bag.IsFull()); // it could still grow
    EXPECT_FALSE(bag.AddItem(know(57, Ruby)));
    // An item that already lies in the bag needs no free cell, so this works in a full bag, and
    // the item keeps cell 20.
    EXPECT_TRUE(bag.AddItem(20)); // the server tells of it again
    EXPECT_EQ(bag.GetItemClientID(20), 20);

    CObject_Bag::TrimBag(BAG_Main);
    // Neighbours of the same kind count once. A kind that was split into two groups would appear
    // twice, so this checks the grouping as well as the order.
    std::vector<int> order;
    for (const CObject_Item* item : ItemsOf(BAG_Main))
        if (order.empty() || order.back() != item->tid) order.push_back(item->tid);
    EXPECT_EQ(order, (std::vector<int>{Sword, Robe, Potion, Book, Ruby, SoulStone, Letter}));

    const int64_t first = bag.GetItemClientID(1);
    // Positions run through all bags: 1 is in the main bag, 310 in the warehouse. Cell 1 is free
    // after this.
    EXPECT_TRUE(CObject_Bag::ExchangeItems(1, 310)); // into an empty cell
    EXPECT_EQ(warehouse.GetItemClientID(310), first);
    EXPECT_EQ(FindItem(first)->uiPos, 310);
    // Now the first item lies in cell 2, and the one from cell 2 lies in 310.
    EXPECT_TRUE(CObject_Bag::ExchangeItems(310, 2)); // against another
    EXPECT_EQ(bag.GetItemClientID(2), first);
    EXPECT_FALSE(CObject_Bag::ExchangeItems(2, 330)); // locked

    const int64_t sold = bag.GetItemClientID(9);
    CObject_Bag::SellOutItem(9);
    EXPECT_EQ(CObject_Bag::GetSellOutItem(1), sold);
    // Fills the two free cells, 1 from the exchange and 9 from the sale, with 57 and the item left
    // in the warehouse.
    EXPECT_TRUE(bag.AddItem(57) && bag.AddItem(warehouse.GetItemClientID(310)));
    // Without room the item must stay among the sold ones, or it would be lost. Once 57 is deleted
    // the same call succeeds.
    CObject_Bag::BuyBackItem(sold); // no room
    EXPECT_EQ(CObject_Bag::GetSellOutItem(1), sold);
    EXPECT_TRUE(CObject_Bag::DeletePropByID(57));
    CObject_Bag::BuyBackItem(sold);
    EXPECT_EQ(CObject_Bag::GetSellOutItem(1), -1);

    std::vector<int64_t> ids = Ids(BAG_Main);
    for (const int64_t id : ids) EXPECT_EQ(bag.GetItemClientID(FindItem(id)->uiPos), id);
    std::ranges::sort(ids);
    // 56 different ids with 56 as the highest, counted from 1, can only be each of 1 to 56 once.
    // Sorting comes first because adjacent_find only sees neighbours.
    EXPECT_EQ(ids.size(), 56);
    EXPECT_EQ(std::ranges::adjacent_find(ids), ids.end());
    EXPECT_EQ(ids.back(), 56);
}

TEST_F(ItemTest, WornItemsHaveTheirPlaces)
{
    CObject_Bag& worn = *CObject_Bag::GetBag(BAG_Equipment);
    CObject_Item &left = know(1, Ring), &right = know(2, Ring), &third = know(3, Ring);
    // The slot tells the two rings apart: 0 goes to position 208 and 1 to 209.
    right.slot = third.slot = 1;
    // Adding the right ring a second time must not push it out of its own place.
    EXPECT_TRUE(worn.AddItem(left) && worn.AddItem(right) && worn.AddItem(right));
    EXPECT_EQ(left.uiPos, 208);
    EXPECT_EQ(right.uiPos, 209);
    EXPECT_TRUE(worn.AddItem(third)); // in place of the one before
    EXPECT_EQ(worn.GetItemClientID(209), third.id);
    // Position 0 means that it lies nowhere.
    EXPECT_EQ(right.uiPos, 0);
    // Position to type and back: the slots of the type found for a position must contain that
    // position.
    for (int pos = 201; pos <= 217; ++pos) {
        const Slots slots = SlotsOf(CObject_Bag::GetEquipTypeByBagUIPos(pos));
        EXPECT_TRUE(std::ranges::find(slots, pos) != slots.end()) << pos;
    }

    // Another player's things, seen while one wears the same.
    EXPECT_TRUE(worn.AddOtherPersonItem(know(5'000'000'000, Ring).id));
    EXPECT_EQ(worn.GetOtherItemClientID(208), 5'000'000'000);
    EXPECT_EQ(worn.GetItemClientID(208), 1);
}

TEST_F(ItemTest, WhatTheServerSendsShort)
{
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    test::expectLog("Client Item Temlate Data Different");
    test::expectLog("AddProp Failure!");
    // 8 has a template that isn't in the table: it is logged and left out, and the rows after it
    // still arrive. The last value is the count, so the potions are 5 + 199 + 200 = 404.
    CObject_Bag::UpdateBagItems({{7, Potion, 3, 5}, {8, 999'999, 4, 1}, {9, Potion, 5, 199}, {10, Potion, 6, 200}});
    EXPECT_EQ(Ids(BAG_Main), (std::vector<int64_t>{7, 9, 10}));
    EXPECT_EQ(CObject_Bag::GetBagItemNumber(Potion), 404);
    // -1 leaves a property open. The pile of 200 isn't offered, the one of 199 is.
    EXPECT_EQ(bag.GetBagSameItem(Potion, -1, -1, -1), (std::vector<int64_t>{7, 9}));
    FindItem(7)->bound = 1;
    EXPECT_EQ(bag.GetBagSameItem(Potion, 0, -1, -1), (std::vector<int64_t>{9}));
    // 404 less the 5 that were just bound.
    EXPECT_EQ(CObject_Bag::GetBagUnBindItemNum(BAG_Main, Potion), 399);
    // Five uses empty the pile of 5. The item then has to vanish from the known items as well as
    // from its cell.
    for (int i = 0; i < 5; ++i) CObject_Bag::UitilizeItem(1);
    EXPECT_EQ(FindItem(7), nullptr);
    EXPECT_TRUE(bag.IsBlankPos(1));
    EXPECT_TRUE(bag.AddItem(10)); // moves to the first free cell
    EXPECT_EQ(Ids(BAG_Main), (std::vector<int64_t>{10, 9}));

    test::expectLog("the activenum = 300  the size = 196  the type = 0");
    // A number above the bag's size is logged and cut down to that size, 196.
    bag.SetActiveNum(300);
    EXPECT_EQ(bag.GetActiveUIPos(), 196);
    test::expectLog("No Such Bag Type!!!");
    EXPECT_EQ(CObject_Bag::GetBag(BAG_TYPE(3)), nullptr);
    EXPECT_EQ(CObject_Bag::GetBag(BAG_Hero), nullptr);
}

TEST_F(ItemTest, ValuesOfARow)
{
    CObject_Item sword;
    // Year and month fill the upper half, 16 bits each, and day, hour, minute and second take one
    // byte each below. The year is widened to 64 bits first, because the shift would overflow an
    // int.
    const int64_t date = (int64_t(2025) * 65'536 + 6) << 32 | 30 << 24 | 23 << 16 | 59 << 8 | 58;
    sword.ItemJsonReSerialize(
        {.id = (int64_t(1) << 32) + 5, .tid = Sword, .line2 = 9 | 1 << 8 | 2500 << 16, .expiry = date});
    // The third field isn't part of the packed date and stays 0.
    EXPECT_EQ(sword.GetExpiry(), (SYSTEMTIME_EX{2025, 6, 0, 30, 23, 59, 58}));
    EXPECT_EQ(CObject_Item().GetExpiry(), SYSTEMTIME_EX());
    // The second byte, 1, makes the 2500 negative. For attribute 2 the amount is in
    // ten-thousandths: 2500 is 0.25.
    EXPECT_EQ(ItemLine(sword.line2).value, -2500);
    EXPECT_FLOAT_EQ(ItemLine(2 | 2500 << 16).Amount(), 0.25F);
    EXPECT_TRUE(IsAuthenticate(&sword) && IsDurableZero(&sword) && IsCanMoveAttribute(&sword));
    EXPECT_EQ(CObject_Item::GetItemIconPath(Sword), "ArtRes/icon/item/sword_wood@2x.png");

    CObject_Item steel;
    steel.ItemJsonReSerialize({.id = sword.id, .tid = SteelSword, .count = 1});
    // The sword takes over the template of the other item, and with it the name, but keeps its own
    // expiry.
    CObject_Item::VoleationItem(sword, steel);
    EXPECT_EQ(sword.GetName(), "青锋剑");
    EXPECT_EQ(sword.GetExpiry().year, 2025);

    CJSON rows;
    sword.ItemJsonSerialize(rows);
    // The low 32 bits of the id, (1 << 32) + 5, are 5.
    EXPECT_EQ((*rows[0])[0]->ReadInt(), 5);
    EXPECT_EQ(rows[0]->ValueCount(), 18);
}

TEST_F(ItemTest, Scores)
{
    const CEquipValuation& system = *EquipValuationSystem();
    // What isn't named keeps its default, so each row differs from the plain sword in one thing
    // only.
    const ItemRow sword{.tid = Sword}, strong{.tid = Sword, .level = 2}, lined{.tid = Sword, .line1 = 9 | 100 << 16};
    const ItemRow high{.tid = Sword, .circle = 1}, cursed{.tid = Sword, .line4 = 9 | 1 << 8 | 3 << 16};
    // The factor 1.5 and the ten hold for all of them: the line of 100 gives (12 + 100) × 1.5 × 10
    // = 1680. The curse of 3 gives 9 × 1.5 = 13.5, and the fraction goes before the ten is
    // applied. A second argument of 0 or 4 and an unknown template score 0.
    const struct {
        int score, expected;
    } cases[] = {
        {system.GetEquipValuation(sword, 1), 180}, // (4 + 8) × 1.5, ten times
        {system.GetEquipValuation(strong, 1), 300},
        {system.GetEquipValuation(sword, 1, 2), 300},
        {system.GetEquipValuation(high, 1), 330},
        {system.GetEquipValuation(lined, 1), 1680},
        {system.GetEquipValuation(cursed, 1), 130}, // 13.5 counts as 13
        {system.GetEquipValuationAttrMove(sword, lined, 1), 1680},
        {system.GetEquipValuationByTemp(Sword, 1, 1, 0), 330},
        {system.GetEquipValuation(sword, 0), 0},
        {system.GetEquipValuation(sword, 4), 0},
        {system.GetEquipValuation({.tid = 999'999}, 1), 0},
    };
    for (size_t i = 0; i < std::size(cases); ++i) EXPECT_EQ(cases[i].score, cases[i].expected) << i;
}

TEST_F(ItemTest, ThingsOfOthers)
{
    Append(RoleData<KnownItems>().targetPlayerItems,
           {{.id = 1, .tid = Ring}, {.id = 2, .tid = Ring, .slot = 1}, {.id = 3, .tid = Robe, .slot = 7}});
    // Two rings share type 7 and are told apart by slot. The robe is found with slot 0 although
    // its row says 7, since there is only one place for it.
    EXPECT_EQ(FindIn(RoleData<KnownItems>().targetPlayerItems, 7, 1)->id, 2);
    EXPECT_EQ(FindIn(RoleData<KnownItems>().targetPlayerItems, 2, 0)->id, 3);
    EXPECT_EQ(FindIn(RoleData<KnownItems>().targetPlayerItems, 4), nullptr);
    // Each ruby gets an entry of its own, so deleting one has to take the whole entry away and
    // leave two.
    for (int id = 1; id <= 3; ++id)
        Append(RoleData<KnownItems>().targetStallItems.emplace_back().items, {{.id = id, .tid = Ruby}});
    DelOtherStallItem(2);
    EXPECT_EQ(RoleData<KnownItems>().targetStallItems.size(), 2);
    EXPECT_EQ(FindIn(RoleData<KnownItems>().targetStallItems, 2), nullptr);
    EXPECT_TRUE(FindIn(RoleData<KnownItems>().targetStallItems, 3));
}

TEST_F(ItemTest, EveryoneHasItsPictures)
{
    const std::string resources = std::string(SOURCE) + "Resources/";
    const auto sheet = stage::Properties::file(resources + "ArtRes/icon/item.plist");
    // The sheet is needed for each item below, so the test stops here without it.
    ASSERT_TRUE(sheet);
    for (const _DBC_ITEM_TEMPLATE& item : Rows<_DBC_ITEM_TEMPLATE>()) {
        const auto* pictures = Row<_DBC_EQUIP_RESOURSE>(item.icon);
        ASSERT_TRUE(pictures) << item.id;
        EXPECT_FALSE(stage::Files::read(resources + pictures->icon).empty()) << item.id;
        // A single picture is a file of its own. Any other must be a frame in the common sheet,
        // where its name is the key.
        EXPECT_TRUE(pictures->single ? !stage::Files::read(resources + pictures->groundPicture).empty()
                                     : sheet->dict("frames")->dict(pictures->groundPicture.c_str()) != nullptr)
            << item.id;
    }
}
