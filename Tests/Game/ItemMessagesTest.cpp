// What becomes of the things of the player when the server speaks of them, and what he asks of it.
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/SystemSetting.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Shop/ShopData.h"
#include "Game/Object/Shop/VipRights.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/Warehouse/WarehouseData.h"
#include "Game/Object/World/ItemBox.h"
#include "Tests/Game/Items.h"
#include "Tests/World/HeardFixture.h"

using namespace test;

namespace {

using Things = std::vector<ItemRow>;
// The short form of an item in replies that name a cell. The tests fill it by position, so the
// order of the fields matters: {2, Potion, 4, 2} is two of item 2 in cell 4.
struct Short {
    int id = 0, tid = 0, uiPos = 0, count = 1, level = 0, stars = 0;
};

// Loads the item tables once the base has been set up with the script, and clears bags and role
// data afterwards, since both are shared and would leak into the next test.
class ItemMessages : public HeardTest {
protected:
    explicit ItemMessages(const std::string& script = kListens) : HeardTest(script) { loadItems(); }
    ~ItemMessages() override
    {
        CObject_Bag::Release();
        ReleaseRoleData();
    }
};

// Runs against the kTown script, whose server answers requests by itself, so a test here asks and
// waits instead of playing the replies with Reply.
class ThingsInTheTown : public ItemMessages {
protected:
    ThingsInTheTown() : ItemMessages(kTown) {}
};

// "1:3*2 2:2x3": in cell 1 lies item 3, reborn twice, in cell 2 three of item 2.
std::string Cells()
{
    std::string cells;
    // The bags come in this fixed order, so an expected string has the main bag first, then the
    // cells from 201, from 301 and from 401. A count of 1 and a circle of 0 are left out.
    for (const BAG_TYPE type : {BAG_Main, BAG_Equipment, BAG_Warehouse, BAG_Stones})
        for (const CObject_Item* item : ItemsOf(type)) {
            cells += (cells.empty() ? "" : " ") + std::to_string(item->uiPos) + ":" + std::to_string(item->id);
            if (item->circle > 0) cells += "*" + std::to_string(item->circle);
            if (item->count > 1) cells += "x" + std::to_string(item->count);
        }
    return cells;
}

} // namespace

