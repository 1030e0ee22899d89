/*
 * Checks the hero's items in four respects: whether they suit him and what they are worth, how
 * their rows are found when the numbers are high, how they lie on the ground and how they are
 * dragged. The tables and known items are loaded for each test and dropped after it, and a drag is
 * ended first.
 */
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TableNames.h"
#include "Engine/Load/TextureCache.h"
#include "Game/Object/Bag/Drag.h"
#include "Game/Object/Item/EquipValuation.h"
#include "Game/Object/World/ItemBox.h"
#include "Stage/Files.h"
#include "Tests/Game/Items.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

class HerosThings : public WorldTest {
protected:
    HerosThings()
    {
        Host::folders(std::string(SOURCE) + "Resources/", folder());
        loadItems();
    }
    ~HerosThings() override
    {
        DragMgr()->DragEnd();
        RoleData<KnownItems>() = {};
        CObject_Bag::Release();
    }
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

static const test::Alone alone("HerosThings");

TEST_F(HerosThings, FitHim)
{
    hero.SetPlayerJob(1);
    hero.m_Attrib.nBagActNum = 70;
    EXPECT_EQ(know(1, Sword).score, 180);
    EXPECT_EQ(know(2, Ruby).score, 0);
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    EXPECT_EQ(bag.GetActiveNum(), 70);
    // Opening cells never takes any away: 60 leaves the 70 as they are. 80 is reached, and 197
    // doesn't go beyond it.
    for (const auto& [upTo, cells] : {std::pair{60, 70}, {80, 80}, {197, 80}}) {
        bag.OpenCells(upTo);
        EXPECT_EQ(bag.GetActiveNum(), cells);
    }
    EXPECT_FALSE(IsCanUseProp(1) || IsCanUseProp(3)); // his level is 0, and nothing is known as 3
    EXPECT_TRUE(IsCanUseProp(FindItem(1), {.level = 1, .job = 1}));
}

TEST_F(HerosThings, WithHighNumbersDontTakeTheRowsOfOthers)
{
    table<_DBC_ITEM_TEMPLATE>(TBL_ItemTemplate, {"30000\t大剑\t1"});
    table<_DBC_ITEM_ATTR>(TBL_ItemStaitcAttrs, {"300000001\t0\t0\t9\t8"});
    // 3,000,001,009 less 2^32 is -1,294,966,287, so the key must wrap in the same way to find this
    // row.
    table<_DBC_STRONG_ATTR>(TBL_ItemStrongAttr, {"-1294966287\t0\t0\t0\t9\t50"}); // 3,000,001,009 in 32 bits
    EXPECT_EQ(EquipValuationSystem()->GetEquipValuation({.tid = 30'000, .level = 1}, 1), 120);
}

TEST_F(HerosThings, LieOnTheGroundWithTheirNamesBeneath)
{
    RegisterPictureCaches();
    CObject_ItemBox& box = *objects.NewItemBox(2, Ruby);
    box.m_nPicture = Row<_DBC_ITEM_TEMPLATE>(Ruby)->icon;
    box.m_Name = "红宝石";
    for (const bool named : {true, false}) {
        Settings().ShowItemName = named;
        // The position is set after the setting has changed, and the label is then read anew.
        box.SetPosition({500, 500, 0});
        const Node* name = box.GetRenderInterface()->GetLable();
        ASSERT_TRUE(name);
        EXPECT_EQ(name->position(), box.GetOpenGLPosition() - Vec(12, 12));
        EXPECT_EQ(name->visible(), named);
    }
    Settings() = {};
}

TEST_F(HerosThings, FollowTheFinger)
{
    const auto dragged = [] { return CRenderSystem::Layer(LAYER_CURSOR).children().size(); };
    CDragMgr& drag = *DragMgr();
    // The id doesn't fit into 32 bits, so a drag that shortened it wouldn't find the item.
    know(5'000'000'000, Ruby);
    EXPECT_TRUE(drag.DragBegin(DRAG_Item, 5'000'000'000, {"Dialog", "Grid", "3"}, {10, 20}));
    EXPECT_EQ(dragged(), 1);
    EXPECT_EQ(drag.GetTexts()[1], "Grid");
    EXPECT_FALSE(drag.DragBegin(DRAG_Item, 7, {}, {})); // unknown: nothing changes
    EXPECT_TRUE(drag.IsDragging());
    // The log line has to be announced before the call that writes it.
    test::expectLog("plane.png");
    EXPECT_FALSE(drag.DragBegin(DRAG_Plane, 1, {}, {})); // its picture is missing
    // Unlike an unknown item, a missing picture ends the drag that was under way.
    EXPECT_FALSE(drag.IsDragging());
    EXPECT_EQ(dragged(), 0);
}
