/*
 * Sends one thing, id 7, through a chain of server replies with ReceiveItem and checks after each
 * that the main bag and the warehouse together hold it once or not at all. The steps build on each
 * other, for the next reply has to deal with the place the last one left. Then the main bag is
 * filled, to show what becomes of a newcomer without a cell.
 */
#include "Game/Object/Item/ItemArrival.h"

#include "ClientNet/Source/Commands.h"
#include "Tests/Game/Items.h"

using namespace test;

// Where the thing is after each reply: in one place, or gone.
TEST_F(ItemTest, AThingThatComesIsInOnePlace)
{
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    const struct {
        CMD reply;
        BAG_TYPE container;
        int count, cell;
    } day[] = {
        {CMD_SysItemAttrib, BAG_Main, 3, -1}, // nobody knows it yet
        {CMD_AddItem, BAG_Main, 3, 1},        {CMD_SysItemAttrib, BAG_Main, 5, 1},
        {CMD_SysItemAttrib, BAG_Main, 4, 1},  {CMD_WareHouseGetItems, BAG_Warehouse, 4, 301},
        {CMD_AddItem, BAG_Main, 4, 1},        {CMD_Item_AddSellBackItem, BAG_Main, 4, 0},
        {CMD_AddItem, BAG_Main, 4, 1},        {CMD_HeroTakeOnEquip, BAG_Hero, 4, 0},
    };
    for (const auto& step : day) {
        SCOPED_TRACE(CommandName(step.reply));
        const ItemArrival came = ReceiveItem(step.reply, {.id = 7, .tid = Potion, .count = step.count}, step.container);
        EXPECT_EQ(came.item ? came.item->uiPos : -1, step.cell);
        int places = 0;
        for (const BAG_TYPE type : {BAG_Main, BAG_Warehouse})
            for (const CObject_Item* item : ItemsOf(type)) places += item->id == 7;
        // Cells -1 (nothing came back) and 0 (sold back, or in BAG_Hero) ask for 0 places, cells 1
        // and 301 for exactly 1.
        EXPECT_EQ(places, step.cell > 0);
    }

    for (int id = 100; bag.IsBlankPos(bag.GetActiveUIPos()); ++id) bag.AddItem(know(id, Ruby));
    EXPECT_FALSE(ReceiveItem(CMD_AddItem, {.id = 8, .tid = Potion, .count = 1}).item);
    EXPECT_FALSE(FindItem(8)) << "without a cell it isn't known";
    // Id 100 already lies in the full bag, so its count can change without a blank cell.
    EXPECT_EQ(ReceiveItem(CMD_AddItem, {.id = 100, .tid = Ruby, .count = 2}).item->count, 2);
}
