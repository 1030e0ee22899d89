/*
 * Checks the texts that tooltips show for items, from the whole story of a sword to single lines
 * for special kinds, suits, gems, magic weapons and the bonuses for worn sets. The tests load
 * small tables, put items into bags or lists of their wearers, and search the finished text for
 * the line in question. Who wears a piece decides which others count for its suit, so state left
 * in the bags, the companions or the role data would change the numbers; the fixture clears it
 * after each test.
 */
#include "Game/Object/Item/ItemStory.h"

#include "Engine/Base/Records/Bonus.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Records/Quality.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/BonusStory.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/RoleData.h"
#include "Tests/Game/Items.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class ItemStoryTest : public WorldTest {
protected:
    ItemStoryTest()
    {
        loadItems();
        table<_DBC_BUFFDES>(TBL_buffdes, {"110\t生命：\t1"});
        table<_DBC_STRONGSTAR>(TBL_strongstar, {"2\t*"});
        table<_DBC_MAGIC_ITEM>(TBL_MagicItem, {"177703\t灵珠\t可以升级。"});
        table<_DBC_BEAD>(TBL_Item_bead, {"3\t006\t史诗"});
        // The row for level 140 gives what a weapon of level 139 still needs, which is why its
        // story says 5/14000.
        table<_DBC_MAGICLEVEL>(TBL_magiclevel, {"140\t14000"});
        // Seven tids make six parts, since 3020 and 3021 are the same part for a man and a woman.
        // The bracelet 3060 is listed twice, once for each hand.
        suits({{3010, 3020, 3021, 3030, 3060, 3060, 3070}});
        hero.SetPlayerJob(1);
        hero.SetSex(0);
    }
    ~ItemStoryTest() override
    {
        CObject_Bag::Release();
        GetHeroSystem()->Release();
        ReleaseRoleData();
    }

    // Builds table columns with a tab before each value and fills up with zeros: cells({5}, 3)
    // gives "\t5\t0\t0". More values than count are cut off.
    static std::string cells(std::vector<int> values, size_t count)
    {
        values.resize(count);
        std::string text;
        for (const int value : values) text += "\t" + std::to_string(value);
        return text;
    }
    static void suits(const std::vector<std::vector<int>>& parts) // each one stage higher
    {
        std::vector<std::string> rows;
        // The stage is both the row's number and its last column, so the order of the given lists
        // decides which suit is the higher one.
        for (int stage = 1; const auto& tids : parts) {
            const std::string number = std::to_string(stage++);
            rows.push_back(number + "\t游侠" + cells({}, 36) + cells(tids, 11) + "\t" + number);
        }
        table<_DBC_SUIT_ATTRIB>(TBL_SuitAttrib, rows);
    }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

// Stories break lines with a backslash and an n as two characters; real line breaks let them be
// compared with the raw strings below.
std::string lines(const ItemStory& story) { return strReplace(story.title + "\n" + story.text, "\\n", "\n"); }

} // namespace

TEST_F(ItemStoryTest, TellsAllInOneOrder)
{
    // The sword is known but lies in no bag, so not even it counts for its suit: 0/6.
    CObject_Item& sword = know(1, Sword);
    sword.level = 2, sword.circle = 1, sword.luck = 1, sword.bound = 1, sword.insured = 3;
    // The low half names the attribute and the high half its value: attribute 1 with 7 becomes the
    // line of life +7 in the story.
    sword.special = 1 | 7 << 16;
    EXPECT_EQ(lines(StoryOf(&sword, {.price = 30, .money = MONEY_Ingot})), R"({0031转木剑+2}
{007【当前摊位价格】:30元宝}
**
重量：1
类型：武器
{015战力：180}
投保次数：3(已投保)
{001需要转生次数：1}
{012幸运：1}
{002已绑定}
|5,
{013基础属性：}
   {007物理攻击：9 - 13}{002(强化+4)}
{013极品属性：}
   {012生命：+7}
{013套装：【游侠】(0/6)}
{002套装等阶：【1阶】}
{005武器} {005衣服} {005头盔} {005手镯} {005手镯} 
{005戒指} 
|5,
木剑，穿在身上。)");
    // The head alone leaves out the weight and ends after the line on binding.
    const std::string head = ShowToolTipHeadByItemID(&sword);
    EXPECT_EQ(head.find("重量"), head.npos) << head;
    EXPECT_TRUE(head.starts_with("**\\n类型：武器") && head.ends_with("已绑定}\\n|5,\\n")) << head;
}

