/*
 * Follows an item link from end to end: FormatEquip writes the fields of an item into markup,
 * FormatString turns the markup into runs with a text and an id, and StoryOfLink builds the story
 * from that id. The story has to come from the link itself, not from what the reader owns or
 * wears. The known items and bags are shared state, which the fixture clears after each test.
 */
#include "Game/Object/Item/ItemLink.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/RichText.h"
#include "Tests/Game/Items.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class ItemLinks : public WorldTest {
protected:
    ItemLinks()
    {
        loadItems();
        table<_DBC_MAGIC_ITEM>(TBL_MagicItem, {"177702\t灵珠之精"});
    }
    ~ItemLinks() override
    {
        RoleData<KnownItems>() = {};
        CObject_Bag::Release();
    }

    // The text that the chat shows for it, and the id that a touch on it gives.
    static CTextLable shown(const std::string& markup)
    {
        std::vector<CTextLable> runs;
        FormatString(markup, runs, Markup::Full);
        // A link that can't be resolved may leave no run with an id; the empty label then gives
        // the "" that the tables expect.
        for (const CTextLable& run : runs)
            if (!run.id.empty()) return run;
        return {};
    }
};

} // namespace

TEST_F(ItemLinks, CarryThePiece)
{
    CObject_Item& sword = know(1, SteelSword);
    // line2 packs a value above two bytes: 500 * 65536 + 1 * 256 + 2 = 32768258, the number after
    // sA1 in the link.
    sword.circle = 2, sword.level = 5, sword.line2 = 500 << 16 | 1 << 8 | 2, sword.luck = -3, sword.bound = 1;
    // The year sits from bit 48, the month from 32, then day, hour, minute and second in a byte
    // each; the link spells them out as Y, M, D, H, M and S.
    sword.expiry = int64_t(2027) << 48 | int64_t(3) << 32 | 5 << 24 | 8 << 16 | 9 << 8 | 7;
    const std::string link = FormatEquip(&sword);
    EXPECT_EQ(link, "{007#3TID:3011 Q:2 U:5 D:0 MD:0 BF:1 sA0:0 sA1:32768258 sA2:0 sA3:0 L:-3 SSA:0 IC:0 II:3 "
                    "Y:2027 M:3 D:5 H:8 M:9 S:7,}");
    const CTextLable run = shown(link);
    EXPECT_EQ(run.text, "2转青锋剑");
    // The id has one character in front of the fields, which StoryOfLink doesn't take.
    EXPECT_EQ(StoryOfLink(run.id.substr(1)).title, StoryOf(&sword).title);
    EXPECT_NE(StoryOfLink(run.id.substr(1)).text.find("2027年3月5日8:9:7"), std::string::npos);
    EXPECT_EQ(FormatEquip(nullptr), "");
}

TEST_F(ItemLinks, AreShownByTheirNames)
{
    // The name of 1777 is looked up by tid * 100 + Q: Q:2 finds row 177702, while Q:3 would need
    // 177703, which isn't loaded, and so shows nothing.
    const struct {
        const char *markup, *text;
    } cases[] = {
        {"{007#7ID:360,}", "红宝石"},
        {"{007#7ID:x,}", ""},
        {"{007#3TID:3010 Q:x U:5,}", "木剑"},
        {"{007#3TID:1713 Q:3 U:5,}", "八宝紫金葫芦"},
        {"{003#3TID:1777 Q:2 U:5,}", "灵珠之精"},
        {"{003#3TID:1777 Q:3 U:5,}", ""},
    };
    for (const auto& c : cases) EXPECT_EQ(shown(c.markup).text, c.text) << c.markup;
}

TEST_F(ItemLinks, TellOnlyOfThePiece)
{
    // If this sword counted, the suit below would stand at 2/3; the ring in the link alone makes
    // it 1/3.
    CObject_Bag::GetBag(BAG_Equipment)->AddItem(know(1, Sword)); // the reader's
    table<_DBC_ITEM_TEMPLATE>(TBL_ItemTemplate, {"3010\t木剑\t1", "3070\t蓝玉戒\t7\t\t0\t0\t0\t0\t0\t0\t0\t0\t1"});
    std::string suit = "1\t游侠";
    for (int cell = 0; cell < 36; ++cell) suit += "\t0";
    table<_DBC_SUIT_ATTRIB>(TBL_SuitAttrib, {suit + "\t3010\t3070\t3070"});
    const std::string text = StoryOfLink("TID:3070 Q:0 U:0 D:0 MD:0 BF:1").text;
    EXPECT_NE(text.find("【游侠】(1/3)"), std::string::npos) << text;
    EXPECT_NE(text.find("{005武器} {020戒指} {005戒指}"), std::string::npos) << text;
    EXPECT_EQ(text.find("绑定"), std::string::npos) << text;
}

TEST_F(ItemLinks, OfNoPieceSayNothing)
{
    // Besides missing or unknown tids, numbers out of range are refused: Q:-1 and Q:256 lie just
    // outside a byte, and U:2000000000 is far too high.
    for (const char* link : {"", "TID:", "TID:1 Q:0 U:0", "ID:3010", "TID:3010 Q:0 U:2000000000", "TID:3010 Q:-1 U:0",
                             "TID:3010 Q:256 U:0"})
        EXPECT_EQ(StoryOfLink(link).title, "") << link;
}
