/*
 * Checks the strings that item tooltips are made of: attribute names with their values, base
 * attributes, found lines, suits, gems, conditions and item names. The tests put their own rows
 * into the tables that matter, call the text functions and compare whole strings, colour marks and
 * order of lines included. A colour mark is a brace with three digits, and a line ends with a
 * backslash and an n as two characters. The fixture gives numbers for attribute names, so an
 * expected text shows which name row was read.
 */
#include "Game/Object/Item/ItemText.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/RoleData.h"
#include "Tests/Game/Items.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

// Every attribute is called by its number: "9:" among others, "9." alone and "9;" by its other name.
class ItemTexts : public WorldTest {
protected:
    ItemTexts()
    {
        loadItems();
        std::vector<std::string> rows;
        // A row's key is the attribute times 100 plus the kind of name: attribute 9 gets 900 "9:",
        // 910 "9." and 911 "9;". The last attribute with names is 289.
        for (int attribute = 1; attribute < 290; ++attribute)
            for (const auto& [name, mark] : {std::pair{0, ":"}, {10, "."}, {11, ";"}})
                rows.push_back(tostring(attribute * 100 + name) + "\t" + tostring(attribute) + mark + "\t1");
        table<_DBC_BUFFDES>(TBL_buffdes, rows);
    }
    // Role data is reached through free functions and not held by the fixture, so it has to be
    // cleared for the next test.
    ~ItemTexts() override { ReleaseRoleData(); }
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(ItemTexts, WriteEachAttributeInItsForm)
{
    // The attribute decides how its value is read. 1 drops the fraction (12.7 gives +12), 2 takes
    // a share of one (0.004 gives +0.40%), 83 takes hundredths of a percent (250 gives +2.50%),
    // 143 takes percents, and 289 takes a factor (1.25 gives +25.00%). 49 turns the sign. Huge
    // values stop at 2000000000, which still fits an int, and NaN leaves the value empty.
    const struct {
        int attribute;
        float value;
        const char *name, *text;
    } cases[] = {
        {1, 12.7F, "1.", "+12"},
        {1, -3.2F, "1.", "-3"},
        {1, 0, "1.", "0"},
        {2, 0.004F, "2.", "+0.40%"},
        {2, -0.25F, "2.", "-25.00%"},
        {49, 0, "49.", "+0"},
        {49, 20, "49.", "-17"},
        {49, -20, "49.", "+20"},
        {49, -500, "49.", "-180"},
        {51, 5, "", ""},
        {56, 5, "56.", ""},
        {58, 0.05F, "58.", "+5.00%"},
        {64, -0.05F, "64.", "-5.00%"},
        {67, 5, "67.", ""},
        {83, 250, "83.", "+2.50%"},
        {143, 2.5F, "143.", "+2.50%"},
        {158, 0.5F, "158.", "+50.00%"},
        {289, 1.25F, "289.", "+25.00%"},
        {200, 5, "暂无此属性的TOOLTIP：200", ""},
        {-1, 5, "暂无此属性的TOOLTIP：-1", ""},
        {1, 1e30F, "1.", "+2000000000"},
        {1, std::nanf(""), "1.", ""},
    };
    for (const auto& c : cases) {
        const AttribText text = GetAttribName(c.attribute, c.value);
        EXPECT_EQ(text.name + "|" + text.value, std::string(c.name) + "|" + c.text) << c.attribute;
    }
    // The third argument asks for the other name, row 911 here.
    EXPECT_EQ(GetAttribName(9, 1, 1).name, "9;");
}

TEST_F(ItemTexts, ListWhatAPieceGives)
{
    // Writes rows for the sword. Keys are the item's number followed by four digits that count up
    // from 0001, so "1\t50" becomes 30100001, two zeros, attribute 1 and value 50.
    const auto given = [](std::vector<std::string> rows) {
        for (int key = 30'100'001; std::string & row : rows) row = tostring(key++) + "\t0\t0\t" + row;
        table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs, rows);
    };
    // 9 and 11 are the two ends of one range, as are 26 and 28, whatever their order. 51 has no
    // text and makes no line, and attribute 0 ends the list, so the 3 after it isn't told.
    given({"1\t50", "11\t8", "28\t0.05", "9\t4", "26\t0.02", "51\t7", "0\t0", "3\t9"});
    EXPECT_EQ(BaseAttribs(Sword), "   {0071:+50}\\n   {007物理攻击：4 - 8}\\n   {007魔法防御：2.00% - 5.00%}\\n");