TEST_F(ItemStoryTest, OfEachKind)
{
    // Packed like the expiry of an item: 2025, 3, 5 and 8, 5, 9, which the story prints without
    // leading zeros.
    constexpr int64_t march = 2025LL << 48 | 3LL << 32 | 5 << 24 | 8 << 16 | 5 << 8 | 9;
    constexpr int weapon = 1713, exp = 332, charm = 391, lamp = 704;
    // Some counts hide in the durability. The experience is 1 * 65536 + 34464 = 100000, with the
    // upper part in maxDurability, and the charm's 7000 stands for 7 uses. Where a case names
    // nothing that must be missing, doesnt holds a text that no story contains, so that the check
    // passes.
    const struct {
        ItemRow item;
        StoryWay way;
        const char *says, *doesnt = "nothing else";
    } cases[] = {
        {{.tid = exp, .durability = 34464, .maxDurability = 1}, {}, "当前经验：100000/500000\n"},
        {{.tid = charm, .durability = 7000}, {}, "当前剩余次数：7\n"},
        {{.tid = lamp, .expiry = march}, {}, "过期时间:2025年3月5日8:5:9}", "使用时间"},
        {{.tid = lamp, .expiry = 2013LL << 48}, {}, "使用时间:1天2小时}", "过期时间"},
        {{.tid = lamp}, {}, "未绑定", "使用时间"},
        {{.tid = weapon, .circle = 2, .level = 139, .durability = 5}, {}, "法宝灵力：}5/14000\n", "*"},
        {{.tid = weapon, .circle = 2, .level = 140}, {}, "{002灵力已满}\n"},
        {{.tid = 1777, .circle = 3, .level = 20},
         {},
         "{006灵珠}\n魔珠品质：史诗\n魔珠等级:20\n魔珠经验:已经到最大等级\n"},
        {{.tid = 430}, {}, "{001不可使用}"},
        {{.tid = SteelSword}, {}, "   {005未鉴定}\n   {005未鉴定}\n   {005未鉴定}\n   {005未鉴定}\n|5,"},
        // What a forging would change; the power follows only what counts for it.
        {{.tid = Sword, .special = 1 | 7 << 16}, {.special = ItemLine()}, "战力：180}", "极品属性"},
        {{.tid = Sword}, {.special = ItemLine(1, 9)}, "生命：+9"},
        {{.tid = Sword}, {.strength = 2}, "战力：300}"},
        {{.tid = SteelSword}, {.found = {{1, 4}}}, "鉴定属性：}\n   {012生命：+4}\n|5,", "未鉴定"},
        {{.id = -1, .tid = 1777, .circle = 3, .level = 20}, {}, "魔珠经验:已经到最大等级\n嵌入法宝。", "可以升级"},
        {{.tid = Sword}, {.price = 5, .money = MONEY_Coin, .market = true}, "寄售价格:5铜币}"},
        {{.tid = Sword}, {.price = 5, .money = MONEY_Ingot, .market = true}, "寄售价格:5元宝}"},
    };
    for (const auto& [row, way, says, doesnt] : cases) {
        CObject_Item item;
        // The item is filled straight from the row and put in no bag, so nothing that is worn can
        // colour the story.
        item.ItemJsonReSerialize(row);
        const std::string text = lines(StoryOf(&item, way));
        EXPECT_NE(text.find(says), text.npos) << says << "\n" << text;
        EXPECT_EQ(text.find(doesnt), text.npos) << doesnt << "\n" << text;
    }
    // Neither a null item nor an unknown number may crash; both give an empty title.
    EXPECT_TRUE(StoryOf(nullptr).title.empty() && StoryOf(99'999).title.empty());
}

// A bracelet or ring is worn on either hand and counts for one part. A better piece stands in for a lower suit's.
TEST_F(ItemStoryTest, WhoeverWearsItWearsTheRestOfTheSuit)
{
    constexpr int bracelet = 3060, dress = 3021;
    // Puts the given pieces in place of the old ones and tells the story of the first. Without the
    // clear, pieces of the case before would still count for the suit.
    const auto put = [](ItemList& list, std::initializer_list<std::pair<int, int>> pieces) {
        std::vector<ItemRow> rows;
        for (const auto& [tid, slot] : pieces)
            rows.push_back({.id = int64_t(rows.size()) + 1, .tid = tid, .slot = slot});
        list.clear();
        Append(list, rows);
        return lines(StoryOf(list.front().get()));
    };
    ItemList& others = RoleData<KnownItems>().targetPlayerItems;
    RoleData<OtherPlayer>().sex = 1;
    EXPECT_NE(put(others, {{bracelet, 1}, {Robe, 0}}).find("(1/6)"), std::string::npos) << "the robe is a man's";
    // Two bracelets on different slots, the ring and the dress make four; the dress counts because
    // the wearer's sex is 1.
    EXPECT_NE(put(others, {{bracelet, 0}, {bracelet, 1}, {Ring, 0}, {dress, 0}}).find("(4/6)"), std::string::npos);
    EXPECT_NE(put(others, {{Ring, 1}, {SteelSword, 0}}).find("(1/6)"), std::string::npos) << "it belongs to no suit";
    // SteelSword now belongs to a suit one stage higher, so it stands in for the sword of the
    // lower suit and the same two pieces give 2/6 instead of 1/6.
    suits({{3010, 3020, 3021, 3030, 3060, 3060, 3070}, {SteelSword}});
    EXPECT_NE(put(others, {{Ring, 1}, {SteelSword, 0}}).find("(2/6)"), std::string::npos);

    // The companion's sex is 0, so the robe counts here. The gem is set at the companion's own
    // position, and the story of the robe has to find it there.
    Hero_Obj& companion = GetHeroSystem()->heroes.emplace_back(HeroRow{.id = 7, .sex = 0});
    for (const auto& [id, tid] : {std::pair{11, Robe}, {12, Ring}}) companion.AddHeroItem(know(id, tid));
    GetDiamondSystem()->SetDiamond(CDiamondSystem::OWNER_Hero, Hero_Obj::GetUIPOS(2, 0), 0, Ruby);
    const std::string text = lines(StoryOf(FindItem(11)));
    EXPECT_NE(text.find("(2/6)"), text.npos) << text;
    EXPECT_NE(text.find("{018红宝石}"), text.npos) << text;
}

TEST_F(ItemStoryTest, AGemGivesMoreInAPieceOfQuality)
{
    table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs, {"3600001\t0\t0\t1\t20"});
    table<_DBC_CIRCLE_ATTR>(TBL_ItemqualityAttrs, {"30110101\t0\t0\t0\t1\t5"});
    // The gem gives 20 by itself. SteelSword, 3011, has the row 30110101 with 5 more and comes to
    // 25; 3010 has no such row and stays at 20.
    for (const auto& [tid, gives] : {std::pair{Sword, "生命：+20}"}, {SteelSword, "生命：+25}"}}) {
        CObject_Item& sword = know(tid, tid);
        CObject_Bag::GetBag(BAG_Equipment)->AddItem(sword);
        GetDiamondSystem()->SetDiamond(CDiamondSystem::OWNER_Player, 0, 0, Ruby);
        const std::string text = ShowToolTipStoneInfo(sword);
        EXPECT_NE(text.find(gives), text.npos) << text;
    }
}

TEST_F(ItemStoryTest, MagicWeaponsGrowWithStarsAndLevel)
{
    table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs,
                          {"17130003\t0\t0\t0\t1000", "17130006\t0\t0\t0\t1000", "17130007\t0\t0\t9\t49.9",
                           "17130008\t0\t0\t0\t100.9", "17130012\t0\t0\t0\t500", "17130014\t0\t0\t13\t10",
                           "17770003\t0\t0\t0\t1000", "17770004\t0\t0\t0\t10", "17770007\t0\t0\t58\t50"});
    // The row holds 49.9, and the fraction is cut, not rounded.
    EXPECT_EQ(GetMagicWeaponAttribute(GROUP_PhyAttack, 3, 4, 1713), 49);
    EXPECT_EQ(GetMagicWeaponAttribute(GROUP_MagicAttack, 3, 4, 1713), 18) << "0.9 x 2 x 10";
    // There is no row for this group, which gives 0 and not an error.
    EXPECT_EQ(GetMagicWeaponAttribute(GROUP_DoxiAttack, 3, 4, 1713), 0);
    EXPECT_FLOAT_EQ(BeadAttributes(1777, 1, 10).at(0).value, 0.5F) << "in hundredths";
}