// One long day in which each step starts from the cells that the last one left, so a step can't be
// moved or removed without changing the strings after it.
TEST_F(ItemMessages, ABagThroughADay)
{
    // With four cells open and three filled, the "full" step finds room for the robe in cell 4 but
    // none for the book, which has to be sent again once more cells are open.
    CObject_Bag::GetBag(BAG_Main)->SetActiveNum(4);
    const ItemRow rubies{.id = 1, .tid = Ruby, .count = 5}, sword{.id = 3, .tid = Sword, .circle = 2, .count = 1};
    const ItemRow robe{.id = 4, .tid = Robe, .count = 1}, book{.id = 5, .tid = Book, .count = 1};
    const ItemRow iron{.id = 9, .tid = Sword, .count = 1}, steel{.id = 10, .tid = SteelSword, .count = 1};
    // Many moves come as two messages, one that adds the thing in its new place and one that
    // destroys it in the old. The second names a bag that the thing may have left already, and
    // mustn't take it from its new place: after "into the warehouse" item 1 stays in 301 although
    // its destruction in bag 0 follows.
    const struct {
        const char* what;
        std::function<void()> messages;
        const char* cells;
    } day[] = {
        {"filled", [&] { Reply(CMD_ObtainBagItems, 0, Things{rubies, {.id = 2, .tid = Potion, .count = 3}, sword}); },
         "1:3*2 2:2x3 3:1x5"},
        {"full", [&] { Reply(CMD_AddItem, 0, Things{robe, book}); }, "1:3*2 2:2x3 3:1x5 4:4"},
        {"more cells", [&] { Reply(CMD_Active_PackBag, 10, 6), Reply(CMD_AddItem, 0, Things{book}); },
         "1:3*2 2:2x3 3:1x5 4:4 5:5"},
        {"used up", [] { Reply(CMD_UtilizeItems, 1, 2); }, "1:3*2 2:2x2 3:1x5 4:4 5:5"},
        {"split",
         [] {
             // A split is the old stack with a smaller count, 5 to 3, and a new stack of 2 under
             // its own id, which goes to the blank cell 6.
             Reply(CMD_SysItemAttrib, Things{{.id = 1, .tid = Ruby, .count = 3}});
             Reply(CMD_AddItem, 0, Things{{.id = 6, .tid = Ruby, .count = 2}});
         },
         "1:3*2 2:2x2 3:1x3 4:4 5:5 6:6x2"},
        {"put together",
         [&] {
             // The way back: the old stack is 5 again and item 6 is gone. The last message then
             // arranges the bag anew, which moves the robe from cell 4 to 2 and the potions from 2
             // to 3.
             Reply(CMD_SysItemAttrib, Things{rubies});
             Reply(CMD_DestroyItems, 0, int64_t(6));
             Reply(CMD_CombindItem, 1);
         },
         "1:3*2 2:4 3:2x2 4:5 5:1x5"},
        {"sorted by the server",
         [] {
             // Here the server names the cells itself. Short carries no circle, yet the sword
             // still shows *2 afterwards, so the known item has to be updated and not built anew.
             Reply(CMD_ClassifyItems, 1, 0,
                   std::vector<Short>{{5, Book, 1}, {3, Sword, 2}, {4, Robe, 3}, {2, Potion, 4, 2}, {1, Ruby, 5, 5}});
         },
         "1:5 2:3*2 3:4 4:2x2 5:1x5"},
        {"into the warehouse",
         [] { Reply(CMD_MOVETO_WAREHOUSE_FROM_BAG, 0, int64_t(1)), Reply(CMD_DestroyItems, 0, int64_t(1)); },
         "1:5 2:3*2 3:4 4:2x2 301:1x5"},
        {"onto a page that isn't there", [] { Reply(CMD_MOVETO_WAREHOUSE_FROM_BAG, -4, int64_t(2)); },
         "1:5 2:3*2 3:4 4:2x2 301:1x5"},
        {"and back", [&] { Reply(CMD_AddItem, 0, Things{rubies}), Reply(CMD_DestroyItems, 2, int64_t(1)); },
         "1:5 2:3*2 3:4 4:2x2 5:1x5"},
        {"put on", [&] { Reply(CMD_AddItem, 1, Things{sword}), Reply(CMD_DestroyItems, 0, int64_t(3)); },
         "1:5 3:4 4:2x2 5:1x5 201:3*2"},
        {"taken off", [&] { Reply(CMD_AddItem, 0, Things{sword}), Reply(CMD_DestroyItems, 1, int64_t(3)); },
         "1:5 2:3*2 3:4 4:2x2 5:1x5"},
        {"sold", [&] { Reply(CMD_Item_AddSellBackItem, Things{rubies}), Reply(CMD_DestroyItems, 0, int64_t(1)); },
         "1:5 2:3*2 3:4 4:2x2"},
        {"bought back", [&] { Reply(CMD_Item_RemoveSellBackItem, int64_t(1)), Reply(CMD_AddItem, 0, Things{rubies}); },
         "1:5 2:3*2 3:4 4:2x2 5:1x5"},
        {"not sold", [] { Reply(CMD_PlayerSellNPCItem, 5, int64_t(5)); }, "1:5 2:3*2 3:4 4:2x2 5:1x5"},
        {"sold for good", [] { Reply(CMD_PlayerSellNPCItem, 1, int64_t(5)); }, "2:3*2 3:4 4:2x2 5:1x5"},
        {"moved", [] { Reply(CMD_DockItems, std::vector<int>{2}, std::vector<Short>{{3, Sword, 301}}); },
         "3:4 4:2x2 5:1x5 301:3*2"},
        {"and back", [] { Reply(CMD_AddItems, std::vector<Short>{{3, Sword, 1}}); }, "1:3*2 3:4 4:2x2 5:1x5"},
        {"dropped", [] { Reply(CMD_DropItems, uint8_t(1), 4); }, "1:3*2 4:2x2 5:1x5"},
        {"exchanged for another",
         [] { Reply(CMD_DockItems, std::vector<int>{1, 4}, std::vector<Short>{{7, Ring, 2}}); }, "1:7 5:1x5"},
        {"gems on their own", [] { Reply(CMD_SyncDiamonBag, 0, Things{{.id = 8, .tid = SoulStone, .count = 1}}); },
         "1:7 5:1x5 401:8"},
        {"and used", [] { Reply(CMD_DestroyItems, 9, int64_t(8)); }, "1:7 5:1x5"},
        {"full again",
         [&] {
             // Items 7 and 1 hold cells 1 and 5. Steel, robe and book take 2, 3 and 4, which
             // leaves no blank cell among the five for the two swaps that follow.
             CObject_Bag::GetBag(BAG_Main)->SetActiveNum(5);
             Reply(CMD_AddItem, 1, Things{iron});
             Reply(CMD_AddItem, 0, Things{steel, robe, book});
         },
         "1:7 2:10 3:4 4:5 5:1x5 201:9"},
        {"another sword is put on",
         [&] {
             // Steel goes to 201 first, which frees cell 2, so iron finds room there when it comes
             // back to the bag.
             Reply(CMD_AddItem, 1, Things{steel}), Reply(CMD_DestroyItems, 0, int64_t(10));
             Reply(CMD_AddItem, 0, Things{iron}), Reply(CMD_DestroyItems, 1, int64_t(9));
         },
         "1:7 2:9 3:4 4:5 5:1x5 201:10"},
        {"and the first one, which the bag has to wait for",
         [&] {
             // Now steel is sent to the bag while its five cells are still full. Cell 2 becomes
             // free only when iron goes to 201 with the third message, and steel must end up there
             // instead of being lost.
             Reply(CMD_AddItem, 0, Things{steel}), Reply(CMD_DestroyItems, 1, int64_t(10));
             Reply(CMD_AddItem, 1, Things{iron}), Reply(CMD_DestroyItems, 0, int64_t(9));
         },
         "1:7 2:10 3:4 4:5 5:1x5 201:9"},
    };
    for (const auto& step : day) {
        step.messages();
        EXPECT_EQ(Cells(), step.cells) << step.what;
    }
    // A thing that is used up, exchanged or merged must also be forgotten by id, not just vanish
    // from its cell.
    for (const int gone : {2, 3, 6, 8}) EXPECT_FALSE(FindItem(gone)) << gone;
}