    // The digits after 3010 are the circle, 02, and the row, 01 and 03. The missing 02 doesn't end
    // the search: the upper attack is 8 + 5 + 5 = 18.
    table<_DBC_CIRCLE_ATTR>(TBL_ItemqualityAttrs, {"30100201\t0\t0\t0\t11\t5", "30100203\t0\t0\t0\t11\t5"});
    // Here the level, 03, comes after the item, then the attribute in three digits. Strengthening
    // stands in brackets behind its line and isn't added to the range. 119 has no base line and
    // gets its own, while the row of 9, the lower end, isn't told.
    table<_DBC_STRONG_ATTR>(TBL_ItemStrongAttr, {"301003001\t0\t0\t0\t1\t0.5", "301003011\t0\t0\t0\t11\t6",
                                                 "301003119\t0\t0\t0\t119\t200", "301003009\t0\t0\t0\t9\t1"});
    EXPECT_EQ(BaseAttribs(Sword, 2, 3), "   {0071:+50}{002(强化+50.00%)}\\n   {007物理攻击：4 - 18}{002(强化+6)}\\n"
                                        "   {007魔法防御：2.00% - 5.00%}\\n   {012119.+2.00%}\\n");
    // Without a row for the lower end the range starts at 0.
    given({"11\t8"});
    EXPECT_EQ(BaseAttribs(Sword), "   {007物理攻击：0 - 8}\\n");

    // A soul stone tells its attack as a plain attribute, not as a range.
    table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs, {"32050001\t0\t0\t9\t4"});
    EXPECT_EQ(BaseAttribs(SoulStone), "   {0079.+4}\\n");
}

TEST_F(ItemTexts, TellWhatWasFoundWhatASuitAddsAndWhichGemsWork)
{
    // A line packs the attribute into its low byte, a minus flag into the next one and the amount
    // into the upper 16 bits: 500, 1 and 2 read as attribute 2 with -5.00%. The line left unset
    // reads as not identified, and 51 adds nothing.
    const ItemRow item{.line1 = 500 << 16 | 1 << 8 | 2, .line3 = 3 << 16 | 200, .line4 = 7 << 16 | 51};
    EXPECT_EQ(ShowSmithAttrib(item.Lines()), "   {0122.-5.00%}\\n   {005未鉴定}\\n   {012暂无此属性的TOOLTIP：200}\\n");
    EXPECT_EQ(ShowSpeSmithAttrib(ItemLine(0)), "");

    // After the third column come groups of attribute, value and pieces needed. With three pieces
    // worn the group for 2 is lit and the group for 4 is grey. The empty group between them is
    // passed over, and 51 has no text.
    table<_DBC_SUIT_ATTRIB>(TBL_SuitAttrib, {"1\t青锋套装\t1\t5\t2\t0\t0\t0\t3\t6\t4\t51\t1\t1"});
    EXPECT_EQ(ShowSuitAttrib(*Row<_DBC_SUIT_ATTRIB>(1), 3), "   {007(2)1.+5}\\n   {005(4)3.+6}\\n");

    table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs, {"3600001\t0\t0\t9\t4"});
    CObject_Item& sword = know(1, Sword);
    sword.uiPos = 201;
    EXPECT_EQ(ShowToolTipStoneInfo(sword), "");
    GetDiamondSystem()->SetDiamond(CDiamondSystem::OWNER_Player, 0, 4, Ruby);
    // A sword with no durability left still lists its gem, but the gem's attribute takes the grey
    // of what doesn't work.
    for (const auto& [durability, colour] : {std::pair{0, 5}, {1, 7}}) {
        sword.durability = durability;
        EXPECT_EQ(ShowToolTipStoneInfo(sword),
                  "{013镶嵌属性：}\\n {018红宝石}\\n   " + Coloured(colour, "9.+4") + "\\n");
    }
}