TEST_F(ItemStoryTest, BonusesTellTheReachedOneAndTheNext)
{
    table<_DBC_GLOBAL_PARAM>(TBL_ClientGlobalParam, {"46\t5", "55\t2"});
    table<_DBC_STRONGADD>(TBL_strongadd, {"1\t1\t50", "2\t1\t90"});
    table<_DBC_CHANGEAGG>(TBL_changeagg, {"1\t1\t1\t300", "2\t1\t1\t400", "1\t2\t1\t600"});
    table<_DBC_DIAMOND_CONFIG>(TBL_DiamondConfig, {"1\t2\t1", "2\t3\t1"});
    table<_DBC_DIAMOND_CONFIG_ATTRIB>(TBL_DiamondConfigAttrib, {"10001\t1\t20", "20001\t1\t30"});
    CObject_Bag& worn = *CObject_Bag::GetBag(BAG_Equipment);
    const auto wear = [&](int strength) {
        // Twelve pieces under the ids 1 to 12. Bracelets and rings come in pairs, so ids 7 and 9
        // go to the other slot; otherwise the second of a pair would want the place of the first.
        for (int64_t id = 1; const int tid : {3010, 3020, 3030, 3040, 3050, 3060, 3060, 3070, 3070, 3080, 3090, 3100}) {
            CObject_Item& item = know(id, tid);
            item.level = strength, item.slot = id == 7 || id == 9;
            worn.AddItem(item);
            ++id;
        }
    };
    // The "|5," parts the bonus already reached from the next one. The first text has to stand
    // before it and the second after it; a text that isn't found gives npos, which fails either
    // check.
    const auto expect = [](const ItemStory& story, const char* now, const char* next) {
        const std::string text = lines(story);
        const size_t half = text.find("|5,");
        EXPECT_LT(text.find(now), half) << text;
        EXPECT_NE(text.find(next, half), text.npos) << text;
    };
    expect(StrongAddStory(), "{012无}", "{012全身强化+4(未激活)}\n{005武器} {005衣服}");
    wear(4);
    expect(StrongAddStory(), "{012全身强化+4(已激活)}\n{002武器}", "全身强化+5(未激活)}\n{005武器}");
    // One more level on the same pieces reaches the last row, so the gain is 90 and no next bonus
    // is left to tell.
    wear(5);
    expect(StrongAddStory(), "{007生命：}{001+90}", "{013已到最高等级}");
    expect(ChangeAddStory(), "{012无}", "{0121 转效果}\n   {007生命：}{001+300}");
    // The hero's job is 1, so the gain goes from 300 to 600, and the row with 400 for the other
    // job must not show up.
    hero.SetCircle(2);
    expect(ChangeAddStory(), "{0122 转效果}\n   {007生命：}{001+600}\n", "{013已到最高等级}");
    // Two stones fulfil the first row, which asks for 2, and count as 2 of the 3 that the second
    // asks for.
    for (const int hole : {0, 1}) GetDiamondSystem()->SetDiamond(0, 3, hole, SoulStone);
    expect(DiamondEffectStory(), "级以上的魂石(2/2)(已激活)}\n   {007生命：}{001+20}", "级以上的魂石(2/3)(未激活)}");
}