// Checks the requests that leave the client. The first number of a sent line is the command and
// the rest its arguments, whose order can differ from that of the event: 10, 20, 30 goes out as
// 20, 30, 10.
TEST_F(ItemMessages, WhatIsAskedOfTheServer)
{
    // Cells 326 and 330, used below, lie on the warehouse's page 1, so more than the first page
    // has to be open.
    CObject_Bag::GetBag(BAG_Warehouse)->SetActiveNum(50);
    // After these replies the sword is in cell 1, the rubies in 2, the robe in 202 and the other
    // rubies in 326; the exchanges below rely on that.
    Reply(CMD_ObtainBagItems, 0, Things{{.id = 1, .tid = Sword, .count = 1}, {.id = 2, .tid = Ruby, .count = 5}});
    Reply(CMD_AddItem, 1, Things{{.id = 3, .tid = Robe, .count = 1}});
    Reply(CMD_WareHouseGetItems, 1, Things{{.id = 4, .tid = Ruby, .count = 2}});

    CGameEventMannager& ask = *EventManager();
    const int64_t box = 5001;
    // The thing on the ground has to exist before it can be picked up.
    objects.NewItemBox(box, Sword);
    const auto pickUp = [&] { ask.SetGameEvent(REQUEST_PickupItem, box, Sword); };
    const struct {
        std::function<void()> ask;
        const char* sent; // null: nothing
    } cases[] = {
        {[&] { ask.SetGameEvent(REQUEST_BuyNPCItem, 10, 20, 30); }, "519, 20, 30, 10"},
        {[&] { ask.SetGameEvent(REQUEST_BuyMysticItem, 4, 7, 2); }, "620, 4, 7, 2"},
        {[&] { ask.SetGameEvent(REQUEST_FixEquip, -1, 2, 1); }, "610"},
        {[&] { ask.SetGameEvent(REQUEST_OpenWarehouse, 7); }, "556"},
        {[&] { ask.SetGameEvent(REQUEST_DropItem, 99); }, nullptr},
        {[&] { ask.SetGameEvent(REQUEST_SplitItem, 2, 5); }, nullptr}, // that would be all of them
        {[&] { ask.SetGameEvent(REQUEST_SplitItem, 2, 4); }, "534, 2, 4"},
        {[&] { ask.SetGameEvent(REQUEST_Deal, std::string(128, 'x')); }, nullptr},
        {[&] { ModItem()->Request_StallOpt(1, {9, 3, 40}); }, "604, 1, 9, 3, 40"},
        {[&] { ask.SetGameEvent(REQUEST_BuyStallItem, 9, 77, 3, 40); }, "598, 9, 77, 3, 40"},
        // From cell to cell
        {[&] { ask.SetGameEvent(REQUEST_ItamExchang, 1, 7); }, nullptr}, // he needs nobody for that
        {[&] { ask.SetGameEvent(REQUEST_ItamExchang, 7, 201); }, "545, 1, -1"},
        {[&] { ask.SetGameEvent(REQUEST_ItamExchang, 202, 9); }, "546, 3"},
        {[&] { ask.SetGameEvent(REQUEST_ItamExchang, 2, 330); }, "549, 1, 2"},
        {[&] { ask.SetGameEvent(REQUEST_ItamExchang, 326, 9); }, "550, 1, 4"},
        // From the ground
        {pickUp, "524, 5001"},
        {pickUp, nullptr}, // not twice in half a second
        {[&] {
             // Half a second has passed, so the wait between two pickups is no longer what holds
             // him back. Fighting by himself, he leaves things lying when the free cells are no
             // more than the number set, here exactly equal to it.
             pass(500);
             RoleData<HudData>().fightsByHimself = true;
             Settings().Number_Box0 = GetRestOfTheBag();
             pickUp();
         },
         nullptr},
        {[&] {
             // No time passes before this try, so it also shows that a pickup that wasn't sent
             // doesn't start the wait again.
             Settings().Number_Box0 = 1;
             pickUp();
         },
         "524, 5001"},
        // Silver
        {[&] { Reply(CMD_AddItem, 0, Things{{.id = 6, .tid = Silver, .count = 1}}); }, nullptr},
        {[&] {
             // Silver came just before without being sold. With this right held, the change of its
             // count from 1 to 2 is enough to send the sale of item 6.
             RoleData<VipRights>().rights[VipRights::SellAtOnce].held = 1;
             Reply(CMD_SysItemAttrib, Things{{.id = 6, .tid = Silver, .count = 2}});
         },
         "520, 6"},
        {[&] { Reply(CMD_ConfimDeal, 0); }, "512, 0"},
    };
    std::vector<std::string> wanted, sent;
    for (const auto& one : cases) {
        one.ask();
        if (one.sent) wanted.push_back(one.sent);
    }
    // Nothing is read until everything has been asked. A message that shouldn't have been sent
    // would push the later ones back and show up as a difference, and as the last case does send,
    // that holds for the whole table.
    for (size_t i = 0; i < wanted.size(); ++i) sent.push_back(server.Received());
    EXPECT_EQ(sent, wanted);
    // The exchange of 1 and 7 sent nothing, so the client has to have moved the sword itself.
    EXPECT_EQ(FindItem(1)->uiPos, 7);
    // The settings are shared and would otherwise keep the box number for later tests.
    Settings() = {};
}

