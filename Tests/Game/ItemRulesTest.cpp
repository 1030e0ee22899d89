/*
 * Checks the rules that need no world around them: numbers whose decimal digits hold several
 * fields, limits of costs, cells and kinds, and the packing of an _ITEM into bytes and text and
 * back. No fixture is used, so the tests share no state and can run in any order.
 */
#include "Game/Object/Item/ItemRules.h"

#include "Engine/Base/Records/Item.h"
#include "Game/Object/Item/ItemRecord.h"

TEST(ItemRules, NumbersComeApart)
{
    // The nine digits fall apart from the left as 98 76 54 321.
    EXPECT_EQ(GetSerialClass(987654321), 98);
    EXPECT_EQ(GetSerialQual(987654321), 76);
    EXPECT_EQ(GetSerialType(987654321), 54);
    EXPECT_EQ(GetSerialIndex(987654321), 321);
    // The fourteen digits fall apart as 987 654 32 10 987 6, in the order of the checks below.
    constexpr int64_t drop = 98765432109876;
    EXPECT_EQ(GetDropGroupPropTID(drop), 987);
    EXPECT_EQ(GetDropGroupRand(drop), 654);
    EXPECT_EQ(GetDropGroupMinNum(drop), 32);
    EXPECT_EQ(GetDropGroupMaxNum(drop), 10);
    EXPECT_EQ(GetDropGroupBindRand(drop), 987);
    EXPECT_EQ(GetDropGroupBindType(drop), 6);
    // The first call drops the 50 at the end and gives the bare base; the second keeps it and adds
    // the change, 50 - 7 = 43.
    EXPECT_EQ(GetConvertEquipEffectValue(1200000050, -7), 1200000000);
    EXPECT_EQ(GetConvertEquipEffectChangeValue(1200000050, -7), 1200000043);
    EXPECT_STREQ(GetEquipEffectName(31), "暴击+");
    EXPECT_STREQ(GetEquipEffectName(10), "没有改属性的名称");
}

TEST(ItemRules, CellsAndKindsAtTheirEnds)
{
    // Yes-or-no results become 1 or 0, so they fit the same table as costs, pages and bags.
    // Neighbours show where a limit lies: cell 56 is still on page 1 and 57 on page 2, 400 still
    // belongs to a bag and 401 gives -1.
    const struct {
        int given, reached;
    } cases[] = {{GetBagActiveCostByCount(1), 20},
                 {GetBagActiveCostByCount(12), 75},
                 {GetBagActiveCostByCount(13), 0},
                 {GetWareActiveCostByCount(1), 0},
                 {GetWareActiveCostByCount(5), 400},
                 {GetBagActPageNum(56), 1},
                 {GetBagActPageNum(57), 2},
                 {GetBagTypeByUIPos(196), 0},
                 {GetBagTypeByUIPos(217), 1},
                 {GetBagTypeByUIPos(400), 2},
                 {GetBagTypeByUIPos(401), -1},
                 {GetActivateNumBySuitFlag(11), 3},
                 {IsEquipProp(16), 1},
                 {IsEquipProp(48), 0},
                 {IsEquipProp(54), 1},
                 {IsSkillBook(1425), 1},
                 {IsCanMagicGeneral(325), 0},
                 {IsDurableZero(105, 0), 0}};
    for (size_t i = 0; i < std::size(cases); ++i) EXPECT_EQ(cases[i].given, cases[i].reached) << i;

    _DBC_ITEM_TEMPLATE item{};
    item.sex = {2};
    item.level = {80};
    EXPECT_TRUE(IsCanUseProp(item, 1, {1, 10, 0, 3}));
    EXPECT_FALSE(IsCanUseProp(item, 2, {1, 10, 0, 3}));
    EXPECT_FALSE(IsCanUseProp(item, 0, {1, 9, 0, 3}));
}

TEST(ItemRecord, PacksAndUnpacks)
{
    _ITEM sword;
    sword.serial = 10'000'001;
    sword.Set(_ITEM::Bound, true);
    sword.SetItemFailTimes(3);
    sword.attributes = 3;
    sword.variable = 2;
    // A negative value and one too large for a byte, so that both sign and width have to survive
    // the packing.
    sword.list = {{{54, 0, 7}, {20, 0, -5}, {21, 0, 300}}};
    sword.values = {1, 2, 3};
    const std::string packed = sword.ReadVarAttr();
    EXPECT_EQ(packed.size(), 4 + 2 * 4 + 17);

    _ITEM copy;
    // The serial is set by hand before the two packed parts are read into the copy.
    copy.serial = sword.serial;
    EXPECT_TRUE(copy.WriteFixAttr(sword.ReadFixAttr()));
    EXPECT_TRUE(copy.WriteVarAttr(packed));
    EXPECT_EQ(copy.ReadVarAttr(), packed);
    EXPECT_EQ(copy.list[0].value, 7);
    EXPECT_EQ(copy.list[2].value, 300);
    // The text begins with the serial in hexadecimal, lowest byte first: 10'000'001 is 0x989681,
    // hence 81 96 98 00.
    EXPECT_EQ(Item2String(sword).substr(0, 10), "8196980001");

    // The reader has to refuse a fourth byte of 13, a text one byte short and an empty one, and to
    // do so before it changes the item, as the comparison after the loop shows.
    std::string tooMany = packed;
    tooMany[3] = 13;
    for (const auto& bad : {tooMany, packed.substr(0, packed.size() - 1), std::string()})
        EXPECT_FALSE(copy.WriteVarAttr(bad));
    EXPECT_EQ(copy.ReadVarAttr(), packed); // nothing changed

    _ITEM potions;
    EXPECT_TRUE(String2Item(std::string("\x01\x2d\x31\x01\\0\x05", 7), potions)); // class 2, five of them
    EXPECT_EQ(potions.GetItemCount(), 5);
    EXPECT_FALSE(String2Item("abc", potions));
}