TEST_F(ItemTexts, SayWhatAnItemAsksFor)
{
    hero.SetLevel(75);
    hero.SetCircle(1);
    hero.SetSex(1);
    hero.SetPlayerJob(2);
    hero.m_Attrib.nRideLevel = 22;
    hero.m_Attrib.nMaxMagicAttack = 30;
    hero.m_Attrib.nSocialMask = 1 << 16;
    // Level 75 with circle 1 counts as 145, so 146 is too much. The soul stone's level is that of
    // the equipment it goes into, so the hero's own doesn't matter. Condition 14 wants fewer
    // circles than its value: with 1 the hero already fails at 1. An unknown condition, 19, counts
    // as met and has no text.
    const struct {
        int tid, condition, value;
        bool met;
        const char* text;
    } cases[] = {
        {Sword, 1, 145, true, "需要等级：145"},
        {Sword, 1, 146, false, "需要等级：146"},
        {SoulStone, 1, 146, true, "需要装备等级：146"},
        {Sword, 2, 0, false, "性别：男"},
        {Sword, 3, 2, true, "职业：法师"},
        {Sword, 3, 4, false, "职业："},
        {Sword, 4, 1, true, "需要结婚状态：已婚"},
        {Sword, 5, 23, false, "需要骑术等级：2阶3星"},
        {Sword, 9, 30, true, "魔法攻击：30"},
        {Sword, 9, 31, false, "魔法攻击：31"},
        {Sword, 11, 9, false, "需要职位：Varnis战神"},
        {Sword, 11, 10, true, "需要职位：dud城主"},
        {Sword, 14, 1, false, "需要低于转生次数：1"},
        {Sword, 15, 0, true, "使用该装备不需要为名人！"},
        {Sword, 15, 1, false, "使用该装备需要为名人！"},
        {Sword, 19, 1, true, ""},
    };
    for (const auto& c : cases) {
        // The only row has number 18, so the rows have to be found behind a gap.
        table<_DBC_ITEM_COND>(TBL_ItemConds,
                              {tostring(c.tid) + "0018\t0\t0\t" + tostring(c.condition) + "\t" + tostring(c.value)});
        const auto [text, met] = ShowNeedConds(c.tid);
        EXPECT_EQ(met, c.met) << c.text;
        EXPECT_EQ(text, *c.text ? Coloured(c.met ? 20 : 1, c.text) + "\\n" : "");
    }
    // Both rows are told, each in its own colour, but one that isn't met is enough to fail the
    // whole.
    table<_DBC_ITEM_COND>(TBL_ItemConds, {"30100001\t0\t0\t13\t2", "30100003\t0\t0\t13\t1"});
    EXPECT_EQ(ShowNeedConds(Sword).text, "{001需要转生次数：2}\\n{020需要转生次数：1}\\n");
    EXPECT_FALSE(ShowNeedConds(Sword).met);
}

TEST_F(ItemTexts, CallThings)
{
    // The level comes before the circle in the call but after it in the text. At zero both are
    // left out, and 1713 shows neither even when they are given.
    EXPECT_EQ(ShowTooltipName(Sword, 5, 2), "{0032转木剑+5}");
    EXPECT_EQ(ShowTooltipName(Sword, 0, 0), "{003木剑}");
    EXPECT_EQ(ShowTooltipName(1713, 5, 2), "{011八宝紫金葫芦}");
    EXPECT_EQ(ShowTooltipNameByTID(Sword, 5, 2), "{0202转木剑} {002+5}");
    EXPECT_EQ(ShowTooltipName(1, 5, 2) + ShowTooltipNameByTID(1, 5, 2), "");
    EXPECT_EQ(ShowEquipLuck(2) + ShowEquipLuck(0) + ShowEquipLuck(-3), "{012幸运：2}\\n{012诅咒：3}\\n");
    EXPECT_EQ(std::string(GetTypeName(15)) + GetTypeName(16) + GetTypeName(0), "足迹");
    // A change of zero gives no text, not even the name.
    for (const auto& [attribute, by, text] : {std::tuple{13, 5.0F, "最小物理攻击：+5"},
                                              {25, -0.05F, "魔法命中：-5.00%"},
                                              {75, 5.0F, ""},
                                              {13, 0.0F, ""},
                                              {99, 1.0F, "暂无此属性的TOOLTIP：99"}}) {
        const AttribText change = GetPlayAttribName(attribute, by);
        EXPECT_EQ(change.name + change.value, text);
    }
}