// Things of a trade partner or of a player looked at are kept for showing, but mustn't count as
// the player's own.
TEST_F(ItemMessages, ThingsOfOthersAreNotOnesOwn)
{
    const Things ring{{.id = 50, .tid = Ring, .count = 1}};
    Reply(CMD_StartDeal, int64_t(1001), "我", 40, int64_t(77), "阿木", 35);
    const auto& trade = RoleData<TradeData>();
    EXPECT_EQ(trade.name, "阿木");
    Reply(CMD_TargetAddDealItem, ring);
    Reply(CMD_TargetChgDealCoin, 500, int(MONEY_Coin));
    // The message gives pairs of player and lock: 77 has locked, 1001 has not. Which pair is
    // "theirs" follows from the ids, not from the order.
    Reply(CMD_LockDeal, int64_t(77), 1, int64_t(1001), 0);
    EXPECT_EQ(trade.theirs.coins, 500);
    EXPECT_TRUE(trade.theirs.locked && !trade.mine.locked);
    // The partner's ring can be found by its id, so that its story can be told, but not by its
    // kind, which would make it look owned.
    EXPECT_TRUE(FindItem(50));
    EXPECT_FALSE(FindItemByTID(Ring));
    Reply(CMD_CancelDeal);
    EXPECT_FALSE(FindItem(50));
    EXPECT_EQ(trade.partner, 0);

    Reply(CMD_LookRankingsPlayerInfo, "阿木", 2, 1, 60, 1, "青云", 900, 80, 0, 0, 0, 1, ring);
    const auto& other = RoleData<OtherPlayer>();
    EXPECT_EQ(std::tuple(other.name, other.guild, other.level, other.power), std::tuple("阿木", "青云", 60, 900));
    EXPECT_EQ(other.GetLook(), CObject_PlayerOther::GetActorIDBySexAndJob(1, 2));
    // The list of the player looked at is apart from what FindItem searches, unlike the ring in
    // the trade above.
    EXPECT_TRUE(FindIn(RoleData<KnownItems>().targetPlayerItems, 50) && !FindItem(50));
}

TEST_F(ItemMessages, PagesAndPricesAreThoseAskedFor)
{
    auto& warehouse = RoleData<WarehouseData>();
    // The replies carry a result but no page, so the requests have to be remembered in the order
    // they were made.
    for (const int page : {1, 2, 0}) ModItem()->Request_GetWarehouseItems(page);
    // Result 1 accepts page 1, result 0 refuses page 2 and leaves page 1 showing, and the last 1
    // accepts page 0. A refused request still has to be taken off the queue, or the third reply
    // would be matched with page 2.
    for (const auto& [result, page] : {std::pair{1, 1}, {0, 1}, {1, 0}}) {
        Reply(CMD_ShowWarehouseResult, result);
        EXPECT_EQ(warehouse.page, page);
    }

    using Materials = std::vector<ForgingData::Material>;
    const auto& forging = RoleData<ForgingData>();
    const auto places = [&] {
        std::vector<int> places;
        for (const auto& material : forging.places) places.push_back(material.place);
        return places;
    };
    // Two rows that are alike still get places of their own, 0 and 5; the third gets the 7 it
    // names, and the unused places stay at -1.
    Reply(CMD_GetEquipItemConsume, 6, Materials{{1, Ruby, 1, 0, 5}, {1, Ruby, 1, 0, 5}, {1, Ruby, 1, 7, 5}});
    EXPECT_EQ(places(), (std::vector{0, 5, 7, -1, -1}));
    Reply(CMD_GetEquipStrongInfo, 9'000, Materials{{1, Ruby, 1, 0, 5}});
    EXPECT_EQ(places(), (std::vector{0, -1, -1, -1, -1})) << "nothing is left of the last price";
    // A reply with 200 rows must not run past the five places, so five materials are kept.
    Reply(CMD_GetEquipItemConsume, 9, Materials(200));
    EXPECT_EQ(forging.materials.size(), 5);
}

// Plays real requests against the server in the script. The steps share its state: what is put
// away is fetched again, what is sold is bought back, and the steel put on early is strengthened
// later.
TEST_F(ThingsInTheTown, ChangeHandsAsAsked)
{
    constexpr int64_t rubies = 5360, sword = 8010, steel = 8011, potions = 8203; // as the server numbers them
    // The exact cell isn't fixed in advance, so a range is given, such as 1 to 56 for the bag or
    // 326 to 360 for the second warehouse page. The count must match exactly, and an unknown id is
    // simply false, so this can be asked before the reply is there.
    const auto lies = [](int64_t id, int from, int to, int count = 1) {
        const CObject_Item* item = FindItem(id);
        return item && item->uiPos >= from && item->uiPos <= to && item->count == count;
    };
    CModItem& ask = *ModItem();
    const auto& warehouse = RoleData<WarehouseData>();
    const auto& sold = RoleData<SoldItems>().ids;
    // Opens the warehouse beyond its first page, which the steps from "second page" on need.
    hero.m_Attrib.nWareHouseActNum = 50;
    // The potions show how counts carry over: 4 are left after drinking, and splitting off 3
    // leaves 1 in the old stack while the bag as a whole still holds 4.
    const struct {
        const char* what;
        std::function<void()> ask;
        std::function<bool()> comes;
    } day[] = {
        {"bag", [&] { ask.Response_ObtainBagItems(BAG_Main); }, [&] { return lies(rubies, 1, 56, 5); }},
        {"equipment", [&] { ask.Response_ObtainBagItems(BAG_Equipment); }, [&] { return lies(sword, 201, 201); }},
        {"put on", [&] { ask.Request_TakeOn_Equip(steel, -1); },
         [&] { return lies(steel, 201, 201) && lies(sword, 1, 56); }},
        {"drunk", [&] { ask.Request_UseItem(potions, 0, 0); }, [&] { return lies(potions, 1, 56, 4); }},
        {"split", [&] { ask.Request_Split_Item(potions, 3); },
         [&] { return lies(potions, 1, 56, 1) && CObject_Bag::GetBagItemNumber(Potion) == 4; }},
        {"second page", [&] { ask.Request_GetWarehouseItems(1); }, [&] { return warehouse.page == 1; }},
        {"put away", [&] { ask.Request_ItemToWarehousefromBag(1, rubies); }, [&] { return lies(rubies, 326, 360, 5); }},
        {"fetched", [&] { ask.Request_ItemToBagFromWarehouse(1, rubies); }, [&] { return lies(rubies, 1, 56, 5); }},
        {"sold", [&] { ask.Request_SellItemToNPC(rubies); }, [&] { return sold == std::vector{rubies}; }},
        {"bought back", [&] { ask.Response_BuyBackItem(rubies, 5); },
         [&] { return sold.empty() && lies(rubies, 1, 56, 5); }},
        {"strengthened", [&] { ask.Request_OperateEquip({{0, steel}}, 2, {}); },
         [&] { return RoleData<ForgingData>().outcome.item == steel && FindItem(steel)->level == 1; }},
        {"traded", [&] { ask.Request_Deal("阿木"), ask.Request_ConfimDeal(); },
         [&] { return CObject_Bag::GetBagItemNumber(Ring) == 1; }},
        {"looked at", [&] { ask.Reqeust_LookOtherInfo("阿木"); },
         [&] { return RoleData<OtherPlayer>().level == 62 && FindIn(RoleData<KnownItems>().targetPlayerItems, 1, 0); }},
    };
    for (const auto& step : day) {
        step.ask();
        // Replies take time, so Comes waits for the condition. A step that fails ends the test,
        // since the later ones would start from the wrong state.
        ASSERT_TRUE(Comes(step.comes)) << step.what;
    }
}
